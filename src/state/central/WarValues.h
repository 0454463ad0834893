/*
 * Gathers what goes into a battle and what comes out of it in one flat struct, with no history:
 * values for a new battle overwrite those of the last.
 */
#pragma once

#include <cstdint>

/// Operands and outcome of a battle.
struct WarValues {
    int selectedMission, targetCountry, RandomIndustrialTarget, targetCountryFrame, borderAction, defenderID,
        attackerID, ChanceForWar, BallisticWarHead, HowManyBallisticMissilesHit, HowManyAntiBallisticMissilesUsed,
        HowManyBallisticMissilesLaunched, AntiAirRange, RandomWin, WarWin, LevelWinning, WarStatus, TechnologyType,
        APCsLostX, APCsLostY, TanksLostX, TanksLostY, RobotsLostX, RobotsLostY, ArtilleryLostX, ArtilleryLostY,
        HelicoptersLostX, HelicoptersLostY, UAVsLostX, UAVsLostY, JetsLostX, JetsLostY, ShipsLostX, ShipsLostY,
        SubmarinesLostX, SubmarinesLostY, AircraftCarriersLostX, AircraftCarriersLostY, AntiAirLostX, AntiAirLostY,
        BallisticMissilesLostY, AntiBallisticMissilesLostY, CiviliansLostY, IndustryLostY, MilitaryIndustryLostY,
        BanksLostY, NuclearLostY, BiologicalLostY, ChemicalLostY, MoneyLostY, RebelsLeaving, RebelsJoin,
        InterceptedByLasers, BlockadeX, BlockadeY, RandomChanceForDecreaseRelations, SuperPowerSelect;
    // Troop losses are 64-bit, while the losses above are plain `int`. Code that treats all losses
    // alike must not pass these through an `int`, which ends at 2,147,483,647.
    std::int64_t TroopsLostX, TroopsLostY;
};
