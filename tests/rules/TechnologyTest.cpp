#include "rules/Technology.h"

#include <gtest/gtest.h>

TEST(Technology, PricesFollowSciencePeopleAndLand)
{
    CountryBlock country{};
    country.Civilians = 50'000'000;
    country.Rebels = 5000;
    country.TechWelfare = 3;
    country.Land = 1'200'000;
    TechnologyPrices prices = Technology::GetTechnologyCosts(country);
    EXPECT_EQ(prices.TechEducationCost, 1250);
    EXPECT_EQ(prices.TechBanksCost, 10'000);
    EXPECT_EQ(prices.TechWelfareCost, 225);
    EXPECT_EQ(prices.TechBlackoutCost, 1200);
    EXPECT_EQ(prices.TechGasMasksCost, 4000);
    EXPECT_EQ(prices.TechNuclearSheltersCost, 5000);
    EXPECT_EQ(prices.TechUzbekGuardsCost, 1000);
    EXPECT_EQ(prices.TechSafeBankCost, 500);

    country.TechScience = 10;
    country.Civilians = 1'500'000'000;
    country.Rebels = 25'000;
    prices = Technology::GetTechnologyCosts(country);
    EXPECT_EQ(prices.TechEducationCost, 2380) << "a billion people need twice as much";
    EXPECT_EQ(prices.TechBanksCost, 14'500);
    EXPECT_EQ(prices.TechAgricultureCost, 1380);
    EXPECT_EQ(prices.TechWelfareCost, 450);
    EXPECT_EQ(prices.TechBiologicalWarHeadCost, 2930) << "ten times 32, not 32.5";
    EXPECT_EQ(prices.TechBlackoutCost, 1080);

    country.TechScience = 100;
    country.Civilians = 999'999'999;
    prices = Technology::GetTechnologyCosts(country);
    EXPECT_EQ(prices.TechEducationCost, 50);
    EXPECT_EQ(prices.TechUAVsCost, 0);
}
