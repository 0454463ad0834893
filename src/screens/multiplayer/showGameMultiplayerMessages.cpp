#include "screens/multiplayer/HotSeatMail.h"
#include "screens/multiplayer/MessageComposer.h"
#include "screens/multiplayer/popMessageSent.h"
#include "screens/shell/popErrorShow.h"
#include "state/CV_Handler.h"
#include "state/Database.h"
#include "world/Map.h"

namespace {

enum { kInbox = 1, kComposer };  // `messageTypeX`

CV_Handler& state() { return *CV_Handler::Instance; }

int ownCountry() { return state().seat[state().playerTurn].countrySelect; }

void openMail(int type, int receiver)
{
    state().getTblHotSeatPlayersData();
    state().mSenderID = ownCountry();
    state().mReceiverID = receiver;
    state().mMessage = state().mCountry = 0;
    state().messageTypeX = type;
    switchScreen(ScreenName::showGameMultiplayerMessages);
}

/// The messages to the player whose turn it is, or one that is being written.
class showGameMultiplayerMessages : public MessageComposer {
    void refresh() override
    {
        if (state().messageTypeX == kInbox)
            showInbox();
        else
            showComposer();
    }

    void showInbox()
    {
        title.text = shown(Node::MULTIPL2, "-", Node::MULTIPL149);
        subtitle.text = shown(Node::MULTIPL141);
        options.rows.clear();
        main.visible = false;
        rows.rows.clear();
        for (const auto& message : state().db->getHotSeatMessagesData(ownCountry())) {
            const int sender = message->hotSenderCountryID;
            rows.rows.push_back({.text = shown(Map::CountryText(sender)),
                                 .detail = shown(messageWords(message->hotMessage, message->hotCountry)),
                                 .picture = Map::CountryLeaderImageSprite(sender),
                                 .action = shown(Node::MULTIPL140),
                                 .onAction = [sender] { writeMessageTo(sender); }});
        }
        if (rows.rows.empty()) showError(ErrorMessageCode::NoMessages, ScreenName::showGameMultiplayerLobby);
    }

    void showComposer()
    {
        showDraft(state().mReceiverID, state().mMessage, state().mCountry);
        options.rows = {{.text = shown(Node::MULTIPL149), .icon = "mail", .onPick = [] { readMessages(); }}};
    }

    void sendNewMessage() override
    {
        state().addMultiplayerMessageData();
        showMessageSent(ScreenName::showGameMultiplayerLobby);
    }

    void goBack() override { switchScreen(ScreenName::showGameMultiplayerLobby); }
};

const ScreenOf<showGameMultiplayerMessages> known{ScreenName::showGameMultiplayerMessages, [] {
                                                      state().messageTypeX = kComposer;
                                                      state().mReceiverID = 22;
                                                      state().mMessage = 2000;
                                                  }};

}  // namespace

void readMessages() { openMail(kInbox, 0); }
void writeMessageTo(int country) { openMail(kComposer, country); }
