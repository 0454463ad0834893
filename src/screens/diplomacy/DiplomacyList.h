#pragma once

#include "screens/Screen.h"

/// The ways to the list of relations and on from it.
namespace DiplomacyList {

/// `diplomacyTypeShow` of the state.
enum Filter { kAll, kAllies, kWars, kNeighbours };

/// Sets what the list will show, in all regions. Country 0 is that of the person whose turn it is.
void choose(Filter filter, int country = 0);

/// The same, and shows it.
void open(Filter filter, int country = 0, Sounding sounding = Sounding::Stops);

void chooseRegion();
void searchCountry();

/// The menu of what the player can do toward a country.
void openActions(int target);

}  // namespace DiplomacyList
