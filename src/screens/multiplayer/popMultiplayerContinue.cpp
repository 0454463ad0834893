#include "screens/multiplayer/popMultiplayerContinue.h"

#include "online/ServerSettings.h"
#include "screens/ScreenKinds.h"
#include "screens/setup/SetUpForm.h"
#include "screens/shell/PassTurn.h"
#include "screens/shell/popErrorShow.h"
#include "state/CV_Handler.h"
#include "state/Database.h"
#include "state/GameKinds.h"

namespace {

CV_Handler& game = *CV_Handler::Instance;

/// Those who played a hot-seat game find its scenario chosen for the next one.
void newHotSeatGame() { setUpNewGame(GameType::kHotSeat, game.db->checkHotSeatPlayersTable() > 0); }

/// The game of an online world takes the place of the running one as soon as it comes from the server.
void enterOnlinePlay() { switchScreen(ScreenName::showGameStartMultiPlayerOnlineScreen); }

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
            if (game.db->checkHotSeatPlayersTable() > 0)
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
    else if (gameIsRunning())
        switchScreen(ScreenName::popMultiplayerContinue);
    else
        enterOnlinePlay();
}
