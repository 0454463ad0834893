#pragma once

#include "platform/Widgets.h"

#include <vector>

/// The maker's pages and the instructions, as icons. One without an address is left out.
std::vector<Row> communityLinks();
