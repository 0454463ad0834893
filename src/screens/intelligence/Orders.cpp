/*
 * Builds rows for order forms: a card for the target country, panels with money and price, and
 * menu choices with a price. The functions keep no state and work only from their arguments and
 * the name and picture of the country.
 */
#include "screens/intelligence/Orders.h"

#include "localisation/Text.h"
#include "screens/Money.h"
#include "world/Map.h"

Row Orders::targetCard(int country, const char* pictureForNone, Action<> onPick)
{
    // Any number below 1 counts as no country, so no name or leader is looked up for it.
    if (country < 1) {
        return {.text = shown(Node::GAMEDETX208),
                .picture = pictureForNone,
                .tone = Tone::Soft,
                .onPick = std::move(onPick)};
    }
    return {.text = shown(Map::CountryText(country)),
            .picture = Map::CountryLeaderImageSprite(country),
            .onPick = std::move(onPick),
            .spoken = shown(labelled(Node::target_country, Map::CountryText(country)))};
}

std::vector<Row> Orders::moneyAndPrice(int millions, int price)
{
    std::vector<Row> panels{{.text = shown(money(millions)), .detail = shown(Node::money)}};
    if (price > 0) panels.push_back({.text = shown(money(price)), .detail = shown(Node::price)});
    return panels;
}

Row Orders::pricedChoice(int id, const std::string& name, const std::string& picture, int price, int millions)
{
    // Only a price above the money is marked: with 500 in hand, 500 stays Plain and 501 turns to
    // Caution. The tone is the only mark set here; the row itself blocks nothing.
    return {.id = id,
            .text = shown(name),
            .detail = shown(money(price)),
            .picture = picture,
            .tone = price > millions ? Tone::Caution : Tone::Plain};
}
