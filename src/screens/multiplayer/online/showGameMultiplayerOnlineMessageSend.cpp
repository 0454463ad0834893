/*
 * Sends one ready-made message to one player and then returns to the screen that asked for it.
 * writeMessageTo stores the receiver and the return screen before it switches here, refresh draws
 * the draft from the choice in the shared game state, and sendNewMessage sends that same choice.
 */
#include "screens/multiplayer/online/showGameMultiplayerOnlineMessageSend.h"

#include "online/Account.h"
#include "screens/multiplayer/MessageComposer.h"
#include "screens/multiplayer/OnlineScreen.h"
#include "screens/multiplayer/popMessageSent.h"
#include "state/CV_Handler.h"

namespace {

CV_Handler& game = *CV_Handler::Instance;

/// A ready-made message to another player of the world.
class showGameMultiplayerOnlineMessageSend : public OnlineScreen<MessageComposer> {
public:
    void address(int playerID, int country, ScreenName returnTo)
    {
        receiverID_ = playerID;
        receiverCountry_ = country;
        returnTo_ = returnTo;
        // The choice lives in the shared game state and would outlast this screen, so a new
        // receiver starts again from 0 for both message and country.
        game.selectedMessage = game.selectedCountry = 0;
    }

private:
    void refresh() override { showDraft(receiverCountry_, game.selectedMessage, game.selectedCountry); }

    void sendNewMessage() override
    {
        ask(Online::sendMessage(game.world.worldID, receiverID_, game.selectedMessage, game.selectedCountry),
            [this](Done) {
                // Runs only once the request has succeeded; a failed one goes through screenAfter
                // instead.
                flagsOf(returnTo_).updateData = true;
                showMessageSent(returnTo_);
            });
    }

    ScreenName screenAfter(const RequestOutcome& failed) const override { return unlessCutOff(failed, name()); }
    void goBack() override { switchScreen(returnTo_); }

    int receiverID_ = 0;
    int receiverCountry_ = 0;
    ScreenName returnTo_ = ScreenName::showGameMultiplayerOnlineGameLobby;
};

const ScreenOf<showGameMultiplayerOnlineMessageSend> known{ScreenName::showGameMultiplayerOnlineMessageSend, [] {
                                                               known.screen().address(
                                                                   game.seat[2].playerID, game.seat[2].countrySelect,
                                                                   ScreenName::showGameMultiplayerOnlineGameLobby);
                                                           }};

}  // namespace

void writeMessageTo(int playerID, int country, ScreenName returnTo)
{
    // The address must be set before the switch, or the screen could open with the former
    // receiver.
    known.screen().address(playerID, country, returnTo);
    switchScreen(ScreenName::showGameMultiplayerOnlineMessageSend, Sounding::GoesOn);
}
