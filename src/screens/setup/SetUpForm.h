#pragma once

#include "platform/ScreenNames.h"
#include "platform/Widgets.h"

/// Opens the form of a new game for one person or in hot seat. The running game waits until the new one begins, and its
/// scenario is chosen again if that is wanted.
void setUpNewGame(int typeOfGame, bool sameScenario);

/// The form of the game that is being set up: for one person, in hot seat or online. All its menus return there.
ScreenName setUpForm();

/// Whether a menu of that form was opened to search online worlds by its value. Their list then stands for the form.
bool choosesForSearch();

/// A difficulty as the player knows it; 0 for one that is still to be chosen.
std::string difficultyPicture(int difficulty);

// The cards of the forms, which open their menus.
Row peopleCard();
Row difficultyCard();
Row scenarioCard();

/// How many countries are left to the computer.
Row computersPanel();

/// Whether there are people and computer players, and countries for all of them.
bool numbersOfPlayersFit();

/// The way to the statistics of all countries, for devices with the memory for them.
std::vector<Row> worldStatisticsOption();

/// Says so when the scenario gives away the country of somebody who plays, and returns to `form`. False when all can
/// begin.
bool refusedForTakenCountry(ScreenName form);
