#include "platform/Machine.h"
#include "screens/ScreenKinds.h"

namespace {

/// The only way in which the game ends itself.
class popExitGame : public Popup {
    void refresh() override
    {
        title.text = shown(Node::MULTIPL92);
        message.text = shown(Node::MULTIPL91);
        askYesOrNo([] { machine().device->quit(); });
    }

    void goBack() override { switchScreen(ScreenName::showGameStartScreen, Sounding::GoesOn); }
};

const ScreenOf<popExitGame> known{ScreenName::popExitGame};

}  // namespace
