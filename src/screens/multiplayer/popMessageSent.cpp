/*
 * A popup with a single way out: showMessageSent stores the screen to return to in the popup's own
 * object before it switches to it, and the yes button shares the handler of back.
 */
#include "screens/multiplayer/popMessageSent.h"

#include "screens/ScreenKinds.h"

namespace {

class popMessageSent : public Popup {
public:
    ScreenName returnTo = ScreenName::showGameMultiplayerLobby;

private:
    void refresh() override
    {
        title.text = shown(Node::MULTIPL145);
        message.text = shown(Node::MULTIPL146);
        yes.text = shown(Node::close);
        yes.onClick = back.onClick;
    }

    void goBack() override { switchScreen(returnTo); }
};

const ScreenOf<popMessageSent> known{ScreenName::popMessageSent};

}  // namespace

void showMessageSent(ScreenName returnTo)
{
    known.screen().returnTo = returnTo;
    switchScreen(ScreenName::popMessageSent);
}
