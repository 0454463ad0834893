#include "screens/shell/popLoadGame.h"

#include "screens/ScreenKinds.h"
#include "screens/shell/popErrorShow.h"
#include "state/CV_Handler.h"
#include "state/Database.h"

namespace {

/// Goes back to the saved game.
class popLoadGame : public Popup {
    void opened() override
    {
        if (CV_Handler::Instance->db->checkHotSeatPlayersTable() > 0) {
            showError(ErrorMessageCode::OnlyInSinglePlayer, ScreenName::showGameStartScreen);
        }
    }

    void refresh() override
    {
        title.text = shown(Node::MULTIPL160);
        message.text = shown(Node::MULTIPL166);
        no = {.text = shown(Node::MULTIPL94), .onClick = [this] { goBack(); }};
        yes.text = shown(Node::MULTIPL93);
        yes.look = ButtonLook::Danger;  // the running game is gone then
        yes.possible = CV_Handler::Instance->db->verifyIfHaveBackup() > 0;
        yes.onClick = [this] {
            loadSavedGame();
            goBack();
        };
    }

    void goBack() override { switchScreen(ScreenName::showGameMainScreen); }
};

const ScreenOf<popLoadGame> known{ScreenName::popLoadGame, [] { CV_Handler::Instance->db->copyDataToBackupTables(); }};

}  // namespace

bool loadSavedGame()
{
    CV_Handler& state = *CV_Handler::Instance;
    if (!state.db->loadDataFromBackupTables()) return false;
    state.getSandboxInformation();
    state.forgetChoices();
    state.loadActivated = true;
    return true;
}
