#include "screens/ScreenKinds.h"
#include "screens/SoundManager.h"
#include "screens/multiplayer/HotSeatMail.h"
#include "screens/setup/CountryPicker.h"
#include "screens/shell/popErrorShow.h"
#include "state/CV_Handler.h"
#include "state/Database.h"
#include "world/Map.h"
#include "world/OptionLabels.h"

namespace {

enum { kInbox = 1, kComposer };           // `messageTypeX`
constexpr int kFirstAboutCountry = 1000;  // messages from here on name a country

CV_Handler& state() { return *CV_Handler::Instance; }

int ownCountry() { return state().seat[state().playerTurn].countrySelect; }

std::string messageText(int message, int country)
{
    return country > 0 ? shown(Map::messageText(message), Map::CountryText(country)) : shown(Map::messageText(message));
}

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
class showGameMultiplayerMessages : public ListScreen {
    void opened() override
    {
        state().selectScreenForCountryID = static_cast<int>(PickCountryFor::Message);
        SoundManager::PlaySoundThread(Sound::GetOthersSoundByOP(18), true);
    }

    void refresh() override
    {
        subtitle.text = shown(Node::MULTIPL141);
        if (state().messageTypeX == kInbox)
            showInbox();
        else
            showComposer();
    }

    void showInbox()
    {
        title.text = shown(Node::MULTIPL2, "-", Node::MULTIPL149);
        options.rows.clear();
        main.visible = false;
        rows.rows.clear();
        for (const auto& message : state().db->getHotSeatMessagesData(ownCountry())) {
            const int sender = message->hotSenderCountryID;
            rows.rows.push_back({.text = shown(Map::CountryText(sender)),
                                 .detail = messageText(message->hotMessage, message->hotCountry),
                                 .picture = Map::CountryLeaderImageSprite(sender),
                                 .action = shown(Node::MULTIPL140),
                                 .onAction = [sender] { writeMessageTo(sender); }});
        }
        if (rows.rows.empty()) showError(ErrorMessageCode::NoMessages, ScreenName::showGameMultiplayerLobby);
    }

    void showComposer()
    {
        const int receiver = state().mReceiverID, message = state().mMessage, country = state().mCountry;
        title.text = shown(Node::MULTIPL140, Node::MULTIPL148, Map::CountryText(receiver));
        rows.rows = {{.text = message > 0 ? messageText(message, country) : shown(Node::DIPLOMACYMESSAGE0),
                      .icon = "message",
                      .onPick = [] { switchScreen(ScreenName::menuSelectTranslatedMessage); }}};
        if (message >= kFirstAboutCountry) {
            rows.rows.push_back({.text = shown(country > 0 ? Map::CountryText(country) : text(Node::MULTIPL47)),
                                 .picture = country > 0 ? Map::CountryImageSprite(country) : "",
                                 .icon = country > 0 ? "" : "flag",
                                 .onPick = [] { switchScreen(ScreenName::menuSelectCountry); }});
        }
        options.rows = {{.text = shown(Node::MULTIPL149), .icon = "mail", .onPick = [] { readMessages(); }}};
        main.visible = true;
        main.icon = "send";
        main.text = shown(Node::MULTIPL140);
        main.onClick = [] { sendNewMessage(); };
    }

    static void sendNewMessage()
    {
        if (state().mMessage >= kFirstAboutCountry && state().mCountry == 0) {
            showError(ErrorMessageCode::MessageNeedsCountry, ScreenName::showGameMultiplayerMessages);
        } else if (state().mMessage == 0) {
            showError(ErrorMessageCode::NoMessageChosen, ScreenName::showGameMultiplayerMessages);
        } else {
            state().addMultiplayerMessageData();
            switchScreen(ScreenName::popMessageSent);
        }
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
