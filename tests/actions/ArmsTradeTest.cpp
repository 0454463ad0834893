/*
 * Tests the arms trade from the side of one buyer: who is on the market, what each supplier
 * offers, how much can be bought and what forbids a purchase. Each case sets up its countries with
 * `give`, which replaces all their values, and their relations with setBoth. It then reads the
 * offers or refusals, and after a purchase the stored country as well. Most numbers lie right at a
 * limit, so a shift by one shows.
 */
#include "actions/ArmsTrade.h"

#include "actions/BuyerTest.h"
#include "rules/UnitedNations.h"

using namespace Weapons;

namespace {

constexpr int kIndia = 73, kRussia = 133, kUnitedStates = 172;

class ArmsTradeTest : public BuyerTest {
protected:
    static CountryBlock knowingAll(int money)
    {
        CountryBlock country{.Money = money, .TechRobotics = 25};
        // Each entry of `kAll` names its technology by a member pointer, so the loop opens
        // whatever the units need without listing the fields.
        for (const Units::Unit& unit : Units::kAll) country.*Technology::kAll[unit.technology].level = 1;
        return country;
    }

    static std::vector<int> typesOf(int supplier)
    {
        std::vector<int> types;
        for (const ArmsTrade::Offer& offer : ArmsTrade::offers(kBuyer, supplier)) types.push_back(offer.type);
        return types;
    }

    // `value` throws if the supplier does not offer the type, which fails the test at once.
    static ArmsTrade::Offer offer(int supplier, int type) { return ArmsTrade::offerOf(kBuyer, supplier, type).value(); }
};

TEST_F(ArmsTradeTest, TheMarketListsFreeCountriesWithWeaponsToSpare)
{
    give({.APCs = 9000});
    // India stays one below the amounts that count, while Russia's 1000 tanks and the 3000 APCs of
    // the United States are just enough.
    give({.APCs = 2999, .Tanks = 999, .Artillery = 2499}, kIndia);
    give({.Tanks = 1000}, kRussia);
    give({.APCs = 3000}, kUnitedStates);
    // Level 5 puts a country on the list without selling; from 6 on it sells.
    setBoth(kBuyer, kRussia, 5);
    setBoth(kBuyer, kUnitedStates, 6);
    const auto market = ArmsTrade::weaponsMarket(kBuyer);
    ASSERT_EQ(market.size(), 2U);
    EXPECT_TRUE(market[0].country == kUnitedStates && market[0].sells);
    EXPECT_TRUE(market[1].country == kRussia && !market[1].sells);

    // A status of 1000 plus an id means owned by that country. The United States leave the market
    // and offer nothing, even to a buyer with every technology.
    setStatus(kUnitedStates, 1000 + kRussia);
    EXPECT_EQ(ArmsTrade::weaponsMarket(kBuyer).size(), 1U);
    give(knowingAll(1000));
    EXPECT_TRUE(typesOf(kUnitedStates).empty());
}

TEST_F(ArmsTradeTest, EachKindOfSupplierHasItsTerms)
{
    struct Case {
        int supplier, relation, militaryIndustry;
        std::vector<int> types;
    };
    // Two things open the offers step by step: the own industry needs military industry, a foreign
    // country needs good relations. A relation of 0 means that the case sets none. The lists are
    // compared in order, so the sequence of the offers is tested as well.
    for (const Case& c : {
             Case{kOwnIndustry, 0, 0, {kRobots, kAircraftCarriers}},
             Case{kOwnIndustry,
                  0,
                  19,
                  {kAPCs, kTanks, kRobots, kArtillery, kAntiAir, kHelicopters, kUAVs, kJets, kAircraftCarriers}},
             Case{
                 kBlackMarket, 0, 0, {kSpecial, kAPCs, kTanks, kArtillery, kAntiAir, kHelicopters, kBallisticMissiles}},
             Case{kUnitedStates, 5, 0, {}},
             Case{kUnitedStates, 6, 0, {kAPCs}},
             Case{kUnitedStates, 7, 0, {kAPCs, kTanks, kArtillery}},
             Case{kUnitedStates,
                  9,
                  0,
                  {kAPCs, kTanks, kArtillery, kAntiAir, kHelicopters, kUAVs, kJets, kShips, kSubmarines,
                   kBallisticMissiles, kAntiBallisticMissiles}},
         }) {
        CountryBlock country = knowingAll(1000);
        country.TechMilitaryIndustry = c.militaryIndustry;
        give(country);
        if (c.relation > 0) setBoth(kBuyer, c.supplier, c.relation);
        EXPECT_EQ(typesOf(c.supplier), c.types) << c.supplier << " at " << c.relation;
    }
    setBoth(kBuyer, kIndia, 9);
    // At the same level 9 the United States end with anti-ballistic missiles, which India does not
    // offer.
    EXPECT_EQ(typesOf(kIndia).back(), kBallisticMissiles);
    give({.Money = 1000, .TechRobots = 1});
    EXPECT_TRUE(typesOf(kOwnIndustry).empty()) << "robots need robotics, all others their technology";
}

TEST_F(ArmsTradeTest, APurchaseNeverPassesMoneyOrRoom)
{
    setBoth(kBuyer, kUnitedStates, 7);
    give({.Money = 90, .TechTanks = 1});
    // A tank costs 9 here, so 90 pays for exactly 10, and the refusal names that number.
    EXPECT_EQ(ArmsTrade::whyNotBuy({kBuyer, kUnitedStates, kTanks, 11}), Refusal(ErrorMessageCode::CanOnlyAfford, 10));
    EXPECT_TRUE(ArmsTrade::whyNotBuy({kBuyer, kUnitedStates, kTanks, -1}));
    // Refused although relations allow APCs, as the buyer has only the technology for tanks.
    EXPECT_TRUE(ArmsTrade::whyNotBuy({kBuyer, kUnitedStates, kAPCs, 1}));
    EXPECT_EQ(ArmsTrade::buy({kBuyer, kUnitedStates, kTanks, 10}), 90);
    EXPECT_EQ(buyer().Money, 0);
    EXPECT_EQ(buyer().Tanks, 10);

    // Room is what limits now: 10 more make 10'000'000 APCs, and then the offer closes at every
    // supplier asked.
    give({.Money = CountryBlock::kMostMoney, .APCs = 9'999'990, .TechAPCs = 1});
    EXPECT_EQ(offer(kUnitedStates, kAPCs).most, 10);
    ArmsTrade::buy({kBuyer, kUnitedStates, kAPCs, 10});
    EXPECT_FALSE(offer(kUnitedStates, kAPCs).open);
    EXPECT_FALSE(offer(kBlackMarket, kAPCs).open);
}

TEST_F(ArmsTradeTest, MercenariesComeByTheHundredUpToALimit)
{
    struct Case {
        int money, troops, reserves, most;
    };
    // A hundred costs 10, so 57 buys five hundreds and 9 buys none. Troops and reserves of 350'000
    // together still leave room for 150, but one reserve more leaves none. With 349'901 troops the
    // room is 99, less than a hundred, and nothing is offered.
    for (const Case& c : {Case{57, 0, 0, 500}, Case{9, 0, 0, 0}, Case{CountryBlock::kMostMoney, 0, 0, 350'000},
                          Case{1000, 349'850, 150, 150}, Case{1000, 349'850, 151, 0}, Case{1000, 349'901, 0, 0}}) {
        give({.Difficulty = 2, .Money = c.money, .Reserves = c.reserves, .Troops = c.troops});
        EXPECT_EQ(offer(kBlackMarket, kSpecial).most, c.most) << c.money << ' ' << c.troops << ' ' << c.reserves;
    }
    give({.Difficulty = 2, .Money = 1000, .Troops = 349'850});
    // The last 150 need not be a full hundred, and cost 15 at the same rate.
    EXPECT_EQ(ArmsTrade::buy({kBuyer, kBlackMarket, kSpecial, 150}), 15);
    EXPECT_EQ(buyer().Troops, 350'000);
}

TEST_F(ArmsTradeTest, BlockadeAndEmbargoCloseEvenTheOwnIndustry)
{
    give(knowingAll(1000));
    const ArmsTrade::Order order{kBuyer, kOwnIndustry, kRobots, 1};
    // Shows that the order passes by itself, so that the refusals below can come only from the
    // blockade and the embargo.
    EXPECT_FALSE(ArmsTrade::whyNotBuy(order));
    game.db->getBlockadeData()->BlockadeData[kBuyer] = 1;
    EXPECT_TRUE(ArmsTrade::whyNotBuy(order));
    // Lifted again so that the embargo is tested alone.
    game.db->getBlockadeData()->BlockadeData[kBuyer] = 0;
    game.db->addUNResolutionData(
        {.resolutionID = 1, .targetID = kBuyer, .resolutionType = UnitedNations::kArmsEmbargo, .resolutionStatus = 1});
    EXPECT_TRUE(ArmsTrade::whyNotBuy(order));
}

}  // namespace
