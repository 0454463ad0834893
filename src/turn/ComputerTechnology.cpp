/*
 * Splits a computer player's money into pots and spends two of them on technology. buyTechnology()
 * makes one purchase for the people and one for the army, each chosen by a roll in a table with a
 * fallback if the first choice cannot be had. The country's block is changed in place and left for
 * the caller to store. What remains moves from the economy to research and on to relations, so
 * negotiate() can use it only if it runs afterwards.
 */
#include "rules/Technology.h"
#include "state/CV_Handler.h"
#include "turn/ComputerPlayer.h"
#include "turn/Roll.h"
#include "world/CountryQueries.h"

#include <algorithm>
#include <iterator>
#include <optional>

using namespace Technology;

namespace {

CV_Handler& game = *CV_Handler::Instance;

void tellTheNews(int country, Id technology, std::int64_t cost)
{
    const auto [kind, number] = inTheNews(technology);
    game.addEconomyNews(country, kind, number, static_cast<int>(cost), 1, 0);
}

/// What a roll up to here leads to. A protection that is still there is bought again only as the second choice.
struct CivilChoice {
    // Rows must rise and end at 1000, because the search takes the first row not below the roll
    // and uses it without checking that there is one.
    int highestRoll;
    Id first;
    // Tried with leave to renew a protection. That is why some rows name the same one twice: the
    // first try fails while it still lasts, the second extends it.
    std::optional<Id> second;
};

constexpr CivilChoice kCivilChoices[] = {
    {100, kEducation, {}},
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

/// A computer player pays by the level for welfare as well, and nothing for what it has no level of.
std::int64_t civilCost(const CountryBlock& country, Id technology, const Prices& prices)
{
    // The level is the one before the purchase: at a price of 500, welfare at level 3 costs 1500.
    const bool byLevel = kAll[technology].pricing == Pricing::ByLevel || technology == kWelfare;
    return byLevel ? prices[technology] * country.*kAll[technology].level : prices[technology];
}

bool canBuyForThePeople(const CountryBlock& country, Id technology, bool again, std::int64_t pot, const Prices& prices)
{
    constexpr int kManyRebels = 25000;
    if (pot < civilCost(country, technology, prices)) return false;
    // Welfare is bought only against unrest, with more than 25000 rebels.
    if (technology == kWelfare && country.Rebels <= kManyRebels) return false;
    const Facts& facts = kAll[technology];
    // The level of a protection counts the months it has left, so below 1 it has run out. Other
    // technologies can be bought until they are complete.
    return facts.protects() ? again || country.*facts.level < 1 : !facts.isComplete(country);
}

void buyForThePeople(CountryBlock& country, std::int64_t& pot, const Prices& prices)
{
    // A roll of 230 lands on the row of 250: industry first, education if that fails.
    const auto* choice = std::ranges::lower_bound(kCivilChoices, roll(1000), {}, &CivilChoice::highestRoll);
    Id technology = choice->first;
    if (!canBuyForThePeople(country, technology, false, pot, prices)) {
        // With no second choice, or one that fails too, the whole pot passes on to the next
        // purchase.
        if (!choice->second || !canBuyForThePeople(country, *choice->second, true, pot, prices)) return;
        technology = *choice->second;
    }

    // Worked out before advance() raises the level, which would raise the price as well.
    const std::int64_t cost = civilCost(country, technology, prices);
    pot -= cost;
    advance(country, technology, kAll[technology].protects() ? kMonthsOfProtection : 1);
    if (technology != kBanks) tellTheNews(country.PlayerID, technology, cost);
}

struct MilitaryChoice {
    int highestRoll;  // that leads to it
    Id technology;
    // Null where the technology needs no stock of units.
    int CountryBlock::*units = nullptr;  // needed, more than `moreThan`
    int moreThan = 0;
};

// Each technology has one row only, since canBuyForTheArmy() looks up the needed units by
// technology and takes the first row it finds. A technology without a row must not be passed to
// it.
constexpr MilitaryChoice kMilitaryChoices[] = {
    {50, kTroops},
    {100, kTanks, &CountryBlock::Tanks, 3000},
    {145, kArtillery, &CountryBlock::Artillery, 2500},
    {190, kAntiAir, &CountryBlock::AntiAir, 1000},
    {235, kJets, &CountryBlock::Jets, 500},
    {280, kHelicopters, &CountryBlock::Helicopters, 500},
    {325, kShips, &CountryBlock::Ships, 100},
    {370, kSubmarines, &CountryBlock::Submarines, 100},
    {420, kBallistic},
    {470, kAntiBallistic},
    {515, kEspionage},
    {550, kCounterEspionage},
    {600, kNuclearWarHead},
    {630, kBiologicalWarHead},
    {660, kChemicalWarHead},
    {720, kAPCs, &CountryBlock::APCs, 2000},
    {760, kRobots, &CountryBlock::Robots, 500},
    {800, kRobotics},
    {845, kSpace},
    {870, kEnergy},
    {950, kSeaInvasion},
    {975, kUAVs, &CountryBlock::UAVs, 100},
    {1000, kAircraftCarriers},
};

/// In place of what cannot be had, the first of these that can; most of them only up to a low level.
constexpr struct {
    // The order matters, as the first that can be bought is taken. The need for units still holds
    // here, so tanks are passed over by a country with 3000 or fewer.
    Id technology;
    int upTo;
} kMilitaryInstead[] = {{kTroops, 10},      {kTanks, 10},     {kArtillery, 10},     {kAntiAir, 10}, {kJets, 10},
                        {kHelicopters, 10}, {kBallistic, 90}, {kAntiBallistic, 90}, {kAPCs, 90}};

/// Better units and spies are kept from the news. Their level 0 counts as affordable, and then costs as much as
/// level 1.
bool isSecret(Id technology)
{
    return kAll[technology].pricing == Pricing::ByLevel && technology != kEnergy && technology != kSeaInvasion;
}

std::int64_t militaryCost(Id technology, int level, const Prices& prices)
{
    // At a price of 2000, level 4 costs 8000 unless the price is flat.
    return kAll[technology].pricing == Pricing::Flat ? prices[technology] : prices[technology] * level;
}

/// Neither its own nor in a country that it owns.
bool hasNoCoast(int country)
{
    // The two queries below read the relations loaded here, so they must follow it.
    game.getPlayerRelationDataX(country);
    return Map::checkIfNoSeaX(country) && Map::CountryOwnedX(country) < 2;
}

bool canBuyForTheArmy(const CountryBlock& country, Id technology, int upTo, std::int64_t pot, const Prices& prices)
{
    const MilitaryChoice& choice = *std::ranges::find(kMilitaryChoices, technology, &MilitaryChoice::technology);
    // Exactly the threshold is not enough: better tanks need at least 3001 tanks.
    if (choice.units && country.*choice.units <= choice.moreThan) return false;
    if (isWarhead(technology) && !game.hasWarheads()) return false;
    // Robots can be improved only after robotics is complete.
    if (technology == kRobots && !kAll[kRobotics].isComplete(country)) return false;
    if (technology == kSeaInvasion && hasNoCoast(country.PlayerID)) return false;
    const int level = country.*kAll[technology].level;
    // Others at level 0 are priced as level 1 here, so that the check agrees with what is charged
    // later.
    return level < upTo && pot >= militaryCost(technology, isSecret(technology) ? level : std::max(level, 1), prices);
}

void buyForTheArmy(CountryBlock& country, std::int64_t& pot, const Prices& prices)
{
    Id technology =
        std::ranges::lower_bound(kMilitaryChoices, roll(1000), {}, &MilitaryChoice::highestRoll)->technology;
    // The technology that was rolled may go up to its own cap, a substitute only to the lower
    // limit in its row.
    if (!canBuyForTheArmy(country, technology, kAll[technology].cap, pot, prices)) {
        const auto* instead =
            std::find_if(std::begin(kMilitaryInstead), std::end(kMilitaryInstead), [&](const auto& other) {
                return canBuyForTheArmy(country, other.technology, other.upTo, pot, prices);
            });
        if (instead == std::end(kMilitaryInstead)) return;
        technology = instead->technology;
    }

    int& level = country.*kAll[technology].level;
    if (kAll[technology].pricing != Pricing::Flat) level = std::max(level, 1);
    const std::int64_t cost = militaryCost(technology, level, prices);
    // Still needed after the check above, because a secret technology at level 0 was let through
    // at a cost of nothing and has its real price only now.
    if (pot < cost) return;
    pot -= cost;
    advance(country, technology, 1);
    if (!isSecret(technology)) tellTheNews(country.PlayerID, technology, cost);
}

}  // namespace

/// At war the army gets the money for the economy and for research as well, which these two keep.
ComputerBudget splitMoney(int money, int wars)
{
    ComputerBudget budget;
    // Rounded down to whole units: 12345 gives 123, and a share of 25 percent is 3075.
    budget.unit = money / 100;
    budget.wars = wars;
    // Widened to 64 bits before the shares are multiplied.
    const std::int64_t unit = budget.unit;
    budget.economy = game.BudgetEconomy * unit;
    budget.research = game.BudgetResearch * unit;
    // With shares of 20, 25 and 15 for defence, economy and research, the army gets 20 units in
    // peace and 60 at war.
    budget.defence = game.BudgetDefense * unit + (wars > 0 ? budget.economy + budget.research : 0);
    budget.relations = game.BudgetRelations * unit;
    return budget;
}

void buyTechnology(CountryBlock& country, ComputerBudget& budget)
{
    // Taken once for both purchases, so what is bought for the people does not change the army's
    // prices in the same month.
    const Prices prices = GetTechnologyCosts(country);
    buyForThePeople(country, budget.economy, prices);
    // Added before the army buys, so money the people did not need can pay for a dearer weapon
    // technology.
    budget.research += budget.economy;
    buyForTheArmy(country, budget.research, prices);
    budget.relations += budget.research;
}
