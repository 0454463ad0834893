#pragma once

#include <cstdint>

/// Operands and outcome of the diplomacy, war and spy steps, and of the war news on show.
struct WarValues {
    int vPlayerID, targetCountryFrame, relationsStatus, opRelationsImprove, opCeaseFireData, opThreatenData, updateDB,
        BudgetDefense, BudgetEconomy, BudgetResearch, BudgetRelations, BudgetSpies, borderAction, RelationsOP,
        RelationsImprove, CeaseFireData, ThreatenData, MoneySent, RelationLevel, checkRelationsNews, defenderID,
        attackerID, ChanceForWar, BallisticWarHead, HowManyBallisticMissilesHit, HowManyAntiBallisticMissilesUsed,
        HowManyBallisticMissilesLaunched, AntiAirRange, RandomWin, WarWin, LevelWinning, WarID, PrimaryWPlayerID,
        TargetWPlayerID, WarType, WarTurnNumber, WarStatus, TechnologyType, APCsLostX, APCsLostY, TanksLostX,
        TanksLostY, RobotsLostX, RobotsLostY, ArtilleryLostX, ArtilleryLostY, HelicoptersLostX, HelicoptersLostY,
        UAVsLostX, UAVsLostY, JetsLostX, JetsLostY, ShipsLostX, ShipsLostY, SubmarinesLostX, SubmarinesLostY,
        AircraftCarriersLostX, AircraftCarriersLostY, AntiAirLostX, AntiAirLostY, BallisticMissilesLostY,
        AntiBallisticMissilesLostY, CiviliansLostY, IndustryLostY, MilitaryIndustryLostY, BanksLostY, NuclearLostY,
        BiologicalLostY, ChemicalLostY, MoneyLostY, RebelsLeaving, RebelsJoin, InterceptedByLasers, BlockadeX,
        BlockadeY, RandomChanceForDecreaseRelations, SuperPowerSelect, RelationsChanceForWar,
        RelationsChanceForThreaten, RelationsChanceForImprove, RelationsChanceForSignPeace,
        RelationsChanceForSignAlliance, RelationsChanceForCancelAlliance, RelationsChanceForBreakPeace,
        RelationsChanceForSourRelations, RelationsChanceForSendMoney, RelationsChanceForSendMilitaryAid,
        RelationsChanceForMilitaryAssistance, RelationsChanceForAskForHelp, RelationsChanceForGiveIndependence;
    std::int64_t TroopsLostX, TroopsLostY;
};
