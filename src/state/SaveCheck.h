#pragma once

#include <stdexcept>

struct GameStateData;
struct SaveData;

/// What is not a whole and sound game. Its message names the place.
struct BadSaveText : std::runtime_error {
    using std::runtime_error::runtime_error;
};

/// Gives a game with countries the rows that it lacks: the rules count on one for each country.
void addMissingRows(GameStateData& game);

/// Throws unless the rules can read both games: every row is as long as they expect. Nothing more is asked of the
/// player's own file, which is better odd than lost.
void checkSave(const SaveData& save);

/// Throws unless the game is a whole world, too: all countries with all their rows, each id and relation in its range.
void checkWholeWorld(const GameStateData& game);
