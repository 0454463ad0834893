#pragma once

#include "rules/Spy.h"

/// Shows what came of the player's mission.
void showSpyResults(const Spy::Report& report);
