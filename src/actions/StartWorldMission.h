#pragma once

#include "actions/Refusal.h"

#include <optional>

/// A country runs one world mission at a time, and none that it has won before.
std::optional<Refusal> whyNotStartWorldMission(int country, int number);

/// Pays, and adds the country's science to the points of the mission, which the next turn decides. Returns the points.
int startWorldMission(int country, int number);
