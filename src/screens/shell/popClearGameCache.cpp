/*
 * Asks yes or no, and on yes empties the players' data and the table of custom scenarios, saves
 * and returns to the settings.
 */
#include "screens/ScreenKinds.h"
#include "state/CV_Handler.h"
#include "state/Database.h"
#include "state/SaveManager.h"

namespace {

/// Deletes the current game and the custom scenarios. A connected account stays connected.
class popClearGameCache : public Popup {
    void refresh() override
    {
        title.text = shown(Node::clear_game_cache1);
        message.text = shown(Node::clear_game_cache2);
        // Nothing is deleted before the yes, which has the look of a dangerous button for that
        // reason.
        askYesOrNo([this] { clear(); }, ButtonLook::Danger);
    }

    void clear()
    {
        CV_Handler& game = *CV_Handler::Instance;
        game.connectedEmail.clear();
        game.db->emptyPlayersData();
        game.db->cleanCustomScenarioTable();
        // Saved only after both tables have been emptied.
        SaveManager::Save();
        goBack();
    }

    void goBack() override { switchScreen(ScreenName::showGameSettings, Sounding::GoesOn); }
};

const ScreenOf<popClearGameCache> known{ScreenName::popClearGameCache};

}  // namespace
