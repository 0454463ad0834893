#pragma once

#include "state/SaveCheck.h"

#include <string>

/// Throws rather than write what `readSave` would refuse.
std::string writeSave(const SaveData& save);
std::string writeGame(const GameStateData& game);

/// Both read into something new and check it before they hand it out. What an older game lacks keeps its default, what
/// a newer one has more is passed over. A single game comes from outside: it must be a whole world, and within the
/// limits of `SaveLimits.h`.
SaveData readSave(std::string text);
GameStateData readGame(std::string text);

/// A copy that shares nothing with its source.
GameStateData copyGame(const GameStateData& game);
