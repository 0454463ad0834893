/*
 * Draws the draft of a ready-made message and guards its sending. The derived screen passes
 * receiver, message and country to `showDraft` and supplies `sendNewMessage`, which is reached
 * only with a whole message.
 */
#include "screens/multiplayer/MessageComposer.h"

#include "screens/SoundManager.h"
#include "screens/shell/popErrorShow.h"
#include "state/CV_Handler.h"
#include "world/Map.h"
#include "world/OptionLabels.h"

namespace {

constexpr int kFirstAboutCountry = 1000;  // messages from here on name a country

}  // namespace

std::string messageWords(int message, int country)
{
    // With country 0 the words stand alone, so a draft that still lacks its country can be shown
    // too.
    return country > 0 ? words({Map::messageText(message), Map::CountryText(country)}) : Map::messageText(message);
}

void MessageComposer::opened()
{
    CV_Handler::Instance->selectScreenForCountryID = PickCountryFor::Message;
    SoundManager::loop(Tune::Writing);
}

void MessageComposer::showDraft(int receiver, int message, int country)
{
    title.text = shown(Node::MULTIPL140, Node::MULTIPL148, Map::CountryText(receiver));
    subtitle.text = shown(Node::MULTIPL141);
    rows.rows = {{.text = shown(message > 0 ? messageWords(message, country) : text(Node::DIPLOMACYMESSAGE0)),
                  .icon = "message",
                  .onPick = [] { switchScreen(ScreenName::menuSelectTranslatedMessage); }}};
    if (message >= kFirstAboutCountry) {
        rows.rows.push_back({.text = shown(country > 0 ? Map::CountryText(country) : text(Node::MULTIPL47)),
                             .picture = country > 0 ? Map::CountryImageSprite(country) : "",
                             .icon = country > 0 ? "" : "flag",
                             .onPick = [] { switchScreen(ScreenName::menuSelectCountry); }});
    }
    main.visible = true;
    main.icon = "send";
    main.text = shown(Node::MULTIPL140);
    // Keeps the values of this call, so `showDraft` must run again after either choice changes.
    main.onClick = [this, message, country] {
        // Message 3000 with country 0 brings the notice, with country 62 it is sent; message 12
        // needs no country. Message 0 is stopped by the test below.
        const bool needsCountry = message >= kFirstAboutCountry && country == 0;
        if (message > 0 && !needsCountry) return sendNewMessage();
        // No refusal, from which Escape would lead to the map: the turn may be the next person's.
        showNotice(
            errorMessage(needsCountry ? ErrorMessageCode::MessageNeedsCountry : ErrorMessageCode::NoMessageChosen),
            name());
    };
}
