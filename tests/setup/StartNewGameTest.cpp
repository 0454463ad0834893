/*
 * Builds new games of many kinds and checks the tables that come out: owners, people, borders,
 * relations, zombies, seats and country names. chooseGame() sets the choices, a test may then
 * change fields of game, and StartNewGame::build() makes the tables from them; newGame() is the
 * short way where nothing needs changing in between. In a relation 1 is war, 10 an alliance, 100 a
 * country's value for itself while it is free, and 1000 plus a number the owner. Where chance
 * takes part, tests repeat the build or seed Random.
 */
#include "NewGame.h"
#include "state/SaveManager.h"
#include "world/CountrySearch.h"
#include "world/Map.h"

#include <gmock/gmock.h>

namespace {

using testing::ElementsAre;

constexpr int kFrance = 58, kGermany = 62, kHungary = 71, kIraq = 76, kKosovo = 85, kMoldova = 105, kRomania = 132,
              kSerbia = 140, kTurkey = 166, kUkraine = 169;

class StartNewGameTest : public testing::Test {
protected:
    void SetUp() override { chooseGame(); }

    int relation(int from, int to) { return game.db->getRelationsDataID(from)->RelationsCountryData[to]; }
    std::int64_t people(int country) { return game.db->getPlayerDataID(country)->PlayerData[1]; }
    // The entry for a neighbour begins at six times its number, and anything but 0 there means a
    // common border.
    bool borders(int country, int neighbour)
    {
        return game.db->getBorderDataByPlayerID(country)->BorderData[6 * neighbour];
    }

    // Adds a relation group as the scenario editor would. The count is raised to cover the new
    // number but not lowered, so groups can be added in any order. Assigning type and target also
    // empties the members left from before.
    void group(int number, int type, int target, std::initializer_list<int> members)
    {
        game.relationsNumber = std::max(game.relationsNumber, number);
        game.relationGroups[number] = {type, target};
        for (const int member : members) game.relationGroups[number].members.add(member);
    }

    // The one game object that all tests share. What a test leaves in it is still there for the
    // next, so SetUp() makes the choices anew.
    CV_Handler& game = *CV_Handler::Instance;
};

TEST_F(StartNewGameTest, EveryKindOfGameIsWhole)
{
    struct Case {
        const char* what;
        int difficulty;
        int scenario;
        int type;
    };
    for (const Case& c :
         {Case{"plain", 1, 0, 1}, Case{"equal start with borders redrawn", 6, 20, 1}, Case{"sandbox", 7, 24, 1},
          Case{"zombies with borders redrawn", 8, 14, 1}, Case{"custom scenario not filled in", 3, 100, 1},
          Case{"hot seat without seats", 4, 0, 2}, Case{"online", 7, 23, 3}}) {
        SCOPED_TRACE(c.what);
        newGame({.difficulty = c.difficulty, .scenario = c.scenario, .type = c.type});
        const GameStateData& state = SaveManager::game();
        EXPECT_EQ(state.tblCountry.count(), 181);
        EXPECT_EQ(state.tblRelations.count(), 181);
        EXPECT_EQ(state.tblBorders.count(), 180);
        EXPECT_EQ(state.tblRegion.count(), 366);
        EXPECT_EQ(state.tblCountriesOrder.count(), 180);
        EXPECT_EQ(state.tblWorldMissions.count(), 180);
        EXPECT_EQ(state.tblZombies.count(), 1);
        for (int country = 1; country <= 180; ++country) {
            // A country's value for itself tells who rules it: 100 is free, 1140 belongs to 140.
            const int self = relation(country, country);
            EXPECT_EQ(people(country) == 0, self > 1000) << country << ": only owned countries are empty";
            // The owner has to be free itself, so ownership has no chains. The lookup by self -
            // 1000 is reached only when self is not 100; a free country would otherwise give a
            // negative index.
            EXPECT_TRUE(self == 100 || relation(self - 1000, self - 1000) == 100) << country << ": owners are free";
        }
    }
}

TEST_F(StartNewGameTest, TheLoadingScreenIsSeenBeforeTheGameIsBuilt)
{
    StartNewGame builder;
    EXPECT_EQ(builder.progress(), 0);
    // The first frame moves the progress to 9 and builds nothing, so there is something to draw
    // before the long work. The game exists after the next two.
    builder.frame();
    EXPECT_EQ(builder.progress(), 9);
    EXPECT_EQ(game.db->verifyPlayingGame(), 0);
    builder.frame();
    builder.frame();
    EXPECT_EQ(builder.progress(), StartNewGame::kDone);
    EXPECT_EQ(game.db->verifyPlayingGame(), 180);
}

TEST_F(StartNewGameTest, DifficultyDecidesHowHostileTheWorldStarts)
{
    constexpr int kIndia = 73, kPakistan = 122, kRussia = 133;
    struct Case {
        int difficulty;
        int aggressiveness;
        int low;
        int high;
    };
    // A fixed seed gives the same series of games in each run, so whether both limits turn up does
    // not change from run to run.
    Random::source().seed(1);
    for (const Case& c :
         {Case{1, 0, 5, 7}, Case{5, 0, 2, 3}, Case{8, 0, 5, 7}, Case{7, 0, 6, 7}, Case{7, 1, 7, 8}, Case{7, 6, 2, 3}}) {
        SCOPED_TRACE(c.difficulty);
        // Collects the values of twelve games. Both limits have to occur and nothing may lie
        // outside them: difficulty 5 has to give 2 and 3.
        std::set<int> seen;
        for (int times = 0; times < 12; ++times) {
            chooseGame({.difficulty = c.difficulty});
            // The sandbox row is added after chooseGame() and before the build, which reads the
            // aggressiveness from it.
            if (c.aggressiveness > 0)
                game.db->addSandBoxData({1, {c.aggressiveness, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0}});
            StartNewGame::build();
            // A 1 is left out, because at difficulty 8 either country may be the zombies' and so
            // at war. Germany and Russia are not compared there for the same reason.
            if (relation(kIndia, kPakistan) > 1) seen.insert(relation(kIndia, kPakistan));
            EXPECT_EQ(relation(kIndia, kPakistan), relation(kPakistan, kIndia));
            if (c.difficulty != 8) {
                EXPECT_EQ(relation(kGermany, kRussia), 9) << "the same at every difficulty";
            }
        }
        EXPECT_EQ(*seen.begin(), c.low);
        EXPECT_EQ(*seen.rbegin(), c.high);
    }
}

TEST_F(StartNewGameTest, AScenarioGivesCountriesAway)
{
    newGame({.scenario = 3});
    // The rows of Kosovo, of its owner and of an outsider all hold 1140, so the world agrees on
    // the owner.
    for (const int country : {kKosovo, kSerbia, kFrance}) EXPECT_EQ(relation(country, kKosovo), 1000 + kSerbia);
    EXPECT_EQ(people(kKosovo), 0);
    // The owner takes over the people, and with them the land and the neighbours. A new border has
    // to be entered from both sides.
    EXPECT_EQ(people(kSerbia), 9006274);
    EXPECT_EQ(game.db->getPlayerDataID(kSerbia)->Land, 88361);
    EXPECT_TRUE(borders(kSerbia, 2)) << "Albania, which only Kosovo borders";
    EXPECT_TRUE(borders(2, kSerbia));
}

TEST_F(StartNewGameTest, AnEqualStartIsEqualWithAnyScenario)
{
    newGame({.difficulty = 6, .scenario = 11});
    EXPECT_EQ(people(kIraq), 0) << "else Iraq would collapse in the first month and Turkey lose it";
    // Turkey holds Iraq in this scenario, yet it starts with the same land and people as France,
    // which holds nothing. The equal values therefore have to win over what was taken.
    for (const int country : {kTurkey, kFrance}) {
        game.getPlayingCountryDataX(country);
        EXPECT_EQ(game.X.Land, 100000);
        EXPECT_EQ(game.X.Civilians, 5000000);
        EXPECT_EQ(game.X.TechArmyUpkeep, 4);
        EXPECT_EQ(game.X.TechCounterEspionage, 1);
    }
}

TEST_F(StartNewGameTest, ValuesStandInTheirPlaces)
{
    newGame();
    game.getPlayingCountryDataX(172);
    // The values are compared as one list, so a failure shows the whole row and a shift by one
    // place is easy to see.
    EXPECT_THAT((std::vector<std::int64_t>{game.X.Money, game.X.Robots, game.X.AntiBallisticMissiles, game.X.TechEnergy,
                                           game.X.TechRobotics, game.X.TechBanks, game.X.TechSeaInvasionOption,
                                           game.X.TechAircraftCarriers, game.X.TechEspionage, game.X.Generals}),
                ElementsAre(99950, 1000, 700, 3, 25, 0, 15, 12, 12, 0));
}

TEST_F(StartNewGameTest, ZombiesRiseWhereNobodyPlaysAndNobodyRules)
{
    // The country is drawn by chance, so one build proves little. ASSERT stops at the first game
    // that breaks a rule.
    for (int attempt = 0; attempt < 200; ++attempt) {
        chooseGame({.difficulty = 8, .scenario = 14});
        StartNewGame::build();
        const IntArray zombies = game.db->getZombiesData()->ZombiesCountryData;
        // A sum of 1 means a single country is marked, and its position is the country's number.
        ASSERT_EQ(std::accumulate(zombies.begin(), zombies.end(), 0), 1);
        const int zombie = static_cast<int>(std::find(zombies.begin(), zombies.end(), 1) - zombies.begin());
        ASSERT_NE(zombie, kFrance);
        // A zombie country is neither the player's nor owned by another. War with the player
        // stands in both rows, while ownership stays as the scenario set it: Ukraine is 1133 in
        // the zombies' row too, owned by 133.
        ASSERT_EQ(relation(zombie, zombie), 100);
        ASSERT_EQ(relation(kFrance, zombie), 1);
        ASSERT_EQ(relation(zombie, kFrance), 1);
        ASSERT_EQ(relation(zombie, kUkraine), 1133);
    }
}

TEST_F(StartNewGameTest, NobodyIsAlliedWithTheZombies)
{
    // The first game serves to learn which country the zombies take.
    newGame({.difficulty = 8});
    const IntArray zombies = game.db->getZombiesData()->ZombiesCountryData;
    const int zombie = static_cast<int>(std::find(zombies.begin(), zombies.end(), 1) - zombies.begin());

    chooseGame({.difficulty = 8, .scenario = 100});
    game.alliancesNumber = 1;
    game.alliances[1] = {ScenarioAlliance::kFullAlliance, "", {{kFrance, zombie}}};
    // With this seed the second game has to choose the same country. That is asserted before the
    // relation is judged, since otherwise the alliance would be with an ordinary country and prove
    // nothing.
    Random::source().seed(1);
    StartNewGame::build();
    ASSERT_EQ(game.db->getZombiesData()->ZombiesCountryData[zombie], 1);
    EXPECT_EQ(relation(kFrance, zombie), 1);
}

TEST_F(StartNewGameTest, ACustomScenarioDealsOutCountriesAndAlliances)
{
    game.gameScenario = 100;
    game.alliancesNumber = 1;
    game.alliances[1] = {ScenarioAlliance::kFullAlliance, "", {{kFrance, kSerbia, kKosovo}}};
    // Hungary takes Romania and Moldova, and the next group gives Hungary to Serbia. All of them
    // have to end at 1140, not at 1071, because an owner must be free.
    group(1, 1000 + kHungary, kHungary, {kRomania, kMoldova});
    group(2, 1000 + kSerbia, kSerbia, {kHungary, kKosovo});
    group(3, 1, kFrance, {kGermany});
    group(4, 0, kFrance, {kTurkey});  // its type was never chosen
    group(5, 1, 0, {kUkraine});       // nor was this one's target
    StartNewGame::build();

    for (const int country : {kHungary, kRomania, kMoldova, kKosovo}) {
        EXPECT_EQ(relation(kFrance, country), 1000 + kSerbia) << country;
        EXPECT_EQ(people(country), 0) << country;
    }
    // Serbia gets the people of Hungary and Kosovo, and also those of Romania and Moldova, which
    // came to it by way of Hungary.
    EXPECT_EQ(people(kSerbia), Map::CountryBaseCivilians(kSerbia) + Map::CountryBaseCivilians(kHungary) +
                                   Map::CountryBaseCivilians(kRomania) + Map::CountryBaseCivilians(kMoldova) +
                                   Map::CountryBaseCivilians(kKosovo));
    // The alliance between France and Serbia holds although its third member, Kosovo, has been
    // given away.
    EXPECT_EQ(relation(kFrance, kSerbia), 10);
    EXPECT_EQ(relation(kGermany, kFrance), 1);
    // The group without a type changed nothing: a type of 0 written here would give 0, not at
    // least 4. Ukraine likewise stays free, as its group has no target.
    EXPECT_GE(relation(kTurkey, kFrance), 4);
    EXPECT_EQ(relation(kUkraine, kUkraine), 100);
}

TEST_F(StartNewGameTest, AScenarioThatTakesAPlayersCountryIsFoundBeforeItBegins)
{
    EXPECT_FALSE(StartNewGame::takenCountry());
    game.gameScenario = 20;
    game.typeOfGamePlaying = 2;
    game.seat[1].countrySelect = kFrance;
    // Seats 2 and 3 are left empty, so the search has to go past the gap. France in seat 1 is free
    // in this scenario and is not reported.
    game.seat[4].countrySelect = kIraq;
    const auto taken = StartNewGame::takenCountry();
    ASSERT_TRUE(taken);
    EXPECT_EQ(taken->country, kIraq);
    EXPECT_EQ(taken->owner, 138);
}

TEST_F(StartNewGameTest, EachPersonGetsTheirCountry)
{
    game.typeOfGamePlaying = 3;
    // In a game of type 3 the seats decide. The country chosen for a single player gets no seat,
    // so France ends with 0.
    game.selectedCountryDone = kFrance;
    game.seat[1].countrySelect = kTurkey;
    // What is stored is the number of the seat, 8, and not a count of the people found so far.
    game.seat[8].countrySelect = kGermany;
    StartNewGame::build();
    const auto seat = [this](int country) { return game.db->getPlayerDataID(country)->IsPlayer; };
    EXPECT_EQ(seat(kTurkey), 1);
    EXPECT_EQ(seat(kGermany), 8);
    EXPECT_EQ(seat(kFrance), 0);
}

TEST_F(StartNewGameTest, CountryNamesForTheSearch)
{
    struct Case {
        int language;
        int rows;
        int rowsLanguage;
        const char* zimbabwe;
    };
    // Some languages store each country twice, 2 * 180 = 360 rows, with the chosen language first.
    // Language 34 has no names of its own here and falls back to the rows of language 1.
    for (const Case& c : {Case{1, 180, 1, "Zimbabwe"}, Case{4, 360, 4, "Zimbabue"}, Case{31, 180, 31, "Zimbabve"},
                          Case{40, 360, 40, "Zimbábue"}, Case{34, 180, 1, "Zimbabwe"}}) {
        SCOPED_TRACE(c.language);
        SetUp();
        SaveManager::PlayerSettings().langID = c.language;
        StartNewGame::build();
        const auto& rows = SaveManager::game().tblCountriesOrder.rows();
        ASSERT_EQ(static_cast<int>(rows.size()), c.rows);
        // Row 179 is country 180 in the first block. The last row is country 180 as well, whether
        // there is one block or two.
        EXPECT_EQ(rows[179]->langID, c.rowsLanguage);
        EXPECT_EQ(rows[179]->countryName, c.zimbabwe);
        EXPECT_EQ(rows.back()->countryID, 180);
    }
}

TEST_F(StartNewGameTest, TheSearchFindsACountryByAnyPartOfItsNames)
{
    struct Case {
        int language;
        const char* typed;
        std::vector<int> found;
    };
    // Capitals, a stray backslash, apostrophes and other forms of a letter must not hide a match.
    // Part of a name is enough, so "GUINEA" finds four countries, in the order of their numbers.
    for (const Case& c :
         {Case{1, "GUINEA", {51, 66, 67, 125}}, Case{1, "united sta\\", {172}}, Case{1, "nowhere", {}},
          Case{2, "فرنسا", {kFrance}}, Case{18, "فرانسه", {kFrance}}, Case{19, "γαλλία", {kFrance}},
          Case{41, "франц", {kFrance}}, Case{42, "フランス", {kFrance}}, Case{41, "в'єт", {177}},
          Case{32, "o`zb", {174}}, Case{3, "אלג'", {3}}, Case{41, "центральноаф", {31}}, Case{5, "ırak", {76}}}) {
        SCOPED_TRACE(c.typed);
        // Makes the choices anew for each language, as the build before has used the same game
        // object.
        SetUp();
        SaveManager::PlayerSettings().langID = c.language;
        StartNewGame::build();
        std::vector<int> found;
        for (const auto& row : getCountriesFoundData(c.language, c.typed)) found.push_back(row->countryID);
        EXPECT_EQ(found, c.found);
        EXPECT_EQ(countCountriesFound(c.language, c.typed), static_cast<int>(c.found.size()));
        // An empty search finds each country once, also where names are stored in two languages.
        EXPECT_EQ(countCountriesFound(c.language, ""), 180);
    }
}

}  // namespace
