/*
 * Holds the table of war orders and answers questions about it. Each row ties a mission code to
 * the way it is shown, to whom it reaches and may be used against, and to its stakes. WarOP finds
 * the row by code to settle score and war, while the fighting is chosen by the same code in its
 * own switch, so a new battle needs both a row here and a case there.
 */
#include "rules/war/Operations.h"

#include "state/WarOperationCode.h"

#include <algorithm>
#include <array>

using namespace WarOperationCode;

namespace War {
namespace {

using enum Kind;
using enum Reach;
using enum Against;

// Success brings no fixed score and a 99 percent chance of war; failure costs 100 points and still
// leaves a chance of 60.
constexpr Stakes kOfMissiles{0, -100, 99, 60};  // the score also grows with those they kill

// What a row leaves out of its stakes is zero. The cyber attack with {50} therefore costs no score
// when it fails and never brings war, and the rows that move forces change neither score nor
// peace. A chance of 100, as for kSeaPowerBattle, makes war certain.
constexpr auto kOperations = std::to_array<Operation>({
    {kArtilleryBarrage, Node::war_type10, "war108", Battle, Neighbour, Hostile, {50, -25, 27, 5}},
    {kSeekAndDestroy, Node::war_type11, "war109", Battle, Neighbour, Hostile, {150, -75, 30, 7}},
    {kDeepSeaRaid, Node::war_type6, "war111", Battle, Neighbour, Hostile, {80, -25, kUnseen, kUnseen}},
    {kCommandoAttack, Node::GAMEDETX519, "war_commando_attack", Battle, Neighbour, Hostile, {90, -30, kUnseen, 25}},
    {kBombForces, Node::GAMEDETX262, "war103", Battle, ByAir, Hostile, {200, -100, 40, 7}},
    {kBombIndustry, Node::GAMEDETX258, "war104", Battle, ByAir, Hostile, {150, -75, 55, 15}},
    {kBombCities, Node::GAMEDETX251, "war105", Battle, ByAir, Hostile, {100, -50, 99, 35}},
    {kBombWeaponProgrammes, Node::GAMEDETX267, "war106", Battle, ByAir, Hostile, {500, -250, 25, 3}},
    {kAirSuperiority, Node::war_type7, "war112", Battle, ByAir, Hostile, {500, -250, 20, 10}},
    {kSwarmOfDrones, Node::GAMEUPDATE1027, "war_drones_attack", Battle, ByAir, Hostile, {75, 75, 7, 7}},
    {kNavalAttack, Node::war_type4, "war110", Battle, Anybody, Hostile, {300, -150, 20, 3}},
    {kStealthAttack, Node::GAMEDETX507, "war_stealth_attack", Battle, Anybody, Hostile, {400, -200, kUnseen, 40}},
    {kSeaPowerBattle, Node::GAMEDETX513, "war_storm__at_sea", Battle, Anybody, Hostile, {550, -275, 100, 100}},
    {kCyberAttack, Node::new_update3, "war113", Battle, Anybody, Any, {50}},
    {kRebelsAttack, Node::GAMEDETX500, "war_attack_rebels", Battle, OwnCountry, Any, {20, -10}},
    {kHurricane, Node::GAMEDETX586, "war130", Battle, Anybody, Any, {250}},
    {kSeaInvasion, Node::GAMEDETX730, "war_sea_invade", SeaInvasion, Anybody, Hostile},
    {kEndSeaInvasion, Node::GAMEDETX723, "war_sea_invade", Home, Anybody, Any},

    {kMissiles, Node::warhead_type1, "war5", Missiles, Anybody, Hostile, kOfMissiles},
    {kMissilesOnTroops, Node::new_update1, "war10", Missiles, Anybody, Any, kOfMissiles},
    {kChemicalMissiles, Node::chemical, "war6", Missiles, Anybody, Hostile, kOfMissiles},
    {kBiologicalMissiles, Node::biological, "war7", Missiles, Anybody, Hostile, kOfMissiles},
    {kNuclearMissiles, Node::warhead_type2, "war9", Missiles, Anybody, Hostile, kOfMissiles},

    {kSomeToBorder, Node::GAMEDETX287, "war102", ToBorder, Neighbour, Any},
    {kTenthToBorder, Node::GAMEDETX678, "war102", ToBorder, Neighbour, Any},
    {kQuarterToBorder, Node::GAMEDETX679, "war102", ToBorder, Neighbour, Any},
    {kHalfToBorder, Node::GAMEDETX680, "war102", ToBorder, Neighbour, Any},
    {kThreeQuartersToBorder, Node::GAMEDETX681, "war102", ToBorder, Neighbour, Any},
    {kNineTenthsToBorder, Node::GAMEDETX682, "war102", ToBorder, Neighbour, Any},
    {kAllToBorder, Node::GAMEDETX291, "war101", ToBorder, Neighbour, Any},
    {kTenthBack, Node::bring_forces2, "war107", Home, Anybody, Any},
    {kQuarterBack, Node::bring_forces3, "war107", Home, Anybody, Any},
    {kHalfBack, Node::bring_forces4, "war107", Home, Anybody, Any},
    {kThreeQuartersBack, Node::bring_forces5, "war107", Home, Anybody, Any},
    {kAllBack, Node::GAMEDETX299, "war107", Home, Anybody, Any},
    {kAllBackFromEverywhere, Node::bring_forces1, "war107", Home, OwnCountry, Any},
});

}  // namespace

bool Operation::reaches(const CountryBlock& country, bool targetIsNeighbour) const
{
    // A neighbour is within reach of every order. Farther away, air operations need carriers and
    // those marked Neighbour are ruled out, so a naval attack reaches a distant country and an
    // artillery barrage does not.
    return targetIsNeighbour || (reach == ByAir ? hasCarriers(country) : reach != Neighbour);
}

std::span<const Operation> operations() { return kOperations; }

// The pointer leads into the constant table, so it stays valid and nobody has to free it. WarOP
// takes null to mean that there are no stakes to settle.
const Operation* operationOf(int mission)
{
    const auto found = std::ranges::find(kOperations, mission, &Operation::mission);
    return found == kOperations.end() ? nullptr : &*found;
}

bool hasCarriers(const CountryBlock& country)
{
    // Ships alone are not enough: three carriers with their technology at level 0 do not count.
    return country.AircraftCarriers >= 1 && country.TechAircraftCarriers >= 1;
}

}  // namespace War
