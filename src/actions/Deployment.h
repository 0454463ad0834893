#pragma once

#include <cstdint>

/// Begins or ends a landing. While it goes on, each month ships take more forces there.
void setSeaInvasion(int country, int target, bool goesOn);

/// Each month: sends the forces of a country to the borders with its enemies and overseas, and brings home those whose
/// war is over.
void deployForces(int country, std::int64_t activeDutyTroops);

/// Marks the countries whose forces stand on a border, in peace too: their borders are looked at until all are home.
void findForcesAway();
