/*
 * Times three kinds of spending by one buyer: technology, black-market tanks and a world mission.
 * `measure` builds the world once, keeps a copy of the buyer with the most money it can have, and
 * writes that copy back through slot X before each call, so that what one round spends cannot
 * starve the next.
 */
#include "SimWorld.h"
#include "actions/ArmsTrade.h"
#include "actions/Research.h"
#include "actions/StartWorldMission.h"
#include "state/CV_Handler.h"

#include <benchmark/benchmark.h>

namespace {

constexpr int kBuyer = sim::Game{}.country;

/// Every round starts from the same rich country, and putting it back is part of what is measured.
template <class Purchase>
void measure(benchmark::State& state, Purchase purchase)
{
    CV_Handler& game = *CV_Handler::Instance;
    sim::build({});
    game.getPlayingCountryDataX(kBuyer);
    game.X.Money = CountryBlock::kMostMoney;
    const CountryBlock rich = game.X;
    for (auto _ : state) {
        game.X = rich;
        game.updatePlayerCountryDataX();
        benchmark::DoNotOptimize(purchase());
    }
}

void buyTechnology(benchmark::State& state)
{
    measure(state, [] { return Research::buyTechnology(kBuyer, Technology::kEducation, 5).price; });
}
BENCHMARK(buyTechnology)->Unit(benchmark::kMicrosecond);

void buyWeapons(benchmark::State& state)
{
    measure(state, [] { return ArmsTrade::buy({kBuyer, Weapons::kBlackMarket, Weapons::kTanks, 100}); });
}
BENCHMARK(buyWeapons)->Unit(benchmark::kMicrosecond);

void startMission(benchmark::State& state)
{
    measure(state, [] {
        CV_Handler& game = *CV_Handler::Instance;
        const int points = startWorldMission(kBuyer, 1);
        // The mission state is kept outside the country in X, so `measure` does not restore it. It
        // is reset and stored here, within the measured time.
        game.missionSelected = 0;
        game.missionCompleted[1] = 1;
        game.updateWorldMissions();
        return points;
    });
}
BENCHMARK(startMission)->Unit(benchmark::kMicrosecond);

}  // namespace
