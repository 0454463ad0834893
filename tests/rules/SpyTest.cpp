/*
 * Runs spy missions of one country against another with fixed draws, and checks the chance, the
 * outcome code and the changes to both. X sends the spies and Y is the target; a fresh pair is set
 * up for each test. SpyOP leaves its arguments alone and returns changed copies, which is why X
 * can serve case after case without being restored. The draws must be fed in the order in which a
 * mission asks for them: success first, then what is hit and how much.
 */
#include "rules/Spy.h"

#include "world/WorldTest.h"

#include <vector>

namespace {

class SpyTest : public WorldTest {
protected:
    SpyTest()
    {
        X.Money = 10'000;
        X.Score = 3;
        X.Rebels = 12'345;
        X.TechEspionage = 200;  // what is tried works, whatever the roll
        Y.Money = 12'345;
        Y.Civilians = 1'000'000;
        Y.Rebels = 2000;
        Y.Troops = 50'000;
        Y.APCs = 100;
        Y.Tanks = 10;
        Y.Jets = 5;
        Y.BallisticMissiles = 40;
        Y.TechBiologicalWarHead = 3;
        Y.TechEducation = 3;
    }

    CountryBlock X{}, Y{};
};

TEST_F(SpyTest, TheChanceGoesByTheGapInTechnology)
{
    // The chance is a base for the mission plus or minus the term, which itself stays positive.
    // Mission 4 has a base of 15: 15 + 12 = 27 when the spies are 4 levels ahead, 15 - 12 = 3 when
    // they are 4 behind. The term is the gap times a weight, 5 for mission 1, 1 for mission 9 and
    // 3 for the others shown. The chance may fall below 0, as 8 - 12 = -4 does.
    const struct {
        int mission, espionage, counter, chance, term;
    } cases[] = {{1, 7, 3, 60, 20}, {9, 7, 3, 9, 4},   {4, 7, 3, 27, 12},  {4, 3, 7, 3, 12},
                 {8, 3, 7, -4, 12}, {12, 3, 7, 4, 12}, {17, 3, 7, 10, 12}, {6, 5, 5, 17, 0}};
    for (const auto& c : cases) {
        X.TechEspionage = c.espionage;
        Y.TechCounterEspionage = c.counter;
        const Spy::Outcome outcome = Spy::SpyOP(c.mission, 0, X, Y);
        EXPECT_EQ(outcome.chance, c.chance) << c.mission;
        EXPECT_EQ(outcome.TechEspionageXSuccessRate, c.term);
        // A gap of 0 is reported as 1, though the term is then 0.
        EXPECT_EQ(outcome.CompareSpyTech, c.term == 0 ? 1 : 4);
    }
}

TEST_F(SpyTest, WhatMissionsDo)
{
    using Country = CountryBlock;
    // Scores start at 3 and money at 10,000, of which the mission costs 100. Draws beyond what is
    // there are cut: 12 jets become 5, and 5 levels of technology become 2 because one level
    // stays. Shares are rounded down to tens: a tenth of 12,345 is taken as 1230, and 20 percent
    // of the 12,345 rebels as 2460. The same rounding turns a tenth of 50 into 0, so nothing is
    // stolen, while a treasury of 7 is taken whole. Desertion is a percentage too, 1 percent of
    // 2099 being 20, and an army of 1000 loses nobody.
    const struct {
        const char* what;
        int mission;
        std::vector<std::int64_t> draws;  // after the roll for success
        int code;
        std::int64_t amount;
        int score;
        void (*target)(Country&);
        bool (*holds)(const Country& X, const Country& Y);
    } cases[] = {
        {"more jets hit than there are", 4, {12}, 7, 5, 13, nullptr, [](auto&, auto& Y) { return Y.Jets == 0; }},
        {"no jets", 4, {}, 8, 0, 0, [](Country& Y) { Y.Jets = 0; }, nullptr},
        {"the warheads there are, not those drawn",
         5,
         {1, 5},
         9,
         3,
         23,
         nullptr,
         [](auto&, auto& Y) { return Y.TechBiologicalWarHead == 0; }},
        {"no warheads", 5, {}, 10, 0, 0, [](Country& Y) { Y.TechBiologicalWarHead = 0; }, nullptr},
        {"the treasury",
         6,
         {},
         11,
         12'345,
         28,
         nullptr,
         [](auto& X, auto& Y) { return Y.Money == 0 && X.Money == 9900; }},
        {"stolen money",
         7,
         {},
         13,
         1230,
         18,
         nullptr,
         [](auto& X, auto& Y) { return Y.Money == 11'115 && X.Money == 11'130; }},
        {"hardly any money", 7, {}, 13, 7, 18, [](Country& Y) { Y.Money = 7; }, nullptr},
        {"too little to find, too much to pocket", 7, {}, 14, 0, 0, [](Country& Y) { Y.Money = 50; }, nullptr},
        {"desertions", 8, {15}, 15, 7500, 78, nullptr, [](auto&, auto& Y) { return Y.Troops == 42'500; }},
        {"desertions from the reserves",
         8,
         {1},
         15,
         20,
         78,
         [](Country& Y) { Y.Troops = 1000, Y.Reserves = 2099; },
         [](auto&, auto& Y) { return Y.Reserves == 2079; }},
        {"nobody to desert", 8, {15}, 16, 0, 73, [](Country& Y) { Y.Troops = Y.Reserves = 1000; }, nullptr},
        {"missiles", 10, {40}, 19, 40, 38, nullptr, [](auto&, auto& Y) { return Y.BallisticMissiles == 0; }},
        {"unrest",
         13,
         {5000},
         26,
         5000,
         78,
         nullptr,
         [](auto&, auto& Y) { return Y.Civilians == 995'000 && Y.Rebels == 7000; }},
        {"more unrest than people",
         13,
         {500'000},
         26,
         3000,
         78,
         [](Country& Y) { Y.Civilians = 3000; },
         [](auto&, auto& Y) { return Y.Civilians == 0 && Y.Rebels == 5000; }},
        {"rebels at home",
         17,
         {20},
         34,
         2460,
         103,
         nullptr,
         [](auto& X, auto&) { return X.Civilians == 2460 && X.Rebels == 9885; }},
        {"a technology", 18, {1, 5}, 36, 2, 18, nullptr, [](auto&, auto& Y) { return Y.TechEducation == 1; }},
        {"a technology at its lowest", 18, {2, 5}, 37, 0, 13, nullptr, nullptr},
        {"a satellite", 14, {}, 0, 0, 3, nullptr, [](auto& X, auto&) { return X.Money == 9900; }},
    };
    for (const auto& c : cases) {
        SCOPED_TRACE(c.what);
        // A copy, so that one case's changes to the target do not reach the next.
        CountryBlock target = Y;
        if (c.target) c.target(target);
        draw({100});
        // These draws line up behind the success roll instead of replacing it.
        for (const std::int64_t drawn : c.draws) draw({drawn});
        const Spy::Outcome outcome = Spy::SpyOP(c.mission, 100, X, target);
        EXPECT_EQ(outcome.SpyIndex, c.code);
        EXPECT_EQ(outcome.amount, c.amount);
        EXPECT_EQ(outcome.X.Score, c.score);
        // A case without its own condition is checked by code, amount and score alone.
        EXPECT_TRUE(!c.holds || c.holds(outcome.X, outcome.Y));
        // A draw left over would mean that the mission asked for fewer than expected.
        EXPECT_EQ(Random::source().fedDrawsLeft(), 0U);
    }
}

TEST_F(SpyTest, ARevolutionKillsAndWinsPeopleOver)
{
    // After success come troops, APCs, tanks and those who join. Of 250 APCs drawn only the 100
    // there are can be lost, and 2000 + 100,000 make 102,000 rebels.
    draw({100, 5000, 250, 3, 100'000});
    const Spy::Outcome won = Spy::SpyOP(Spy::kEncourageRevolution, 500, X, Y);
    EXPECT_EQ(won.TroopsLostY, 5000);
    EXPECT_EQ(won.APCsLostY, 100);
    EXPECT_EQ(won.Y.Tanks, 7);
    EXPECT_EQ(won.RebelsJoin, 100'000);
    EXPECT_EQ(won.Y.Rebels, 102'000);
    EXPECT_EQ(won.X.Score, 178);

    // Equal technology again, so a roll of 5 fails. The rebels who give up are cut from 2,500,001
    // to the 2000 there are, and they return to the civilians.
    X.TechEspionage = 0;
    draw({5, 2'500'001});
    const Spy::Outcome lost = Spy::SpyOP(Spy::kEncourageRevolution, 500, X, Y);
    EXPECT_EQ(lost.SpyIndex, 41);
    EXPECT_EQ(lost.RebelsLeaving, 2000);
    EXPECT_EQ(lost.Y.Civilians, 1'002'000);
    EXPECT_EQ(lost.X.Score, 3);
}

TEST_F(SpyTest, PicturesOfMissionsAndTheirEnds)
{
    EXPECT_EQ(Spy::CheckSpyMissionImage(12), "icon_encourage_revolution");
    EXPECT_EQ(Spy::CheckSpyMissionImage(Spy::kEndOfMissions), "spyicon");
    EXPECT_EQ(Spy::CheckSpyMissionText(1), "Military intelligence");
    EXPECT_EQ(Spy::CheckSpyMissionText(0), "Choose mission");
    EXPECT_EQ(Spy::CheckSpyImage(41), "icon_encourage_revolution");
    EXPECT_EQ(Spy::CheckSpyImage(23), "spy_satellite");
    EXPECT_EQ(Spy::CheckSpyImage(31), "spy_uav");
    // Outcomes without a picture give an empty name, and so does a code far beyond the list.
    for (const int code : {0, 24, 25, 28, 29, 38, 39, 1000}) EXPECT_EQ(Spy::CheckSpyImage(code), "") << code;
}

}  // namespace
