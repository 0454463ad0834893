#include "screens/ScreenKinds.h"
#include "state/CV_Handler.h"
#include "state/Database.h"
#include "state/SaveManager.h"

namespace {

/// Deletes the current game and the custom scenarios, and signs out.
class popClearGameCache : public Popup {
    void refresh() override
    {
        title.text = shown(Node::clear_game_cache1);
        message.text = shown(Node::clear_game_cache2);
        no = {.text = shown(Node::MULTIPL94), .onClick = [] { leave(Sounding::GoesOn); }};
        yes = {.text = shown(Node::MULTIPL93), .look = ButtonLook::Danger, .onClick = [] { clear(); }};
    }

    static void clear()
    {
        CV_Handler& state = *CV_Handler::Instance;
        state.connectedEmail.clear();
        state.db->emptyPlayersData();
        state.db->cleanCustomScenarioTable();
        SaveManager::Save();
        leave(Sounding::GoesOn);
    }

    static void leave(Sounding sounding) { switchScreen(ScreenName::showGameSettings, sounding); }
    void goBack() override { leave(Sounding::Stops); }
};

const ScreenOf<popClearGameCache> known{ScreenName::popClearGameCache};

}  // namespace
