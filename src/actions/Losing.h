#pragma once

/// How a country leaves play.
namespace Losing {

/// Writes into every relations row that a country is owned by another, or how it fell. What it owned shares its fate,
/// its enemies are free of blockades and landings on it end. Rows that the caller has at hand as copies are out of date
/// afterwards.
void updateLosing(int targetCountryID, int lostType);

}  // namespace Losing
