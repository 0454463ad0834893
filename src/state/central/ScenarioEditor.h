#pragma once

#include "state/SharedArray.h"

#include <string>

/// The edited scenario: five alliances of up to 30 countries and ten groups of up to ten, all numbered from 1.
struct ScenarioEditor {
    static constexpr int kAlliances = 5, kAllies = 30, kGroups = 10, kGroupMembers = 10;

    int alliancesNumber, allianceType[kAlliances + 1], allianceMembers[kAlliances + 1],
        aSelected[kAlliances + 1][kAllies + 1];  // a3Selected17 is aSelected[3][17]
    std::string allianceName[kAlliances + 1], allianceCountries[kAlliances + 1];
    IntArray selectedCountriesAlliance[kAlliances + 1];
    int allianceSetup, redirectInformation, typeFlagSelect;

    int relationsNumber, relationsSetup, relationsRedirectInformation, relationsType[kGroups + 1],
        relationsTarget[kGroups + 1], totalCountries[kGroups + 1], rSelected[kGroups + 1][kGroupMembers + 1];
    std::string relationsTxt[kGroups + 1], relationsCountries[kGroups + 1];
    IntArray selectedCountriesRelations[kGroups + 1];
};
