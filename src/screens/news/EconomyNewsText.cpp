#include "localisation/Text.h"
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
    if (Type == InTheNews::kWeapons) return weapons(Data, Quantity, Supplier, countryID);
    const std::optional<Id> technology = fromTheNews(Type, Data);
    if (!technology) return {};
    if (kAll[*technology].protects()) return words({Node::GAMEUPDATE1158, kAll[*technology].name});
    const auto* found = std::find_if(std::begin(kHeadlines), std::end(kHeadlines),
                                     [=](const auto& row) { return row.technology == technology; });
    return found == std::end(kHeadlines) ? std::string() : text(found->text);
}
