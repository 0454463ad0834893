#pragma once

#include <stdexcept>
#include <string>

struct GameStateData;
struct SaveData;

/// A text that is not a whole and sound game. Its message names the place.
struct BadSaveText : std::runtime_error {
    using std::runtime_error::runtime_error;
};

std::string writeSave(const SaveData& save);
std::string writeGame(const GameStateData& game);

/// Both read into something new and check it before they hand it out. What an older game lacks keeps its default, what
/// a newer one has more is passed over.
SaveData readSave(std::string text);
GameStateData readGame(std::string text);

/// A copy that shares nothing with its source.
GameStateData copyGame(const GameStateData& game);
