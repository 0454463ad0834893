#pragma once

#include "state/central/CountryBlocks.h"

/// What the steps of a turn have in common.
namespace PassTurnFunctions {

/// Whether a person plays the country. In a game of several people an empty seat counts as the country 0.
bool verifyHumanPlayer(int checkPlayerID);

/// The country of the person whose turn it is.
int getHumanPlayerNumber();

/// The country whose start values count for this one: in an equal start an id that nobody has.
int baseCountry(const CountryBlock& country);

/// How computer players spend, how they treat others and what conquered people are worth, for this difficulty or by
/// the sandbox values.
void defineGameSettings(int difficulty);

}  // namespace PassTurnFunctions
