#include "screens/ScreenKinds.h"
#include "state/CV_Handler.h"
#include "state/GameKinds.h"

namespace {

/// A message is on its way.
class popMessageSent : public Popup {
    void refresh() override
    {
        title.text = shown(Node::MULTIPL145);
        message.text = shown(Node::MULTIPL146);
        yes.text = shown(Node::close);
        yes.onClick = back.onClick;
    }

    /// Back to the list or lobby from which it was written.
    void goBack() override
    {
        enum { kGameLobby = 1, kMessages };
        const CV_Handler& state = *CV_Handler::Instance;
        const int from = state.typeOfGamePlaying == GameType::kOnline ? state.messageScreenReturn : 0;
        switchScreen(from == kGameLobby  ? ScreenName::showGameMultiplayerOnlineGameLobby
                     : from == kMessages ? ScreenName::showGameMultiplayerOnlineMessagesLobby
                                         : ScreenName::showGameMultiplayerLobby);
    }
};

const ScreenOf<popMessageSent> known{ScreenName::popMessageSent};

}  // namespace
