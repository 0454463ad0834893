#pragma once

#include "rules/war/WarReport.h"

namespace War {

/// What a country tells its forces to do.
struct Order {
    int mission = 0;   ///< one of `WarOperationCode`
    int target = 0;    ///< the country itself when it fights its rebels
    int missiles = 0;  ///< to launch
};

/// Fights an operation, stores both countries and tells the news; only the first one against a target makes the news of
/// the month.
///
/// A fleet that leaves the target without one blockades it. Commandos who succeed make the target declare war on
/// another of its enemies; without one to blame they have failed. A massacre costs the world's goodwill.
Report sendOperation(int country, const Order& order);

/// Nobody trades with it by sea any more.
void blockade(int country);

}  // namespace War
