/*
 * Supplies the war tests with a scope guard for random draws and with a flat list of a country's
 * values, Score first. The random source is shared, so one Draws must end before the next begins,
 * or leftovers go unnoticed.
 */
#pragma once

#include "platform/Random.h"
#include "state/central/CountryBlocks.h"

#include <gtest/gtest.h>

#include <cstdint>
#include <initializer_list>
#include <vector>

/// The draws of one test case: all of them must be taken.
class Draws {
public:
    Draws(std::initializer_list<std::int64_t> draws)
    {
        Random::source().forgetFedDraws();
        Random::source().feed(draws);
    }
    ~Draws()
    {
        EXPECT_EQ(Random::source().fedDrawsLeft(), 0U) << "draws left over";
        Random::source().forgetFedDraws();
    }
};

using Sides = void (*)(CountryBlock& x, CountryBlock& y);

inline std::vector<std::int64_t> valuesOf(const CountryBlock& country)
{
    std::vector<std::int64_t> values{country.Score};
    CountryBlock::values(country, [&](auto value) { values.push_back(value); });
    return values;
}
