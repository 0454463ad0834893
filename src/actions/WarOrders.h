#pragma once

#include "actions/Refusal.h"
#include "state/central/CountryBlocks.h"

#include <optional>
#include <vector>

namespace War {

/// What a country tells its forces to do.
struct Order {
    int mission = 0;   ///< one of `WarOperationCode`
    int target = 0;    ///< the country itself when it fights its rebels
    int missiles = 0;  ///< to launch
};

/// The order with its target where there is only one that it can have: the country itself for its rebels, the coast
/// that it is landing on for the end of a sea invasion.
Order aimed(int country, Order order);

/// Why the country cannot give this order now; empty when it can.
std::optional<Refusal> whyNotOrder(int country, const Order& order);

/// What the country lacks of the forces, technologies and money that an operation takes. Missiles are not counted.
std::optional<Refusal> whyNotEquipped(int mission, const CountryBlock& country);

/// How much it takes of what `whyNotEquipped` has found lacking with this code; 0 for any other code.
int leastNeeded(ErrorMessageCode lack);

/// The protection of the target against which an operation can do nothing.
std::optional<Refusal> whyShielded(int mission, const CountryBlock& target);

/// The enemies that the country is invading from the sea.
std::vector<int> seaInvasionsOf(int country);

}  // namespace War
