#pragma once

#include "platform/Widgets.h"

#include <vector>

/// The maker's pages and the instructions, as icons. One without an address is left out. New players see none, until
/// the start screen was shown so often.
std::vector<Row> communityLinks(int showings = 8);
