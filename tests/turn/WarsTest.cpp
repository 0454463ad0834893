/*
 * Plays out wars between a few countries and compares the stored countries, relations, borders and
 * news afterwards. There are three ways in: PassTurnWarsStart::run lets a computer player pick and
 * send an operation, War::sendOperation sends a given one, and PassTurnTotalWarsStart::run fights
 * the land and sea wars of a country. Chance is replaced by fed draws, which are used up in the
 * order the code asks for them, so changing that order upsets these tests even where the rules
 * stay the same.
 */
#include "actions/WarOperation.h"
#include "turn/PassTurnTotalWarsStart.h"
#include "turn/PassTurnWarsStart.h"

#include "ChangeCountry.h"
#include "world/WorldTest.h"

using namespace RelationsValue;

namespace {

/// Country 5, a computer player, and its neighbour 9.
class WarsTest : public WorldTest {
protected:
    WarsTest()
    {
        game.db->readyPassTurn();
        game.typeOfGamePlaying = GameType::kSinglePlayer;
        game.vPlayerID = 1;
        game.CheckActivePlayer = newCountryRow();
        game.CheckActivePlayer.fill(1);
        game.WarBallisticCID = newCountryRow();
        for (const int id : {5, 9, 70}) {
            change(id, [](CountryBlock& c) { c.Civilians = 1'000'000; });
        }
        border(5, 9)[0] = border(9, 5)[0] = 1;
    }

    /// The mark, then troops, tanks, artillery, APCs and robots.
    int* border(int from, int to)
    {
        // The pointer leads into the stored row, so assigning through it changes the world at
        // once. border(5, 9)[2] is the tanks of 5 that face 9.
        return &game.db->getBorderDataByPlayerID(from)->BorderData[to * TblBorders::kGroup];
    }

    // Five draws in a row name the same country, and 45 is the last of those for 9.
    static constexpr int kDraws9 = 45;  // names country 9
};

TEST_F(WarsTest, AComputerPlayerSendsAnOperation)
{
    relation(5, 9) = kMostHostile;
    change(5, [](CountryBlock& c) { c.Artillery = 24, c.TechArtillery = 1, c.Score = 10; });
    change(9, [](CountryBlock& c) { c.Troops = 100; });

    // A first draw of 10 still lets the computer player act, while 11 keeps it idle in the next
    // test. The 97 is the number of troops killed, which leaves 100 - 97 = 3.
    draw({10, 81, kDraws9, 97, 100, 27});  // tries it, with artillery, on 9; kills, succeeds, and 9 declares war
    PassTurnWarsStart::run(5);
    EXPECT_EQ(storedCountry(9).Troops, 3);
    EXPECT_EQ(storedCountry(5).Score, 60);
    EXPECT_EQ(relation(5, 9), kWar);
    EXPECT_EQ(relation(9, 5), kWar);
    EXPECT_EQ(game.db->getWarOPID(5)->WarCIDData[9], 1);
    ASSERT_EQ(game.db->countAttackNews(5, 9), 1);
    const auto news = game.db->getWarNews().front();
    EXPECT_EQ(news->WarType, 108);
    EXPECT_EQ(news->WarWin, 1);
    EXPECT_EQ(news->WarStatus, 1);
    EXPECT_EQ(news->WarBattleData[0], 27);
    EXPECT_EQ(news->WarBattleData[5], 97);
}

TEST_F(WarsTest, WhatAComputerPlayerDoesNotDare)
{
    struct Case {
        const char* what;
        std::initializer_list<std::int64_t> draws;
        void (*have)(CountryBlock& x, CountryBlock& y);
        bool neighbours = true;
    };
    for (const Case& c : {
             Case{"mostly it does nothing", {11}, [](auto&, auto&) {}},
             Case{"an enemy twice as strong",
                  {1, 81, kDraws9},
                  [](auto&x, auto&y) { x.Artillery = 24, y.Troops = 336; }},
             Case{"an enemy without a common border", {1, 81, kDraws9}, [](auto&x, auto&) { x.Artillery = 24; }, false},
             Case{"jets without a border or carriers", {1, 351, kDraws9}, [](auto&x, auto&) { x.Jets = 50; }, false},
             Case{"carriers without their technology",
                  {1, 351, kDraws9},
                  [](auto&x, auto&) { x.Jets = 50, x.AircraftCarriers = 1; },
                  false},
             Case{"a hurricane on a shielded country",
                  {1, 961, kDraws9},
                  [](auto&x, auto&y) { x.TechEnergy = 3, x.Money = 500, y.TechBlackout = 1; }},
             Case{"no way to fight for this roll", {1, 951}, [](auto&x, auto&) { x.Money = 499; }},
         }) {
        SCOPED_TRACE(c.what);
        relation(5, 9) = kCeaseFire;
        border(5, 9)[0] = c.neighbours;
        game.getPlayingCountryDataX(5);
        game.getPlayingCountryDataY(9);
        // Some cases need both sides changed together, so the pair is loaded, altered and stored
        // before the run.
        c.have(game.X, game.Y);
        game.updatePlayerCountryDataX();
        game.updatePlayerCountryDataY();
        draw(c.draws);
        PassTurnWarsStart::run(5);
        EXPECT_EQ(game.db->countWarNews(), 0);
        // Missing news alone would also come from giving up too early. The number of draws used
        // shows how far the choice got: after one it did not try, after two it had no means and
        // asked for no target, after three it had a target and spared it.
        EXPECT_EQ(Random::source().fedDrawsLeft(), 0U);
        // Arms left over from this case would give the next one another way to fight.
        change(5, [](CountryBlock& x) { x.Artillery = x.Jets = x.TechEnergy = x.Money = 0; });
        change(9, [](CountryBlock& y) { y.Troops = y.TechBlackout = 0; });
    }
}

TEST_F(WarsTest, MissilesFlyWithTheWarheadThatStillWorks)
{
    struct Case {
        const char* what;
        void (*have)(CountryBlock& x, CountryBlock& y);
        // The mission is the war type expected in the news, 9 when the nuclear warhead flies and 5
        // when no special warhead does. wasHit is put into the entry of country 5 in
        // WarBallisticCID before the run.
        int mission, wasHit = 0;
    };
    const auto nuclear = [](CountryBlock& x, CountryBlock&) { x.TechNuclearWarHead = 50; };
    const auto strong = [](CountryBlock& x, CountryBlock&) {
        // The troops and the ship are the other means that hold the worst warhead back, until an
        // entry in WarBallisticCID lifts that restraint.
        x.TechNuclearWarHead = 50, x.Troops = 200'000, x.Ships = 1;
    };
    for (const Case& c : {
             Case{"the worst one", nuclear, 9},
             Case{"not while there are other means", strong, 5},
             Case{"unless missiles came first", strong, 9, 10},
             Case{"shelters", [](auto&x, auto&y) { x.TechNuclearWarHead = 50, y.TechNuclearShelters = 1; }, 5},
             Case{"masks do not help against it", [](auto&x, auto&y) { x.TechNuclearWarHead = 50, y.TechGasMasks = 1; },
                  9},
             Case{"masks", [](auto&x, auto&y) { x.TechBiologicalWarHead = 35, y.TechGasMasks = 1; }, 5},
         }) {
        SCOPED_TRACE(c.what);
        game.db->readyPassTurn();
        setBoth(5, 9, kWar);
        game.WarBallisticCID[5] = c.wasHit;
        change(5, [](CountryBlock& x) { x.BallisticMissiles = 1, x.TechNuclearWarHead = x.Ships = 0, x.Troops = 0; });
        change(9, [](CountryBlock& y) { y.TechNuclearShelters = y.TechGasMasks = 0; });
        game.getPlayingCountryDataX(5);
        game.getPlayingCountryDataY(9);
        c.have(game.X, game.Y);
        game.updatePlayerCountryDataX();
        game.updatePlayerCountryDataY();
        draw({7, kDraws9, 100, 100});
        PassTurnWarsStart::run(5);
        EXPECT_EQ(storedCountry(5).BallisticMissiles, 0);
        // The deaths come from the draws and not from the warhead, so every case ends at 1,000,000
        // - 100.
        EXPECT_EQ(storedCountry(9).Civilians, 999'900);
        EXPECT_EQ(game.WarBallisticCID[9], 1);
        // The expected missions alternate between 9 and 5, so an entry left over from the case
        // before would fail here.
        EXPECT_EQ(game.db->getWarNews().front()->WarType, c.mission);
        change(9, [](CountryBlock& y) { y.Civilians = 1'000'000; });
    }
}

TEST_F(WarsTest, AMassacreOutragesTheWorldAndMayEndACountry)
{
    setBoth(5, 9, kWar);
    change(5, [](CountryBlock& c) { c.BallisticMissiles = 1; });
    change(9, [](CountryBlock& c) { c.Civilians = 60'000; });
    // The drawn deaths far exceed the 60,000 people there are, so nobody is left and the country
    // falls.
    draw({1'000'000, 100});
    // The first 9 is the mission, the second the country it hits.
    War::sendOperation(5, {9, 9, 1}, War::Leader::Computer);
    EXPECT_EQ(relation(77, 9), kFallenInWar);
    EXPECT_EQ(relation(5, 9), kFallenInWar);
    // Country 77 took no part, yet its opinion of 5 drops by two levels.
    EXPECT_EQ(relation(77, 5), kNeutral - 2);
}

TEST_F(WarsTest, CommandosSetOthersAgainstEachOther)
{
    change(5, [](CountryBlock& c) { c.Troops = 60, c.TechTroops = 1; });
    // The same two draws succeed further down, so the failure here comes from 9 having no enemy to
    // be set against.
    draw({100, 1});
    EXPECT_EQ(War::sendOperation(5, {123, 9}, War::Leader::Computer).WarWin, 0) << "9 has nobody to blame";

    game.db->readyPassTurn();
    setBoth(9, 70, kMostHostile);
    draw({100, 1});  // the second draw misses 70, which is then found
    EXPECT_EQ(War::sendOperation(5, {123, 9}, War::Leader::Computer).WarWin, 1);
    EXPECT_EQ(relation(9, 70), kWar);
    EXPECT_EQ(relation(70, 9), kWar);
    // The commandos are not found out: 9 goes to war with 70 and stays neutral toward 5, who sent
    // them.
    EXPECT_EQ(relation(9, 5), kNeutral);
    EXPECT_EQ(game.db->checkRelationsNews(9, 70), 1);
}

TEST_F(WarsTest, AnArmyFightsItsOwnRebels)
{
    change(5, [](CountryBlock& c) { c.Troops = 20'000, c.TechTroops = 1, c.Rebels = 4000; });
    draw({1, 3, 50, 100, 1000});  // five times as strong
    War::sendOperation(5, {120, 5}, War::Leader::Computer);
    // The army loses 600 of 20,000, or three in a hundred. The rebels shrink by 3000 while the
    // civilians grow by only 1000, so the two figures need not balance.
    EXPECT_EQ(storedCountry(5).Troops, 19'400);
    EXPECT_EQ(storedCountry(5).Rebels, 1000);
    EXPECT_EQ(storedCountry(5).Civilians, 1'001'000);
    // A country's entry for itself holds its status and not a relation, so fighting at home must
    // not turn it into war.
    EXPECT_EQ(relation(5, 5), kIndependent);
    EXPECT_EQ(game.db->countAttackNews(5, 5), 1);
}

TEST_F(WarsTest, ABrokenArmyLosesItsCountry)
{
    setBoth(5, 9, kWar);
    setStatus(70, kOwned + 9);
    border(5, 9)[1] = 100'000;
    change(5, [](CountryBlock& c) { c.TechTroops = 10, c.Troops = 7; });
    change(9, [](CountryBlock& c) { c.TechTroops = 1, c.Troops = 8000, c.Money = 100'000; });

    // Ten idle exchanges, then the losses of both armies and the success, and one in a hundred joins the rebels.
    draw({1, 1, 1, 1, 1, 1, 1, 1, 1, 1, 1, 1, 100, 1});
    PassTurnTotalWarsStart::run(5);
    EXPECT_EQ(relation(1, 9), kOwned + 5);
    // 70 belonged to 9 and passes to the conqueror along with it.
    EXPECT_EQ(relation(1, 70), kOwned + 5);
    // Once the neighbour is conquered the border army goes home: 100,000 less the one man lost,
    // plus the 7 who were there, is 100,006.
    EXPECT_EQ(storedCountry(5).Troops, 100'006);
    // Both countries had 1,000,000 people. One in a hundred of the conquered, 10,000, become
    // rebels, and the other 990,000 become civilians of 5.
    EXPECT_EQ(storedCountry(5).Civilians, 1'990'000);
    EXPECT_EQ(storedCountry(5).Rebels, 10'000);
    // The loot is a twentieth of the 100,000 that 9 had.
    EXPECT_EQ(storedCountry(5).Money, 5000);
    EXPECT_EQ(storedCountry(5).Score, 0);
    EXPECT_EQ(storedCountry(9).Civilians, 0);
    EXPECT_EQ(border(5, 9)[1], 0);
    EXPECT_EQ(game.db->countTotalWarNews(5, 9), 1);
}

TEST_F(WarsTest, AConquestCountsForEverySeat)
{
    game.typeOfGamePlaying = GameType::kHotSeat;
    // Seat 1 is in turn while seats 2 and 3 fight, so points booked to the seat in turn would be
    // missing below.
    game.playerTurn = 1;  // as it is while a month runs
    game.seat[2].countrySelect = 5;
    game.seat[3].countrySelect = 9;
    setBoth(5, 9, kWar);
    border(5, 9)[1] = 100'000;
    change(5, [](CountryBlock& c) { c.IsPlayer = 2, c.TechTroops = 10, c.Money = CountryBlock::kMostMoney; });
    change(9, [](CountryBlock& c) {
        c.IsPlayer = 3, c.TechTroops = 1, c.Troops = 8000, c.Score = 1200, c.Money = 100'000;
    });

    draw({1, 1, 1, 1, 1, 1, 1, 1, 1, 1, 1, 1, 100, 1});
    PassTurnTotalWarsStart::run(5);
    // The conqueror gains 1000 points and the loser gives up the same number, 1200 - 1000 = 200.
    EXPECT_EQ(storedCountry(5).Score, 1000);
    EXPECT_EQ(storedCountry(5).Money, CountryBlock::kMostMoney) << "a full treasury holds no loot";
    EXPECT_EQ(storedCountry(9).Score, 200);
}

TEST_F(WarsTest, NeighboursFightOnceAMonthAndStayOnTheBorder)
{
    setBoth(5, 9, kWar);
    border(5, 9)[1] = 100'000;
    border(9, 5)[2] = 3;  // tanks alone hold no border
    for (const int id : {5, 9}) {
        change(id, [](CountryBlock& c) { c.TechTroops = 1, c.Troops = 100'000, c.Tanks = 2; });
    }
    // There is one draw more than in the conquest above, because 9 also loses a tank. The last
    // one, 101, just misses the 100 that decided the war there, so both countries survive.
    draw({1, 1, 1, 1, 1, 1, 1, 1, 1, 1, 1, 1, 1, 101});
    PassTurnTotalWarsStart::run(5);
    // The pair comes up again from the other side. With a single man missing on either border, no
    // second battle can have taken place.
    PassTurnTotalWarsStart::run(9);
    EXPECT_EQ(border(5, 9)[1], 99'999);
    EXPECT_EQ(border(9, 5)[1], 99'999);
    // Of the two tanks from home one is lost, and the other joins the three already there.
    EXPECT_EQ(border(9, 5)[2], 4) << "one of two is lost, and three did not fight";
    EXPECT_EQ(storedCountry(5).Troops, 100'000);
    // The border of 9 had no troops, so its whole home army moved up and stays there. The border
    // of 5 was held, so its home army remained untouched.
    EXPECT_EQ(storedCountry(9).Troops, 0);
    EXPECT_EQ(relation(5, 9), kWar);
}

TEST_F(WarsTest, AnInvasionFromTheSeaMeetsTheArmyAtHome)
{
    setBoth(5, 70, kWar);
    // The two are no neighbours. The landing is marked here, while the landed troops still stand
    // in the border row.
    game.db->getInvadeData(5)->InvadeData[70] = 1;
    border(5, 70)[1] = 50'000;
    border(70, 5)[1] = 500;
    change(5, [](CountryBlock& c) { c.TechTroops = 1; });
    change(70, [](CountryBlock& c) { c.TechTroops = 1, c.Troops = 50'000, c.Ships = 1; });
    draw({1, 1, 1, 1, 1, 1, 1, 1, 1, 1, 1, 1, 101});
    PassTurnTotalWarsStart::run(5);
    EXPECT_EQ(border(5, 70)[1], 49'999);
    // The 500 men in the border row of the defender take no part; its home army fights and loses
    // one man.
    EXPECT_EQ(border(70, 5)[1], 500);
    EXPECT_EQ(storedCountry(70).Troops, 49'999);
    EXPECT_EQ(game.db->getBlockadeData()->BlockadeData[5], 1) << "only the defender has a fleet";
    EXPECT_EQ(game.db->getWarNews().front()->WarType, 129);

    setBoth(5, 71, kWar);
    game.db->getInvadeData(5)->InvadeData[71] = 1;
    PassTurnTotalWarsStart::run(5);  // two at once are too many
    EXPECT_EQ(game.db->getWarNews().size(), 1U);
}

}  // namespace
