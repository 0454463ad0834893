#include "screens/multiplayer/popMultiplayerContinue.h"

#include "online/ServerSettings.h"
#include "screens/ScreenKinds.h"
#include "screens/shell/PassTurn.h"
#include "screens/shell/popErrorShow.h"
#include "state/CV_Handler.h"
#include "state/Database.h"
#include "state/Functions.h"
#include "state/GameKinds.h"

namespace {

CV_Handler& state() { return *CV_Handler::Instance; }

/// Those who played a hot-seat game find its scenario chosen for the next one.
void newHotSeatGame()
{
    if (state().db->checkHotSeatPlayersTable() == 0) {
        state().gameScenario = state().customScenarioChange = state().customScenarioSet = 0;
    }
    state().typeOfGamePlaying = GameType::kHotSeat;
    Functions::resetMultiplayerData();
    Functions::resetCustomParameters();
    state().db->emptyPlayersData();
    switchScreen(ScreenName::showGameStartNewMultiplayer);
}

/// Online games come from the server and take the place of the one in memory, which is not given up for nothing.
void enterOnlinePlay() { switchScreen(ScreenName::showGameStartMultiPlayerOnlineScreen); }

/// Several people and no hot seat: the program was closed in an online world, which is on its server.
bool isCopyOfOnlineGame() { return state().db->checkHotSeatPlayersTable() == 0 && state().db->getPlayingPlayerData(2); }

void (*whenReplaced)() = newHotSeatGame;

/// Asks before a game of several people takes the place of the one that is being played.
class popMultiplayerContinue : public Popup {
    void refresh() override
    {
        title.text = shown(Node::MULTIPL2);
        message.text = shown(Node::hot_seat_game1);
        no = {.text = shown(Node::hot_seat_game2), .look = ButtonLook::Danger, .onClick = [] { whenReplaced(); }};
        yes.text = shown(Node::continue_that_game);
        yes.onClick = [] {
            if (state().db->checkHotSeatPlayersTable() > 0)
                switchScreen(ScreenName::showGameMultiplayerLobby);
            else
                continueGame();
        };
    }

    void goBack() override { switchScreen(ScreenName::showGameStartScreen, Sounding::GoesOn); }
};

const ScreenOf<popMultiplayerContinue> known{ScreenName::popMultiplayerContinue};

}  // namespace

void chooseHotSeat()
{
    whenReplaced = newHotSeatGame;
    if (gameIsRunning())
        switchScreen(ScreenName::popMultiplayerContinue);
    else
        newHotSeatGame();
}

void chooseOnline()
{
    whenReplaced = enterOnlinePlay;
    if (!serverSettings())
        showError(ErrorMessageCode::NoServer, ScreenName::showGameStartMultiPlayerScreenNew);
    else if (gameIsRunning() && !isCopyOfOnlineGame())
        switchScreen(ScreenName::popMultiplayerContinue);
    else
        enterOnlinePlay();
}
