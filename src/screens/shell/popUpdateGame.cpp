#include "platform/Machine.h"
#include "platform/Settings.h"
#include "screens/ScreenKinds.h"

namespace {

/// The game server speaks with newer games.
class popUpdateGame : public Popup {
    void refresh() override
    {
        title.text = shown(Node::new_version);
        message.text = shown(Node::new_version_message);
        no = {.text = shown(Node::MULTIPL94), .onClick = [this] { goBack(); }};
        yes.text = shown(Node::MULTIPL93);
        yes.onClick = [] { machine().device->openLink(setting("STORE")); };  // may be opened again
    }

    void goBack() override { switchScreen(ScreenName::showGameStartScreen, Sounding::GoesOn); }
};

const ScreenOf<popUpdateGame> known{ScreenName::popUpdateGame};

}  // namespace
