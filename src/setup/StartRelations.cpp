#include "setup/StartRelations.h"

#include "state/Functions.h"
#include "state/GameKinds.h"
#include "state/RelationsValue.h"
#include "world/Relations.h"

#include <algorithm>
#include <functional>

using namespace RelationsValue;

namespace {

int levelOf(const DrawnPair& pair, LevelRange drawn, int scenario)
{
    const auto fixed = std::ranges::find(pair.scenarioLevels, scenario, &DrawnPair::Fixed::scenario);
    if (fixed != pair.scenarioLevels.end()) return fixed->level;
    if (pair.level > 0) return pair.level;
    return Functions::generateRandNum(drawn.low, drawn.high);
}

}  // namespace

LevelRange drawnLevels(int difficulty, int aggressiveness)
{
    using namespace DifficultyLevel;
    switch (difficulty) {
    case kNormal:
    case kEqualStart: return {4, 6};
    case kHard: return {3, 5};
    case kVeryHard: return {3, 4};
    case kImpossible: return {2, 3};
    case kSandbox: break;
    default: return {5, 7};
    }
    switch (aggressiveness) {
    case 1: return {7, 8};
    case 3: return {4, 6};
    case 4: return {4, 5};
    case 5: return {3, 4};
    case 6: return {2, 3};
    default: return {6, 7};
    }
}

void takeOver(Owners& owners, int country, int owner)
{
    if (owners[owner] != 0) owner = owners[owner];
    if (owner == country) return;
    std::ranges::replace(owners, country, owner);
    owners[country] = owner;
}

StartRelations::StartRelations(LevelRange drawn, int scenario, const Owners& owners)
{
    for (int from = 0; from <= kCountries; ++from) {
        rows_.push_back(newCountryRow());
        for (int to = 1; to <= kCountries && from > 0; ++to) {
            rows_[from][to] = owners[to] > 0 ? kOwned + owners[to]
                              : from == to   ? kIndependent
                                             : Relations::startLevel(from, to);
        }
    }
    for (const DrawnPair& pair : worldData().drawnPairs) {
        setLevel(pair.first, pair.second, levelOf(pair, drawn, scenario));
    }
}

void StartRelations::setLevel(int first, int second, int level)
{
    for (int& entry : {std::ref(rows_[first][second]), std::ref(rows_[second][first])}) {
        if (entry < kIndependent) entry = level;
    }
}
