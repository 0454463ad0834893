/*
 * Checks what luck, rebels and world missions do to a single country, through
 * getRandomEventAction, getRandomRebelsAction and getMissionResults. A test queues the random
 * numbers first, then calls the function on a CountryBlock of its own and compares the returned
 * news and the changed block with what it expects. The order of the numbers matters, because the
 * code under test takes them one after another. The cases for luck, rebels and mission rewards are
 * rows of tables, so a new case is mostly a new row.
 */
#include "turn/CountryEvents.h"

#include "world/WorldTest.h"

#include <vector>

namespace {

using News::GeneralNews;

class CountryEventsTest : public WorldTest {
protected:
    // A code of 0 with an amount of 0 stands for nothing having happened; left must then equal the
    // value in before.
    struct Case {
        const char* what;
        std::vector<int> draws;
        CountryBlock before;
        int code, amount;
        std::int64_t left;  // of what the event is about
    };

    // Queues the numbers one at a time, in the order in which the event will take them. It has to
    // run before the call, since the numbers decide what that call does.
    void feed(const std::vector<int>& draws)
    {
        for (const int number : draws) draw({number});
    }
};

TEST_F(CountryEventsTest, LuckChangesOneThingAndTellsHowMuch)
{
    // Adds how to read the field a row is about. The lambdas below capture nothing, so they turn
    // into plain function pointers and can stand in a table.
    struct Luck : Case {
        std::int64_t (*count)(const CountryBlock&);
    };
    const auto money = [](const CountryBlock& c) -> std::int64_t { return c.Money; };
    const auto troops = [](const CountryBlock& c) -> std::int64_t { return c.Troops; };
    const auto ships = [](const CountryBlock& c) -> std::int64_t { return c.Ships; };
    const auto jets = [](const CountryBlock& c) -> std::int64_t { return c.Jets; };
    // With 1000 money the draws 50, 15, 30 lead to news 1001 and 1000 + 30 = 1030. The two jet
    // rows lie on either side of a limit: of eleven jets ten can go, as one remains, while of ten
    // none go.
    const Luck cases[] = {
        {{"mostly nothing happens", {49}, {.Money = 500}, 0, 0, 500}, money},
        {{"money is found, up to 3 in 100", {50, 15, 30}, {.Money = 1000}, 1001, 30, 1030}, money},
        {{"the rich find none", {50, 1}, {.Money = 10000}, 0, 0, 10000}, money},
        {{"the rich lose some", {50, 46, 500}, {.Money = 10000}, 1004, 500, 9500}, money},
        {{"the poor have nothing to lose", {50, 16}, {.Money = 3}, 0, 0, 3}, money},
        {{"recruits", {50, 56, 10000}, {.Troops = 500000}, 1008, 10000, 510000}, troops},
        {{"a large army deserts by up to 1000", {50, 80, 1000, 7}, {.Troops = 100001}, 1009, 7, 99994}, troops},
        {{"ships are won", {50, 91, 100, 10, 3, 61}, {.Ships = 1}, 1047, 3, 4}, ships},
        {{"no ships without a fleet", {50, 91, 100, 10, 3, 70}, {}, 0, 0, 0}, ships},
        {{"jets are lost", {50, 96, 9, 9, 10, 3, 41}, {.Jets = 11}, 1055, 10, 1}, jets},
        {{"the last jets stay", {50, 100, 9, 9, 10, 3, 50}, {.Jets = 10}, 0, 0, 10}, jets},
    };
    for (const Luck& c : cases) {
        SCOPED_TRACE(c.what);
        feed(c.draws);
        CountryBlock country = c.before;
        const GeneralNews news = News::getRandomEventAction(country);
        EXPECT_EQ(news.code, c.code);
        EXPECT_EQ(news.amount, c.amount);
        EXPECT_EQ(c.count(country), c.left);
        // A number left over would mean that the event stopped earlier than the row says, and the
        // next row would take it as its first draw.
        EXPECT_EQ(Random::source().fedDrawsLeft(), 0U);
    }
}

TEST_F(CountryEventsTest, RebelsDestroyWhatThereIsMuchOf)
{
    // The loss is cut to what the country has: 25000 is drawn, then 1000, but an army of 900 loses
    // 900 and is left with 0. With 100 troops the event ends after its first draw, so that row
    // feeds a single number.
    const Case troops[] = {
        {"a few of many", {1, 3000}, {.Rebels = 100000, .Troops = 50000}, 1063, 3000, 47000},
        {"never more than 20000", {1, 25000, 20000}, {.Rebels = 1000000, .Troops = 50000}, 1063, 20000, 30000},
        {"a small army may be gone", {1, 25000, 1000}, {.Rebels = 1000000, .Troops = 900}, 1063, 900, 0},
        {"a tiny one is not found", {1}, {.Rebels = 1000000, .Troops = 100}, 0, 0, 100},
    };
    const Case tanks[] = {
        {"never more than 250", {3, 2000, 250}, {.Rebels = 100000, .Tanks = 250}, 1065, 250, 0},
        {"nor than there are", {3, 240, 200}, {.Rebels = 100000, .Tanks = 200}, 1065, 200, 0},
    };
    // The type behind the member pointer is deduced, so the same check serves Troops and Tanks
    // even if their types differ.
    const auto check = [&](const Case& c, auto CountryBlock::*units) {
        SCOPED_TRACE(c.what);
        feed(c.draws);
        CountryBlock country = c.before;
        const GeneralNews news = News::getRandomRebelsAction(country);
        EXPECT_EQ(news.code, c.code);
        EXPECT_EQ(news.amount, c.amount);
        EXPECT_EQ(country.*units, c.left);
    };
    for (const Case& c : troops) check(c, &CountryBlock::Troops);
    for (const Case& c : tanks) check(c, &CountryBlock::Tanks);
}

TEST_F(CountryEventsTest, WorldMissionsSucceedByTheirPoints)
{
    CountryBlock country{.Money = 50, .TechScience = 95};
    TblWorldMissions missions{.missionSelected = 1};
    missions.missionCompleted[1] = 100;
    // The mission has 100 points: a draw of 101 fails and leaves its status at 0, a draw of 100
    // just succeeds and sets it to 1.
    draw({101});
    EXPECT_EQ(News::getMissionResults(country, missions).code, 100001);
    EXPECT_EQ(missions.missionStatus[1], 0);

    draw({100});
    EXPECT_EQ(News::getMissionResults(country, missions).code, 200001);
    EXPECT_EQ(country.TechScience, 80) << "a reward replaces a higher level too";
    EXPECT_EQ(missions.missionStatus[1], 1);

    missions.missionSelected = 9;
    missions.missionCompleted[9] = 1000;
    // The first number decides on success and may equal the 1000 points; the second is the money
    // won.
    draw({1000, 2500});
    EXPECT_EQ(News::getMissionResults(country, missions).amount, 2500);
    EXPECT_EQ(country.Money, 2550);
}

TEST_F(CountryEventsTest, EachWorldMissionHasItsOwnReward)
{
    constexpr int kChad = 32, kFrance = 58;
    struct Case {
        CountryBlock won;
        int relation = 4;  // with France, which was 4 before
    };
    // A row's place is the number of its mission, from 1 on, so rows must not be reordered. Here
    // won holds what an otherwise default country has after the mission; the relation changes in
    // the third, fourth and tenth.
    const Case cases[] = {
        {{.TechScience = 80, .TechCounterEspionage = 90}},
        {{.AntiBallisticMissiles = 100'000, .TechRobotics = 25, .TechSpace = 15, .TechRobots = 90}},
        {{.TechSpace = 15, .TechBiologicalWarHead = 35, .TechChemicalWarHead = 25}, 9},
        {{.Civilians = 100'000'000, .Troops = 10'000'000, .TechTroops = 90}, 10},
        {{.TechEducation = 999, .TechEnergy = 3, .TechMilitaryIndustry = 999}},
        {{.BallisticMissiles = 100'000, .TechIndustry = 90, .TechJets = 90}},
        {{.Civilians = 50'000'000, .TechAgriculture = 999}},
        {{.TechEducation = 10,
          .TechAgriculture = 10,
          .TechScience = 10,
          .TechIndustry = 10,
          .TechRobots = 10,
          .TechEspionage = 10,
          .TechCounterEspionage = 10}},
        {{.Money = 777}},
        {{}, 7},
        {{.TechSeaInvasionOption = 90, .TechEspionage = 90}},
        {{.Robots = 100'000, .TechRobotics = 25, .TechRobots = 90}},
    };
    // Comparing the blocks as lists also catches a change in a field that the mission should leave
    // alone. The tested country has a PlayerID and the expected one sets none, so the match relies
    // on values not visiting that field.
    const auto valuesOf = [](const CountryBlock& country) {
        std::vector<std::int64_t> values;
        CountryBlock::values(country, [&](std::int64_t value) { values.push_back(value); });
        return values;
    };
    TblWorldMissions missions;
    missions.missionCompleted.fill(1);
    for (const Case& c : cases) {
        SCOPED_TRACE(++missions.missionSelected);
        setBoth(kChad, kFrance, 4);
        CountryBlock country{.PlayerID = kChad};
        draw({1});
        // Only the mission that pays money takes a second number, the sum itself.
        if (c.won.Money > 0) draw({c.won.Money});
        News::getMissionResults(country, missions);
        EXPECT_EQ(valuesOf(country), valuesOf(c.won));
        EXPECT_EQ(relation(kChad, kFrance), c.relation);
    }
}

}  // namespace
