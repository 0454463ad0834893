#include "rules/Technology.h"
#include "state/CV_Handler.h"
#include "turn/ComputerPlayer.h"
#include "turn/Roll.h"
#include "world/CountryQueries.h"

#include <algorithm>
#include <iterator>

namespace {

CV_Handler& game = *CV_Handler::Instance;

using Level = int CountryBlock::*;
using Price = int TechnologyPrices::*;

constexpr int kForThePeople = 1;  // in the news
constexpr int kForTheArmy = 3;

/// Technologies of the economy, by their number in the news.
enum Civil {
    kNothing,
    kEducation,
    kScience,
    kIndustry,
    kArmyUpkeep,
    kWelfare,
    kBanks,
    kMilitaryIndustry,
    kAgriculture,
    kBlackout = 10,  // from here on: protection for some months
    kGasMasks,
    kNuclearShelters,
    kUzbekGuards,
    kSafeBank,
};

struct CivilTechnology {
    Level level = nullptr;
    Price price = nullptr;
    int lastRaised = 0;
};

constexpr CivilTechnology kCivil[] = {
    {},
    {&CountryBlock::TechEducation, &TechnologyPrices::TechEducationCost, 998},
    {&CountryBlock::TechScience, &TechnologyPrices::TechScienceCost, 89},
    {&CountryBlock::TechIndustry, &TechnologyPrices::TechIndustryCost, 89},
    {&CountryBlock::TechArmyUpkeep, &TechnologyPrices::TechArmyUpkeepCost, 89},
    {&CountryBlock::TechWelfare, &TechnologyPrices::TechWelfareCost, 998},
    {&CountryBlock::TechBanks, &TechnologyPrices::TechBanksCost, 0},
    {&CountryBlock::TechMilitaryIndustry, &TechnologyPrices::TechMilitaryIndustryCost, 998},
    {&CountryBlock::TechAgriculture, &TechnologyPrices::TechAgricultureCost, 998},
    {},
    {&CountryBlock::TechBlackout, &TechnologyPrices::TechBlackoutCost},
    {&CountryBlock::TechGasMasks, &TechnologyPrices::TechGasMasksCost},
    {&CountryBlock::TechNuclearShelters, &TechnologyPrices::TechNuclearSheltersCost},
    {&CountryBlock::TechUzbekGuards, &TechnologyPrices::TechUzbekGuardsCost},
    {&CountryBlock::TechSafeBank, &TechnologyPrices::TechSafeBankCost},
};

/// What a roll up to here leads to. A protection that is still there is bought again only as the second choice.
constexpr struct {
    int highestRoll;
    Civil first, second;
} kCivilChoices[] = {
    {100, kEducation, kNothing},
    {200, kScience, kEducation},
    {250, kIndustry, kEducation},
    {300, kIndustry, kMilitaryIndustry},
    {350, kArmyUpkeep, kMilitaryIndustry},
    {400, kWelfare, kMilitaryIndustry},
    {500, kBanks, kMilitaryIndustry},
    {600, kMilitaryIndustry, kBlackout},
    {650, kAgriculture, kGasMasks},
    {700, kBlackout, kGasMasks},
    {720, kBlackout, kNuclearShelters},
    {790, kGasMasks, kNuclearShelters},
    {800, kNuclearShelters, kNuclearShelters},
    {860, kNuclearShelters, kUzbekGuards},
    {900, kUzbekGuards, kUzbekGuards},
    {930, kUzbekGuards, kSafeBank},
    {1000, kSafeBank, kSafeBank},
};

std::int64_t costOf(Civil technology, const TechnologyPrices& prices)
{
    const std::int64_t price = prices.*kCivil[technology].price;
    const bool byLevel = technology < kBlackout && technology != kBanks;
    return byLevel ? price * (game.X.*kCivil[technology].level) : price;
}

bool canBuy(Civil technology, bool again, std::int64_t pot, const TechnologyPrices& prices)
{
    constexpr int kManyRebels = 25000;
    if (technology == kNothing || pot < costOf(technology, prices)) return false;
    if (technology == kWelfare && game.X.Rebels <= kManyRebels) return false;
    return (technology >= kBlackout && again) || game.X.*kCivil[technology].level <= kCivil[technology].lastRaised;
}

void buyForThePeople(std::int64_t& pot, const TechnologyPrices& prices)
{
    const int chance = roll(1000);
    const auto* choice = std::find_if(std::begin(kCivilChoices), std::end(kCivilChoices),
                                      [=](const auto& row) { return chance <= row.highestRoll; });
    const Civil technology = canBuy(choice->first, false, pot, prices)   ? choice->first
                             : canBuy(choice->second, true, pot, prices) ? choice->second
                                                                         : kNothing;
    if (technology == kNothing) return;

    const std::int64_t cost = costOf(technology, prices);
    pot -= cost;
    constexpr int kMonths = 3;
    game.X.*kCivil[technology].level += technology >= kBlackout ? kMonths : 1;
    if (technology == kWelfare) {
        game.X.Civilians += game.X.Rebels;
        game.X.Rebels = 0;
    }
    if (technology != kBanks) {
        game.addEconomyNews(game.X.PlayerID, kForThePeople, technology, static_cast<int>(cost), 1, 0);
    }
}

enum class Cost {
    kByLevel,       // counted as affordable at level 0, which then costs as much as level 1
    kByLevelFrom1,  // level 0 costs as much as level 1
    kFlat,
};

struct MilitaryTechnology {
    int highestRoll;  // that leads to it
    Level level;
    Price price;
    Cost cost;
    int lastRaised;
    Level units = nullptr;  // needed, more than `moreThan`
    int moreThan = 0;
};

using C = CountryBlock;
using P = TechnologyPrices;

/// By their number in the news, from 1 on.
constexpr MilitaryTechnology kMilitary[] = {
    {50, &C::TechTroops, &P::TechTroopsCost, Cost::kByLevel, 89},
    {100, &C::TechTanks, &P::TechTanksCost, Cost::kByLevel, 89, &C::Tanks, 3000},
    {145, &C::TechArtillery, &P::TechArtilleryCost, Cost::kByLevel, 89, &C::Artillery, 2500},
    {190, &C::TechAntiAir, &P::TechAntiAirCost, Cost::kByLevel, 89, &C::AntiAir, 1000},
    {235, &C::TechJets, &P::TechJetsCost, Cost::kByLevel, 89, &C::Jets, 500},
    {280, &C::TechHelicopters, &P::TechHelicoptersCost, Cost::kByLevel, 89, &C::Helicopters, 500},
    {325, &C::TechShips, &P::TechShipsCost, Cost::kByLevel, 89, &C::Ships, 100},
    {370, &C::TechSubmarines, &P::TechSubmarinesCost, Cost::kByLevel, 89, &C::Submarines, 100},
    {420, &C::TechBallistic, &P::TechBallisticCost, Cost::kFlat, 89},
    {470, &C::TechAntiBallistic, &P::TechAntiBallisticCost, Cost::kFlat, 89},
    {515, &C::TechEspionage, &P::TechEspionageCost, Cost::kByLevel, 89},
    {550, &C::TechCounterEspionage, &P::TechCounterEspionageCost, Cost::kByLevel, 89},
    {600, &C::TechNuclearWarHead, &P::TechNuclearWarHeadCost, Cost::kFlat, 49},
    {630, &C::TechBiologicalWarHead, &P::TechBiologicalWarHeadCost, Cost::kFlat, 34},
    {660, &C::TechChemicalWarHead, &P::TechChemicalWarHeadCost, Cost::kFlat, 24},
    {720, &C::TechAPCs, &P::TechAPCsCost, Cost::kByLevel, 89, &C::APCs, 2000},
    {760, &C::TechRobots, &P::TechRobotsCost, Cost::kByLevel, 89, &C::Robots, 500},
    {800, &C::TechRobotics, &P::TechRoboticsCost, Cost::kFlat, 24},
    {845, &C::TechSpace, &P::TechSpaceCost, Cost::kFlat, 14},
    {870, &C::TechEnergy, &P::TechEnergyCost, Cost::kByLevelFrom1, 2},
    {950, &C::TechSeaInvasionOption, &P::TechSeaInvasionOptionCost, Cost::kByLevelFrom1, 89},
    {975, &C::TechUAVs, &P::TechUAVsCost, Cost::kByLevel, 89, &C::UAVs, 100},
    {1000, &C::TechAircraftCarriers, &P::TechAircraftCarriersCost, Cost::kByLevel, 89},
};

/// In place of what cannot be had, the first of these that can, by number; most of them only up to a low level.
constexpr struct {
    int number, lastRaised;
} kMilitaryInstead[] = {{1, 9}, {2, 9}, {3, 9}, {4, 9}, {5, 9}, {6, 9}, {9, 89}, {10, 89}, {16, 89}};

enum { kNuclear = 13, kChemical = 15, kRobots = 17, kSeaInvasion = 21 };

std::int64_t costOf(const MilitaryTechnology& technology, int level, const TechnologyPrices& prices)
{
    const std::int64_t price = prices.*technology.price;
    return technology.cost == Cost::kFlat ? price : price * level;
}

bool canBuy(int number, int lastRaised, std::int64_t pot, const TechnologyPrices& prices)
{
    const MilitaryTechnology& technology = kMilitary[number - 1];
    if (technology.units && game.X.*technology.units <= technology.moreThan) return false;
    if (number >= kNuclear && number <= kChemical && !game.hasWarheads()) return false;
    if (number == kRobots && game.X.TechRobotics <= 24) return false;
    if (number == kSeaInvasion && Map::checkIfNoSeaX(game.X.PlayerID) && Map::CountryOwnedX(game.X.PlayerID) < 2) {
        return false;
    }
    const int level = game.X.*technology.level;
    const int paidLevel = technology.cost == Cost::kByLevelFrom1 ? std::max(level, 1) : level;
    return level <= lastRaised && pot >= costOf(technology, paidLevel, prices);
}

void buyForTheArmy(std::int64_t& pot, const TechnologyPrices& prices)
{
    const int chance = roll(1000);
    int number = 1;
    while (chance > kMilitary[number - 1].highestRoll) ++number;
    if (!canBuy(number, kMilitary[number - 1].lastRaised, pot, prices)) {
        const auto* instead =
            std::find_if(std::begin(kMilitaryInstead), std::end(kMilitaryInstead),
                         [&](const auto& other) { return canBuy(other.number, other.lastRaised, pot, prices); });
        if (instead == std::end(kMilitaryInstead)) return;
        number = instead->number;
    }

    const MilitaryTechnology& technology = kMilitary[number - 1];
    int& level = game.X.*technology.level;
    if (technology.cost != Cost::kFlat) level = std::max(level, 1);
    const std::int64_t cost = costOf(technology, level, prices);
    if (pot < cost) return;
    pot -= cost;
    ++level;
    if (technology.cost != Cost::kByLevel) {
        game.addEconomyNews(game.X.PlayerID, kForTheArmy, number, static_cast<int>(cost), 1, 0);
    }
}

}  // namespace

/// At war the army gets the money for the economy and for research as well, which these two keep.
ComputerBudget splitMoney()
{
    ComputerBudget budget;
    budget.unit = game.X.Money / 100;
    budget.wars = Map::CountriesAtWarX();
    const std::int64_t unit = budget.unit;
    budget.economy = game.BudgetEconomy * unit;
    budget.research = game.BudgetResearch * unit;
    budget.defence = game.BudgetDefense * unit + (budget.wars > 0 ? budget.economy + budget.research : 0);
    budget.relations = game.BudgetRelations * unit;
    return budget;
}

void buyTechnology(ComputerBudget& budget)
{
    const TechnologyPrices prices = Technology::GetTechnologyCosts(game.X);
    buyForThePeople(budget.economy, prices);
    budget.research += budget.economy;
    buyForTheArmy(budget.research, prices);
    budget.relations += budget.research;
    game.updatePlayerCountryDataX();
}
