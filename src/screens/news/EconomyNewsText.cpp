#include "localisation/Text.h"
#include "rules/Weapons.h"
#include "screens/news/News.h"
#include "state/Functions.h"
#include "world/Map.h"

#include <algorithm>

namespace {

enum Kind { kForThePeople = 1, kWeapons, kForTheArmy };

constexpr struct {
    Kind kind;
    int technology;
    Node text;
} kTechnologies[] = {
    {kForThePeople, 1, Node::GAMEDETX353}, {kForThePeople, 2, Node::GAMEDETX354}, {kForThePeople, 3, Node::GAMEDETX355},
    {kForThePeople, 4, Node::GAMEDETX356}, {kForThePeople, 5, Node::GAMEDETX357}, {kForThePeople, 7, Node::GAMEDETX358},
    {kForThePeople, 8, Node::GAMEDETX688}, {kForTheArmy, 9, Node::GAMEDETX367},   {kForTheArmy, 10, Node::GAMEDETX368},
    {kForTheArmy, 13, Node::GAMEDETX361},  {kForTheArmy, 14, Node::GAMEDETX362},  {kForTheArmy, 15, Node::GAMEDETX363},
    {kForTheArmy, 18, Node::GAMEDETX689},  {kForTheArmy, 19, Node::GAMDEETX690},  {kForTheArmy, 20, Node::GAMDEETX691},
    {kForTheArmy, 21, Node::GAMDEETX692},
};

/// From technology 10 on.
constexpr Node kProtections[] = {Node::GAMEUPDATE1012, Node::GAMEUPDATE1014, Node::GAMEUPDATE1019, Node::GAMEUPDATE1021,
                                 Node::GAMEUPDATE1023};

std::string weapons(int type, int quantity, int supplier, int buyer)
{
    const std::string model = Weapons::SuperPowersUnitsText(supplier, type);
    if (model.empty()) return {};
    const std::string units = Functions::getFormatedAmount(quantity);
    if (supplier == buyer) return words({Node::GAMEDETX694, units, model, Node::GAMDEETX693});
    // Either word will do, but the same one each time the news is read.
    const Node bought = (buyer + quantity) % 2 == 0 ? Node::GAMEDETX406 : Node::GAMEDETX407;
    if (supplier == Weapons::kBlackMarket) return words({bought, units, model, "-", Node::GAMEDETX591});
    return words({bought, units, model, Node::GAMEDETX695, Map::CountryText(supplier)});
}

}  // namespace

std::string News::EconomyNewsText(int Type, int Data, int Quantity, int Supplier, int countryID)
{
    if (Type == kWeapons) return weapons(Data, Quantity, Supplier, countryID);
    constexpr int kFirstProtection = 10;
    const int protection = Data - kFirstProtection;
    if (Type == kForThePeople && protection >= 0 && protection < static_cast<int>(std::size(kProtections))) {
        return words({Node::GAMEUPDATE1158, kProtections[protection]});
    }
    const auto* found = std::find_if(std::begin(kTechnologies), std::end(kTechnologies),
                                     [=](const auto& row) { return row.kind == Type && row.technology == Data; });
    return found == std::end(kTechnologies) ? std::string() : text(found->text);
}
