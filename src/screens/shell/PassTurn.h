#pragma once

#include "rules/Player.h"
#include "screens/Screen.h"

/// Months after which whoever still stands has beaten the zombies.
inline constexpr int kTurnsToSurvive = 84;

/// Whether the player has won or lost by now. Needs the player's country and relations in X.
Player::GameEnd howTheGameStands();

/// The player is done with the month. The turn passes, or the end of the game is shown when it is over.
void passTurn();

/// From the map or its menu to a screen outside the game. An online turn is not kept there, so the player is asked
/// first.
void leaveGame(ScreenName from, ScreenName to, Sounding sounding = Sounding::Stops);

/// Whether there is a game to go on with. One in hot seat is over when all its players are out.
bool gameIsRunning();

/// Outside all games. What was chosen for another one that never began is forgotten, and the running game is at hand.
void returnToRunningGame();

/// Opens a screen that lists by region, with nothing chosen yet.
void openUnfiltered(ScreenName list);

/// Whatever was chosen in the menus since, the game in memory is played as what it is: alone or in hot seat, by its own
/// rules.
void takeUpGame();

/// The player goes on with the game in memory, beginning with the summary.
void continueGame();

/// Waiting is left with the third press of the back key, which this counts.
bool thirdBackPress();
