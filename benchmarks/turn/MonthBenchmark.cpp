#include "SimWorld.h"

#include <benchmark/benchmark.h>

#include <algorithm>
#include <chrono>
#include <vector>

namespace {

/// Ten years of the world. The months that count are the usual one and those at the end, which must not be slower for
/// the age of the game.
void monthsOfTheWorld(benchmark::State& state)
{
    std::vector<double> milliseconds;
    for (auto _ : state) {
        sim::build({.difficulty = static_cast<int>(state.range(0))});
        milliseconds.clear();
        for (int month = 0; month < 120; ++month) {
            const auto start = std::chrono::steady_clock::now();
            sim::passTurn();
            const std::chrono::duration<double, std::milli> taken = std::chrono::steady_clock::now() - start;
            milliseconds.push_back(taken.count());
        }
    }
    const auto median = [](std::vector<double> months) {
        std::nth_element(months.begin(), months.begin() + months.size() / 2, months.end());
        return months[months.size() / 2];
    };
    state.counters["median_ms"] = median(milliseconds);
    state.counters["last_year_ms"] = median({milliseconds.end() - 12, milliseconds.end()});
}
BENCHMARK(monthsOfTheWorld)->ArgName("difficulty")->Arg(2)->Arg(5)->Unit(benchmark::kMillisecond);

}  // namespace
