#include "rules/Technology.h"

#include <algorithm>

TechnologyPrices Technology::GetTechnologyCosts(const CountryBlock& country)
{
    const int science = country.TechScience;
    /// Each level of science takes one percent off, in whole millions.
    const auto price = [science](int base, int times = 1) { return base * times - base / 100 * science; };

    const std::int64_t people = country.Civilians;
    const int peoplesNeeds = people < 100'000'000 ? 1 : static_cast<int>(people / 1'000'000'000) + 1;
    const int rebelsNeeds = std::max(static_cast<int>(country.Rebels / 10'000), 1);
    const int hundredThousands = static_cast<int>(people / 100'000);
    const int fiftyThousands = static_cast<int>(people / 50'000);

    return {
        .TechEducationCost = price(1250, peoplesNeeds),
        .TechScienceCost = price(1750),
        .TechIndustryCost = price(625, peoplesNeeds),
        .TechArmyUpkeepCost = price(2500),
        .TechWelfareCost = rebelsNeeds * 75 * country.TechWelfare,
        .TechBanksCost = price(5000, peoplesNeeds + 1),
        .TechMilitaryIndustryCost = price(1000),
        .TechNuclearWarHeadCost = price(7500),
        .TechBiologicalWarHeadCost = price(3250),
        .TechChemicalWarHeadCost = price(1750),
        .TechTroopsCost = price(3500),
        .TechTanksCost = price(5200),
        .TechAntiAirCost = price(7500),
        .TechArtilleryCost = price(3250),
        .TechJetsCost = price(8500),
        .TechHelicoptersCost = price(5550),
        .TechShipsCost = price(11'500),
        .TechSubmarinesCost = price(13'000),
        .TechBallisticCost = price(3000),
        .TechAntiBallisticCost = price(4000),
        .TechEspionageCost = price(750),
        .TechCounterEspionageCost = price(1250),
        .TechAgricultureCost = price(725, peoplesNeeds),
        .TechEnergyCost = price(25'000),
        .TechRoboticsCost = price(3500),
        .TechSpaceCost = price(2750),
        .TechSeaInvasionOptionCost = price(5000),
        .TechAPCsCost = price(4750),
        .TechRobotsCost = price(6750),
        .TechUAVsCost = price(1000),
        .TechAircraftCarriersCost = price(15'000),
        .TechBlackoutCost = price(country.Land / 10'000 * 10),
        .TechGasMasksCost = price(4 * fiftyThousands),
        .TechNuclearSheltersCost = price(5 * fiftyThousands),
        .TechUzbekGuardsCost = price(2 * hundredThousands),
        .TechSafeBankCost = price(hundredThousands),
    };
}
