#include "rules/war/War.h"

#include "rules/war/WarAttackByUnit.h"

#include <algorithm>
#include <array>

using namespace WarAttackByUnit;
using warfare::draw;
using warfare::take;

namespace {

/// Reported as one percent, but never drawn: nobody learns who it was.
constexpr int kUnseen = 1;

struct Consequences {
    int mission;
    int scoreWon;
    int scoreLost;
    int warWon;  // chance in percent
    int warLost;
};

// The score of a missile strike also grows with those it kills.
constexpr auto kConsequences = std::to_array<Consequences>({
    {5, 0, -100, 99, 60},
    {6, 0, -100, 99, 60},
    {7, 0, -100, 99, 60},
    {9, 0, -100, 99, 60},
    {10, 0, -100, 99, 60},
    {103, 200, -100, 40, 7},
    {104, 150, -75, 55, 15},
    {105, 100, -50, 99, 35},
    {106, 500, -250, 25, 3},
    {108, 50, -25, 27, 5},
    {109, 150, -75, 30, 7},
    {110, 300, -150, 20, 3},
    {111, 80, -25, kUnseen, kUnseen},
    {112, 500, -250, 20, 10},
    {113, 50, 0, 0, 0},
    {120, 20, -10, 0, 0},
    {121, 400, -200, kUnseen, 40},
    {122, 550, -275, 100, 100},
    {123, 90, -30, kUnseen, 25},
    {130, 250, 0, 0, 0},
    {140, 75, 75, 7, 7},
});

/// Only the aircraft that find room on the carriers take part; the others wait at home.
template <typename Fight>
Battle fly(int CountryBlock::*aircraft, int perCarrierLevel, const WarOrder& order, const CountryBlock& attacker,
           const CountryBlock& defender, Fight fight)
{
    CountryBlock flying = attacker;
    if (order.borderAction == 3) {
        const std::int64_t room = warfare::carrierCapacity(attacker, perCarrierLevel);
        flying.*aircraft = static_cast<int>(std::min<std::int64_t>(attacker.*aircraft, room));
    }
    Battle battle = fight(flying, defender);
    battle.attacker.*aircraft += attacker.*aircraft - flying.*aircraft;
    return battle;
}

Battle sendHurricane(const CountryBlock& attacker, const CountryBlock& defender)
{
    Battle battle{attacker, defender};
    battle.attacker.Money -= 500;
    take(battle.defender.Civilians, draw(100, 250'000));
    if (defender.Money >= 1) take(battle.defender.Money, draw(1, defender.Money));
    battle.won = true;
    return battle;
}

Battle fight(const WarOrder& order, const CountryBlock& attacker, const CountryBlock& defender)
{
    switch (order.mission) {
    case 5:
    case 6:
    case 7:
    case 9:
    case 10:
        return BallisticMissilesLaunch(order.mission, order.missiles, attacker, defender);
    case 103:
    case 104:
    case 105:
    case 106:
        return fly(&CountryBlock::Jets, 10, order, attacker, defender,
                   [&](const CountryBlock& x, const CountryBlock& y) {
                       return BombingRaid(order.mission, order.targetLandMass, x, y);
                   });
    case 108:
        return ArtilleryBarrage(attacker, defender);
    case 109:
        return SeekAndDestroy(order.targetLandMass, attacker, defender);
    case 110:
        return NavalAttack(attacker, defender);
    case 111:
        return DeepSea(attacker, defender);
    case 112:
        return fly(&CountryBlock::Jets, 1, order, attacker, defender, Blackjack);
    case 113:
        return CyberAttackTechnologies(attacker, defender);
    case 120:
        return RebelsAttack(attacker);
    case 121:
        return StealthAttack(attacker, defender);
    case 122:
        return SeaPowerBattle(attacker, defender);
    case 123:
        return CommandoAttack(attacker, defender);
    case 130:
        return sendHurricane(attacker, defender);
    case 140:
        return fly(&CountryBlock::UAVs, 10, order, attacker, defender,
                   [&](const CountryBlock& x, const CountryBlock& y) {
                       return SwarmOfAttackDrones(order.targetLandMass, x, y);
                   });
    default:
        return {attacker, defender};
    }
}

std::int64_t scoreForKilled(const Battle& battle, const CountryBlock& defender)
{
    const std::int64_t troops = defender.Troops - battle.defender.Troops;
    const std::int64_t civilians = defender.Civilians - battle.defender.Civilians;
    return (troops >= 1 ? troops : civilians) / 100;
}

}  // namespace

WarOutcome War::WarOP(const WarOrder& order, const CountryBlock& attacker, const CountryBlock& defender)
{
    WarOutcome outcome{.battle = fight(order, attacker, defender)};
    const auto found = std::ranges::find(kConsequences, order.mission, &Consequences::mission);
    if (found == kConsequences.end()) return outcome;

    Battle& battle = outcome.battle;
    std::int64_t change = battle.won ? found->scoreWon : found->scoreLost;
    if (order.mission <= 10) change += scoreForKilled(battle, defender);
    const std::int64_t score = battle.attacker.Score + change;
    battle.attacker.Score = static_cast<int>(change < 0 ? std::max<std::int64_t>(score, 0) : score);

    outcome.ChanceForWar = battle.won ? found->warWon : found->warLost;
    outcome.WarStatus = outcome.ChanceForWar > kUnseen && draw(1, 100) <= outcome.ChanceForWar;
    return outcome;
}
