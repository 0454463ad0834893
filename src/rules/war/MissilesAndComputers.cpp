/*
 * Settles two attacks made from afar: a launch of ballistic missiles and a cyber attack on another
 * country's technology. Both start from a copy of the two countries in a Battle, change only that
 * copy and return it, so the caller decides whether the result is kept. The launch spends its
 * missiles first and then thins them out in stages, and only those left at the end kill anybody.
 */
#include "rules/war/Generals.h"
#include "rules/war/WarAttackByUnit.h"
#include "state/WarOperationCode.h"

#include <algorithm>
#include <array>

using namespace Generals;
using namespace warfare;
using namespace WarOperationCode;

namespace {

// Fits in an int, the type in which civilian losses are later reported. Without the cap, 3,000
// nuclear hits at 1,000,000 each would come to 3,000,000,000.
constexpr std::int64_t kMostCiviliansKilled = 2'000'000'000;  // by one strike

constexpr auto kHackerGenerals = std::to_array<GeneralBonus>({{kDorji, 10}, {kFerrante, 10}});

/// What a cyber attack may hit, by the number drawn. 14 hits nothing.
constexpr std::array kUnitTechnologies{
    &CountryBlock::TechTroops,
    &CountryBlock::TechAPCs,
    &CountryBlock::TechTanks,
    &CountryBlock::TechRobots,
    &CountryBlock::TechAntiAir,
    &CountryBlock::TechArtillery,
    &CountryBlock::TechJets,
    &CountryBlock::TechHelicopters,
    &CountryBlock::TechShips,
    &CountryBlock::TechSubmarines,
    &CountryBlock::TechAircraftCarriers,
    &CountryBlock::TechBallistic,
    &CountryBlock::TechAntiBallistic,
};

int warheadType(int WarActionDo)
{
    switch (WarActionDo) {
    case kMissiles:
    case kMissilesOnTroops: return 1;
    case kChemicalMissiles: return 2;
    case kBiologicalMissiles: return 3;
    case kNuclearMissiles: return 5;
    default: return 0;
    }
}

std::int64_t mostKilledByOne(int WarActionDo)
{
    switch (WarActionDo) {
    case kNuclearMissiles: return 1'000'000;
    case kBiologicalMissiles: return 50'000;
    case kChemicalMissiles: return 1'000;
    case kMissilesOnTroops: return 200;  // troops in the field, not people in a city
    default: return 100;
    }
}

}  // namespace

Battle WarAttackByUnit::BallisticMissilesLaunch(int WarActionDo, int missiles, const CountryBlock& attacker,
                                                const CountryBlock& defender)
{
    Battle battle{attacker, defender};
    MissileStrike& strike = battle.missiles;
    take(battle.attacker.BallisticMissiles, missiles);
    strike.warhead = warheadType(WarActionDo);

    std::int64_t flying = missiles;
    // The division drops fractions: 25 percent of 3 missiles is 75 / 100, so fewer than four are
    // never intercepted at this stage.
    if (defender.TechEnergy > 1) strike.intercepted = take(flying, flying * draw(10, 25) / 100);
    strike.flown = flying;
    strike.stopped = take(battle.defender.AntiBallisticMissiles, flying);
    strike.hits = flying - strike.stopped;

    if (strike.hits >= 1) {
        // One draw serves all hits of the strike, so 10 ordinary missiles kill 10 to 1,000 people
        // in steps of ten.
        const std::int64_t deaths = strike.hits * draw(1, mostKilledByOne(WarActionDo));
        const std::int64_t killed = WarActionDo == kMissilesOnTroops
                                        ? take(battle.defender.Troops, deaths)
                                        : take(battle.defender.Civilians, std::min(deaths, kMostCiviliansKilled));
        battle.won = killed >= 1;
    }
    return battle;
}

Battle WarAttackByUnit::CyberAttackTechnologies(const CountryBlock& attacker, const CountryBlock& defender)
{
    Battle battle{attacker, defender};
    battle.attack = strength(attacker.TechEducation, 1, attacker.Generals, kHackerGenerals);
    battle.defence = defender.TechEducation;
    // An attack of 60 against a defence of 50 gives 15 percent. At zero or less the attack cannot
    // succeed, as the smallest number drawn is 1.
    battle.chance = static_cast<int>(5 + battle.attack - battle.defence);
    if (draw(1, 100) > battle.chance) return battle;

    battle.target = static_cast<int>(draw(1, 14));
    if (battle.target > static_cast<int>(kUnitTechnologies.size())) return battle;
    int& level = battle.defender.*kUnitTechnologies[battle.target - 1];
    // A level below 2 is left alone; level 3 loses 1 to 3 and level 10 loses 1 to 6. The reference
    // leads into the battle's copy of the defender, so the loss is part of the result.
    if (level >= 2) battle.levelsLost = take(level, draw(1, std::min(level, 6)));
    battle.won = battle.levelsLost >= 1;
    return battle;
}
