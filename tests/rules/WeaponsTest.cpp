/*
 * Checks what weapons cost, who makes them, what they are called and which one a computer player
 * buys next. The first three subjects are plain lookups by supplier and type. The buying test
 * fixes the single roll that selectWeaponTypeToBuy takes, so each case shows which stock,
 * technology, war or lack of sea decides. Country numbers serve as suppliers, with 0 for the
 * general names and constants for the black market and the own industry.
 */
#include "rules/Weapons.h"

#include "platform/Random.h"

#include <gtest/gtest.h>

#include <span>

using namespace Weapons;

TEST(Weapons, PriceAndNumberDependOnSupplierAndIndustry)
{
    struct Case {
        const char* what;
        int supplier, industry, money, type, price, canBuy;
    };
    // The number is money divided by price, rounded down: 1000 / 135 gives 7 and 1000 / 3500 gives
    // 0. A special item at 250 could be paid four times but is held to 1. Prices do not fall below
    // 1, which also keeps the division possible, and debts buy nothing instead of a negative
    // number.
    for (const Case& c : {
             Case{"American APCs", 172, 13, 1000, kAPCs, 3, 333},
             Case{"American jets", 172, 13, 1000, kJets, 135, 7},
             Case{"American carriers", 172, 13, 1000, kAircraftCarriers, 3500, 0},
             Case{"one special item at most", 172, 13, 1000, kSpecial, 250, 1},
             Case{"7.5 rounds to the even 8", kBlackMarket, 0, 100, kAPCs, 8, 12},
             Case{"2.5 rounds to the even 2", kOwnIndustry, 90, 100, kBallisticMissiles, 2, 50},
             Case{"an industry ahead of the supplier's still pays 1", 172, 120, 5000, kShips, 1, 5000},
             Case{"no money", 172, 13, 0, kTanks, 8, 0},
             Case{"debts", 172, 13, -50, kTanks, 8, 0},
         }) {
        SCOPED_TRACE(c.what);
        const Offer offer = GetSupplierCosts(c.supplier, c.industry, c.money)[c.type];
        EXPECT_EQ(offer.price, c.price);
        EXPECT_EQ(offer.canBuy, c.canBuy);
    }
}

TEST(Weapons, ProducersAndTheirModels)
{
    EXPECT_TRUE(countryProduceUnits(172, kRobots));
    EXPECT_FALSE(countryProduceUnits(34, kRobots));
    EXPECT_TRUE(countryProduceUnits(8, kAircraftCarriers));
    EXPECT_FALSE(countryProduceUnits(7, kAircraftCarriers));
    EXPECT_FALSE(countryProduceUnits(kBlackMarket, kTanks));

    EXPECT_EQ(SuperPowersUnitsText(0, kRobots), SuperPowersUnitsText(172, kRobots)) << "nobody has a name for robots";
    EXPECT_NE(SuperPowersUnitsText(0, kTanks), SuperPowersUnitsText(172, kTanks));
    // The own industry has no model names and falls back on the general ones.
    EXPECT_EQ(SuperPowersUnitsText(kOwnIndustry, kTanks), SuperPowersUnitsText(0, kTanks));
    EXPECT_EQ(SuperPowersUnitsText(8, kAircraftCarriers), SuperPowersUnitsText(62, kAircraftCarriers));
    EXPECT_NE(SuperPowersUnitsText(kBlackMarket, kSpecial), "");
    EXPECT_EQ(SuperPowersUnitsText(172, kSpecial), "");
    // kTypes is one past the last type, so it tests the upper bound.
    EXPECT_EQ(SuperPowersUnitsText(172, kTypes), "");
    // Starts at kAPCs because special items have no name at ordinary suppliers.
    for (int supplier = 0; supplier <= kCountries; ++supplier) {
        for (int type = kAPCs; type < kTypes; ++type) EXPECT_NE(SuperPowersUnitsText(supplier, type), "");
    }
}

TEST(Weapons, WhatAComputerPlayerBuysNext)
{
    struct Case {
        const char* what;
        int wars, roll;
        void (*have)(CountryBlock& buyer);
        int type;
        bool landlocked = false;
    };
    // Gives a large stock and the lowest level of technology for each unit from kAPCs on, so that
    // no shortage decides the choice.
    const auto plenty = [](CountryBlock& c) {
        for (const Units::Unit& unit : std::span(Units::kAll).subspan(kAPCs)) {
            c.*unit.stock = 50'000, c.*Technology::kAll[unit.technology].level = 1;
        }
        c.TechRobotics = 25;
        c.TechEnergy = 1;
    };
    const auto shield = [](CountryBlock& c) {
        for (const Units::Unit& unit : std::span(Units::kAll).subspan(kAPCs)) {
            c.*unit.stock = 50'000, c.*Technology::kAll[unit.technology].level = 1;
        }
        // Has to follow the loop, which has just set these two stocks to 50,000.
        c.BallisticMissiles = 600, c.AntiBallisticMissiles = 900, c.TechEnergy = 1;
    };
    // In peace a roll is weighed against the stock: 499 missiles are too few for 820, while 100
    // are enough for 800. The shield case turns between 950 and 951. In war the order of
    // preference counts: robots need robotics at 25, and at 24 the choice moves on to APCs. For
    // 950 good jets come before ships, and a landlocked buyer passes from ships to artillery or to
    // nothing.
    for (const Case& c : {
             Case{"hardly any APCs", 0, 1000, [](auto& x) { x.TechAPCs = 1, x.APCs = 1500; }, kAPCs},
             Case{"plenty of all but missiles", 0, 820, [](auto& x) { x.BallisticMissiles = 499; }, kBallisticMissiles},
             Case{"enough missiles for this roll", 0, 800,
                  [](auto& x) { x.BallisticMissiles = 100, x.AntiBallisticMissiles = 200; }, kNothing},
             Case{"plenty of all", 0, 1000, plenty, kAircraftCarriers},
             Case{"no sea for carriers", 0, 1000, plenty, kNothing, true},
             Case{"a shield at 900 grows on its own rolls", 0, 950, shield, kAntiBallisticMissiles},
             Case{"and on others a carrier comes first", 0, 951, shield, kAircraftCarriers},
             Case{"war: robots first", 1, 1, [](auto& x) { x.TechRobots = 1, x.TechRobotics = 25, x.TechAPCs = 1; },
                  kRobots},
             Case{"war: without robotics", 1, 1, [](auto& x) { x.TechRobots = 1, x.TechRobotics = 24, x.TechAPCs = 1; },
                  kAPCs},
             Case{"war: good jets before ships", 1, 950, [](auto& x) { x.TechJets = 3, x.TechShips = 1; }, kJets},
             Case{"war: ships", 1, 950, [](auto& x) { x.TechShips = 1; }, kShips},
             Case{"war: no sea and no artillery", 1, 950, [](auto& x) { x.TechShips = 1; }, kNothing, true},
             Case{"war: no sea", 1, 950, [](auto& x) { x.TechShips = x.TechArtillery = 1; }, kArtillery, true},
             Case{"war: what the roll names last", 1, 334, [](auto& x) { x.TechTanks = 1; }, kTanks},
         }) {
        SCOPED_TRACE(c.what);
        // All zero, so what a case does not set is neither in stock nor known.
        CountryBlock buyer{};
        c.have(buyer);
        // One roll is fed, so a choice that asked for a second would fail.
        Random::source().feed({c.roll});
        EXPECT_EQ(selectWeaponTypeToBuy(c.wars, buyer, c.landlocked), c.type);
    }
}
