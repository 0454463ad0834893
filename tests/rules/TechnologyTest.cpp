/*
 * Checks the price list for technologies, computed afresh from a country's people, land, rebels
 * and levels. One country is changed step by step and priced three times, so fields not mentioned
 * again keep their earlier values.
 */
#include "rules/Technology.h"

#include <gtest/gtest.h>

TEST(Technology, PricesFollowSciencePeopleAndLand)
{
    CountryBlock country{};
    country.Civilians = 50'000'000;
    country.Rebels = 5000;
    country.TechWelfare = 3;
    country.Land = 1'200'000;
    Technology::Prices prices = Technology::GetTechnologyCosts(country);
    EXPECT_EQ(prices[Technology::kEducation], 1250);
    EXPECT_EQ(prices[Technology::kBanks], 10'000);
    EXPECT_EQ(prices[Technology::kWelfare], 225);
    EXPECT_EQ(prices[Technology::kBlackout], 1200);
    EXPECT_EQ(prices[Technology::kGasMasks], 4000);
    EXPECT_EQ(prices[Technology::kNuclearShelters], 5000);
    EXPECT_EQ(prices[Technology::kUzbekGuards], 1000);
    EXPECT_EQ(prices[Technology::kSafeBank], 500);

    country.TechScience = 10;
    country.Civilians = 1'500'000'000;
    country.Rebels = 25'000;
    prices = Technology::GetTechnologyCosts(country);
    EXPECT_EQ(prices[Technology::kEducation], 2380) << "a billion people need twice as much";
    EXPECT_EQ(prices[Technology::kBanks], 14'500);
    EXPECT_EQ(prices[Technology::kAgriculture], 1380);
    EXPECT_EQ(prices[Technology::kWelfare], 450);
    EXPECT_EQ(prices[Technology::kBiologicalWarHead], 2930) << "ten times 32, not 32.5";
    // The land is unchanged, so this shows science alone: level 10 takes a tenth off 1200.
    EXPECT_EQ(prices[Technology::kBlackout], 1080);

    country.TechScience = 100;
    // One person short of a billion, just below the step used above.
    country.Civilians = 999'999'999;
    prices = Technology::GetTechnologyCosts(country);
    // Even at science 100 education is not free, while other prices reach 0.
    EXPECT_EQ(prices[Technology::kEducation], 50);
    EXPECT_EQ(prices[Technology::kUAVs], 0);
}
