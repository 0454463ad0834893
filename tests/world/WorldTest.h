#pragma once

#include "platform/Random.h"
#include "state/CV_Handler.h"
#include "state/Database.h"
#include "state/RelationsValue.h"

#include <gtest/gtest.h>

#include <cstdint>
#include <initializer_list>

/// A world where all countries are independent and on friendly terms, and nothing has happened yet.
class WorldTest : public testing::Test {
protected:
    WorldTest()
    {
        for (int id = 1; id <= kCountries; ++id) {
            game.db->addPlayerData({.PlayerID = id, .PlayerData = LongArray(CountryBlock::kValues + 1)});
            IntArray relations = newCountryRow();
            relations.fill(RelationsValue::kNeutral);
            relations[0] = 0;
            relations[id] = RelationsValue::kIndependent;
            game.db->addRelationsData({id, relations});
            game.db->addBorders({id, IntArray(TblBorders::kGroup * kCountrySlots)});
            game.db->addInvadeData({id, newCountryRow()});
        }
        game.db->addBlockadeData({1, newCountryRow()});
    }

    ~WorldTest() override { EXPECT_EQ(Random::source().fedDrawsLeft(), 0U) << "draws that nobody took"; }

    /// What one country's row says of another.
    int& relation(int from, int to) { return game.db->getRelationsDataID(from)->RelationsCountryData[to]; }

    void setBoth(int country, int other, int level) { relation(country, other) = relation(other, country) = level; }

    /// In every row, as it is when a country is owned or out of play.
    void setStatus(int country, int value)
    {
        for (int id = 1; id <= kCountries; ++id) relation(id, country) = value;
    }

    static void draw(std::initializer_list<std::int64_t> draws) { Random::source().feed(draws); }

    CV_Handler& game = *CV_Handler::Instance;
};
