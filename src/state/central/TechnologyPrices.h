/*
 * Keeps one flat set of prices with no initialisers, so a plain local variable of this type holds
 * garbage until each price is set, and there is room for one country at a time: filling it for the
 * next overwrites the last.
 */
#pragma once

/// Prices of the next level of each technology for the country at hand.
struct TechnologyPrices {
    int TechEducationCost, TechScienceCost, TechIndustryCost, TechArmyUpkeepCost, TechWelfareCost, TechBanksCost,
        TechMilitaryIndustryCost, TechNuclearWarHeadCost, TechBiologicalWarHeadCost, TechChemicalWarHeadCost,
        TechTroopsCost, TechTanksCost, TechAntiAirCost, TechArtilleryCost, TechJetsCost, TechHelicoptersCost,
        TechShipsCost, TechSubmarinesCost, TechBallisticCost, TechAntiBallisticCost, TechEspionageCost,
        TechCounterEspionageCost, TechAgricultureCost, TechEnergyCost, TechRoboticsCost, TechSpaceCost,
        TechSeaInvasionOptionCost, TechAPCsCost, TechRobotsCost, TechUAVsCost, TechAircraftCarriersCost,
        TechBlackoutCost, TechGasMasksCost, TechNuclearSheltersCost, TechUzbekGuardsCost, TechSafeBankCost;
};
