/*
 * Asks yes or no, and on yes copies the game into the backup tables and returns to the map.
 */
#include "screens/ScreenKinds.h"
#include "screens/shell/popErrorShow.h"
#include "state/CV_Handler.h"
#include "state/Database.h"

namespace {

/// Puts the game into the one place for a saved game.
class popSaveGame : public Popup {
    void opened() override
    {
        // A game with hot seat players is turned away on opening: the error takes the place of the
        // question and leads to the start screen.
        if (CV_Handler::Instance->db->checkHotSeatPlayersTable() > 0) {
            showError(ErrorMessageCode::OnlyInSinglePlayer, ScreenName::showGameStartScreen);
        }
    }

    void refresh() override
    {
        title.text = shown(Node::MULTIPL159);
        message.text = shown(Node::MULTIPL165);
        askYesOrNo([this] {
            CV_Handler::Instance->db->copyDataToBackupTables();
            goBack();
        });
    }

    void goBack() override { switchScreen(ScreenName::showGameMainScreen); }
};

const ScreenOf<popSaveGame> known{ScreenName::popSaveGame};

}  // namespace
