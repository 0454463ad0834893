/*
 * Offers the ready-made messages, stores the number picked and returns to the screen where the
 * message is written. Whether the game is online decides both the field that holds the choice and
 * the screen to return to.
 */
#include "screens/ScreenKinds.h"
#include "state/CV_Handler.h"
#include "state/GameKinds.h"
#include "world/OptionLabels.h"

namespace {

CV_Handler& game = *CV_Handler::Instance;

/// All that players can say to each other.
class menuSelectTranslatedMessage : public ChoiceMenu {
    static bool online() { return game.typeOfGamePlaying == GameType::kOnline; }
    // Returns a reference, so that one function serves to mark the current row and to store the
    // new pick.
    static int& chosen() { return online() ? game.selectedMessage : game.mMessage; }

    void refresh() override
    {
        title.text = shown(Node::MULTIPL140);
        choices.rows.clear();
        for (int message = 1; message <= 61; ++message) offer(message);
        // Gives 1000, 2000 and so on to 7000: the messages that name a country, listed after the
        // 61 plain ones.
        for (int aboutCountry = 1000; aboutCountry <= 7000; aboutCountry += 1000) offer(aboutCountry);
        choices.onPick = [this](const Row& row) {
            chosen() = row.id;
            goBack();
        };
    }

    void offer(int message)
    {
        choices.rows.push_back(
            {.id = message, .text = shown(Map::messageText(message)), .chosen = message == chosen()});
    }

    void goBack() override
    {
        switchScreen(online() ? ScreenName::showGameMultiplayerOnlineMessageSend
                              : ScreenName::showGameMultiplayerMessages,
                     Sounding::GoesOn);
    }
};

const ScreenOf<menuSelectTranslatedMessage> known{ScreenName::menuSelectTranslatedMessage};

}  // namespace
