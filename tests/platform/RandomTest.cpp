/*
 * Drives the one shared Random source in its two ways: seeded, it repeats a known sequence, and
 * fed, it hands out given draws in order.
 */
#include "platform/Random.h"

#include <gtest/gtest.h>

TEST(Random, OneSeedGivesOneSequenceOnEveryMachine)
{
    Random& random = Random::source();
    random.seed(7);
    std::vector<std::int64_t> draws;
    for (int i = 0; i < 5; ++i) draws.push_back(random.range(1, 1001));
    EXPECT_EQ(draws, (std::vector<std::int64_t>{755, 950, 118, 892, 142}));
}

TEST(Random, FedDrawsComeInOrderAndMustFitTheRange)
{
    Random& random = Random::source();
    random.feed({3, 1, 9});
    EXPECT_EQ(random.range(1, 7), 3);
    EXPECT_EQ(random.range(5, 5), 5) << "an empty range takes no draw";
    EXPECT_EQ(random.range(1, 7), 1);
    // The 9 does not fit below 7, yet it is used up.
    EXPECT_THROW(random.range(1, 7), std::out_of_range);
    EXPECT_EQ(random.fedDrawsLeft(), 0U);
}
