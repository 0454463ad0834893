#pragma once

#include "state/RelationsValue.h"

/// Questions about countries. Those that are given no country or row of their own go by what the caller has loaded into
/// the central state: the last letter names the slot, X for the acting country and Y for its target.
namespace Map {

// How many countries belong to the target, itself included.
int CountryOwned(int TargetCountryID, const IntArray& relations);  // by the given row
int CountryOwnedX(int TargetCountryID);

// Land of the target and of all that it owns, in km².
int CountryLandMassX(int TargetCountryID);
int CountryLandMassY(int TargetCountryID);

int CountriesAtWar(int country);  // with it, whatever is loaded

// How many countries stand to the slot's country in a certain way.
int CountriesAtWarX();
int CountriesAlliesX();
int CountriesCanSpy();  // on bad terms with the one in X
int CountriesCanBombX();
int CountriesWithBorderX();
int CountriesAtWarWithBorderX();
int CountriesAtWarWithSeaInvasionX();
int PreventCounterSeaInvasion();  // where the countries in X and Y have both landed

bool checkIfNoSeaX(int TargetCountry);  // landlocked, and independent by X's row
bool checkIfIsland(int TargetCountry);
bool checkZombie(int targetCountry);

/// The scenario of the game has given it to another country, so it plays no part of its own.
bool isGivenAway(int country);

/// The relations value of what a country owns.
constexpr int ConquerCountry(int CountryID) { return RelationsValue::kOwned + CountryID; }

/// By how many of the levels asked for relations can get worse: never below extremely hostile, and allies stay allies.
int checkIfCanDecreaseRelations(int RelationsStatus, int decreaseBy);

}  // namespace Map
