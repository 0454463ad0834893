#pragma once

#include "rules/Technology.h"

#include <string>

/// What a technology does for a country, with the figures of the level that it has. To be shown.
std::string technologyEffect(const CountryBlock& country, Technology::Id technology);

/// In such a game their programs can be researched, but no missile carries one.
bool warheadsAreBanned();

/// The troops and reserves that a country can keep in peace; any beyond that go home.
std::string armyLimits(const CountryBlock& country);

/// For a year: "14.3‰".
std::string birthRate(const CountryBlock& country);
