/*
 * Times the reading of all languages offered and the finishing of one labelled number. The first
 * makes a new `Language` each round.
 */
#include "localisation/Text.h"
#include "platform/Assets.h"

#include <benchmark/benchmark.h>

namespace {

// The aim is under 150 ms on a desktop core.
void readAllLanguages(benchmark::State& state)
{
    for (auto _ : state) {
        Language languages([](const std::string& path) { return readAsset(path); });
        for (const int langID : languagesOffered()) benchmark::DoNotOptimize(&languages.languageData(langID));
    }
}
BENCHMARK(readAllLanguages)->Unit(benchmark::kMillisecond);

void finishText(benchmark::State& state)
{
    // The language is global and stays set after a run, so each run sets its own first.
    Language::GlobalLanguageVariable = static_cast<int>(state.range(0));
    for (auto _ : state) benchmark::DoNotOptimize(shown(labelled(Node::troops, 125000), Node::million));
}
BENCHMARK(finishText)->ArgName("language")->Arg(1)->Arg(2)->Arg(15);

}  // namespace
