#include "platform/Machine.h"
#include "platform/Settings.h"
#include "screens/ScreenKinds.h"

namespace {

/// The game server speaks with newer games. It is in English everywhere.
class popUpdateGame : public Popup {
    void refresh() override
    {
        title.text = "New version";
        message.text = "There is a new version of Corvanth. You need it to play online. Do you want to get it now?";
        no = {.text = "No", .onClick = [this] { goBack(); }};
        yes.text = "Yes";
        yes.onClick = [] { machine().device->openLink(setting("STORE")); };  // may be opened again
    }

    void goBack() override { switchScreen(ScreenName::showGameStartScreen, Sounding::GoesOn); }
};

const ScreenOf<popUpdateGame> known{ScreenName::popUpdateGame};

}  // namespace
