/*
 * Times a diplomatic action, asked with `whyNot` and then carried out, and the opening of the
 * diplomacy list. An action gets a fresh world each round, built with the clock stopped, while the
 * list is opened again and again in one world.
 */
#include "SimWorld.h"
#include "actions/Losing.h"
#include "actions/PlayerDiplomacy.h"
#include "actions/SetRelation.h"
#include "screens/Screens.h"
#include "state/RelationsValue.h"

#include <benchmark/benchmark.h>

using namespace Diplomacy;

constexpr int kPlayer = 172, kTarget = 151;

/// The dearest case of each: everybody is an ally of the player and at war with the target, or about to be.
static void diplomacyAction(benchmark::State& run)
{
    const auto action = static_cast<Diplomacy::Action>(run.range(0));
    for (auto _ : run) {
        run.PauseTiming();
        sim::build({.country = kPlayer});
        for (int other = 1; other <= kCountries; ++other) {
            setRelation(kPlayer, other, RelationsValue::kAlliance);
            setRelation(kTarget, other, action == kBrokerCeaseFire ? RelationsValue::kWar : RelationsValue::kHostile);
        }
        // Comes after the loop, which would otherwise write over any relations that the collapse
        // sets.
        if (action == kFoundState) Losing::updateLosing(kTarget, RelationsValue::kCollapsed);
        run.ResumeTiming();
        benchmark::DoNotOptimize(whyNot(kPlayer, kTarget, {action}));
        benchmark::DoNotOptimize(carryOut(kPlayer, kTarget, {action}));
    }
}
// A count chosen by the library would go by the timed part alone and so repeat the untimed
// building of worlds far more often.
BENCHMARK(diplomacyAction)
    ->ArgsProduct({{kImproveRelations, kAskForHelp, kFoundState, kCallAlliesToWar, kBrokerCeaseFire}})
    ->Iterations(200)
    ->Unit(benchmark::kMicrosecond);

static void openDiplomacyList(benchmark::State& run)
{
    Scene scene;
    Screens screens;
    sim::build({.country = kPlayer});
    for (auto _ : run) {
        // Leaves the list, so that the next switch opens it anew.
        switchScreen(ScreenName::menuSelectDiplomacyMain);
        switchScreen(ScreenName::showGameDiplomacy);
        scene.frame(0.016);
    }
}
BENCHMARK(openDiplomacyList)->Unit(benchmark::kMicrosecond);
