#include "rules/war/War.h"

#include "localisation/Text.h"
#include "rules/war/WarAttackByUnit.h"

#include <algorithm>
#include <array>

using namespace WarAttackByUnit;
using warfare::draw;
using warfare::take;

namespace {

/// Reported as one percent, but never drawn: nobody learns who it was.
constexpr int kUnseen = 1;

struct Name {
    int mission;
    Node text;
};

constexpr auto kNames = std::to_array<Name>({
    {5, Node::warhead_type1},   {6, Node::chemical},        {7, Node::biological},      {9, Node::warhead_type2},
    {10, Node::new_update1},    {101, Node::GAMEDETX291},   {102, Node::GAMEDETX287},   {103, Node::GAMEDETX262},
    {104, Node::GAMEDETX258},   {105, Node::GAMEDETX251},   {106, Node::GAMEDETX267},   {107, Node::GAMEDETX299},
    {108, Node::war_type10},    {109, Node::war_type11},    {110, Node::war_type4},     {111, Node::war_type6},
    {112, Node::war_type7},     {113, Node::new_update3},   {120, Node::GAMEDETX500},   {121, Node::GAMEDETX507},
    {122, Node::GAMEDETX513},   {123, Node::GAMEDETX519},   {124, Node::GAMEDETX678},   {125, Node::GAMEDETX679},
    {126, Node::GAMEDETX680},   {127, Node::GAMEDETX681},   {128, Node::GAMEDETX682},   {129, Node::GAMEDETX730},
    {130, Node::GAMEDETX586},   {131, Node::GAMEDETX723},   {132, Node::bring_forces2}, {133, Node::bring_forces3},
    {134, Node::bring_forces4}, {135, Node::bring_forces5}, {136, Node::bring_forces1}, {140, Node::GAMEUPDATE1027},
});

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
        return fightRebels(attacker, defender);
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

bool War::hasForcesFor(int mission, const CountryBlock& country)
{
    switch (mission) {
    case 102:
        return country.Troops >= 20'000;
    case 103:
        return country.Jets >= 75;
    case 104:
        return country.Jets >= 50;
    case 105:
        return country.Jets >= 25;
    case 106:
        return country.Jets >= 100;
    case 108:
        return country.Artillery >= 24;
    case 109:
        return country.Helicopters >= 12;
    case 110:
        return country.Ships >= 1;
    case 111:
        return country.Troops >= 50;
    case 112:
        return country.Jets >= 50;
    case 120:
        return country.Troops >= 20'000;
    case 121:
        return country.Submarines >= 3;
    case 122:
        return country.Ships >= 5 && country.Submarines >= 5;
    case 123:
        return country.Troops >= 50;
    case 130:
        return country.TechEnergy >= 3 && country.Money >= 500;
    case 140:
        return country.UAVs >= 12;
    default:
        return true;
    }
}

std::string War::warOperationType(int selectedMission)
{
    const auto name = std::ranges::find(kNames, selectedMission, &Name::mission);
    return text(name == kNames.end() ? Node::select : name->text);
}
