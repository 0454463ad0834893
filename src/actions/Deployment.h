#pragma once

#include <cstdint>

struct BorderSlot;

/// Between home and the border with the target, as the operation says.
void moveForces(int country, int mission, int target);

/// Also guns whose crews have all fallen.
bool hasForcesAt(const BorderSlot& borders, int neighbour);

/// Begins or ends a landing. While it goes on, each month ships take more forces there.
void setSeaInvasion(int country, int target, bool goesOn);

/// A landing ends with its war, also one that never sailed.
void endLandingsInPeace(int country);

/// Each month: sends the forces of a country to the borders with its enemies and overseas, and brings home those who
/// have no war to fight where they are.
void deployForces(int country, std::int64_t activeDutyTroops);

/// Whether forces of the country stand on any border, in peace too.
bool hasForcesAway(int country);
