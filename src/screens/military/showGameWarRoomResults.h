#pragma once

#include "rules/war/WarReport.h"

/// Tells the player what came of the operation just sent.
void showBattleReport(const War::Report& report);
