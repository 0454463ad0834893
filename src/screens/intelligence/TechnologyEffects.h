#pragma once

#include "rules/Technology.h"

#include <string>

/// What a technology does for the country at hand as X, with the figures of the level that it has. To be shown.
std::string technologyEffect(Technology::Id technology);

/// Of the same country, for a year: "14.3%".
std::string birthRate();
