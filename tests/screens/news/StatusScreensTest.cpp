/*
 * Puts data into the shared game object or its tables, opens a status, game end or high score
 * screen by name, and compares the rows, figures and texts shown with worked values. The order
 * matters: a screen takes its figures when it is opened, so data changed afterwards shows only
 * after another open. References from an earlier open are read again after a later one, so the
 * tests count on the same screen object being filled anew. The game end tests share a fixture that
 * sets relations, the player's record and the end status before the report opens.
 */
#include "NewsTest.h"
#include "screens/RegionFilter.h"
#include "state/RelationsValue.h"
#include "state/SaveManager.h"
#include "world/CountryQueries.h"
#include "world/Map.h"

TEST_F(NewsTest, TheRankingGoesByLand)
{
    // The second argument is the land: 300, 200 and 100 must give France, Germany, Italy, although
    // they are added in another order. The third argument comes back as the second figure of the
    // row.
    game.addPowerData(kItaly, 100, 5, 0, 1);
    game.addPowerData(kFrance, 300, 1'234'567, 7, 2);
    game.addPowerData(kGermany, 200, 5, 0, 1);
    auto& ranking = open<TableScreen>(ScreenName::showGameRanksAndPower);
    EXPECT_EQ(texts(ranking.rows), (std::vector<std::string>{"France", "Germany", "Italy"}));
    EXPECT_EQ(ranking.rows.rows[0].figures[1].value, "1,234,567");
    EXPECT_TRUE(ranking.rows.rows[0].strong);

    constexpr int kSovietUnion = 14, kArmenia = 6;
    // Armenia has more land than the others, 400, and would lead the ranking as a fourth row.
    // Under scenario 14 it has to be left out, so the count stays at three.
    game.gameScenario = kSovietUnion;
    game.addPowerData(kArmenia, 400, 5, 0, 1);
    open<TableScreen>(ScreenName::showGameRanksAndPower);
    EXPECT_EQ(ranking.rows.rows.size(), 3) << "without what the scenario has given away";
}

TEST_F(NewsTest, WorldStatisticsCountEveryCountry)
{
    auto& statistics = open<ListScreen>(ScreenName::showGameWorldStatistics);
    // Asserted rather than expected, because back() on an empty list would be undefined.
    ASSERT_EQ(statistics.rows.rows.size(), 180);
    const Row& zimbabwe = statistics.rows.rows.back();
    EXPECT_EQ(zimbabwe.text, "Zimbabwe");
    std::vector<std::string> counts;
    for (const Figure& figure : zimbabwe.figures) counts.push_back(figure.value);
    EXPECT_EQ(counts,
              (std::vector<std::string>{"30,000", "22,000", "172", "72", "90", "320", "20", "17", "0", "0", "0"}));
}

TEST_F(NewsTest, TheEconomyScreenForetellsWhatTheTurnPays)
{
    // Set before the screen opens; region 3 is one whose rows include France.
    game.selectedRegionDone = 3;
    auto& economy = open<TableScreen>(ScreenName::showGameEconomy);
    const auto row = std::ranges::find(economy.rows.rows, "France", &Row::text);
    ASSERT_NE(row, economy.rows.rows.end());
    EXPECT_EQ(row->figures[0].value, "Domestic income");
    // The same income is shown in two places, in the row of France and in the summary, and both
    // must read alike.
    EXPECT_EQ(row->figures[1].value, economy.summary.rows[2].text);

    // Copied as strings, because opening the screen again replaces the rows that economy refers
    // to.
    const std::string before = economy.summary.rows[1].text, trade = economy.summary.rows[3].text;
    // The missions of France are loaded, one status is changed and the update writes them back, so
    // that the reopened screen can count the change.
    game.getWorldMissionsByID(kFrance);
    game.missionStatus[10] = 1;
    game.updateWorldMissions();
    open<TableScreen>(ScreenName::showGameEconomy);
    EXPECT_NE(economy.summary.rows[1].text, before);
    EXPECT_EQ(economy.summary.rows[3].text, trade);

    // The second option turns the rows into a list of regions, and picking a region fills them
    // with its countries. A pick shows only after a frame has run.
    economy.options.pick(1);
    scene.frame(0.01);
    ASSERT_EQ(economy.rows.rows[4].text, "Asia") << "the regions to choose from";
    economy.rows.pick(4);
    scene.frame(0.01);
    EXPECT_EQ(economy.rows.rows[0].text, "Afghanistan");
}

TEST_F(NewsTest, ThePartnersInTradeGoByTheAlphabet)
{
    game.selectedRegionDone = RegionFilter::kWorld;
    const std::vector<std::string> partners = texts(open<TableScreen>(ScreenName::showGameEconomy).rows);
    const auto italy = std::ranges::find(partners, "Italy");
    ASSERT_NE(italy, partners.end());
    // italy is an iterator, so italy[1] is the name that follows Italy in the list.
    EXPECT_EQ(italy[1], "Ivory Coast") << "its number is among those of the countries with C";
}

TEST_F(NewsTest, ALossInTradeHasItsSignBeforeTheDollar)
{
    constexpr int kSpain = 151;
    // Level 1 is war, which turns the trade with Spain into a loss. The entry is written straight
    // into the relations row, before the screen opens.
    game.db->getRelationsDataID(kFrance)->RelationsCountryData[kSpain] = 1;
    game.selectedRegionDone = 3;
    const std::vector<Row>& rows = open<TableScreen>(ScreenName::showGameEconomy).rows.rows;
    const auto spain = std::ranges::find(rows, "Spain", &Row::text);
    ASSERT_NE(spain, rows.end());
    EXPECT_TRUE(spain->figures[1].value.starts_with("-$")) << spain->figures[1].value;
}

namespace {

// Call conquer and playAt before end: end opens the report, and opening it is what writes the high
// score from the state they leave.
class GameEnd : public NewsTest {
protected:
    // Makes France hold `countries` countries, itself included, which is why held starts at 1.
    // With 5, countries 1 to 4 are taken; with 1 the loop does not run; with 180, every id from 1
    // to 180 but France's own is taken.
    void conquer(int countries)
    {
        game.getPlayerRelationDataX(kFrance);
        for (int id = 1, held = 1; held < countries; ++id) {
            if (id == kFrance) continue;
            game.relationsX.ID[id] = Map::ConquerCountry(kFrance);
            ++held;
        }
        game.updatePlayerDiplomacyX();
    }

    // The score is 5000 in every call, so a stored 1 or 2 can only be a mark that has replaced it.
    void playAt(int difficulty, int turn)
    {
        game.getPlayingCountryData();
        game.X.Difficulty = difficulty;
        game.X.TurnPass = turn;
        game.X.Score = 5000;
        game.updatePlayerCountryDataX();
    }

    // A status of 1 is a defeat and 2 a victory; the cause is a collapse either way.
    ReportScreen& end(int status)
    {
        game.GameEndStatus = status;
        game.GameEndType = RelationsValue::kCollapsed;
        return open<ReportScreen>(ScreenName::showGameEnd);
    }
};

}  // namespace

TEST_F(GameEnd, IsRecordedOnce)
{
    const int france = Map::CountryBaseLand(kFrance);
    struct Case {
        const char* what;
        int difficulty, scenario, status, countries, unlimitedMoney;
        std::size_t rows;
        int land, score;
    };
    // Difficulty 2 keeps the score of 5000, while 5 and 8 store the outcome instead, 1 for defeat
    // and 2 for victory. Scenario 24 does so too and puts 7'000'000 + 24 = 7'000'024 in place of
    // the land. A defeat stores no land, however many countries are held. Winning all 180 with
    // unlimited money leaves no row.
    for (const Case& c :
         {Case{"a lost game holds nothing", 2, 0, 1, 5, 0, 1, 0, 5000},
          Case{"a won one", 2, 0, 2, 1, 0, 1, france, 5000}, Case{"impossible", 5, 0, 2, 1, 0, 1, france, 2},
          Case{"zombies", 8, 0, 1, 1, 0, 1, 0, 1}, Case{"the marked scenario", 2, 24, 2, 1, 0, 1, 7'000'024, 2},
          Case{"the world with unlimited money", 2, 0, 2, 180, 1, 0, 0, 0},
          Case{"a defeat with unlimited money", 2, 0, 1, 90, 1, 1, 0, 5000}}) {
        SCOPED_TRACE(c.what);
        newGame();
        // Cleared so that scores[0] can only be the row of this case.
        SaveManager::SaveData().tblHighScore.clear();
        game.gameScenario = c.scenario;
        game.custom[Sandbox::kUnlimitedMoney] = c.unlimitedMoney;
        conquer(c.countries);
        playAt(c.difficulty, 30);
        end(c.status);
        // Opening the report a second time must not add a second row.
        end(c.status);
        const auto scores = game.db->getHighScores();
        ASSERT_EQ(scores.size(), c.rows);
        if (scores.empty()) continue;
        EXPECT_EQ(scores[0]->HSTotalLand, c.land);
        EXPECT_EQ(scores[0]->HSScore, c.score);
    }
}

TEST_F(GameEnd, TellsHowItCame)
{
    playAt(2, 30);
    auto& report = end(1);
    EXPECT_EQ(report.headline.text, "You have lost.");
    EXPECT_EQ(report.clip.picture, "gamelost_l");
    EXPECT_EQ(machine().sound->playing, "gamelost");

    // Only 30 turns have passed, yet the text names the 84 that had to be reached at difficulty 8.
    playAt(8, 30);
    end(1);
    EXPECT_EQ(report.story.text, "Country collapsed\nYour country did not hold out for 84 turns.");

    playAt(8, 84);
    end(2);
    EXPECT_EQ(report.headline.text, "You have won.");
    EXPECT_EQ(report.story.text, "You held out against the zombies for 84 turns.");
    EXPECT_EQ(report.clip.picture, "zombieswin_l");
    report.main.click();
    EXPECT_FALSE(report.active());
}

TEST_F(GameEnd, HighScoresBeginWithTheLastGame)
{
    // Ends at two different turns make two rows. A turn is a month, so 30 gives 6/2033 and 31
    // gives 7/2033, and the later game stands first.
    for (const int turn : {30, 31}) {
        playAt(2, turn);
        end(1);
    }
    auto& scores = open<TableScreen>(ScreenName::showGameHighScore);
    ASSERT_EQ(scores.rows.rows.size(), 2);
    EXPECT_EQ(scores.rows.rows[0].figures[3].value, "7/2033");
    EXPECT_EQ(scores.rows.rows[1].figures[3].value, "6/2033");
}

TEST_F(GameEnd, HighScoresShowNoMarkAsANumber)
{
    struct Case {
        int land, difficulty, score;
        const char *landShown, *scoreShown;
    };
    // A score of 1 or 2 becomes a word at difficulty 5 or 8, or when the land carries the mark
    // 7'000'024, which itself shows as dashes. Otherwise it stays a number: 2 at difficulty 1 with
    // no land reads "2".
    for (const Case& c :
         {Case{500, 8, 2, "500", "Victory"}, Case{0, 5, 1, "0", "Defeat"}, Case{500, 5, 30, "500", "30"},
          Case{7'000'024, 1, 2, "---", "Victory"}, Case{0, 1, 2, "0", "2"}}) {
        game.addHighScoreData(58, c.land, 1, c.difficulty, 84, c.score);
        // The row just added is the newest and so comes first, which spares clearing the table
        // between cases.
        const Row& row = open<TableScreen>(ScreenName::showGameHighScore).rows.rows.front();
        EXPECT_EQ(row.figures.front().value, c.landShown);
        EXPECT_EQ(row.figures.back().value, c.scoreShown);
    }
}
