#pragma once

#include "online/Lists.h"

/// Lists the unfinished worlds in which the player has a seat.
void showOwnWorlds();

/// Lists the worlds that wait for players: all of them, or those with this value.
void showFoundWorlds(SearchBy by = SearchBy::Nothing, int value = 0);
