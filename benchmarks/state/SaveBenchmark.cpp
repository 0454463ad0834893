/*
 * Times turning a save into text and reading it back. `fullGame` fills the tables country by
 * country and `fullSave` puts two such games into one save, all before the clock starts.
 */
#include "state/SaveData.h"
#include "state/SaveText.h"

#include <benchmark/benchmark.h>

namespace {

/// A game as it is some years on: every row there, forces on the borders, a month's news.
GameStateData fullGame()
{
    GameStateData game;
    for (int id = 0; id <= kCountries; ++id) {
        TblCountry country{id, 3, 500000, LongArray(60), id, 1234, id, id == 24};
        // The first 20 numbers are mostly long and the rest lie between 0 and 11, so the text has
        // both kinds: place 19 holds 23456773 and place 25 holds 1.
        for (int n = 0; n < 60; ++n) country.PlayerData[n] = n < 20 ? 1234567 * n : n % 12;
        game.tblCountry.add(country);
        IntArray row = newCountryRow();
        row.fill(7);
        game.tblRelations.add({id, row});
        IntArray borders(TblBorders::kGroup * kCountrySlots);
        // Fills places 120 to 155, 36 numbers in a row, as for a country with forces at a few
        // neighbours.
        for (int place = 6 * 20; place < 6 * 26; ++place) borders[place] = 12345;
        game.tblBorders.add({id, borders});
        game.tblSeaInvade.add({id, newCountryRow()});
        game.tblRelationsOP.add({id, newCountryRow()});
        game.tblRelationsActions.add({id, newCountryRow()});
        game.tblSpyOP.add({id, newCountryRow()});
        game.tblWarOP.add({id, newCountryRow()});
        game.tblWorldMissions.add({id, 0, {}, {}});
        game.tblPower.add({id, 500000, 12345678, 12345, 1});
        game.tblCountriesOrder.add({1, id, "The name of a country"});
        game.tblEconomyNews.add({id + 1, id, 2, 4, 120, 300, 172, 55});
        game.tblRelationsNews.add({id + 1, id, 7, 4, 6, {1, 0, 0, 0}, 55});
        game.tblWarNews.add({id + 1, id, 7, 110, 1, 1, LongArray(49), 55});
    }
    game.tblBlockade.add({1, newCountryRow()});
    game.tblZombies.add({1, newCountryRow()});
    game.tblSandbox.add({1, IntArray(16)});
    return game;
}

SaveData fullSave()
{
    SaveData save;
    save.gameState = fullGame();
    // Built anew rather than copied from the first, so that the two games hold rows of their own.
    save.backupGameState = fullGame();
    return save;
}

void writeSaveFile(benchmark::State& state)
{
    const SaveData save = fullSave();
    for (auto _ : state) benchmark::DoNotOptimize(writeSave(save));
}
BENCHMARK(writeSaveFile)->Unit(benchmark::kMillisecond);

void readSaveFile(benchmark::State& state)
{
    const std::string text = writeSave(fullSave());
    for (auto _ : state) benchmark::DoNotOptimize(readSave(text));
    state.SetLabel(std::to_string(text.size()) + " bytes");
}
BENCHMARK(readSaveFile)->Unit(benchmark::kMillisecond);

}  // namespace
