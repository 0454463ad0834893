#pragma once

#include <cstdint>

/// Sends the forces of the country in the X slots to the borders with its enemies and overseas, and brings home those
/// whose war is over. Stores all but the country itself.
void deployForces(int country, std::int64_t activeDutyTroops);

/// Marks the countries whose forces stand on a border, in peace too: their borders are looked at until all are home.
void findForcesAway();
