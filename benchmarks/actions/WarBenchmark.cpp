/*
 * Times two war operations and the moving of forces to a border and home again. An operation gets
 * a fresh world each round, built off the clock, while the forces go to and fro in a single one.
 */
#include "SimWorld.h"
#include "actions/Deployment.h"
#include "actions/WarOperation.h"
#include "state/WarOperationCode.h"

#include <benchmark/benchmark.h>

using namespace WarOperationCode;

namespace {

constexpr int kChina = 34, kRussia = 133;

void playRussia() { sim::build({.country = kRussia, .difficulty = 3}); }

/// Asked and carried out, each time in a new world.
void warOperation(benchmark::State& run, int mission)
{
    const War::Order order{mission, kChina, 100};
    for (auto _ : run) {
        run.PauseTiming();
        playRussia();
        run.ResumeTiming();
        benchmark::DoNotOptimize(War::whyNotOrder(kRussia, order));
        benchmark::DoNotOptimize(War::sendOperation(kRussia, order, War::Leader::Person));
    }
}
BENCHMARK_CAPTURE(warOperation, airRaid, kBombForces)->Unit(benchmark::kMicrosecond)->Iterations(500);
BENCHMARK_CAPTURE(warOperation, nuclearStrike, kNuclearMissiles)->Unit(benchmark::kMicrosecond)->Iterations(500);

void forcesToTheBorderAndBack(benchmark::State& run)
{
    playRussia();
    for (auto _ : run) {
        moveForces(kRussia, kHalfToBorder, kChina);
        // Without the way back each round would send half of an ever smaller army, and the rounds
        // would not be alike.
        moveForces(kRussia, kAllBackFromEverywhere, 0);
    }
}
BENCHMARK(forcesToTheBorderAndBack)->Unit(benchmark::kMicrosecond);

}  // namespace
