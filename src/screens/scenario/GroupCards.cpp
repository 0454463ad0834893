/*
 * Lays out the cards of alliances or groups and binds their row lists to named widgets. Each card
 * is spread over three places that share one index: its head in cards, its form rows in settings
 * and its members in flags. A screen calls clearCards and then addCard for each card in turn,
 * since addCard only appends.
 */
#include "screens/scenario/GroupCards.h"

#include "screens/diplomacy/popOptionInformation.h"
#include "world/Map.h"

Widgets GroupCards::widgets()
{
    // The names are static because bare c_str() pointers to them are handed on below, and these
    // must stay valid after the call.
    static const auto names = [] {
        std::array<std::pair<std::string, std::string>, kMostCards> numbered;
        for (std::size_t card = 0; card < kMostCards; ++card)
            numbered[card] = {"settings" + std::to_string(card), "flags" + std::to_string(card)};
        return numbered;
    }();
    Widgets all = StageScreen::widgets();
    all.insert(all.end(),
               {{"choices", &choices}, {"heading", &heading}, {"explanation", &explanation}, {"cards", &cards}});
    for (std::size_t card = 0; card < kMostCards; ++card) {
        all.insert(all.end(),
                   {{names[card].first.c_str(), &settings[card]}, {names[card].second.c_str(), &flags[card]}});
    }
    return all;
}

void GroupCards::clearCards()
{
    cards.rows.clear();
    for (RowList& list : settings) list.rows.clear();
    for (RowList& list : flags) list.rows.clear();
}

void GroupCards::addCard(Card card)
{
    const std::size_t place = cards.rows.size();
    // at throws if all kMostCards places are taken, before anything of the card has been added.
    settings.at(place).rows = std::move(card.settings);

    std::vector<std::string> names;
    for (const int country : card.members) {
        // Gaps are passed over and not counted, so members 5, 0, 33 give two flags and the number
        // 2 in the last lines.
        if (country == 0) continue;
        names.push_back(Map::CountryText(country));
        Row flag{.id = country, .text = shown(names.back()), .picture = Map::CountryImageSprite(country)};
        if (card.remove) {
            flag.spoken = shown(labelled(Node::scenario_remove, names.back()));
            // The function is copied into the handler, because card is gone by the time a flag is
            // pressed. After removal the screen reloads to show the new members.
            flag.onPick = [this, remove = card.remove, country] {
                remove(country);
                reload();
            };
        }
        flags[place].rows.push_back(std::move(flag));
    }

    std::string& lines = card.head.detail;
    if (!lines.empty()) lines += '\n';
    lines += shown(labelled(Node::GAMEUPDATE1528, names.size()));
    if (!names.empty()) lines += '\n' + shown(listed(names));
    // The head is added last, as the number of heads is the index of the next card.
    cards.rows.push_back(std::move(card.head));
}

Row GroupCards::helpOption() const
{
    return {.text = shown(Node::GAMEDETX51), .icon = "help-circle", .onPick = [screen = name()] {
                openOptionInformation(screen);
            }};
}
