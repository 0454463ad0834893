#pragma once

#include "actions/PlayerDiplomacy.h"

/// Shows what came of a move that the player has just made.
void showDiplomacyResults(const Diplomacy::Report& report);
