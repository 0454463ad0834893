#pragma once

#include "rules/war/WarReport.h"

#include <span>
#include <vector>

namespace War {

/// Where a country has troops that face an enemy.
struct Front {
    int enemy;
    bool overseas;
};

/// A month of war on the fronts of a country, one after the other, as long as it is in play. Two countries fight once
/// a month. Who breaks the other's army takes its land; people win and lose score by that, computer players do not.
std::vector<Report> fightWars(int country, std::span<const Front> fronts);

}  // namespace War
