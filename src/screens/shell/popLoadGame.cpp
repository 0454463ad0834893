#include "screens/shell/popLoadGame.h"

#include "screens/ScreenKinds.h"
#include "screens/shell/PassTurn.h"
#include "screens/shell/popErrorShow.h"
#include "state/CV_Handler.h"
#include "state/Database.h"

namespace {

/// Takes the saved game in place of the present one. False, and nothing changes, when none is saved.
bool loadSavedGame()
{
    CV_Handler& game = *CV_Handler::Instance;
    if (!game.db->loadDataFromBackupTables()) return false;
    game.getSandboxInformation();
    game.forgetChoices();
    game.loadActivated = true;
    return true;
}

/// Goes back to the saved game.
class popLoadGame : public Popup {
public:
    bool fromStartScreen = false;  ///< else from the menu of the running game

private:
    void opened() override
    {
        if (!fromStartScreen && CV_Handler::Instance->db->checkHotSeatPlayersTable() > 0) {
            showError(ErrorMessageCode::OnlyInSinglePlayer, ScreenName::showGameStartScreen);
        }
    }

    void closed() override { fromStartScreen = false; }

    void refresh() override
    {
        title.text = shown(Node::MULTIPL160);
        message.text = shown(Node::MULTIPL166);
        askYesOrNo([this] { load(); }, ButtonLook::Danger);  // the running game is gone then
        yes.possible = CV_Handler::Instance->db->verifyIfHaveBackup() > 0;
    }

    void load()
    {
        if (loadSavedGame() && fromStartScreen)
            continueGame();
        else
            goBack();
    }

    void goBack() override
    {
        switchScreen(fromStartScreen ? ScreenName::showGameStartSinglePlayerScreen : ScreenName::showGameMainScreen);
    }
};

const ScreenOf<popLoadGame> known{ScreenName::popLoadGame, [] { CV_Handler::Instance->db->copyDataToBackupTables(); }};

}  // namespace

void enterSavedGame()
{
    if (gameIsRunning()) {
        known.screen().fromStartScreen = true;
        switchScreen(ScreenName::popLoadGame);
    } else if (loadSavedGame()) {
        continueGame();
    }
}
