#pragma once

/// What the army does between two months of war.
namespace PassTurnBordersCheck {

/// Factories and conscripts add to the forces of the country. At war its forces go to the borders, or overseas; after
/// a war they come home.
void run(int country);

}  // namespace PassTurnBordersCheck
