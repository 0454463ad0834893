/*
 * Turns a war order into an outcome. The mission code selects a battle, which returns changed
 * copies of both countries; WarOP then looks up the stakes of the same code, adjusts the
 * attacker's score and draws whether the target declares war. The countries passed in are constant
 * and the central state is not touched, so the caller has to apply the result.
 */
#include "rules/war/War.h"

#include "rules/war/Operations.h"
#include "rules/war/WarAttackByUnit.h"
#include "state/WarOperationCode.h"

#include <algorithm>

using namespace WarAttackByUnit;
using namespace WarOperationCode;
using warfare::draw;
using warfare::take;

namespace {

/// Only the aircraft that find room on the carriers take part; the others wait at home.
template <typename Fight>
Battle fly(int CountryBlock::*aircraft, int perCarrierLevel, const WarOrder& order, const CountryBlock& attacker,
           const CountryBlock& defender, Fight fight)
{
    CountryBlock flying = attacker;
    if (order.borderAction == WarOrder::kFromCarriers) {
        const std::int64_t room = warfare::carrierCapacity(attacker, perCarrierLevel);
        // The smaller of the two is never more than the attacker's own count, so it fits back into
        // an int.
        flying.*aircraft = static_cast<int>(std::min<std::int64_t>(attacker.*aircraft, room));
    }
    Battle battle = fight(flying, defender);
    // The battle knew only the aircraft that flew, so those left at home are added back here. With
    // 100 jets and room for 60, a loss of 12 leaves 48 + 40 = 88. Without the limit the difference
    // is zero.
    battle.attacker.*aircraft += attacker.*aircraft - flying.*aircraft;
    return battle;
}

Battle sendHurricane(const CountryBlock& attacker, const CountryBlock& defender)
{
    Battle battle{attacker, defender};
    battle.attacker.Money -= War::kHurricaneCostMillions;
    take(battle.defender.Civilians, draw(100, 250'000));
    // With no money, or with debts, a draw from 1 up to that amount would have no range.
    if (defender.Money >= 1) take(battle.defender.Money, draw(1, defender.Money));
    battle.won = true;
    return battle;
}

/// The country is its own target, which the figures leave alone: they all go to the attacker.
Battle fightRebels(const CountryBlock& attacker, const CountryBlock& defender)
{
    Battle battle = RebelsAttack(attacker);
    battle.defender = defender;
    return battle;
}

Battle fight(const WarOrder& order, const CountryBlock& attacker, const CountryBlock& defender)
{
    switch (order.mission) {
    case kMissiles:
    case kChemicalMissiles:
    case kBiologicalMissiles:
    case kNuclearMissiles:
    case kMissilesOnTroops: return BallisticMissilesLaunch(order.mission, order.missiles, attacker, defender);
    case kBombForces:
    case kBombIndustry:
    case kBombCities:
    case kBombWeaponProgrammes:
        return fly(&CountryBlock::Jets, 10, order, attacker, defender,
                   [&](const CountryBlock& x, const CountryBlock& y) {
                       return BombingRaid(order.mission, order.targetLandMass, x, y);
                   });
    case kArtilleryBarrage: return ArtilleryBarrage(attacker, defender);
    case kSeekAndDestroy: return SeekAndDestroy(order.targetLandMass, attacker, defender);
    case kNavalAttack: return NavalAttack(attacker, defender);
    case kDeepSeaRaid: return DeepSea(attacker, defender);
    case kAirSuperiority: return fly(&CountryBlock::Jets, 1, order, attacker, defender, Blackjack);
    case kCyberAttack: return CyberAttackTechnologies(attacker, defender);
    case kRebelsAttack: return fightRebels(attacker, defender);
    case kStealthAttack: return StealthAttack(attacker, defender);
    case kSeaPowerBattle: return SeaPowerBattle(attacker, defender);
    case kCommandoAttack: return CommandoAttack(attacker, defender);
    case kHurricane: return sendHurricane(attacker, defender);
    case kSwarmOfDrones:
        return fly(&CountryBlock::UAVs, 10, order, attacker, defender,
                   [&](const CountryBlock& x, const CountryBlock& y) {
                       return SwarmOfAttackDrones(order.targetLandMass, x, y);
                   });
    // Orders that move forces or invade by sea end here and leave both countries as they were.
    default: return {attacker, defender};
    }
}

std::int64_t scoreForKilled(const Battle& battle, const CountryBlock& defender)
{
    const std::int64_t troops = defender.Troops - battle.defender.Troops;
    const std::int64_t civilians = defender.Civilians - battle.defender.Civilians;
    // A strike kills either troops or civilians, so troops are counted if any fell and civilians
    // otherwise. 25,000 dead add 250 points, fewer than 100 add none.
    return (troops >= 1 ? troops : civilians) / 100;
}

}  // namespace

WarOutcome War::WarOP(const WarOrder& order, const CountryBlock& attacker, const CountryBlock& defender)
{
    WarOutcome outcome{.battle = fight(order, attacker, defender)};
    const Operation* const operation = operationOf(order.mission);
    // A code outside the table has no stakes: the battle is returned without any change of score
    // or draw for war.
    if (!operation) return outcome;

    const Stakes& stakes = operation->stakes;
    Battle& battle = outcome.battle;
    std::int64_t change = battle.won ? stakes.scoreWon : stakes.scoreLost;
    if (operation->kind == Kind::Missiles) change += scoreForKilled(battle, defender);
    const std::int64_t score = battle.attacker.Score + change;
    // A penalty cannot push the score below zero: 60 points less 100 leave 0. A gain is added as
    // it is, so -300 and 50 make -250.
    battle.attacker.Score = static_cast<int>(change < 0 ? std::max<std::int64_t>(score, 0) : score);

    outcome.ChanceForWar = battle.won ? stakes.warWon : stakes.warLost;
    // A chance equal to kUnseen is passed on for the report but skips the draw. With a chance of
    // 40, war comes if the number drawn is 40 or less.
    outcome.WarStatus = outcome.ChanceForWar > kUnseen && draw(1, 100) <= outcome.ChanceForWar;
    return outcome;
}
