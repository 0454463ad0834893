/*
 * Times spy missions and world votes, each in a world built with the clock stopped. The registered
 * argument reaches the action through `measure`, which reads it from the run and hands it on as
 * the mission or as the type of resolution.
 */
#include "SimWorld.h"
#include "actions/FileResolution.h"
#include "actions/SpyMission.h"
#include "actions/Vote.h"
#include "state/ResolutionValues.h"

#include <benchmark/benchmark.h>

namespace {

constexpr int kFrance = 58, kItaly = 79;

/// Each time in a new world, as neither can be done twice.
template <class Act>
void measure(benchmark::State& state, Act act)
{
    for (auto _ : state) {
        state.PauseTiming();
        sim::build({.country = kFrance});
        state.ResumeTiming();
        benchmark::DoNotOptimize(act(static_cast<int>(state.range(0))));
    }
}

void spyMission(benchmark::State& state)
{
    measure(state, [](int mission) { return sendSpyMission({kFrance, mission, kItaly}); });
}
BENCHMARK(spyMission)
    ->ArgName("mission")
    ->Arg(Spy::kMilitaryIntelligence)
    ->Arg(Spy::kFlyDrone)
    ->Iterations(200)
    ->Unit(benchmark::kMicrosecond);

/// From the filing to the effects.
void worldVote(benchmark::State& state)
{
    measure(state, [](int type) {
        // The request is sent first, as its result is an argument of the vote; France both files
        // it and votes yes.
        return sendVote(kFrance, sendUNRequest({kFrance, type, kItaly, {50'000, 60}}), VoteType::kYes);
    });
}
BENCHMARK(worldVote)
    ->ArgName("type")
    ->Arg(UnitedNations::kEconomicHelp)
    ->Arg(UnitedNations::kTradeBan)
    ->Iterations(200)
    ->Unit(benchmark::kMicrosecond);

}  // namespace
