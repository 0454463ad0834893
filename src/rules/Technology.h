#pragma once

#include "localisation/Node.h"
#include "state/central/CountryBlocks.h"

#include <array>
#include <cstdint>
#include <optional>

/// What a country can research, and what that costs.
namespace Technology {

/// In the order in which the player sees them.
enum Id {
    kEducation,
    kAgriculture,
    kEnergy,
    kRobotics,
    kSpace,
    kScience,
    kIndustry,
    kArmyUpkeep,
    kWelfare,
    kBanks,
    kMilitaryIndustry,
    kSeaInvasion,
    kTroops,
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
    kEspionage,
    kCounterEspionage,
    kBallistic,
    kAntiBallistic,
    kNuclearWarHead,
    kBiologicalWarHead,
    kChemicalWarHead,
    kBlackout,
    kGasMasks,
    kNuclearShelters,
    kUzbekGuards,
    kSafeBank,
    kCount,
};

enum class Pricing {
    ByLevel,     ///< the price times the level that is reached so far
    Flat,        ///< the same at every level
    Protection,  ///< flat, and its level is the months that it still lasts
};

inline constexpr int kMonthsOfProtection = 3;  // from one purchase

struct Facts {
    int CountryBlock::*level;
    Node name;
    const char* picture;
    int cap;  ///< the level at which it is complete; a protection has none
    Pricing pricing;
    int basePrice;  ///< in millions; some grow with the country, see `GetTechnologyCosts`
    int score;      ///< that a person gets for a level, or for a purchase of protection
    Node effect;

    bool protects() const { return pricing == Pricing::Protection; }
    bool isComplete(const CountryBlock& country) const { return !protects() && country.*level >= cap; }
};

/// By `Id`.
inline constexpr std::array<Facts, kCount> kAll = [] {
    using C = CountryBlock;
    using enum Pricing;
    return std::to_array<Facts>({
        {&C::TechEducation, Node::GAMEDETX4, "t_education", 999, ByLevel, 1250, 5, Node::GAMEDETX5},
        {&C::TechAgriculture, Node::GAMEDETX566, "t_agriculture", 999, ByLevel, 725, 3, Node::GAMEDETX567},
        {&C::TechEnergy, Node::GAMEDETX568, "t_energy", 3, ByLevel, 25000, 500, Node::GAMEDETX569},
        {&C::TechRobotics, Node::GAMEDETX570, "t__robotics", 25, Flat, 3500, 200, Node::GAMEDETX571},
        {&C::TechSpace, Node::GAMEDETX572, "t__space", 15, Flat, 2750, 100, Node::GAMEDETX573},
        {&C::TechScience, Node::GAMEDETX6, "t_science", 90, ByLevel, 1750, 7, Node::GAMEDETX7},
        {&C::TechIndustry, Node::GAMEDETX8, "t_industry", 90, ByLevel, 625, 6, Node::GAMEDETX9},
        {&C::TechArmyUpkeep, Node::GAMENEW6, "t_army_upkeep", 90, ByLevel, 2500, 8, Node::GAMENEW7},
        {&C::TechWelfare, Node::GAMEDETX12, "t_welfare", 999, Flat, 75, 3, Node::GAMEDETX13},
        {&C::TechBanks, Node::GAMEDETX14, "t_banks", 1, Flat, 5000, 50, Node::GAMEDETX15},
        {&C::TechMilitaryIndustry, Node::GAMEDETX16, "t_militaryindustry", 999, ByLevel, 1000, 10, Node::GAMEDETX17},
        {&C::TechSeaInvasionOption, Node::GAMEDETX574, "t__sea_invasion", 90, ByLevel, 5000, 15, Node::GAMEDETX575},
        {&C::TechTroops, Node::GAMEDETX24, "t_troops", 90, ByLevel, 3500, 1, Node::game_instructions160},
        {&C::TechAPCs, Node::apcs, "t_apcs", 90, ByLevel, 4750, 2, Node::GAMEDETX577},
        {&C::TechTanks, Node::GAMEDETX26, "t_tanks", 90, ByLevel, 5200, 4, Node::game_instructions161},
        {&C::TechRobots, Node::robots, "t_robots", 90, ByLevel, 6750, 5, Node::GAMEDETX579},
        {&C::TechArtillery, Node::GAMEDETX30, "t_artillery", 90, ByLevel, 3250, 3, Node::game_instructions590},
        {&C::TechAntiAir, Node::GAMEDETX28, "t_antiair", 90, ByLevel, 7500, 7, Node::game_instructions163},
        {&C::TechHelicopters, Node::GAMEDETX34, "t_helicopters", 90, ByLevel, 5550, 5, Node::game_instructions591},
        {&C::TechUAVs, Node::uavs, "t_uavs", 90, ByLevel, 1000, 4, Node::GAMEDETX581},
        {&C::TechJets, Node::GAMEDETX32, "t_jets", 90, ByLevel, 8500, 8, Node::game_instructions162},
        {&C::TechShips, Node::GAMEDETX36, "t_ships", 90, ByLevel, 11500, 10, Node::game_instructions164},
        {&C::TechSubmarines, Node::GAMEDETX38, "t_submarines", 90, ByLevel, 13000, 12, Node::game_instructions589},
        {&C::TechAircraftCarriers, Node::aircraft_carriers, "t_aircraftcarriers", 90, ByLevel, 15000, 25,
         Node::GAMEDETX583},
        {&C::TechEspionage, Node::GAMEDETX44, "t_spy", 90, ByLevel, 750, 10, Node::game_instructions166},
        {&C::TechCounterEspionage, Node::GAMEDETX46, "t_antispy", 90, ByLevel, 1250, 15, Node::game_instructions168},
        {&C::TechBallistic, Node::ballistic, "t_ballistic", 90, Flat, 3000, 10, Node::GAMEDETX41},
        {&C::TechAntiBallistic, Node::antiballistic, "t_antiballistic", 90, Flat, 4000, 15, Node::GAMEDETX43},
        {&C::TechNuclearWarHead, Node::GAMEDETX18, "t_atom", 50, Flat, 7500, 250, Node::GAMEDETX19},
        {&C::TechBiologicalWarHead, Node::GAMEDETX20, "t_biological", 35, Flat, 3250, 75, Node::GAMEDETX21},
        {&C::TechChemicalWarHead, Node::GAMEDETX22, "t_chemical", 25, Flat, 1750, 50, Node::GAMEDETX23},
        {&C::TechBlackout, Node::GAMEUPDATE1012, "t_blackout", 0, Protection, 10, 2, Node::GAMEUPDATE1013},
        {&C::TechGasMasks, Node::GAMEUPDATE1014, "t_gasmasks", 0, Protection, 4, 2, Node::GAMEUPDATE1015},
        {&C::TechNuclearShelters, Node::GAMEUPDATE1019, "t_nuclearshelter", 0, Protection, 5, 3, Node::GAMEUPDATE1020},
        {&C::TechUzbekGuards, Node::GAMEUPDATE1021, "t_uzbekguards", 0, Protection, 2, 1, Node::GAMEUPDATE1022},
        {&C::TechSafeBank, Node::GAMEUPDATE1023, "t_safebank", 0, Protection, 1, 1, Node::GAMEUPDATE1024},
    });
}();

inline constexpr std::array kWarheads{kNuclearWarHead, kBiologicalWarHead, kChemicalWarHead};

constexpr bool isWarhead(Id technology) { return technology >= kNuclearWarHead && technology <= kChemicalWarHead; }

/// By `Id`, in millions.
using Prices = std::array<std::int64_t, kCount>;

/// What each technology costs a country, before `Pricing::ByLevel` multiplies it.
Prices GetTechnologyCosts(const CountryBlock& country);

/// Raises the level. Welfare makes civilians of all rebels.
void advance(CountryBlock& country, Id technology, int levels);

/// A purchase as the economy news store it.
struct InTheNews {
    enum Kind { kForThePeople = 1, kWeapons, kForTheArmy } kind;
    int number;
};
InTheNews inTheNews(Id technology);
std::optional<Id> fromTheNews(int kind, int number);

}  // namespace Technology
