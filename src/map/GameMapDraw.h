#pragma once

#include "map/CountryShape.h"

#include <string>
#include <vector>

/// How a country looks on the world map, from its id, its entry in the acting player's relation row (`ownerShip`: 100
/// the player's own, 1 to 10 in play, 1000 + owner when owned, above that out of play) and its zombie mark.
namespace GameMapDraw {

/// "#rrggbb": the country's own colour, its owner's, or that of zombies and countries out of play.
std::string getCountryColor(int countryID, int ownerShip, int zombieCountry);
/// The same colour as the map paints it.
Colour landColour(int countryID, int ownerShip, int zombieCountry);

/// The label's text: the name of whoever holds the land.
std::string labelText(int countryID, int ownerShip);

/// All countries with their land and labels, but without colours and texts, each drawn over those before it.
std::vector<CountryShape> countries(int gameScenario);

}  // namespace GameMapDraw
