#include "screens/ScreenKinds.h"
#include "screens/SoundManager.h"
#include "screens/shell/PassTurn.h"
#include "screens/shell/popErrorShow.h"
#include "state/CV_Handler.h"
#include "state/GameKinds.h"
#include "state/SaveManager.h"
#include "turn/PassTurnProcess.h"

using namespace GameType;

namespace {

/// Seen while the turn passes.
class showGamePassTurn : public WaitingPanel {
    static CV_Handler& state() { return *CV_Handler::Instance; }

    void opened() override
    {
        SoundManager::PlaySoundThread(Sound::GetOthersSoundByOP(13), true);
        state().updateGameDataStatus = 0;
        passTurn_left = false;
        progress = {.high = PassTurnProcess::kDone};
        passTurn_process.setActive(true);
    }
    void closed() override { passTurn_process.setActive(false); }

    void beforeFirstFrame() override { state().countBackClicks = 0; }

    void refresh() override { title.text = shown(Node::pass_turn12); }

    void frame(double) override
    {
        progress.value = passTurn_process.progress();
        if (passTurn_process.progress() == PassTurnProcess::kDone) goOn();
    }

    void goOn()
    {
        state().updateMapUI = true;
        if (state().typeOfGamePlaying == kOnline) {
            SaveManager::Save();
            state().sendGameDataToServer = true;
            switchScreen(ScreenName::showGameMultiplayerOnlineGameLobby);
            return;
        }
        if (passTurn_left)
            switchScreen(ScreenName::showGameStartScreen);
        else if (state().typeOfGamePlaying == kHotSeat)
            switchScreen(ScreenName::showGameMultiplayerLobby);
        else
            openUnfiltered(ScreenName::showGameNewsEconomy);
        if (!SaveManager::Save()) showSaveFailed(Screens::running().current()->name());
    }

    /// A turn that has begun comes to its end first: half of it would be a broken world.
    void goBack() override { passTurn_left = passTurn_left || thirdBackPress(); }
    void escapePressed() override { goBack(); }

    PassTurnProcess passTurn_process;
    bool passTurn_left = false;
};

const ScreenOf<showGamePassTurn> known{ScreenName::showGamePassTurn};

}  // namespace
