#include "online/Game.h"
#include "screens/ScreenKinds.h"
#include "screens/SoundManager.h"
#include "screens/multiplayer/OnlineScreen.h"
#include "screens/multiplayer/online/showGameMultiplayerOnlineGameLobby.h"
#include "screens/shell/PassTurn.h"
#include "setup/StartNewGame.h"
#include "state/CV_Handler.h"
#include "state/Database.h"
#include "state/GameKinds.h"

using namespace GameType;

namespace {

/// Seen while a new game is built, and while that of an online world goes to the server.
class showGameStartNewLoading : public OnlineScreen<WaitingPanel> {
    static CV_Handler& state() { return *CV_Handler::Instance; }

    void opened() override
    {
        state().GameEndStatus = Ending::kGoesOn;
        state().forgetChoices();
        state().loadActivated = true;
        game_ = {};
        progress = {.high = StartNewGame::kDone};
        SoundManager::loop(Tune::AssemblyHall);
    }

    void beforeFirstFrame() override { state().countBackClicks = 0; }

    void refresh() override { title.text = shown(Node::pass_turn12); }

    void frame(double) override
    {
        if (waiting()) return;
        game_.frame();
        progress.value = game_.progress();
        if (game_.progress() < StartNewGame::kDone) return;
        if (state().typeOfGamePlaying == kOnline) return createOnServer(state().world.worldID);
        switchScreen(state().typeOfGamePlaying == kHotSeat ? ScreenName::showGameMultiplayerLobby
                                                           : ScreenName::popEnterGameMessage);
    }

    /// A world that has its game already, from a start whose answer was lost, goes on with that one.
    void createOnServer(int worldID)
    {
        askForYesOrNo(Online::checkGame(worldID), [this, worldID](const Answer<>& awaited) {
            if (awaited)
                ask(Online::createGame(worldID), [worldID](Done) { continueWorld(worldID); });
            else if (awaited.error == ErrorMessageCode::WorldHasStarted)
                continueWorld(worldID);
            else
                tell(awaited);
        });
    }

    void goBack() override
    {
        if (thirdBackPress()) switchScreen(ScreenName::showGameStartScreen);
    }
    void escapePressed() override { goBack(); }

    StartNewGame game_;
};

const ScreenOf<showGameStartNewLoading> known{ScreenName::showGameStartNewLoading, [] {
                                                  CV_Handler& state = *CV_Handler::Instance;
                                                  state.db->emptyPlayersData();
                                                  state.typeOfGamePlaying = kSinglePlayer;
                                                  state.selectedCountryDone = 22;
                                                  state.selectedDifficultyDone = 2;
                                              }};

}  // namespace
