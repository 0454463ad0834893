/*
 * Times the building of a new single-player game, with the players' data emptied off the clock
 * before each round.
 */
#include "setup/StartNewGame.h"

#include "state/CV_Handler.h"
#include "state/Database.h"
#include "world/WorldData.h"

#include <benchmark/benchmark.h>

/// A new game has one frame: less than 30 ms.
static void newGame(benchmark::State& state)
{
    // Called ahead of the loop, so that any work on first use is not counted.
    worldData();
    CV_Handler& game = *CV_Handler::Instance;
    game.typeOfGamePlaying = GameType::kSinglePlayer;
    game.selectedDifficultyDone = 3;
    for (auto _ : state) {
        state.PauseTiming();
        game.db->emptyPlayersData();
        state.ResumeTiming();
        StartNewGame::build();
    }
}
BENCHMARK(newGame)->Unit(benchmark::kMillisecond);
