#pragma once

#include "rules/Technology.h"

#include <string>

/// What a technology does for the country at hand as X, with the figures of the level that it has. To be shown.
std::string technologyEffect(Technology::Id technology);

/// In such a game their programs can be researched, but no missile carries one.
bool warheadsAreBanned();

/// Of the country at hand as X, for a year: "14.3‰".
std::string birthRate();
