#pragma once

#include "state/central/CountryBlocks.h"

/// The part of an army that stands on the borders: troops, tanks, artillery, APCs and robots.
namespace Borders {

/// Everything home from every border.
inline constexpr int kAllHome = 131131;

/// So many go where no share is named.
inline constexpr int kSomeTroops = 20'000;

struct ForceMove {
    CountryBlock home;  // the country, with the forces that are not on a border
    IntArray borders;   // its new border row
};

/// Moves forces between home and the border with the target, as the number of a war operation says; another number
/// moves nothing. Forces go only to a marked border, but come home from any. What a border cannot hold stays where it
/// is.
ForceMove updateBordersForces(int movementType, int targetCountry, const CountryBlock& home, const IntArray& borders);

/// The border row with what a war with the enemy has left on that border.
IntArray returnForcesFromWar(int enemy, const CountryBlock& survivors, const IntArray& borders);

}  // namespace Borders
