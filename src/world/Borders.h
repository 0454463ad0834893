#pragma once

#include "state/SharedArray.h"

/// The marks in a country's border row: whom it borders by land, through its own borders and those of what it owns. The
/// forces that stand on a border stay as they are.
namespace Borders {

/// A new row with all marks anew, from the map and from who owns whom by the country's own relations. The owner of a
/// neighbour is a neighbour too; what a country owns is one even far away.
IntArray fixBordersData(int country, const IntArray& relations, const IntArray& borders);

/// A new row with the neighbours of both countries marked as well.
IntArray BordersOwnershipUpdate(int country, int newOwner, const IntArray& borders);

/// Sets the marks anew in the stored rows of all countries.
void fixAllBorders();

}  // namespace Borders
