/*
 * Shows the resolutions with their tally and a light for their state, and gives each one a single
 * next step. A row's action writes the resolution's id into game.unitedNations.resolutionIDGet
 * before it switches, which is how the next screen knows what it is about. Which step is offered
 * follows from the same rules in whyNotVote and whyNotCounterBribe that guard the acts themselves.
 */
#include "actions/FileResolution.h"
#include "actions/SetRelation.h"
#include "actions/Vote.h"
#include "screens/intelligence/Resolutions.h"
#include "screens/news/Animations.h"
#include "state/CV_Handler.h"
#include "state/Database.h"
#include "state/ResolutionValues.h"

using namespace UnitedNations;

namespace {

CV_Handler& game = *CV_Handler::Instance;

/// All resolutions, each with what the player can do about it next.
class showGameUnitedNationsList : public ListScreen {
    void opened() override
    {
        game.unitedNations.addBribe = false;
        Resolutions::playSound(Resolutions::kAssembly);
    }

    void refresh() override
    {
        showPlayer();
        title.text = shown(Node::united_nations_1, "-", Node::united_nations_60);
        const int player = game.X.PlayerID;
        // The call to vote is shown only to an independent country; others get the general line
        // even while a vote waits.
        subtitle.text = shown(votesWait() && isIndependent(player) ? Node::united_nations_69 : Node::united_nations_33);
        empty.text = shown(Node::united_nations_61);
        emptyClip.picture = Animations::kNoNews;
        rows.rows.clear();
        for (const RowOf<Resolution>& resolution : game.db->getAllUNResolutionsData()) {
            // Resolutions whose target id gives no country are left out, as a row is about its
            // target.
            if (countryOf(resolution->targetID) > 0) rows.rows.push_back(rowOf(*resolution, player));
        }
    }

    static Row rowOf(const Resolution& resolution, int player)
    {
        const int id = resolution.resolutionID, status = resolution.resolutionStatus;
        Row row = Resolutions::proposal(resolution);
        row.figures = Resolutions::tally(resolution);
        // Orange covers whatever is neither passed nor failed.
        row.light = status == ResolutionStatus::kPassed   ? Light::Green
                    : status == ResolutionStatus::kFailed ? Light::Red
                                                          : Light::Orange;
        // The outer lambda may hold row by reference because it is used only inside rowOf(). The
        // inner one outlives this call, so it copies id and next.
        const auto leadTo = [&row, id](Node action, ScreenName next) {
            row.action = shown(action);
            row.onPick = row.onAction = [id, next] {
                game.unitedNations.resolutionIDGet = id;
                // Set on each way out, true only towards the pool menu. An old flag could
                // otherwise make that menu and the rate menu work on the wrong pool.
                game.unitedNations.addBribe = next == ScreenName::menuUnitedNationsBribePool;
                switchScreen(next);
            };
        };
        // The tests go from the most settled case on: a voter sees the result, a player who may
        // bribe against the resolution goes to the pools, and everyone else goes to the votes. The
        // bribe is tested with a pool of 0, as no amount has been chosen yet.
        if (whyNotVote(player, id) == ErrorMessageCode::AlreadyVoted) {
            // The query returns a list. If it is empty, type 0 is used, since back() on an empty
            // list is undefined.
            const auto own = game.db->getUNVoteData(id, player);
            row.detail += '\n' + shown(requestTypeText2(own.empty() ? 0 : own.back()->voteType), "(",
                                       requestTypeText4(resolution.resolutionYes, resolution.resolutionNo), ")");
            leadTo(Node::united_nations_62, ScreenName::showGameUnitedNationsResolutionView);
        } else if (!whyNotCounterBribe(player, id, 0)) {
            leadTo(Node::united_nations_76, ScreenName::menuUnitedNationsBribePool);
        } else {
            leadTo(Node::united_nations_52, ScreenName::showGameUnitedNationsVotes);
        }
        return row;
    }

    static bool votesWait() { return game.db->checkUNResolutionsIfVote() > 0; }

    /// While a vote waits, the form would only lead back here.
    void goBack() override
    {
        // The form's opened() switches to this list while a vote waits, so going back there would
        // trap the player in a loop. The menu is the way out.
        switchScreen(votesWait() ? ScreenName::menuSelectMain : ScreenName::showGameUnitedNations);
    }
};

const ScreenOf<showGameUnitedNationsList> known{ScreenName::showGameUnitedNationsList, Resolutions::chooseExample};

}  // namespace
