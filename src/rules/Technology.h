#pragma once

#include "state/central/CountryBlocks.h"
#include "state/central/TechnologyPrices.h"

namespace Technology {

/// What the next level of each technology costs a country.
TechnologyPrices GetTechnologyCosts(const CountryBlock& country);

}  // namespace Technology
