#include "map/GenerateUIMesh.h"

#include <benchmark/benchmark.h>

namespace {

/// Part of the time to the first picture.
void prepareMap(benchmark::State& state)
{
    for (auto _ : state) {
        GenerateUIMesh map;
        map.updateCountryUI({});
        benchmark::DoNotOptimize(map.sea().values.data());
    }
}
BENCHMARK(prepareMap)->Unit(benchmark::kMillisecond);

/// After each change of ownership.
void recolourMap(benchmark::State& state)
{
    GenerateUIMesh map;
    MapRows rows{newCountryRow(), newCountryRow()};
    rows.relationsIDX[133] = 100;  // Russia has the longest borders
    for (auto _ : state) {
        map.updateCountryUI(rows);
        benchmark::DoNotOptimize(map.version());
    }
}
BENCHMARK(recolourMap)->Unit(benchmark::kMillisecond);

}  // namespace
