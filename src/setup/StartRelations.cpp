/*
 * Works out how countries stand to each other when a game begins. The constructor fills a square
 * table in layers: start levels for all pairs, then the pairs that depend on scenario or chance,
 * then the marks of owned countries. drawnLevels gives the range for the chance draws, and
 * takeOver shapes the owners that the constructor reads.
 */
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
    // A level fixed for the scenario comes before the pair's own, and only a pair with neither is
    // drawn.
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
    // Only the sandbox goes on to the aggressiveness; elsewhere it has no effect.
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
    // With 3 owned by 2, takeOver(owners, 2, 5) leaves both 2 and 3 with 5.
    std::ranges::replace(owners, country, owner);
    owners[country] = owner;
}

StartRelations::StartRelations(LevelRange drawn, int scenario, const Owners& owners)
{
    for (int id = 0; id <= kCountries; ++id) rows_.push_back(newCountryRow());
    for (int first = 1; first <= kCountries; ++first) {
        rows_[first][first] = kIndependent;
        for (int second = first + 1; second <= kCountries; ++second) {
            setLevel(first, second, Relations::startLevel(first, second));
        }
    }
    for (const DrawnPair& pair : worldData().drawnPairs) {
        setLevel(pair.first, pair.second, levelOf(pair, drawn, scenario));
    }
    // Fills the owned country's whole column, so its own entry no longer says kIndependent.
    for (int owned = 1; owned <= kCountries; ++owned) {
        for (int id = 1; id <= kCountries && owners[owned] > 0; ++id) rows_[id][owned] = kOwned + owners[owned];
    }
}

void StartRelations::setLevel(int first, int second, int level)
{
    // Entries from kIndependent up are marks, not levels, and stay.
    for (int& entry : {std::ref(rows_[first][second]), std::ref(rows_[second][first])}) {
        if (entry < kIndependent) entry = level;
    }
}
