#include "rules/war/War.h"

#include "localisation/Text.h"
#include "rules/war/WarAttackByUnit.h"
#include "state/WarOperationCode.h"

#include <algorithm>
#include <array>

using namespace WarAttackByUnit;
using namespace WarOperationCode;
using warfare::draw;
using warfare::take;

namespace {

/// Reported as one percent, but never drawn: nobody learns who it was.
constexpr int kUnseen = 1;

struct Operation {
    int mission;
    Node name;
    int scoreWon = 0;
    int scoreLost = 0;
    int warWon = 0;  // chance in percent
    int warLost = 0;
};

// The score of a missile strike also grows with those it kills.
constexpr auto kOperations = std::to_array<Operation>({
    {kMissiles, Node::warhead_type1, 0, -100, 99, 60},
    {kChemicalMissiles, Node::chemical, 0, -100, 99, 60},
    {kBiologicalMissiles, Node::biological, 0, -100, 99, 60},
    {kNuclearMissiles, Node::warhead_type2, 0, -100, 99, 60},
    {kMissilesOnTroops, Node::new_update1, 0, -100, 99, 60},
    {kAllToBorder, Node::GAMEDETX291},
    {kSomeToBorder, Node::GAMEDETX287},
    {kBombForces, Node::GAMEDETX262, 200, -100, 40, 7},
    {kBombIndustry, Node::GAMEDETX258, 150, -75, 55, 15},
    {kBombCities, Node::GAMEDETX251, 100, -50, 99, 35},
    {kBombWeaponProgrammes, Node::GAMEDETX267, 500, -250, 25, 3},
    {kAllBack, Node::GAMEDETX299},
    {kArtilleryBarrage, Node::war_type10, 50, -25, 27, 5},
    {kSeekAndDestroy, Node::war_type11, 150, -75, 30, 7},
    {kNavalAttack, Node::war_type4, 300, -150, 20, 3},
    {kDeepSeaRaid, Node::war_type6, 80, -25, kUnseen, kUnseen},
    {kAirSuperiority, Node::war_type7, 500, -250, 20, 10},
    {kCyberAttack, Node::new_update3, 50, 0, 0, 0},
    {kRebelsAttack, Node::GAMEDETX500, 20, -10, 0, 0},
    {kStealthAttack, Node::GAMEDETX507, 400, -200, kUnseen, 40},
    {kSeaPowerBattle, Node::GAMEDETX513, 550, -275, 100, 100},
    {kCommandoAttack, Node::GAMEDETX519, 90, -30, kUnseen, 25},
    {kTenthToBorder, Node::GAMEDETX678},
    {kQuarterToBorder, Node::GAMEDETX679},
    {kHalfToBorder, Node::GAMEDETX680},
    {kThreeQuartersToBorder, Node::GAMEDETX681},
    {kNineTenthsToBorder, Node::GAMEDETX682},
    {kSeaInvasion, Node::GAMEDETX730},
    {kHurricane, Node::GAMEDETX586, 250, 0, 0, 0},
    {kEndSeaInvasion, Node::GAMEDETX723},
    {kTenthBack, Node::bring_forces2},
    {kQuarterBack, Node::bring_forces3},
    {kHalfBack, Node::bring_forces4},
    {kThreeQuartersBack, Node::bring_forces5},
    {kAllBackFromEverywhere, Node::bring_forces1},
    {kSwarmOfDrones, Node::GAMEUPDATE1027, 75, 75, 7, 7},
});

/// Only the aircraft that find room on the carriers take part; the others wait at home.
template <typename Fight>
Battle fly(int CountryBlock::*aircraft, int perCarrierLevel, const WarOrder& order, const CountryBlock& attacker,
           const CountryBlock& defender, Fight fight)
{
    CountryBlock flying = attacker;
    if (order.borderAction == WarOrder::kFromCarriers) {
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
    default: return {attacker, defender};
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
    const auto found = std::ranges::find(kOperations, order.mission, &Operation::mission);
    if (found == kOperations.end()) return outcome;

    Battle& battle = outcome.battle;
    std::int64_t change = battle.won ? found->scoreWon : found->scoreLost;
    if (order.mission <= kMissilesOnTroops) change += scoreForKilled(battle, defender);
    const std::int64_t score = battle.attacker.Score + change;
    battle.attacker.Score = static_cast<int>(change < 0 ? std::max<std::int64_t>(score, 0) : score);

    outcome.ChanceForWar = battle.won ? found->warWon : found->warLost;
    outcome.WarStatus = outcome.ChanceForWar > kUnseen && draw(1, 100) <= outcome.ChanceForWar;
    return outcome;
}

bool War::hasForcesFor(int mission, const CountryBlock& country)
{
    switch (mission) {
    case kSomeToBorder: return country.Troops >= 20'000;
    case kBombForces: return country.Jets >= 75;
    case kBombIndustry: return country.Jets >= 50;
    case kBombCities: return country.Jets >= 25;
    case kBombWeaponProgrammes: return country.Jets >= 100;
    case kArtilleryBarrage: return country.Artillery >= 24;
    case kSeekAndDestroy: return country.Helicopters >= 12;
    case kNavalAttack: return country.Ships >= 1;
    case kDeepSeaRaid: return country.Troops >= 50;
    case kAirSuperiority: return country.Jets >= 50;
    case kRebelsAttack: return country.Troops >= 20'000;
    case kStealthAttack: return country.Submarines >= 3;
    case kSeaPowerBattle: return country.Ships >= 5 && country.Submarines >= 5;
    case kCommandoAttack: return country.Troops >= 50;
    case kHurricane: return country.TechEnergy >= 3 && country.Money >= 500;
    case kSwarmOfDrones: return country.UAVs >= 12;
    default: return true;
    }
}

std::string War::warOperationType(int selectedMission)
{
    const auto found = std::ranges::find(kOperations, selectedMission, &Operation::mission);
    return text(found == kOperations.end() ? Node::select : found->name);
}
