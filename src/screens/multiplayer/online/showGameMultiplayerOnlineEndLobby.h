#pragma once

#include "online/Worlds.h"

/// Shows how the world at hand has ended, with the figures of its game.
void showStandings();

/// The same for a world of the history, whose game is gone.
void showStandings(const WorldRecord& world);
