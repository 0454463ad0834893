#pragma once

#include "platform/Widgets.h"

#include <vector>

/// What a mission that ended so has found out about the target: its forces, its economy or its technologies, a row
/// with one figure for each. Empty for missions that bring no report.
std::vector<Row> intelligenceReport(int spyResult, int target);
