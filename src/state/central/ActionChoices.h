#pragma once

#include "state/SharedArray.h"

/// What a screen chose for the next step, and what steps hand back.
struct ActionChoices {
    int targetCountry, selectedMission, SpyIndex, DataHolder1, DataHolder2, TechEspionageXSuccessRate, CompareSpyTech,
        LostType, decreaseBy, quantityTechnologyBuy, sendingMoneyAmount, relationsSelected, SupplierID,
        selectedQuantity, sendMoneyAid, checkWhoIsOwner, newID, selectedOption, sendAidLevel, diplomacyTypeShow,
        DCountryID, diplomacyCountryID, targetGiveIndependence, countryIDGet, checkIfNeedToUpdateRelations,
        selectedRegionDone, checkSpy, weaponTypeCheckID, checkBlockade, unitsMaxCanBuy, UAVResults, UAVTarget,
        RandomIndustrialTarget, selectedBribePool, selectedBribePoolPerCiv, addBribe, selectedUNType, totalPrice;
    double ConqueredMoneyPerCivX;
    int spyHitTechType;  // what a mission hit; SpyHitTechType is what the news on show tells
};
