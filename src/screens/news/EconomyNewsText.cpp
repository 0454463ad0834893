#include "localisation/Text.h"
#include "rules/Units.h"
#include "rules/Weapons.h"
#include "screens/news/News.h"
#include "state/Functions.h"
#include "world/Map.h"

#include <algorithm>

namespace {

using namespace Technology;

constexpr struct {
    Id technology;
    Node text;
} kHeadlines[] = {
    {kEducation, Node::GAMEDETX353},
    {kScience, Node::GAMEDETX354},
    {kIndustry, Node::GAMEDETX355},
    {kArmyUpkeep, Node::GAMEDETX356},
    {kWelfare, Node::GAMEDETX357},
    {kMilitaryIndustry, Node::GAMEDETX358},
    {kAgriculture, Node::GAMEDETX688},
    {kBallistic, Node::GAMEDETX367},
    {kAntiBallistic, Node::GAMEDETX368},
    {kNuclearWarHead, Node::GAMEDETX361},
    {kBiologicalWarHead, Node::GAMEDETX362},
    {kChemicalWarHead, Node::GAMEDETX363},
    {kRobotics, Node::GAMEDETX689},
    {kSpace, Node::GAMDEETX690},
    {kEnergy, Node::GAMDEETX691},
    {kSeaInvasion, Node::GAMDEETX692},
};

/// The sentence around what was bought.
std::string purchase(const std::string& goods, int quantity, int supplier, int buyer)
{
    if (supplier == buyer) return words({Node::GAMEDETX694, goods, Node::GAMDEETX693});
    // Either word will do, but the same one each time the news is read.
    const Node bought = (buyer + quantity) % 2 == 0 ? Node::GAMEDETX406 : Node::GAMEDETX407;
    if (supplier == Weapons::kBlackMarket) return words({bought, goods, "-", Node::GAMEDETX591});
    return words({bought, goods, Node::GAMEDETX695, Map::CountryText(supplier)});
}

std::string weapons(int type, int quantity, int supplier, int buyer)
{
    constexpr int kNoSupplier = 0;  // whose models are only the names of the units, as they follow a number
    const std::string unnamed = Weapons::SuperPowersUnitsText(kNoSupplier, type);
    if (unnamed.empty()) return {};
    const std::string& kind = text(Units::kAll[type].label);
    const std::string model = Weapons::SuperPowersUnitsText(supplier, type);
    const std::string number = Functions::getFormatedAmount(quantity);
    // A counting word joins the number in Chinese and Japanese; the name of a model does not.
    if (model.find(unnamed) == model.npos)
        return purchase(words({number + "\u00A0" + model, '(' + kind + ')'}), quantity, supplier, buyer);
    // Units have their names only in the plural.
    if (quantity == 1) return labelled(purchase(kind, quantity, supplier, buyer), number);
    return purchase(words({number, model}), quantity, supplier, buyer);
}

}  // namespace

std::string News::EconomyNewsText(int Type, int Data, int Quantity, int Supplier, int countryID)
{
    if (Type == InTheNews::kWeapons) return weapons(Data, Quantity, Supplier, countryID);
    const std::optional<Id> technology = fromTheNews(Type, Data);
    if (!technology) return {};
    if (kAll[*technology].protects()) return words({Node::GAMEUPDATE1158, kAll[*technology].name});
    const auto* found = std::find_if(std::begin(kHeadlines), std::end(kHeadlines),
                                     [=](const auto& row) { return row.technology == technology; });
    return found == std::end(kHeadlines) ? std::string() : text(found->text);
}
