#pragma once

#include "platform/Widgets.h"

#include <vector>

/// Flag and name of each country, in the order of the player's alphabet. The id of a row is its country.
std::vector<Row> countryRows(const std::vector<int>& countries);
