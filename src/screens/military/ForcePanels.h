#pragma once

#include "platform/Widgets.h"

#include <vector>

struct CountryBlock;

/// All that a country fights with, as the figure panels of a form. The id of each is its `Units::Kind`.
std::vector<Row> forcePanels(const CountryBlock& country);
