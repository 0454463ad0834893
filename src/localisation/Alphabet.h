#pragma once

#include <vector>

/// All countries, by their names in the order of the current language's alphabet.
const std::vector<int>& countriesByName();
