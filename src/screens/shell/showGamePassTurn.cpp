/*
 * Runs the turn behind a progress bar. opened() starts the process, frame() copies its progress,
 * and at kDone goOn() chooses the next screen by the type of game. A wish to leave is only noted
 * in left_ and waits for goOn().
 */
#include "screens/ScreenKinds.h"
#include "screens/SoundManager.h"
#include "screens/multiplayer/online/showGameMultiplayerOnlineGameLobby.h"
#include "screens/shell/PassTurn.h"
#include "state/CV_Handler.h"
#include "state/GameKinds.h"
#include "state/SaveManager.h"
#include "turn/PassTurnProcess.h"

using namespace GameType;

namespace {

CV_Handler& game = *CV_Handler::Instance;

/// Seen while the turn passes.
class showGamePassTurn : public WaitingPanel {
    void opened() override
    {
        SoundManager::loop(Tune::TurnPasses);
        left_ = false;
        progress = {.high = PassTurnProcess::kDone};
        process_.setActive(true);
    }
    void closed() override { process_.setActive(false); }

    void beforeFirstFrame() override { game.countBackClicks = 0; }

    void refresh() override { title.text = shown(Node::pass_turn12); }

    void frame(double) override
    {
        progress.value = process_.progress();
        if (process_.progress() == PassTurnProcess::kDone) goOn();
    }

    void goOn()
    {
        game.updateMapUI = true;
        // An online turn is saved before it is delivered, and the return comes ahead of left_, so
        // a wish to leave has no effect on this path.
        if (game.typeOfGamePlaying == kOnline) {
            SaveManager::Save();
            deliverTurn(process_.seatsLost());
            return;
        }
        if (left_)
            switchScreen(ScreenName::showGameStartScreen);
        else if (game.typeOfGamePlaying == kHotSeat)
            switchScreen(ScreenName::showGameMultiplayerLobby);
        else
            openUnfiltered(ScreenName::showGameNewsEconomy);
        SaveManager::Save();
    }

    /// A turn that has begun comes to its end first: half of it would be a broken world.
    void goBack() override { left_ = left_ || thirdBackPress(); }
    void escapePressed() override { goBack(); }

    PassTurnProcess process_;
    bool left_ = false;
};

const ScreenOf<showGamePassTurn> known{ScreenName::showGamePassTurn};

}  // namespace
