/*
 * Buys technology for one country and checks price, new level, score and side effects.
 * whyNotBuyTechnology judges a purchase, quote works out its size and price, and buyTechnology
 * books it on the stored country. The tests store a buyer with give, buy, and read the result back
 * with buyer.
 */
#include "actions/Research.h"

#include "actions/BuyerTest.h"

#include <limits>

using namespace Technology;

namespace {

class ResearchTest : public BuyerTest {};

TEST_F(ResearchTest, APurchaseCostsByItsRuleAndStopsAtTheCap)
{
    struct Case {
        const char* what;
        Id technology;
        int level, quantity;
        int price, newLevel, score;
    };
    // Three levels of education from level 4 cost 3 * 4 * 1250 = 15'000, without a rise on the
    // way. From level 0 there is no such product, so a single level is sold for 1250 whatever was
    // asked. Tanks at 88 get 2 of the 5 levels, up to the cap of 90, and only those 2 are paid
    // for.
    for (const Case& c : {Case{"the first level comes alone", kEducation, 0, 10, 1250, 1, 5},
                          Case{"all at the price of the present level", kEducation, 4, 3, 15'000, 7, 15},
                          Case{"cut to the cap", kTanks, 88, 5, 915'200, 90, 8},
                          Case{"flat, and cut", kNuclearWarHead, 48, 10, 15'000, 50, 500},
                          Case{"flat from nothing", kBallistic, 0, 5, 15'000, 5, 50},
                          Case{"energy comes one by one", kEnergy, 2, 10, 50'000, 3, 500},
                          Case{"so do banks", kBanks, 0, 10, 10'000, 1, 50},
                          Case{"protection adds three months", kSafeBank, 2, 10, 100, 5, 1}}) {
        SCOPED_TRACE(c.what);
        // One short of the price must be refused, and the exact price must be enough and leave 0,
        // which pins the price from both sides.
        CountryBlock country{.Money = c.price - 1, .Civilians = 10'000'000};
        // The table gives a pointer to the member that holds this technology's level, so one loop
        // serves them all.
        country.*kAll[c.technology].level = c.level;
        give(country);
        EXPECT_EQ(Research::whyNotBuyTechnology(kBuyer, c.technology, c.quantity), ErrorMessageCode::NotEnoughMoney);

        ++country.Money;
        give(country);
        // Stops here if the purchase is refused, since the checks below would then only repeat the
        // failure.
        ASSERT_FALSE(Research::whyNotBuyTechnology(kBuyer, c.technology, c.quantity));
        Research::buyTechnology(kBuyer, c.technology, c.quantity);
        EXPECT_EQ(buyer().Money, 0);
        EXPECT_EQ(buyer().*kAll[c.technology].level, c.newLevel);
        EXPECT_EQ(buyer().Score, c.score);
    }
}

TEST_F(ResearchTest, SomeTechnologiesBringMoreThanTheirLevel)
{
    give(
        {.Money = 1'000'000, .Civilians = 5000, .Rebels = 3000, .TechEnergy = 1, .TechRobotics = 20, .TechWelfare = 1});
    Research::buyTechnology(kBuyer, kEnergy, 1);
    // Energy goes from 1 to 3 in two purchases, as a purchase adds one level at most, and carriers
    // come with it.
    Research::buyTechnology(kBuyer, kEnergy, 1);
    EXPECT_EQ(buyer().TechAircraftCarriers, 1);

    Research::buyTechnology(kBuyer, kRobotics, 3);
    // 20 + 3 = 23 levels bring no robots yet, 33 do.
    EXPECT_EQ(buyer().TechRobots, 0);
    Research::buyTechnology(kBuyer, kRobotics, 10);
    EXPECT_EQ(buyer().TechRobots, 1);

    Research::buyTechnology(kBuyer, kWelfare, 10);
    // Ten levels were asked for, but one is given. The 3000 rebels become civilians again, 5000 +
    // 3000 = 8000, so nothing is left for a further level to do.
    EXPECT_EQ(buyer().TechWelfare, 2);
    EXPECT_EQ(buyer().Civilians, 8000);
    EXPECT_EQ(buyer().Rebels, 0);
    EXPECT_TRUE(Research::whyNotBuyTechnology(kBuyer, kWelfare, 1)) << "no rebels are left";
}

TEST_F(ResearchTest, AllTheMoneyInTheWorldHasItsLimits)
{
    give({.Money = CountryBlock::kMostMoney,
          .Civilians = 400'000'000'000,
          .TechEducation = 900,
          .TechSpace = 15,
          .TechScience = 100,
          .TechUAVs = 1});
    // The price grows with level and population and is too large for an int here. It must be
    // refused although the money is at its maximum, not wrap round to a small sum.
    EXPECT_TRUE(Research::whyNotBuyTechnology(kBuyer, kEducation, 10)) << "a price beyond 32 bits";
    EXPECT_TRUE(Research::whyNotBuyTechnology(kBuyer, kSpace, 1)) << "complete";
    EXPECT_TRUE(Research::whyNotBuyTechnology(kBuyer, kScience, 1)) << "beyond its cap";
    EXPECT_TRUE(Research::whyNotBuyTechnology(kBuyer, kUAVs, -1));
    // The cap minus this level does not fit into an int, so the number of levels must be worked
    // out without that overflow; the quote stays at the 10 asked for.
    const CountryBlock damaged{.TechNuclearWarHead = std::numeric_limits<int>::min()};
    EXPECT_EQ(Research::quote(damaged, kNuclearWarHead, 10).levels, 10);
    EXPECT_EQ(Research::buyTechnology(kBuyer, kUAVs, 1).price, 10) << "science 100 does not take it off the shelf";
}

}  // namespace
