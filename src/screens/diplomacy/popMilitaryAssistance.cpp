/*
 * Offers one number field for each kind of unit in kAssistance and sends the typed amounts to
 * another country. Submitting reads the fields with typedCounts(), asks whyNotAssist() for a
 * refusal, and only then calls sendAssistance(). After success the fields are emptied and the
 * screen is reloaded, so that labels show the new stocks and the message appears. What happened
 * last is kept in refusedFor_ and sent_, which opened() resets.
 */
#include "actions/PlayerDiplomacy.h"
#include "screens/ScreenKinds.h"
#include "screens/SoundManager.h"
#include "screens/diplomacy/Counterpart.h"
#include "screens/shell/popErrorShow.h"
#include "state/CV_Handler.h"
#include "state/Functions.h"
#include "world/Map.h"

#include <charconv>
#include <limits>

using MilitaryAid::kAssistance;

namespace {

CV_Handler& game = *CV_Handler::Instance;

/// An empty field is 0, digits may be grouped as the stocks are, and what is too large to count is more than anybody
/// has.
std::optional<int> countIn(std::string typed)
{
    for (const std::string& filler : {std::string(" "), Functions::digitSeparator}) {
        // An empty separator has to be skipped: find() would report it at 0 each time, erase()
        // would remove nothing, and the loop would never end. Otherwise each occurrence goes, so
        // "1 200" becomes "1200".
        for (std::size_t at; !filler.empty() && (at = typed.find(filler)) != std::string::npos;)
            typed.erase(at, filler.size());
    }
    if (typed.empty()) return 0;
    const char* const end = typed.data() + typed.size();
    int count = 0;
    // from_chars does not accept a leading plus sign, so one is stepped over and "+5" gives 5.
    const auto [stop, error] = std::from_chars(typed.data() + typed.starts_with('+'), end, count);
    // Parsing stops at the first character that is no digit, so "12a" leaves `stop` before `end`
    // and yields no number. On overflow it still runs to the last digit, so "99999999999" passes
    // this test and becomes the largest int below.
    if (stop != end || error == std::errc::invalid_argument) return {};
    if (error == std::errc::result_out_of_range) return typed.starts_with('-') ? 0 : std::numeric_limits<int>::max();
    return count;
}

/// Units that the player gives a friend for good.
class popMilitaryAssistance : public Popup {
    /// After a refusal the counts are still there to be put right.
    void opened() override
    {
        // Typed counts survive only if the last refusal concerned the country that is chosen now.
        // Any other opening starts with empty fields, one per entry of kAssistance.
        if (refusedFor_ != game.DCountryID || fields.empty()) fields.assign(kAssistance.size(), {});
        refusedFor_ = 0;
        sent_ = false;
    }

    void refresh() override
    {
        game.getPlayingCountryData();
        title.text = shown(labelled(Node::send_military_assistance, Map::CountryText(game.DCountryID)));
        message = {.text = shown(Node::military_assistance_sent), .tone = Tone::Good, .visible = sent_};
        for (std::size_t place = 0; place < fields.size(); ++place) {
            // A field, its entry in kAssistance and its count in Assistance share the same place.
            // The stock is a pointer to member applied to game.X, which is why the player's data
            // is loaded before the loop.
            const Units::Unit& unit = Units::kAll[kAssistance[place].units];
            InputField& field = fields[place];
            const std::string stock = labelled(unit.label, Functions::getFormatedAmount(game.X.*unit.stock));
            field.label = shown(stock);
            field.hint = "0";
            field.kind = InputKind::Number;
            field.maximumLength = kLongestCount;
            field.spoken = shown(Node::GAMEUPDATE1265, stock);
            // Typing takes back the complaint about this field and the message of success, as
            // neither fits the new input.
            field.onChange = [this, place](const std::string&) {
                fields[place].refused.clear();
                message.visible = sent_ = false;
            };
        }
        no = closeButton();
        yes.text = shown(Node::send);
        yes.onClick = [this, player = game.X.PlayerID, target = game.DCountryID] { SubmitData(player, target); };
    }

    std::optional<MilitaryAid::Assistance> typedCounts()
    {
        MilitaryAid::Assistance counts{};
        bool allAreNumbers = true;
        // Goes on after a bad field so that all of them are marked in one pass, and gives no
        // counts at all if even one is bad. An empty field passes as 0.
        for (std::size_t place = 0; place < counts.size(); ++place) {
            const std::optional<int> count = countIn(fields[place].text);
            counts[place] = count.value_or(0);
            if (!count) fields[place].refused = shown(Node::whole_number_needed);
            allAreNumbers = allAreNumbers && count;
        }
        return allAreNumbers ? std::optional(counts) : std::nullopt;
    }

    void SubmitData(int player, int target)
    {
        const auto counts = typedCounts();
        if (!counts) return;
        if (const auto refusal = Diplomacy::whyNotAssist(player, target, *counts)) {
            // Remembered so that opened() keeps the typed counts when the player comes back from
            // the error.
            refusedFor_ = target;
            return showError(*refusal, name());
        }
        if (!Diplomacy::sendAssistance(player, target, *counts)) return;
        for (InputField& field : fields) field.text.clear();
        sent_ = true;
        SoundManager::PlaySoundThread(Sound::GetRelationsSoundByOP(RelationsSound::kForcesLeave), true);
        reload();
    }

    void goBack() override { switchScreen(ScreenName::showGameDiplomacy); }

    // The largest int still fits when grouped: 2,147,483,647 has 13 characters.
    static constexpr int kLongestCount = 14;

    int refusedFor_ = 0;  // the receiver
    bool sent_ = false;
};

const ScreenOf<popMilitaryAssistance> known{ScreenName::popMilitaryAssistance,
                                            [] { game.DCountryID = kExampleTarget; }};

}  // namespace
