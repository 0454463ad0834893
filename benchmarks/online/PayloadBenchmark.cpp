/*
 * Times the packing and unpacking of a game's text. The world is played for 50 turns on the first
 * call of `gameText` alone; later calls give the same string, so both benchmarks work on equal
 * data.
 */
#include "SimWorld.h"
#include "online/CompressString.h"
#include "state/SaveManager.h"
#include "state/SaveText.h"

#include <benchmark/benchmark.h>

#include <algorithm>

namespace {

/// A real world, as made-up rows would pack too well.
const std::string& gameText()
{
    static const std::string text = [] {
        sim::build({.seed = 3});
        for (int month = 0; month < 50; ++month) sim::passTurn();
        return writeGame(SaveManager::game());
    }();
    return text;
}

void packGame(benchmark::State& state)
{
    const std::string payload = CompressString::Compress(gameText());
    for (auto _ : state) benchmark::DoNotOptimize(CompressString::Compress(gameText()));
    // Each of these three characters takes three bytes instead of one in a URL-encoded form, hence
    // two more apiece: 1000 characters with 30 of them make 1060.
    const auto escaped = std::ranges::count_if(payload, [](char c) { return c == '+' || c == '/' || c == '='; });
    state.SetLabel(std::to_string(gameText().size()) + " bytes, in the form " +
                   std::to_string(std::ssize(payload) + 2 * escaped));
}
BENCHMARK(packGame)->Unit(benchmark::kMillisecond);

void unpackGame(benchmark::State& state)
{
    const std::string payload = CompressString::Compress(gameText());
    for (auto _ : state) benchmark::DoNotOptimize(CompressString::Decompress(payload));
}
BENCHMARK(unpackGame)->Unit(benchmark::kMillisecond);

}  // namespace
