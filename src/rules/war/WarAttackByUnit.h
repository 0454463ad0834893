#pragma once

#include "rules/war/Battle.h"

/// The battles, one for each kind of operation. `WarActionDo` is the number of the operation; a land mass is that of a
/// country with those it owns. Draws come in a fixed order, and a success that destroyed nothing counts as a failure.
namespace WarAttackByUnit {

// Missiles and computers
Battle BallisticMissilesLaunch(int WarActionDo, int missiles, const CountryBlock& attacker,
                               const CountryBlock& defender);
Battle CyberAttackTechnologies(const CountryBlock& attacker, const CountryBlock& defender);

// Air
Battle BombingRaid(int WarActionDo, int TargetCountryLandMass, const CountryBlock& attacker,
                   const CountryBlock& defender);
Battle SwarmOfAttackDrones(int TargetCountryLandMass, const CountryBlock& attacker, const CountryBlock& defender);
Battle SeekAndDestroy(int TargetCountryLandMass, const CountryBlock& attacker, const CountryBlock& defender);
/// Air superiority: jets against jets, and then against the ballistic missiles on the ground.
Battle Blackjack(const CountryBlock& attacker, const CountryBlock& defender);

// Sea
Battle NavalAttack(const CountryBlock& attacker, const CountryBlock& defender);
Battle SeaPowerBattle(const CountryBlock& attacker, const CountryBlock& defender);
Battle StealthAttack(const CountryBlock& attacker, const CountryBlock& defender);
Battle SubmarinesAttack(const CountryBlock& attacker, const CountryBlock& defender);

// Land
Battle ArtilleryBarrage(const CountryBlock& attacker, const CountryBlock& defender);
Battle CommandoAttack(const CountryBlock& attacker, const CountryBlock& defender);
/// Commandos raid a harbour and sink ships.
Battle DeepSea(const CountryBlock& attacker, const CountryBlock& defender);
Battle LandPowerBattle(const CountryBlock& attacker, const CountryBlock& defender);

/// A country's army against its own rebels. The battle's defender is the same country, as it was.
Battle RebelsAttack(const CountryBlock& country);

/// A whole war of one month.
struct FullScaleWar {
    static constexpr int kArmyBroken = 10;

    CountryBlock attacker;
    CountryBlock defender;
    bool attackerBlockaded = false;
    bool defenderBlockaded = false;
    bool won = false;  // the battle on land, with troops left to hold the ground
    int grade = 0;     // 1 to 9 by what one side lost more than the other; kArmyBroken; 0 for neither
};

/// Ten exchanges in the air, on land and at sea, then the land battle. An invasion from the sea has no helicopters and
/// no anti-air with it, and only the jets that its carriers hold.
FullScaleWar FullScaleAttack(int AttackerCountryLandMass, int TargetCountryLandMass, const CountryBlock& attacker,
                             const CountryBlock& defender, bool seaInvasion);

}  // namespace WarAttackByUnit
