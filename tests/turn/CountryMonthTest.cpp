/*
 * Runs single steps of a country's month against a stored world: its start, its spies, the United
 * Nations, the borders and the final tally of power. A test sets up countries, relations and
 * borders, queues the random numbers that the step will take, runs the step for one country and
 * reads the stored world back. The steps share that world, so a second run in the same test goes
 * on from what the first one left. Where a test runs a step twice, it mostly changes one condition
 * in between to show what the outcome depends on.
 */
#include "actions/Deployment.h"
#include "turn/PassTurnBordersCheck.h"
#include "turn/PassTurnSpyStart.h"
#include "turn/PassTurnStart.h"
#include "turn/PassTurnUN.h"
#include "turn/TurnTest.h"
#include "turn/UpdatePower.h"

namespace {

using namespace RelationsValue;

/// The month of one country, step by step.
class CountryMonthTest : public TurnTest {
protected:
    // Reads a country's standing, such as owned, collapsed or fallen in war, from Chad's side. For
    // an owned country the value is kOwned plus the number of its owner.
    int ownRelation(int country) { return relation(kChad, country); }
};

TEST_F(CountryMonthTest, CountriesLeaveTheGameInTheirOwnWays)
{
    // Its people were gone before the month began: then it is no longer in play.
    change(kSpain, [](CountryBlock& c) { c.Civilians = 0; });
    // Spain and Portugal both have no people left, but Portugal already belongs to France. Its
    // standing has to survive both steps, or the owner would lose it.
    game.CheckActivePlayer[kSpain] = 0;
    setStatus(kPortugal, kOwned + kFrance);
    change(kPortugal, [](CountryBlock& c) { c.Civilians = 0; });
    for (const int country : {kSpain, kPortugal}) {
        PassTurnStart::run(country);
        UpdatePower::run(country);
    }
    EXPECT_EQ(ownRelation(kSpain), kFallenInWar);
    EXPECT_EQ(ownRelation(kPortugal), kOwned + kFrance);

    // Italy still has its people when it is found out of play, so it counts as collapsed and not
    // as fallen in war. Its people are set to 0, yet TurnPass still goes up to 1.
    game.CheckActivePlayer[kItaly] = 0;
    PassTurnStart::run(kItaly);
    EXPECT_EQ(ownRelation(kItaly), kCollapsed);
    EXPECT_EQ(storedCountry(kItaly).Civilians, 0);
    EXPECT_EQ(storedCountry(kItaly).TurnPass, 1);

    // The rebels are one more than 80 percent of the million people. With 5000 money in hand, the
    // lack of economy news cannot be put down to poverty.
    change(kGermany, [](CountryBlock& c) {
        c.Civilians = 1'000'000;
        c.Rebels = 800'001;
        c.Money = 5000;
    });
    draw({81});
    PassTurnStart::run(kGermany);
    EXPECT_EQ(ownRelation(kGermany), kCollapsed);
    EXPECT_EQ(game.db->countEconomyNews(), 0) << "a collapsed country buys nothing";
}

TEST_F(CountryMonthTest, PeopleGrowAndEarnAndAWorldMissionIsOnlyWonAlive)
{
    change(kFrance, [](CountryBlock& c) {
        c.Money = 10;
        c.TechAgriculture = 20;
    });
    draw({1, 49, 1});  // no revolt, no event, no fight
    PassTurnStart::run(kFrance);
    EXPECT_GT(storedCountry(kFrance).Civilians, 10'000'000);
    EXPECT_GT(storedCountry(kFrance).Money, 10) << "also a poor country's month is kept";

    // France is the person's country in this world, so the setting fills its money to the limit,
    // while Spain just has an ordinary month.
    game.custom[Sandbox::kUnlimitedMoney] = Sandbox::kForPeople;
    for (const int country : {kFrance, kSpain}) PassTurnStart::run(country);
    EXPECT_EQ(storedCountry(kFrance).Money, CountryBlock::kMostMoney);
    EXPECT_LT(storedCountry(kSpain).Money, CountryBlock::kMostMoney);

    const RowOf<TblWorldMissions> missions = game.db->getWorldMissionsByID(kFrance);
    // With a million points the mission does not fail for want of points, which leaves the missing
    // people as the reason. The selection is cleared all the same, so the mission does not stay
    // under way.
    missions->missionSelected = 4;
    missions->missionCompleted[4] = 1'000'000;
    change(kFrance, [](CountryBlock& c) { c.Civilians = 0; });
    PassTurnStart::run(kFrance);
    EXPECT_EQ(storedCountry(kFrance).Civilians, 0);
    EXPECT_EQ(missions->missionSelected, 0);
    EXPECT_EQ(missions->missionStatus[4], 0) << "nobody is left to win it";
}

TEST_F(CountryMonthTest, TheRichestCountryEarnsToo)
{
    // A hundred trillion people do not fit into 32 bits, and the money is already high before the
    // month's income is added. The sum must therefore be worked out in a wide enough type and cut
    // to kMostMoney before it is stored, or it could wrap around.
    change(kFrance, [](CountryBlock& c) {
        c.Money = 900'000'000;
        c.Civilians = 100'000'000'000'000;
        c.TechEducation = 999;
    });
    game.db->getWorldMissionsByID(kFrance)->missionStatus[10] = 1;  // it pays each month
    PassTurnStart::run(kFrance);
    EXPECT_EQ(storedCountry(kFrance).Money, CountryBlock::kMostMoney);
}

TEST_F(CountryMonthTest, SpiesPayForWhatTheyDoAndNeverWorkAtHome)
{
    setBoth(kSpain, kChad, 4);
    change(kSpain, [](CountryBlock& c) {
        c.Money = 120;
        c.TechEspionage = 60;
    });
    change(kChad, [](CountryBlock& c) {
        c.Money = 1000;
        c.Jets = 5;
    });
    // The theft costs Spain 100, 120 - 100 = 20, and takes 100 from Chad, 1000 - 100 = 900. Had
    // the loot arrived, Spain would be back at 120.
    draw({1, 351, 1});  // Chad is the last one; steal money; success
    PassTurnSpyStart::run(kSpain);
    EXPECT_EQ(storedCountry(kSpain).Money, 20) << "what was stolen is lost on the way";
    EXPECT_EQ(storedCountry(kChad).Money, 900);
    EXPECT_EQ(game.db->checkSpyNewsAction(kChad, kSpain), 1);

    // The United Nations have given Spain's own secrets up: Spain has nobody to spy on.
    game.db->addUNResolutionData({.resolutionID = 1, .targetID = kSpain, .resolutionType = 6, .resolutionStatus = 1});
    // Italy now stands to Spain as Chad did, and Spain has its 120 back, so it has both a target
    // and the means. What differs is the resolution against it.
    setBoth(kSpain, kItaly, 4);
    change(kSpain, [](CountryBlock& c) { c.Money = 120; });
    // The first run left spy news behind, so this has to come before the second one for the count
    // of 0 to tell anything.
    game.db->readyPassTurn();
    PassTurnSpyStart::run(kSpain);
    EXPECT_EQ(game.db->countSpyNews(), 0);
    EXPECT_EQ(storedCountry(kSpain).Money, 120);
}

TEST_F(CountryMonthTest, ResolutionsRunOutAndComputersAskForNewOnes)
{
    game.db->addUNResolutionData({.resolutionID = 1, .targetID = kChad, .resolutionTurnsLeft = 1});
    game.db->addUNResolutionData({.resolutionID = 2, .targetID = kItaly, .resolutionTurnsLeft = 2});
    PassTurnUN::run(kSpain);
    EXPECT_EQ(game.db->getAllUNResolutionsData().size(), 2U) << "nobody asks while two are under way";
    // Resolutions are counted down once a month, in the turn of country 1 and even when that
    // country is out of play. The one with 1 turn left is removed and the other goes from 2 to 1;
    // the run for Spain before this changed neither.
    game.CheckActivePlayer[1] = 0;
    PassTurnUN::run(1);
    ASSERT_EQ(game.db->getAllUNResolutionsData().size(), 1U);
    EXPECT_EQ(game.db->getAllUNResolutionsData()[0]->resolutionTurnsLeft, 1);
    // Clears the remaining resolution, so that the single row found below must be the one Spain
    // asks for.
    game.db->deleteRequestFromUN(2);

    setBoth(kSpain, kChad, kWar);
    change(kSpain, [](CountryBlock& c) { c.Money = 5000; });
    change(kChad, [](CountryBlock& c) { c.Money = 999; });
    // Feels like it; the occasion is the war; arms embargo; Chad is the last enemy; 20 percent and 15 for each vote.
    draw({2, 50, 15, 1, 20, 15});
    PassTurnUN::run(kSpain);
    const RowsOf<TblUnitedNationsResolutions> rows = game.db->getAllUNResolutionsData();
    ASSERT_EQ(rows.size(), 1U);
    EXPECT_EQ(rows[0]->senderID, kSpain);
    EXPECT_EQ(rows[0]->targetID, kChad);
    EXPECT_EQ(rows[0]->resolutionType, 1);
    EXPECT_EQ(rows[0]->resolutionTurnsLeft, 6);
    // The bribe is 20 percent of 5000. Together with a further 100 it brings Spain down to 5000 -
    // 1000 - 100 = 3900, whereas Chad with its 999 offers nothing.
    EXPECT_EQ(rows[0]->resolutionSenderBribe, 1000);
    EXPECT_EQ(rows[0]->resolutionTargetBribe, 0);
    EXPECT_EQ(storedCountry(kSpain).Money, 3900);
}

TEST_F(CountryMonthTest, ScenariosKeepWhatTheyGaveAway)
{
    setStatus(kPortugal, kOwned + kSpain);
    // Countries 105 and 132 are the pair that this scenario protects; Portugal under Spain is an
    // ordinary conquest to compare with.
    setStatus(105, kOwned + 132);
    game.gameScenario = 4;  // where Romania has Moldova
    change(kItaly, [](CountryBlock& c) { c.Money = 500; });
    // The last number picks the country to be freed and is five times that country's number. The
    // two runs differ only in this pick: 105 yields no resolution, Portugal yields one.
    draw({1, 91, 1, 5 * 105});
    PassTurnUN::run(kItaly);
    EXPECT_TRUE(game.db->getAllUNResolutionsData().empty());
    draw({1, 91, 1, 5 * kPortugal});
    PassTurnUN::run(kItaly);
    ASSERT_EQ(game.db->getAllUNResolutionsData().size(), 1U);
    // The target carries kOwned on top of the country's number, unlike the plain number in a
    // resolution against an enemy.
    EXPECT_EQ(game.db->getAllUNResolutionsData()[0]->targetID, kOwned + kPortugal);
    EXPECT_EQ(storedCountry(kItaly).Money, 500) << "to free a country costs nothing";
}

TEST_F(CountryMonthTest, TheArmyGrowsUpToWhatTheCountryCanKeep)
{
    // Soldiers are taken from the people: 25'000 new troops and 20'000 new reserves make 45'000,
    // so 100'000'000 people become 99'955'000. Whoever changes one of these numbers has to keep
    // that sum right.
    change(kChad, [](CountryBlock& c) {
        c.Civilians = 100'000'000;
        c.TechMilitaryIndustry = 75;
        c.TechArmyUpkeep = 4;
        c.Troops = 75'000;
        c.Reserves = 280'000;
    });
    PassTurnBordersCheck::run(kChad);
    const CountryBlock chad = storedCountry(kChad);
    EXPECT_EQ(chad.Troops, 100'000);
    EXPECT_EQ(chad.Reserves, 300'000);
    EXPECT_EQ(chad.Civilians, 99'955'000);
    EXPECT_EQ(chad.APCs, 25);
    EXPECT_EQ(chad.Tanks, 15);
    EXPECT_EQ(chad.AntiAir, 15);
    EXPECT_EQ(chad.Helicopters, 5);
    EXPECT_EQ(chad.Jets, 2);
    EXPECT_EQ(chad.Submarines, 1);

    change(kGermany, [](CountryBlock& c) {
        c.Difficulty = DifficultyLevel::kEqualStart;
        c.Civilians = 5'000'000;
        c.TechMilitaryIndustry = 2;
    });
    PassTurnBordersCheck::run(kGermany);
    EXPECT_EQ(storedCountry(kGermany).Troops, 2000) << "in an equal start it had no more people than all others";
}

TEST_F(CountryMonthTest, ForcesGoToTheBorderAtWarAndComeHomeAfterIt)
{
    // BorderData holds six numbers for each other country. Part 0 tells whether there is a border,
    // part 1 counts troops, part 2 tanks and part 5 robots. It returns a reference so that tests
    // can also write through it.
    const auto border = [&](int country, int other, int part) -> int& {
        return game.db->getBorderDataByPlayerID(country)->BorderData[6 * other + part];
    };
    // France is a neighbour too, but at peace. The 120'000 troops at Portugal's border and the
    // 80'000 at home make up the whole 200'000, so none were sent to France.
    border(kSpain, kPortugal, 0) = border(kSpain, kFrance, 0) = 1;
    setBoth(kSpain, kPortugal, kWar);
    game.db->getInvadeData(kSpain)->InvadeData[kPortugal] = 1;  // from before they were neighbours: nobody sails now
    change(kSpain, [](CountryBlock& c) {
        c.TechSeaInvasionOption = 3;
        c.TechArmyUpkeep = 8;
        c.Troops = 200'000;
        c.Tanks = 1000;
        c.Robots = 101;
    });
    PassTurnBordersCheck::run(kSpain);
    EXPECT_EQ(border(kSpain, kPortugal, 1), 120'000);
    EXPECT_EQ(border(kSpain, kPortugal, 2), 600);
    // Troops and tanks go in part, 60 percent of each here, but the robots all go.
    EXPECT_EQ(border(kSpain, kPortugal, 5), 101);
    EXPECT_EQ(storedCountry(kSpain).Troops, 80'000);

    // The cease-fire alone calls the forces back; the border itself is still there. What went out
    // must come home in full, so the troops are 200'000 and the robots 101 again.
    setBoth(kSpain, kPortugal, kCeaseFire);
    PassTurnBordersCheck::run(kSpain);
    EXPECT_EQ(border(kSpain, kPortugal, 1), 0);
    EXPECT_EQ(storedCountry(kSpain).Troops, 200'000);
    EXPECT_EQ(storedCountry(kSpain).Robots, 101);
    EXPECT_EQ(game.db->getWarNews().back()->WarType, 107);
}

TEST_F(CountryMonthTest, AStrongCountryLandsAtAnEnemyOverseas)
{
    constexpr int kIceland = 72;
    setBoth(kSpain, kIceland, kWar);
    change(kSpain, [](CountryBlock& c) {
        c.TechArmyUpkeep = 4;
        c.TechSeaInvasionOption = 3;
        c.Troops = 100'000;
        c.Tanks = 100;
    });
    // Against Spain's 100'000 troops, 60'000 are too many, while 50'000, exactly half, still allow
    // the landing.
    change(kIceland, [](CountryBlock& c) { c.Troops = 60'000; });
    draw({1});
    PassTurnBordersCheck::run(kSpain);
    EXPECT_EQ(game.db->getInvadeData(kSpain)->InvadeData[kIceland], 0) << "not at one that is more than half as strong";
    change(kIceland, [](CountryBlock& c) { c.Troops = 50'000; });
    draw({1});
    PassTurnBordersCheck::run(kSpain);
    EXPECT_EQ(game.db->getInvadeData(kSpain)->InvadeData[kIceland], 1);
    // Troops that land are kept in the same table as border guards, although the two countries
    // share no border. 30'000 of the 100'000 sail, and the tanks leave the home stock altogether.
    EXPECT_EQ(game.db->getBorderDataByPlayerID(kSpain)->BorderData[6 * kIceland + 1], 30'000);
    EXPECT_EQ(storedCountry(kSpain).Tanks, 0);
}

TEST_F(CountryMonthTest, ForcesLeaveABorderThatIsGoneThoughTheWarGoesOn)
{
    const auto border = [&](int country, int other, int part) -> int& {
        return game.db->getBorderDataByPlayerID(country)->BorderData[6 * other + part];
    };
    setBoth(kSpain, kItaly, kWar);
    border(kSpain, kItaly, 1) = 5000;
    // Only Italy's side of the border is set. Spain's troops stay as long as either side has it,
    // and go home once both are 0, even though the war goes on.
    border(kItaly, kSpain, 0) = 1;
    PassTurnBordersCheck::run(kSpain);
    EXPECT_EQ(border(kSpain, kItaly, 1), 5000) << "Italy can still attack there";
    border(kItaly, kSpain, 0) = 0;
    PassTurnBordersCheck::run(kSpain);
    EXPECT_EQ(border(kSpain, kItaly, 1), 0);
    EXPECT_EQ(storedCountry(kSpain).Troops, 5000);
}

TEST_F(CountryMonthTest, ALandingThatNeverSailedEndsWithItsWar)
{
    // Returns the value and not a reference, so it is looked up afresh at each call.
    const auto landing = [&] { return game.db->getInvadeData(kSpain)->InvadeData[kItaly]; };
    setBoth(kSpain, kItaly, kWar);
    // Orders a landing without giving Spain any troops for it. The order must outlast a month at
    // war, or it would be lost before the troops exist, but must not outlast the war.
    setSeaInvasion(kSpain, kItaly, true);
    PassTurnBordersCheck::run(kSpain);
    EXPECT_EQ(landing(), 1) << "it waits for troops";
    setBoth(kSpain, kItaly, kCeaseFire);
    PassTurnBordersCheck::run(kSpain);
    EXPECT_EQ(landing(), 0);
}

TEST_F(CountryMonthTest, AtItsEndProtectionsAndBlockadesRunOut)
{
    change(kSpain, [](CountryBlock& c) { c.TechSafeBank = 3; });
    setStatus(kPortugal, kOwned + kSpain);
    setBoth(kItaly, kGermany, kWar);
    // Both countries are under a blockade. Spain is at peace and gets rid of it, while Italy is at
    // war with Germany and keeps it.
    game.db->getBlockadeData()->BlockadeData[kSpain] = game.db->getBlockadeData()->BlockadeData[kItaly] = 1;
    UpdatePower::run(kSpain);
    UpdatePower::run(kItaly);
    change(kChad, [](CountryBlock& c) { c.Civilians = 0; });
    UpdatePower::run(kChad);
    EXPECT_EQ(storedCountry(kSpain).TechSafeBank, 2);
    EXPECT_EQ(game.db->getBlockadeData()->BlockadeData[kSpain], 0);
    EXPECT_EQ(game.db->getBlockadeData()->BlockadeData[kItaly], 1);
    const RowsOf<TblPower> power = game.db->getPowerList();
    // Each run adds one row to the list, so three runs make three rows, with Spain first and Chad,
    // which has no people and thus no land, last.
    ASSERT_EQ(power.size(), 3U);
    EXPECT_EQ(power[0]->PPlayerID, kSpain);
    // Spain owns Portugal alone, so the count of 2 includes Spain itself.
    EXPECT_EQ(power[0]->PConquered, 2);
    EXPECT_EQ(power[2]->PLand, 0);
}

TEST_F(CountryMonthTest, ANewZombieIsAtWarWithTheLiving)
{
    for (int id = 1; id <= kCountries; ++id) change(id, [](CountryBlock& c) { c.Difficulty = 8; });
    game.db->getZombiesData()->ZombiesCountryData[kItaly] = 1;
    setStatus(kPortugal, kOwned + kSpain);
    change(kPortugal, [](CountryBlock& c) { c.Civilians = 0; });
    // The draw of France is refused and the next number is taken, so Chad becomes the zombie.
    draw({3, kFrance, kChad});  // not the person's country
    UpdatePower::spreadZombies();
    EXPECT_EQ(game.db->getZombiesData()->ZombiesCountryData[kChad], 1);
    EXPECT_EQ(relation(kSpain, kChad), kWar);
    EXPECT_EQ(relation(kChad, kFrance), kWar);
    // Zombies do not fight each other, and a country that is owned keeps its standing instead of
    // being drawn into the war.
    EXPECT_EQ(relation(kItaly, kChad), kNeutral);
    EXPECT_EQ(relation(kChad, kPortugal), kOwned + kSpain);
}

}  // namespace
