/*
 * Builds a new game while a progress bar is shown, then sends the player on. opened() resets the
 * game's flags and the builder, and frame() drives the builder up to kDone. After that an online
 * world is created on the server, while other games keep their draft and go to the lobby or the
 * entry message.
 */
#include "online/Game.h"
#include "screens/ScreenKinds.h"
#include "screens/SoundManager.h"
#include "screens/multiplayer/OnlineScreen.h"
#include "screens/multiplayer/online/showGameMultiplayerOnlineGameLobby.h"
#include "screens/shell/PassTurn.h"
#include "setup/StartNewGame.h"
#include "state/CV_Handler.h"
#include "state/GameKinds.h"
#include "state/SaveManager.h"

using namespace GameType;

namespace {

CV_Handler& game = *CV_Handler::Instance;

/// Seen while a new game is built, and while that of an online world goes to the server.
class showGameStartNewLoading : public OnlineScreen<WaitingPanel> {
    void opened() override
    {
        game.GameEndStatus = Ending::kGoesOn;
        game.forgetChoices();
        game.loadActivated = true;
        // A used builder would still stand at kDone, and frame() would go on without building
        // anything.
        game_ = {};
        progress = {.high = StartNewGame::kDone};
        SoundManager::loop(Tune::AssemblyHall);
    }

    // Presses counted on an earlier screen must not add to the three that leave this one.
    void beforeFirstFrame() override { game.countBackClicks = 0; }

    void refresh() override { title.text = shown(Node::pass_turn12); }

    void frame(double) override
    {
        // The builder stays at kDone while the server's answer is awaited; without this return
        // each frame would start createOnServer() again.
        if (waiting()) return;
        game_.frame();
        progress.value = game_.progress();
        if (game_.progress() < StartNewGame::kDone) return;
        if (game.typeOfGamePlaying == kOnline) return createOnServer(game.world.worldID);
        SaveManager::keepDraft();
        switchScreen(game.typeOfGamePlaying == kHotSeat ? ScreenName::showGameMultiplayerLobby
                                                        : ScreenName::popEnterGameMessage);
    }

    /// A world that has its game already, from a start whose answer was lost, goes on with that one.
    void createOnServer(int worldID)
    {
        askForYesOrNo(Online::checkGame(worldID), [this, worldID](const Answer<>& awaited) {
            // Only a yes leads to createGame(), and the world goes on once that has succeeded too.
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
                                                  SaveManager::beginDraft();
                                                  // These are the choices that StartNewGame::build()
                                                  // reads: country 22 takes seat 1, and difficulty 2
                                                  // goes into every country's row.
                                                  game.typeOfGamePlaying = kSinglePlayer;
                                                  game.selectedCountryDone = 22;
                                                  game.selectedDifficultyDone = 2;
                                              }};

}  // namespace
