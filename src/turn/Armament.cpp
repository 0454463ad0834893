/*
 * Works out a country's monthly growth in arms from its technology levels, without changing the
 * country. conscripts() starts from the troops that monthlyOutput() allows and then asks whether
 * the people can spare them.
 */
#include "turn/Armament.h"

#include "turn/PassTurnFunctions.h"
#include "world/Map.h"

#include <algorithm>

using namespace Units;

namespace {

/// One unit for so many levels of the military industry, from a certain level on.
constexpr struct {
    Kind kind;
    int fromLevel, levelsForOne;
} kFactories[] = {{kAPCs, 2, 3},          {kArtillery, 3, 3}, {kTanks, 5, 5},   {kAntiAir, 10, 5},
                  {kHelicopters, 15, 15}, {kJets, 30, 30},    {kShips, 50, 50}, {kSubmarines, 75, 75}};

}  // namespace

int Armament::monthlyOutput(const CountryBlock& country, Kind kind)
{
    if (kind == kTroops) return std::max(country.TechMilitaryIndustry, 0) * 1000;
    if (kind == kBallisticMissiles || kind == kAntiBallisticMissiles) return std::max(kAll[kind].level(country), 0);
    const int level = country.TechMilitaryIndustry;
    for (const auto& factory : kFactories) {
        // The division rounds down, but a factory that is open builds at least one: level 12 gives
        // 12 / 5 = 2 tanks, level 2 gives 2 / 3 = 0 and so 1 APC.
        if (factory.kind == kind && level >= factory.fromLevel) return std::max(1, level / factory.levelsForOne);
    }
    return 0;
}

int Armament::conscripts(const CountryBlock& country)
{
    const int wanted = monthlyOutput(country, kTroops);
    const std::int64_t atTheStart = Map::CountryBaseCivilians(PassTurnFunctions::baseCountry(country));
    // Level 20 wants 20000: 80000 civilians give 800 * 25 = 20000 and suffice, 79999 give 799 * 25
    // = 19975 and are spared.
    const bool spared = country.Civilians < atTheStart || country.Civilians / 100 * 25 < wanted;
    return spared ? 0 : wanted;
}

std::int64_t Armament::activeDuty(const CountryBlock& country)
{
    return std::max<std::int64_t>(Map::CountryBaseTroops(PassTurnFunctions::baseCountry(country)),
                                  25000LL * std::max(country.TechArmyUpkeep, 1));
}
