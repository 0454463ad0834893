#pragma once

#include "state/SharedArray.h"
#include "world/WorldData.h"

#include <vector>

/// The levels, both included, between which the pairs that differ from game to game are drawn.
struct LevelRange {
    int low;
    int high;
};

LevelRange drawnLevels(int difficulty, int aggressiveness);

/// By country, who owns it; 0 for an independent one. Owners are independent themselves.
using Owners = ByCountry<int>;

/// Who takes a country takes what it owns, and what an owned country takes goes to its owner.
void takeOver(Owners& owners, int country, int owner);

/// How all countries stand to each other in a game that is being put together.
class StartRelations {
public:
    StartRelations(LevelRange drawn, int scenario, const Owners& owners);

    /// Both ways. What is said of an owned country stays.
    void setLevel(int first, int second, int level);

    const IntArray& row(int country) const { return rows_[country]; }

private:
    std::vector<IntArray> rows_;
};
