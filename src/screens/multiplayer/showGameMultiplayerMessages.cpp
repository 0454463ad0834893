/*
 * One screen serves as inbox and as composer, and game.messageTypeX decides which of them refresh
 * draws. Both readMessages and writeMessageTo go through openMail, which sets sender, receiver and
 * an empty draft before it switches. The inbox leads to the composer by a reply, and the composer
 * back to the inbox by its mail option.
 */
#include "screens/multiplayer/HotSeatMail.h"
#include "screens/multiplayer/MessageComposer.h"
#include "screens/multiplayer/popMessageSent.h"
#include "screens/shell/popErrorShow.h"
#include "state/CV_Handler.h"
#include "state/Database.h"
#include "world/Map.h"

namespace {

enum { kInbox = 1, kComposer };  // `messageTypeX`

CV_Handler& game = *CV_Handler::Instance;

// Follows playerTurn, so inbox and sender change with the turn and need no country handed to them.
int ownCountry() { return game.seat[game.playerTurn].countrySelect; }

void openMail(int type, int receiver)
{
    game.getTblHotSeatPlayersData();
    game.mSenderID = ownCountry();
    game.mReceiverID = receiver;
    // Every opening begins with an empty draft. Whoever looks into the inbox while writing loses
    // the words and the country chosen so far.
    game.mMessage = game.mCountry = 0;
    game.messageTypeX = type;
    switchScreen(ScreenName::showGameMultiplayerMessages);
}

/// The messages to the player whose turn it is, or one that is being written.
class showGameMultiplayerMessages : public MessageComposer {
    void refresh() override
    {
        // Any value but kInbox shows the composer.
        if (game.messageTypeX == kInbox)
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
        for (const auto& message : game.db->getHotSeatMessagesData(ownCountry())) {
            const int sender = message->hotSenderCountryID;
            // The reply keeps only the sender's number, so it does not depend on the message
            // record after the loop.
            rows.rows.push_back({.text = shown(Map::CountryText(sender)),
                                 .detail = shown(messageWords(message->hotMessage, message->hotCountry)),
                                 .picture = Map::CountryLeaderImageSprite(sender),
                                 .action = shown(Node::MULTIPL140),
                                 .onAction = [sender] { writeMessageTo(sender); }});
        }
        // No refusal, from which Escape would lead to the map: the turn may be the next person's.
        if (rows.rows.empty())
            showNotice(errorMessage(ErrorMessageCode::NoMessages), ScreenName::showGameMultiplayerLobby);
    }

    void showComposer()
    {
        showDraft(game.mReceiverID, game.mMessage, game.mCountry);
        options.rows = {{.text = shown(Node::MULTIPL149), .icon = "mail", .onPick = [] { readMessages(); }}};
    }

    void sendNewMessage() override
    {
        // The message is added before the confirmation opens, and that leads to the lobby, not
        // back to the draft.
        game.addMultiplayerMessageData();
        showMessageSent(ScreenName::showGameMultiplayerLobby);
    }

    void goBack() override { switchScreen(ScreenName::showGameMultiplayerLobby); }
};

const ScreenOf<showGameMultiplayerMessages> known{ScreenName::showGameMultiplayerMessages, [] {
                                                      game.messageTypeX = kComposer;
                                                      game.mReceiverID = 22;
                                                      game.mMessage = 2000;
                                                  }};

}  // namespace

// The inbox is read by ownCountry and has no use for a receiver, hence the 0.
void readMessages() { openMail(kInbox, 0); }
void writeMessageTo(int country) { openMail(kComposer, country); }
