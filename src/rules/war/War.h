#pragma once

#include "rules/war/Battle.h"

/// What the acting country orders.
struct WarOrder {
    static constexpr int kFromCarriers = 3;

    int mission = 0;         // the number of the operation
    int borderAction = 0;    // `kFromCarriers` for want of a common border
    int missiles = 0;        // to launch
    int targetLandMass = 0;  // with the countries that the target owns
};

struct WarOutcome {
    Battle battle;
    int ChanceForWar = 0;    // in percent
    bool WarStatus = false;  // the target declares war
};

namespace War {

/// Fights one operation, changes the acting country's score and draws whether the target declares war over it. An
/// operation without a battle, such as moving forces, changes nothing.
WarOutcome WarOP(const WarOrder& order, const CountryBlock& attacker, const CountryBlock& defender);

}  // namespace War
