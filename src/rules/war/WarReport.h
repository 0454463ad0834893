#pragma once

#include "rules/Units.h"
#include "rules/war/War.h"
#include "rules/war/WarAttackByUnit.h"

#include <array>
#include <cstdint>

namespace War {

/// What came of an operation or of a month of war. X is the attacker, Y its target; what is yes or no is 1 or 0.
struct Report {
    int selectedMission = 0;  ///< one of `WarOperationCode`
    int attackerID = 0, defenderID = 0;
    int WarWin = 0;
    int LevelWinning = 0;        ///< how clearly a month of war was decided; 10 is a conquest
    int ChanceForWar = 0;        ///< in percent
    int WarStatus = 0;           ///< the target has declared war over it
    int targetCountryFrame = 0;  ///< who is blamed for what commandos did
    int BlockadeX = 0, BlockadeY = 0;

    std::int64_t TroopsLostX = 0, TroopsLostY = 0;  ///< with the reserves; of rebels those who were killed
    int APCsLostX = 0, APCsLostY = 0;
    int TanksLostX = 0, TanksLostY = 0;
    int RobotsLostX = 0, RobotsLostY = 0;
    int ArtilleryLostX = 0, ArtilleryLostY = 0;
    int AntiAirLostX = 0, AntiAirLostY = 0;
    int HelicoptersLostX = 0, HelicoptersLostY = 0;
    int UAVsLostX = 0, UAVsLostY = 0;
    int JetsLostX = 0, JetsLostY = 0;
    int ShipsLostX = 0, ShipsLostY = 0;
    int SubmarinesLostX = 0, SubmarinesLostY = 0;
    int AircraftCarriersLostX = 0, AircraftCarriersLostY = 0;

    int BallisticMissilesLostY = 0, AntiBallisticMissilesLostY = 0;
    int CiviliansLostY = 0;
    int MoneyLostY = 0;                                ///< millions
    int IndustryLostY = 0, MilitaryIndustryLostY = 0;  ///< levels; the first also of what a cyber attack hit
    int BanksLostY = 0, NuclearLostY = 0, BiologicalLostY = 0, ChemicalLostY = 0;  ///< yes or no
    int RandomIndustrialTarget = 0;  ///< what an industry raid or a cyber attack went for
    int TechnologyType = 0;          ///< what was hit, see `News::targetText`; 0 leaves it to the losses

    int BallisticWarHead = 0;
    int InterceptedByLasers = 0;
    int HowManyBallisticMissilesLaunched = 0;  ///< and not shot down by lasers
    int HowManyAntiBallisticMissilesUsed = 0;
    int HowManyBallisticMissilesHit = 0;

    int RebelsLeaving = 0;  ///< are civilians again
    int RebelsJoin = 0;     ///< were civilians

    int RandomChanceForDecreaseRelations = 0,
        SuperPowerSelect = 0;  ///< have a place in the news, but no battle sets them
};

/// Where a report keeps what both sides lost of a kind of weapon.
struct Losses {
    Units::Kind kind;
    int Report::*lostX;
    int Report::*lostY;
};

inline constexpr auto kLosses = std::to_array<Losses>({
    {Units::kAPCs, &Report::APCsLostX, &Report::APCsLostY},
    {Units::kTanks, &Report::TanksLostX, &Report::TanksLostY},
    {Units::kRobots, &Report::RobotsLostX, &Report::RobotsLostY},
    {Units::kArtillery, &Report::ArtilleryLostX, &Report::ArtilleryLostY},
    {Units::kAntiAir, &Report::AntiAirLostX, &Report::AntiAirLostY},
    {Units::kHelicopters, &Report::HelicoptersLostX, &Report::HelicoptersLostY},
    {Units::kUAVs, &Report::UAVsLostX, &Report::UAVsLostY},
    {Units::kJets, &Report::JetsLostX, &Report::JetsLostY},
    {Units::kShips, &Report::ShipsLostX, &Report::ShipsLostY},
    {Units::kSubmarines, &Report::SubmarinesLostX, &Report::SubmarinesLostY},
    {Units::kAircraftCarriers, &Report::AircraftCarriersLostX, &Report::AircraftCarriersLostY},
});

// The countries are given as they went into the battle.
Report reportOf(int mission, const CountryBlock& attacker, const CountryBlock& defender, const WarOutcome& outcome);
Report reportOf(int mission, const CountryBlock& attacker, const CountryBlock& defender,
                const WarAttackByUnit::FullScaleWar& war);

}  // namespace War
