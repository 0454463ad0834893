/*
 * Feeds fixed random draws to War::WarOP and compares the outcome it returns with known figures
 * for score, chance of war, losses and money. Each test sets just the values that matter in an
 * attacker x and a defender y. Draws must be built before the call, because it fills the shared
 * random source that WarOP takes its numbers from.
 */
#include "rules/war/War.h"

#include "rules/war/WarTesting.h"

TEST(War, ScoreAndChanceOfWar)
{
    struct Case {
        const char* what;
        WarOrder order;
        Sides before;
        std::initializer_list<std::int64_t> draws;
        int score;  // from 100
        int chance;
        bool war;
    };
    for (const Case& c : {
             // Where a case has draws, its last one fits a roll against the chance, with war when
             // the roll is not above it: 25 against 25 is war, 4 against 3 is not. The score fits
             // one point for each full hundred dead: 250 dead make 102 of 100, 99 dead add
             // nothing.
             Case{"a score does not fall below 0", {.mission = 110}, [](auto&, auto&) {}, {1, 4}, 0, 3, false},
             Case{"missiles that are all stopped",
                  {.mission = 5, .missiles = 3},
                  [](auto&, auto&y) { y.AntiBallisticMissiles = 9; },
                  {61},
                  0,
                  60,
                  false},
             Case{"250 dead in the cities",
                  {.mission = 5, .missiles = 5},
                  [](auto&, auto&y) { y.Civilians = 9000; },
                  {50, 99},
                  102,
                  99,
                  true},
             Case{"99 dead soldiers",
                  {.mission = 10, .missiles = 1},
                  [](auto&, auto&y) { y.Troops = 9000; },
                  {99, 100},
                  100,
                  99,
                  false},
             Case{"a fleet at the coast is always war", {.mission = 122}, [](auto&, auto&) {}, {1, 100}, 0, 100, true},
             Case{"nobody sees commandos that succeed",
                  {.mission = 123},
                  [](auto&x, auto&) { x.Troops = 60, x.TechTroops = 1; },
                  {100},
                  190,
                  1,
                  false},
             Case{"but they see those that fail", {.mission = 123}, [](auto&, auto&) {}, {1, 25}, 70, 25, true},
             Case{
                 "drones gain score even when they fail", {.mission = 140}, [](auto&, auto&) {}, {1, 8}, 175, 7, false},
             Case{"moving forces", {.mission = 101}, [](auto&, auto&) {}, {}, 100, 0, false},
         }) {
        SCOPED_TRACE(c.what);
        CountryBlock x{}, y{};
        x.Score = 100;
        c.before(x, y);
        // Destroyed before the trace is, so a complaint about draws left over still names its
        // case.
        const Draws draws(c.draws);
        const WarOutcome outcome = War::WarOP(c.order, x, y);
        EXPECT_EQ(outcome.battle.attacker.Score, c.score);
        EXPECT_EQ(outcome.ChanceForWar, c.chance);
        EXPECT_EQ(outcome.WarStatus, c.war);
    }
}

TEST(War, AircraftWithoutACommonBorderFlyFromCarriers)
{
    struct Case {
        const char* what;
        int mission, borderAction, carriers;
        std::int64_t killed;
    };
    // Four carriers at level 2 carry 4 * 2 * 10 = 80 jets, and the draw is 80 * 8 + 1 = 641. Nine
    // could carry 180, but there are 100 jets, which gives 801.
    for (const Case& c :
         {Case{"ten jets for each carrier and level", 103, 3, 4, 641}, Case{"no more than there are", 103, 3, 9, 801},
          Case{"across a border they need no carriers", 103, 2, 0, 801}}) {
        SCOPED_TRACE(c.what);
        CountryBlock x{}, y{};
        x.Jets = 100, x.TechJets = 1;
        x.AircraftCarriers = c.carriers, x.TechAircraftCarriers = 2;
        y.Troops = 5000;
        const Draws draws{100, c.killed, 100};  // the most that those jets can kill
        const Battle battle = War::WarOP({.mission = c.mission, .borderAction = c.borderAction}, x, y).battle;
        EXPECT_EQ(battle.defender.Troops, 5000 - c.killed);
        EXPECT_EQ(battle.attacker.Jets, 100);
    }
}

TEST(War, Hurricane)
{
    CountryBlock x{}, y{};
    x.Money = 700;
    y.Civilians = 50;
    {
        // The block ends these draws before the next are fed; otherwise the second constructor
        // would clear the source and hide any left over.
        const Draws draws{250'000};
        const WarOutcome outcome = War::WarOP({.mission = 130}, x, y);
        EXPECT_EQ(outcome.battle.attacker.Money, 200);
        EXPECT_EQ(outcome.battle.attacker.Score, 250);
        EXPECT_EQ(outcome.battle.defender.Civilians, 0);
        EXPECT_EQ(outcome.battle.defender.Money, 0);
    }
    y.Money = 30;
    // The second draw takes the money, 30 of 30. Above, the defender had none and one draw was
    // enough.
    const Draws draws{100, 30};
    EXPECT_EQ(War::WarOP({.mission = 130}, x, y).battle.defender.Money, 0);
}
