#include "screens/multiplayer/online/showGameMultiplayerOnlineMessageSend.h"

#include "online/Account.h"
#include "screens/multiplayer/MessageComposer.h"
#include "screens/multiplayer/OnlineScreen.h"
#include "screens/multiplayer/popMessageSent.h"
#include "state/CV_Handler.h"

namespace {

CV_Handler& game = *CV_Handler::Instance;

int selectedReceiverID = 0;
int mCountrySelectReceiver = 0;
ScreenName messageScreenReturn = ScreenName::showGameMultiplayerOnlineGameLobby;

/// A ready-made message to another player of the world.
class showGameMultiplayerOnlineMessageSend : public OnlineScreen<MessageComposer> {
    void refresh() override { showDraft(mCountrySelectReceiver, game.selectedMessage, game.selectedCountry); }

    void sendNewMessage() override
    {
        ask(Online::sendMessage(game.world.worldID, selectedReceiverID, game.selectedMessage, game.selectedCountry),
            [](Done) {
                flagsOf(messageScreenReturn).updateData = true;
                showMessageSent(messageScreenReturn);
            });
    }

    ScreenName screenAfter(const RequestOutcome& failed) const override { return unlessCutOff(failed, name()); }
    void goBack() override { switchScreen(messageScreenReturn); }
};

void address(int playerID, int country, ScreenName returnTo)
{
    selectedReceiverID = playerID;
    mCountrySelectReceiver = country;
    messageScreenReturn = returnTo;
    game.selectedMessage = game.selectedCountry = 0;
}

const ScreenOf<showGameMultiplayerOnlineMessageSend> known{
    ScreenName::showGameMultiplayerOnlineMessageSend,
    [] { address(game.seat[2].playerID, game.seat[2].countrySelect, ScreenName::showGameMultiplayerOnlineGameLobby); }};

}  // namespace

void writeMessageTo(int playerID, int country, ScreenName returnTo)
{
    address(playerID, country, returnTo);
    switchScreen(ScreenName::showGameMultiplayerOnlineMessageSend, Sounding::GoesOn);
}
