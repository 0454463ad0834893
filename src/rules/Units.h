/*
 * Describes each kind of unit in one table, so that other code can count, add, name and draw units
 * without a case for each kind. A `Kind` is the index into `kAll`; its `Unit` points to the stock
 * in a `CountryBlock` and to the technology whose level applies. `Weapons` builds on the same
 * numbers and takes its count of types from the size of the table, so a change of order here
 * reaches prices and stored news as well.
 */
#pragma once

#include "localisation/Node.h"
#include "rules/Technology.h"
#include "state/central/CountryBlocks.h"

#include <array>
#include <cstdint>

/// What a country fights with.
namespace Units {

/// From `kAPCs` on these are the weapons, under the numbers that the news store.
enum Kind {
    // `Weapons` uses this value and the next for "nothing" and for its special item, so the
    // weapons have to start at 2.
    kTroops,
    kReserves,
    kAPCs,
    kTanks,
    kRobots,
    kArtillery,
    kAntiAir,
    kHelicopters,
    kUAVs,
    kJets,
    kShips,
    kSubmarines,
    kBallisticMissiles,
    kAntiBallisticMissiles,
    // Stored last, though `kInOrder` shows it before the missiles. A new kind goes behind it,
    // which keeps the stored numbers valid.
    kAircraftCarriers,
};

struct Unit {
    int CountryBlock::*stock;  ///< null for the troops, which need 64 bits; `count` serves all
    Technology::Id technology;
    Node label;
    Node afterNumber;  ///< as in "500 tanks"
    const char* picture;

    // Widens an int stock to 64 bits, so callers can compare all kinds alike.
    std::int64_t count(const CountryBlock& country) const { return stock ? country.*stock : country.Troops; }
    void add(CountryBlock& country, int units) const
    {
        // The two stocks differ in type, so one member pointer cannot reach both. Nothing here
        // stops a negative `units` from taking the stock below zero.
        if (stock)
            country.*stock += units;
        else
            country.Troops += units;
    }
    // Reserves name the technology of the troops and therefore share their level.
    int level(const CountryBlock& country) const { return country.*Technology::kAll[technology].level; }
};

/// By `Kind`.
inline constexpr auto kAll = [] {
    using C = CountryBlock;
    using T = Technology::Id;
    // The rows must stand in the order of `Kind`; the size is deduced, so a swapped row would
    // still compile.
    return std::to_array<Unit>({
        {nullptr, T::kTroops, Node::troops, Node::GAMEDETX54, "u_troops"},
        {&C::Reserves, T::kTroops, Node::GAMEDETX218, Node::GAMEDETX218, "u_reserves"},
        {&C::APCs, T::kAPCs, Node::apcs, Node::GAMEDETX576, "u_apcs"},
        {&C::Tanks, T::kTanks, Node::tanks, Node::GAMEDETX55, "u_tanks"},
        {&C::Robots, T::kRobots, Node::robots, Node::GAMEDETX578, "u_robots"},
        {&C::Artillery, T::kArtillery, Node::artillery, Node::GAMEDETX57, "u_artillery"},
        {&C::AntiAir, T::kAntiAir, Node::antiair, Node::GAMEDETX56, "u_antiair"},
        {&C::Helicopters, T::kHelicopters, Node::helicopter, Node::GAMEDETX59, "u_helicopters"},
        {&C::UAVs, T::kUAVs, Node::uavs, Node::GAMEDETX580, "u_uavs"},
        {&C::Jets, T::kJets, Node::jets, Node::GAMEDETX58, "u_jets"},
        {&C::Ships, T::kShips, Node::ships, Node::GAMEDETX60, "u_ships"},
        {&C::Submarines, T::kSubmarines, Node::submarine, Node::GAMEDETX61, "u_submarines"},
        {&C::BallisticMissiles, T::kBallistic, Node::ballistic, Node::GAMEDETX62, "u_ballistic"},
        {&C::AntiBallisticMissiles, T::kAntiBallistic, Node::antiballistic, Node::GAMEDETX63, "u_antiballistic"},
        {&C::AircraftCarriers, T::kAircraftCarriers, Node::aircraft_carriers, Node::GAMEDETX582, "u_aircraftcarriers"},
    });
}();

/// As the player sees them listed: land, air, sea, missiles.
inline constexpr std::array kInOrder{kTroops,
                                     kReserves,
                                     kAPCs,
                                     kTanks,
                                     kRobots,
                                     kArtillery,
                                     kAntiAir,
                                     kHelicopters,
                                     kUAVs,
                                     kJets,
                                     kShips,
                                     kSubmarines,
                                     kAircraftCarriers,
                                     kBallisticMissiles,
                                     kAntiBallisticMissiles};

/// How many the ships take to a landing at a level of sea invasion.
constexpr std::int64_t landingRoom(Kind kind, std::int64_t level)
{
    // Level 3 carries 30,000 troops, 300 APCs, 225 artillery or 150 tanks. Other kinds, reserves
    // among them, get no room, and at level 0 nothing lands.
    switch (kind) {
    case kTroops: return level * 10'000;
    case kAPCs: return level * 100;
    case kArtillery: return level * 75;
    case kTanks: return level * 50;
    default: return 0;
    }
}

}  // namespace Units
