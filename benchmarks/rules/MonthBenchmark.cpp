/*
 * Times single pieces of a month's work: repairing borders, reckoning incomes, asking about wars
 * and targets, lowering relations and losing a country. Each benchmark builds its world before the
 * clock starts and does not put it back between rounds, so a later round works on what the earlier
 * ones left.
 */
#include "SimWorld.h"
#include "actions/Losing.h"
#include "actions/WorldOpinion.h"
#include "rules/Economy.h"
#include "state/CV_Handler.h"
#include "world/Borders.h"
#include "world/CountryQueries.h"
#include "world/TargetChoice.h"

#include <benchmark/benchmark.h>

namespace {

CV_Handler& newGame()
{
    sim::build({.country = 172, .difficulty = 3});
    return *CV_Handler::Instance;
}

}  // namespace

// What a month does for every country.

static void repairAllBorders(benchmark::State& run)
{
    newGame();
    for (auto _ : run) Borders::fixAllBorders();
}
BENCHMARK(repairAllBorders)->Unit(benchmark::kMicrosecond);

static void incomeOfAll(benchmark::State& run)
{
    CV_Handler& game = newGame();
    for (auto _ : run) {
        for (int id = 1; id <= kCountries; ++id) {
            // Loads the relations that are passed on below, so the loading counts as part of the
            // time.
            game.getPlayerRelationDataX(id);
            benchmark::DoNotOptimize(Economy::TotalBudgetX(12345, 3, 1, id, game.relationsX.ID));
        }
    }
}
BENCHMARK(incomeOfAll)->Unit(benchmark::kMicrosecond);

static void questionsOfAll(benchmark::State& run)
{
    CV_Handler& game = newGame();
    // The slots are loaded once, for country 1, and stay so; below only the id passed to some of
    // the questions changes.
    game.getPlayerRelationDataX(1);
    game.getBordersData(1);
    game.getSeaInvadeDataX(1);
    for (auto _ : run) {
        for (int id = 1; id <= kCountries; ++id) {
            // Adding the answers up lets one value keep all nine calls from being optimised away.
            int sum = Map::CountriesAtWarX() + Map::CountriesAlliesX() + Map::CountriesCanSpy() +
                      Map::CountryOwnedX(id) + Map::CountryLandMassX(id) + Map::CountriesAtWarWithBorderX() +
                      Map::CountriesAtWarWithSeaInvasionX() + Map::selectRandomTargetCountryX(id, 0, 7, id) +
                      Map::CountriesCanBombX();
            benchmark::DoNotOptimize(sum);
        }
    }
}
BENCHMARK(questionsOfAll)->Unit(benchmark::kMicrosecond);

static void angerTheWorld(benchmark::State& run)
{
    newGame();
    for (auto _ : run) Diplomacy::lowerRelations(172, 1);
}
BENCHMARK(angerTheWorld)->Unit(benchmark::kMicrosecond);

static void loseACountry(benchmark::State& run)
{
    newGame();
    for (auto _ : run) Losing::updateLosing(5, 1006);
}
BENCHMARK(loseACountry)->Unit(benchmark::kMicrosecond);
