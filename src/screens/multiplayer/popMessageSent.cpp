#include "screens/multiplayer/popMessageSent.h"

#include "screens/ScreenKinds.h"

namespace {

ScreenName messageScreenReturn = ScreenName::showGameMultiplayerLobby;

class popMessageSent : public Popup {
    void refresh() override
    {
        title.text = shown(Node::MULTIPL145);
        message.text = shown(Node::MULTIPL146);
        yes.text = shown(Node::close);
        yes.onClick = back.onClick;
    }

    void goBack() override { switchScreen(messageScreenReturn); }
};

const ScreenOf<popMessageSent> known{ScreenName::popMessageSent,
                                     [] { messageScreenReturn = ScreenName::showGameMultiplayerLobby; }};

}  // namespace

void showMessageSent(ScreenName returnTo)
{
    messageScreenReturn = returnTo;
    switchScreen(ScreenName::popMessageSent);
}
