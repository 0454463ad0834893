#pragma once

#include "world/WorldTest.h"

/// France goes shopping in a quiet world.
class BuyerTest : public WorldTest {
protected:
    static constexpr int kBuyer = 58;

    BuyerTest() { game.db->deleteSandbox(); }

    /// Replaces all that the country has.
    void give(CountryBlock values, int country = kBuyer)
    {
        game.getPlayingCountryDataX(country);
        values.PlayerID = country;
        values.PlayerData = game.X.PlayerData;
        game.X = values;
        game.updatePlayerCountryDataX();
    }

    static CountryBlock buyer() { return storedCountry(kBuyer); }
};
