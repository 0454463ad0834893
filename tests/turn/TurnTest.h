#pragma once

#include "ChangeCountry.h"
#include "world/WorldTest.h"

/// The world in the middle of a turn: every country has people and is in play, and a person leads France.
class TurnTest : public WorldTest {
protected:
    static constexpr int kChad = 32, kFrance = 58, kGermany = 62, kItaly = 79, kPortugal = 130, kSpain = 151;

    TurnTest()
    {
        game.typeOfGamePlaying = GameType::kSinglePlayer;
        game.vPlayerID = kFrance;
        game.CheckActivePlayer = newCountryRow();
        game.CheckActivePlayer.fill(1);
        for (int id = 1; id <= kCountries; ++id) {
            game.db->addRelationsOP({id, newCountryRow()});
            game.db->addRelationsActions({id, newCountryRow()});
            game.db->addSpyOP({id, newCountryRow()});
            game.db->addWarOP({id, newCountryRow()});
            game.db->addWorldMissionsData({.playerID = id});
            change(id, [](CountryBlock& country) { country.Civilians = 10'000'000; });
        }
        game.db->addZombiesData({1, newCountryRow()});
    }
};
