#pragma once

#include "map/CountryShape.h"
#include "world/WorldData.h"

/// The land of every country. Together the countries cover all land, and neighbours share the points of their border.
/// Read at the first call; then it throws when the file is damaged, naming it.
const ByCountry<std::vector<MapPolygon>>& usualOutlines();

/// The same with the borders that a scenario moves.
ByCountry<std::vector<MapPolygon>> scenarioOutlines(int scenario);

/// True for a scenario that draws other borders than the usual ones.
bool hasOwnBorders(int scenario);
