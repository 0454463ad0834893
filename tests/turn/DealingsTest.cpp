/*
 * Tests what countries do for and against each other: changes of relations, calls to allies, aid,
 * help and independence, as well as the settings that steer the computer's choices. A test sets
 * relations and stocks, queues the draws, calls one function and looks at both countries and at
 * the relations news. That news doubles as a counter, through which tests see that something
 * happened once and not again. France is played by a person, so the code must not decide in its
 * name.
 */
#include "actions/Deployment.h"
#include "actions/MilitaryAid.h"
#include "turn/ComputerPlayer.h"
#include "turn/PassTurnFunctions.h"
#include "turn/TurnTest.h"

#include <gmock/gmock.h>

namespace {

using namespace RelationsValue;
using testing::ElementsAre;

/// What countries do for and against each other during a turn.
class DealingsTest : public TurnTest {
protected:
    // Copies the data of the newest row so that it can be compared as a whole. There must be at
    // least one row, as back() on an empty list is undefined.
    std::vector<int> lastNews()
    {
        const IntArray data = game.db->getRelationsNews().back()->RelationsData;
        return {data.begin(), data.end()};
    }

    // Counts rows by their operation. The comparison adds 1 or 0 per row.
    int news(int operation)
    {
        int count = 0;
        for (const auto& row : game.db->getRelationsNews()) count += row->RelationsOP == operation;
        return count;
    }
};

TEST_F(DealingsTest, SettingsFollowDifficultyUnlessTheSandboxSetsThem)
{
    struct Case {
        const char* what;
        int difficulty;
        std::initializer_list<int> custom;  // from 1 on
        int defense, spies, war, lastChance;
        double conquered;
    };
    // The custom numbers land in game.custom from index 1 on, so {6, 0, 0, 0, 0, 9} sets custom[1]
    // to 6 and custom[6] to 9.
    for (const Case& c : {Case{"normal", 2, {}, 25, 5, 15, 997, 0.00005},
                          Case{"equal start is like hard", 6, {}, 27, 7, 20, 998, 0.00004},
                          Case{"zombies are like easy", 8, {}, 20, 5, 10, 995, 0.000075},
                          Case{"an empty sandbox changes nothing", 5, {0, 0}, 35, 10, 30, 999, 0.00001},
                          Case{"the most aggressive", 7, {6, 0, 0, 0, 0, 9}, 25, 9, 50, 999, 0.00001},
                          Case{"what is no aggressiveness is the least", 7, {9}, 25, 5, 10, 995, 0.000075}}) {
        SCOPED_TRACE(c.what);
        // Starts from no sandbox and zeroed settings, as both would otherwise carry over from the
        // case before. A sandbox row is only added for a case that lists numbers, so {0, 0} tests
        // a sandbox that is there but sets nothing.
        game.db->deleteSandbox();
        std::fill(std::begin(game.custom), std::end(game.custom), 0);
        std::copy(c.custom.begin(), c.custom.end(), game.custom + 1);
        if (c.custom.size() > 0) game.db->addSandBoxData({1, IntArray(16)});
        PassTurnFunctions::defineGameSettings(c.difficulty);
        EXPECT_EQ(game.BudgetDefense, c.defense);
        EXPECT_EQ(game.BudgetSpies, c.spies);
        EXPECT_EQ(game.RelationsChanceForWar, c.war);
        EXPECT_EQ(game.RelationsChanceForAskForHelp, c.lastChance);
        EXPECT_EQ(game.ConqueredMoneyPerCivX, c.conquered);
    }
    game.db->deleteSandbox();
}

TEST_F(DealingsTest, TwoCountriesDealWithEachOtherOnceAMonth)
{
    RelationsUpdateSent(kSpain, kItaly, Diplomacy::kSourRelations);
    EXPECT_EQ(relation(kItaly, kSpain), 6);
    EXPECT_EQ(relation(kSpain, kItaly), 6);
    // Italy's answer comes in the same month and has no effect: the relation stays at 6, and there
    // is news of the first step (9) but none of a war (2). The limit holds for the pair, whichever
    // side acts first.
    RelationsUpdateSent(kItaly, kSpain, Diplomacy::kDeclareWar);
    EXPECT_EQ(relation(kItaly, kSpain), 6);
    EXPECT_EQ(news(9), 1);
    EXPECT_EQ(news(2), 0);

    RelationsUpdateSent(kSpain, kFrance, Diplomacy::kSignPeace);
    EXPECT_EQ(relation(kFrance, kSpain), kNeutral) << "a person has not answered yet";
    EXPECT_THAT(lastNews(), ElementsAre(0, 4, 0, 0));
}

TEST_F(DealingsTest, AlliesTurnAgainstTheEnemyAndPeopleDecideForThemselves)
{
    setBoth(kSpain, kChad, kWar);
    for (const int ally : {kFrance, kItaly, kGermany, kPortugal}) setBoth(kSpain, ally, kAlliance);
    // Italy, France and Portugal start out at 5 with Chad, Germany is left as it was. That is why
    // Italy goes straight to war, while Germany only drops one step below neutral.
    setBoth(kItaly, kChad, 5);
    setBoth(kFrance, kChad, 5);
    setBoth(kPortugal, kChad, 5);
    // Queues one number per country in the order of their ids, so that the 24 falls to Portugal.
    // It is just below the 25 with which the others join in.
    for (int id = 1; id <= kCountries; ++id) draw({id == kPortugal ? 24 : 25});
    alliesGoingToWar(kSpain);
    EXPECT_EQ(relation(kItaly, kChad), kWar);
    EXPECT_EQ(relation(kGermany, kChad), kNeutral - 1);
    EXPECT_EQ(relation(kPortugal, kChad), 5) << "one in four stays out of it";
    EXPECT_EQ(relation(kFrance, kChad), 5);
}

TEST_F(DealingsTest, AnAidPackageComesHomeOnceItsReceiverIsAtPeace)
{
    change(kItaly, [](CountryBlock& c) {
        c.Troops = 30000;
        c.APCs = 300;
        c.Jets = 24;
    });
    // The package is noted in the giver's row under the receiver's number, and goes back to 0 once
    // it has come home.
    game.db->getRelationsOPID(kSpain)->RelationsCIDData[kItaly] = 5;
    setBoth(kItaly, kChad, kWar);
    const auto months = [&](int count) {
        while (count-- > 0) MilitaryAid::militaryAidCheck(kSpain);
    };
    // Six months at war change nothing, so it is peace and not the time gone by that brings the
    // package back.
    months(6);
    EXPECT_EQ(storedCountry(kItaly).Troops, 30000);
    setBoth(kItaly, kChad, kCeaseFire);
    months(1);
    // Italy returns 20000 of its 30000 troops. Of vehicles it has fewer than are due, so it gives
    // up what it has and must not fall below 0.
    EXPECT_EQ(storedCountry(kItaly).Troops, 10000);
    EXPECT_EQ(storedCountry(kSpain).Troops, 20000);
    EXPECT_EQ(storedCountry(kSpain).APCs, 300) << "what is left of 750";
    EXPECT_EQ(storedCountry(kSpain).Jets, 24);
    EXPECT_EQ(game.db->getRelationsOPID(kSpain)->RelationsCIDData[kItaly], 0);
    EXPECT_EQ(news(15), 1);
}

TEST_F(DealingsTest, AFreedCountryStartsAfreshAndIsInPlay)
{
    setStatus(kPortugal, kOwned + kSpain);
    setStatus(kItaly, kOwned + kSpain);
    game.CheckActivePlayer[kPortugal] = 0;
    change(kSpain, [](CountryBlock& c) {
        c.Civilians = 50'000'000;
        c.Rebels = 1000;
        c.Troops = 30000;
        c.APCs = 250;
        c.Money = 1000;
    });
    change(kPortugal, [](CountryBlock& c) {
        c.Civilians = 0;
        c.Tanks = 77;
        c.TechScience = 40;
    });
    // Forces of Portugal that are still noted at Chad's border from before its fall. They must be
    // wiped, or the freed country would own half a million troops abroad.
    game.db->getBorderDataByPlayerID(kPortugal)->BorderData[6 * kChad + 1] = 500'000;
    draw({5 * kPortugal});
    giveIndependence(kSpain);
    EXPECT_FALSE(hasForcesAway(kPortugal)) << "what fell with it is gone";
    const CountryBlock freed = storedCountry(kPortugal);
    EXPECT_EQ(relation(kPortugal, kPortugal), kIndependent);
    EXPECT_EQ(relation(kPortugal, kSpain), kAlliance);
    EXPECT_EQ(relation(kSpain, kPortugal), kAlliance);
    EXPECT_EQ(relation(kChad, kPortugal), kNeutral);
    EXPECT_EQ(relation(kItaly, kPortugal), kNeutral) << "an owned country as well";
    EXPECT_EQ(relation(kPortugal, kItaly), kOwned + kSpain);
    EXPECT_TRUE(game.updateMapUI);
    EXPECT_EQ(game.CheckActivePlayer[kPortugal], 1) << "or its own turn would end it";
    EXPECT_EQ(freed.Troops, 20000);
    EXPECT_EQ(freed.Tanks, 0);
    EXPECT_EQ(freed.TechScience, 1);
    EXPECT_GT(freed.Civilians, 1'000'000);
    // The new people are taken from Spain and not made up: both countries together still have the
    // 50 million that Spain had.
    EXPECT_EQ(freed.Civilians + storedCountry(kSpain).Civilians, 50'000'000);
    EXPECT_EQ(storedCountry(kSpain).Rebels, 0);
}

TEST_F(DealingsTest, AFriendAnswersTheCallForHelpOnce)
{
    setBoth(kSpain, kChad, kWar);
    setBoth(kSpain, kItaly, kAlliance);
    change(kItaly, [](CountryBlock& c) { c.Tanks = 1200; });
    draw({1, 55, 60});  // nobody is drawn, so the last friend; who helps; with tanks
    askForHelp(kSpain);
    EXPECT_EQ(storedCountry(kSpain).Tanks, 50);
    EXPECT_EQ(storedCountry(kItaly).Tanks, 1150);
    EXPECT_THAT(lastNews(), ElementsAre(0, 0, 3, 50));
    // Italy is still a friend and has tanks left, yet a second call in the same month brings no
    // further news.
    draw({1});
    askForHelp(kSpain);
    EXPECT_EQ(news(16), 1);

    // Leaves France as Spain's only friend, so the missing help cannot be due to a draw that
    // picked someone else.
    setBoth(kSpain, kItaly, kNeutral);
    setBoth(kSpain, kFrance, kAlliance);
    draw({1});
    askForHelp(kSpain);
    EXPECT_EQ(news(16), 1) << "people are not asked";
}

}  // namespace
