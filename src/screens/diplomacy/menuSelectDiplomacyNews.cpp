/*
 * Puts one proposal of another country before the player and passes the answer on. refresh() looks
 * the proposal up by game.newID, takes texts, picture and sounds from kReplies and gives the
 * accept and decline rows a handler each. Both handlers end in selectDiplomacyAction(), which
 * calls reply() and then returns to the news with a sound, or shows a notice if the answer was not
 * taken.
 */
#include "actions/Dealings.h"
#include "actions/PlayerDiplomacy.h"
#include "screens/ScreenKinds.h"
#include "screens/SoundManager.h"
#include "screens/diplomacy/Counterpart.h"
#include "screens/shell/popErrorShow.h"
#include "state/CV_Handler.h"
#include "state/Database.h"
#include "world/Map.h"

using namespace Diplomacy;

namespace {

CV_Handler& game = *CV_Handler::Instance;

constexpr ScreenName kNews = ScreenName::showGameNewsRelations;

/// By `Proposal`, from the first on.
constexpr struct {
    Node name;
    const char* picture;
    int acceptedSound, declinedSound;
} kReplies[] = {{Node::GAMEDETX154, "relations_warf", RelationsSound::kCeaseFire, RelationsSound::kNoCeaseFire},
                {Node::relations_option3, "relations_up", RelationsSound::kAnyNews, RelationsSound::kBetter},
                {Node::GAMEDETX167, "relations_peace", RelationsSound::kPeace, RelationsSound::kBetter},
                {Node::GAMEDETX162, "relations_alliance", RelationsSound::kAlliance, RelationsSound::kBetter}};

/// Yes or no to what another country has proposed.
class menuSelectDiplomacyNews : public ChoiceMenu {
    void refresh() override
    {
        showPlayer();
        title.text = shown(Node::relations);
        // What a former proposal left behind is cleared before the lookup, because the early
        // return would otherwise keep its text, leader and rows on the screen.
        subtitle.text.clear();
        leader.visible = relation.visible = false;
        choices.rows.clear();
        const int player = game.X.PlayerID;
        const RowOf<TblRelationsNews> news = waitingProposal(player, game.newID);
        if (!news) return;

        showCounterpart(*this, player, news->PrimaryRPlayerID);
        // The first proposal has index 0, so kCeaseFireProposed + 3 picks the fourth entry, the
        // alliance. The entries must keep the order of `Proposal`, and waitingProposal() has to
        // yield one of these four kinds.
        const auto& replies = kReplies[proposalOf(*news) - kCeaseFireProposed];
        subtitle.text = shown(labelled(replies.name, Map::CountryText(news->PrimaryRPlayerID)));
        // Makes the handler for either row. The id is taken from the record that was found, so a
        // later change of game.newID cannot redirect an answer that is already on the screen.
        const auto answer = [player, id = news->RelationsID](bool accepted, int sound) {
            return [=] { selectDiplomacyAction(player, id, accepted, sound); };
        };
        choices.rows = {{.text = shown(Node::relation_accept),
                         .picture = replies.picture,
                         .onPick = answer(true, replies.acceptedSound)},
                        {.text = shown(Node::relation_decline),
                         .picture = "relations_down",
                         .onPick = answer(false, replies.declinedSound)}};
    }

    static void selectDiplomacyAction(int player, int newsID, bool accepted, int sound)
    {
        // reply() decides anew whether the proposal can still be answered, since the menu may have
        // been open for a while. On false no sound is played and the notice is given kNews as its
        // screen.
        if (!reply(player, newsID, accepted)) return showNotice(shown(Node::proposal_out_of_date), kNews);
        switchScreen(kNews);
        SoundManager::PlaySoundThread(Sound::GetRelationsSoundByOP(sound), false);
    }

    void goBack() override { switchScreen(kNews); }
};

const ScreenOf<menuSelectDiplomacyNews> known{ScreenName::menuSelectDiplomacyNews, [] {
                                                  game.getPlayingCountryData();
                                                  // Sets up an example in which kExampleTarget offers
                                                  // the player an alliance. The player's data is
                                                  // loaded first because PlayerID is read here, and
                                                  // the count taken afterwards serves as the id of the
                                                  // news just added.
                                                  tellNews(kExampleTarget, game.X.PlayerID, kSignAlliance,
                                                           {.opCeaseFireData = kAllianceProposed});
                                                  game.newID = game.db->countRelationsNews();
                                              }};

}  // namespace
