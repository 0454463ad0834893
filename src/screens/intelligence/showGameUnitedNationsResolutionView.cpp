/*
 * Shows a decided resolution: whether it passed, what it brought about, and how each country
 * voted. The screen builds on ResolutionScreen, which supplies the resolution and the common
 * parts, and adds tally, headline, effect and votes. Sound and clip both come from one mood,
 * worked out from the player's part in the matter.
 */
#include "actions/Vote.h"
#include "rules/UnitedNations.h"
#include "screens/Money.h"
#include "screens/intelligence/Resolutions.h"
#include "screens/news/Animations.h"
#include "state/CV_Handler.h"
#include "state/Database.h"
#include "state/Functions.h"
#include "state/ResolutionValues.h"
#include "world/Map.h"

using namespace UnitedNations;

namespace {

CV_Handler& game = *CV_Handler::Instance;

// The rest of the code treats whatever is not passed as failed.
bool hasPassed(const Resolution& resolution) { return resolution.resolutionStatus == ResolutionStatus::kPassed; }

// A country without a part in it only hears a speech. The sender wants it to pass, the target only
// if that kind helps it. A target that would be harmed has wanted = false; if the resolution
// fails, false == false makes it a win.
Resolutions::Mood moodOf(int country, const Resolution& resolution)
{
    if (!isParty(resolution, country)) return Resolutions::kSpeech;
    const bool wanted = country == resolution.senderID || helpsTarget(resolution.resolutionType);
    return hasPassed(resolution) == wanted ? Resolutions::kWon : Resolutions::kLost;
}

/// Empty where there is nothing to tell.
std::string effectOf(const Resolution& resolution)
{
    if (!hasPassed(resolution)) return {};
    // The same field is shown as money for economic help and as a plain number for the court. At 0
    // or below both tell nothing.
    const int amount = resolution.resolutionSenderBribeCiv;
    switch (resolution.resolutionType) {
    case kEconomicHelp: return amount > 0 ? labelled(Node::united_nations_65, money(amount)) : "";
    case kLeaderInCourt:
        return amount > 0 ? labelled(Node::united_nations_66, Functions::getFormatedAmount(amount)) : "";
    case kDisarmament: return text(Node::united_nations_67);
    case kFreedom: return labelled(Node::united_nations_77, Map::CountryText(countryOf(resolution.targetID)));
    default: return {};
    }
}

Row rowOf(const TblUnitedNationsVotes& vote)
{
    std::string told = requestTypeText3(vote.voteType);
    // Needs both an amount and a payer, since the sentence names the country that the money came
    // from.
    if (vote.bribeGot > 0 && vote.bribeFromCountryID > 0) {
        told = words({told, "\n", Node::united_nations_59, money(vote.bribeGot), Node::united_nations_29,
                      Node::GAMEDETX695, Map::CountryText(vote.bribeFromCountryID)});
    }
    return {.text = shown(Map::CountryText(vote.countryID)),
            .detail = shown(told),
            .picture = Map::CountryLeaderImageSprite(vote.countryID),
            .light = vote.voteType == VoteType::kYes  ? Light::Green
                     : vote.voteType == VoteType::kNo ? Light::Red
                                                      : Light::Orange};
}

/// How a resolution was decided, and by whose votes.
class showGameUnitedNationsResolutionView : public Resolutions::ResolutionScreen {
    void opened() override
    {
        // Loads the player's data first, because the mood depends on PlayerID.
        game.getPlayingCountryData();
        const Resolutions::Mood mood = moodOf(game.X.PlayerID, resolution());
        Resolutions::playSound(mood);
        clip.picture = Animations::GetUNGifByOP_Large(mood);
    }

    void refresh() override
    {
        // Runs before the rest, which adds to what it builds: front() on the next lines needs a
        // subject row to be there.
        ResolutionScreen::refresh();
        const Resolution decided = resolution();
        subject.rows.front().figures = Resolutions::tally(decided);
        headline.text = shown(hasPassed(decided) ? Node::united_nations_54 : Node::united_nations_58);
        story.text = shown(effectOf(decided));
        rows.rows.clear();
        // The votes are read anew on each refresh, after the old rows are cleared, so none appears
        // twice.
        for (const auto& vote : game.db->getUNVotingData(decided.resolutionID)) rows.rows.push_back(rowOf(*vote));
    }
};

/// For the tour; a country that is out of the game has no vote.
void decideExample()
{
    // Must come first, as it is what puts the example's id into resolutionIDGet, read just below.
    Resolutions::chooseExample();
    game.getPlayingCountryData();
    const int player = game.X.PlayerID, resolution = game.unitedNations.resolutionIDGet;
    // Votes only where the rules have no objection, so an example already voted on does not get a
    // second vote.
    if (!whyNotVote(player, resolution)) sendVote(player, resolution, VoteType::kYes);
}

const ScreenOf<showGameUnitedNationsResolutionView> known{ScreenName::showGameUnitedNationsResolutionView,
                                                          decideExample};

}  // namespace
