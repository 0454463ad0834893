/*
 * Feeds economy, relations and general news into a new game and reads back the rows of the list
 * screens. The choice of region, held in the game object, decides whether a list offers regions
 * first or goes straight to the news. Screens are kept between openings, so a reference from the
 * first opening shows the rows of the later ones. Relations wording is also checked directly,
 * without a screen.
 */
#include "NewsTest.h"
#include "localisation/Text.h"
#include "screens/RegionFilter.h"
#include "screens/news/News.h"

namespace {

constexpr ScreenName kEconomy = ScreenName::showGameNewsEconomy;

}  // namespace

TEST_F(NewsTest, EconomyNewsWaitForARegionAndLeaveOutThePlayer)
{
    // Italy is added first and Algeria last, so the expected Algeria, Italy order proves the
    // sorting. France is the player and drops out.
    for (const int buyer : {kItaly, kFrance, kAlgeria}) game.addEconomyNews(buyer, 1, 1, 100, 1, 0);
    auto& news = open<ListScreen>(kEconomy);
    EXPECT_EQ(texts(news.rows), (std::vector<std::string>{"All countries", "North America", "South America", "Europe",
                                                          "Asia", "Africa", "Oceania"}));

    // With no region set the rows are the regions themselves. The pick takes effect in the next
    // frame, which replaces them with news.
    news.rows.pick(0);
    scene.frame(0.01);
    EXPECT_EQ(texts(news.rows), (std::vector<std::string>{"Algeria", "Italy"})) << "by country";
    EXPECT_TRUE(news.options.rows[0].chosen);

    // Region 3 is Europe, so Algeria goes. Reopening refreshes the screen that news already refers
    // to.
    game.selectedRegionDone = 3;
    open<ListScreen>(kEconomy);
    EXPECT_EQ(texts(news.rows), std::vector<std::string>{"Italy"});
    EXPECT_EQ(news.subtitle.text, "Date: 1/2031\nEurope");

    // For one country the region field holds a marker and DCountryID names the country; both have
    // to be set.
    game.selectedRegionDone = RegionFilter::kOneCountry;
    game.DCountryID = kFrance;
    open<ListScreen>(kEconomy);
    EXPECT_EQ(texts(news.rows), std::vector<std::string>{"France"}) << "also the player's own when asked for";
}

TEST_F(NewsTest, OneCountryStaysChosenWhenNoRegionIs)
{
    game.addDiplomacyNews(kItaly, kGermany, 2, 5, IntArray(4));
    game.selectedRegionDone = RegionFilter::kOneCountry;
    game.DCountryID = kItaly;
    auto& news = open<ListScreen>(ScreenName::showGameNewsRelations);
    // Picking this option leaves the list inactive. After Escape it must return with Italy still
    // chosen, although no region was picked in between.
    news.options.pick(2);
    ASSERT_FALSE(news.active());
    scene.keys.press(Key::Escape);
    scene.frame(0.01);
    scene.frame(0.01);
    EXPECT_EQ(news.subtitle.text, "Date: 1/2031\nItaly");
    EXPECT_EQ(news.rows.rows.size(), 1);
}

TEST_F(NewsTest, RelationsNewsSayWhatCameOfIt)
{
    // The figures before and answer are read according to the action. For an alliance (6), answer
    // 0 is accepted, 1 refused, and 5 leaves the bare headline without a full stop. For a threat
    // (3), before is the relation level beforehand: from 3 it drops by one, from 2 the same drop
    // means war. For an embargo (31), threat holds the number of allies that followed.
    struct Case {
        int action, before, answer, threat;
        const char* text;
    };
    for (const Case& c : {
             Case{6, 9, 0, 0, "Italy proposed an alliance to Germany.\nAccepted."},
             Case{6, 9, 1, 0, "Italy proposed an alliance to Germany.\nRefused."},
             Case{6, 9, 5, 0, "Italy proposed an alliance to Germany"},
             Case{3, 3, 0, 0, "Italy threatened Germany and the threat failed.\nRelations dropped by one level."},
             Case{3, 2, 0, 0,
                  "Italy threatened Germany and the threat failed.\nRelations dropped by one level. The two countries "
                  "are at war."},
             Case{31, 4, 0, 3, "Italy started a trade embargo against Germany.\nAllies that followed: 3"},
         }) {
        EXPECT_EQ(shown(News::relationsStory({1, kItaly, kGermany, c.action, c.before, {0, c.answer, c.threat, 0}})),
                  c.text);
    }
    // A newline parts the headline from its result, so a translation without one would put
    // everything in the headline.
    for (const int langID : languagesOffered()) {
        Language::GlobalLanguageVariable = langID;
        const std::string threat = shown(News::relationsStory({1, kItaly, kGermany, 3, 3, {0, 0, 0, 0}}));
        EXPECT_NE(threat.find('\n'), threat.npos) << "its result is in the headline: " << threat;
    }
}

TEST_F(NewsTest, WithoutNewsAListSaysSoWithASound)
{
    auto& news = open<ListScreen>(kEconomy);
    EXPECT_EQ(news.empty.text, "No news");
    EXPECT_FALSE(news.options.visible);
    EXPECT_EQ(machine().sound->playing, "nonews");
    EXPECT_TRUE(machine().sound->looping);

    // One frame after Escape both the looping sound and the screen must be gone.
    scene.keys.press(Key::Escape);
    scene.frame(0.01);
    EXPECT_EQ(machine().sound->playing, "");
    EXPECT_FALSE(news.active());
}

TEST_F(NewsTest, GeneralNewsAreThoseOfTheGameInPlay)
{
    game.addGeneralNews(kFrance, 1001, 50);
    // News about another country stays out of the general list, hence one row from two entries.
    game.addGeneralNews(kItaly, 1002, 50);
    auto& news = open<ListScreen>(ScreenName::showGameNewsGeneral);
    EXPECT_EQ(news.rows.rows.size(), 1);
    open<ListScreen>(ScreenName::showGameNewsGeneral);
    EXPECT_EQ(news.rows.rows.size(), 1) << "not twice";

    newGame();  // as if another game had been loaded
    // Three rows, not four: what the screen held from the game before must not survive.
    for (int i = 0; i < 3; ++i) game.addGeneralNews(kFrance, 1003, 50 + i);
    open<ListScreen>(ScreenName::showGameNewsGeneral);
    EXPECT_EQ(news.rows.rows.size(), 3);
}

TEST_F(NewsTest, BordersAreMendedWhenACountryHasFallenSinceTheTurn)
{
    game.activateBordersFix = true;
    // With the stored borders wiped and the flag set, opening any news screen has to rebuild them.
    // getBordersData comes afterwards because it loads the stored row into bordersX, which is what
    // the test reads.
    game.db->getBorderDataByPlayerID(kFrance)->BorderData.fill(0);
    open<ListScreen>(kEconomy);
    game.getBordersData(kFrance);
    EXPECT_EQ(game.bordersX.BorderCountryID[kGermany], 1);
    EXPECT_FALSE(game.activateBordersFix);
}

TEST_F(NewsTest, RelationsNewsAskThePlayerForAnAnswer)
{
    enum { kCeaseFire = 1, kPeace = 5, kCallForHelp = 16 };
    // The second figure is the state of an offer, and 2 means that the player still has to answer.
    // Its other values depend on the action: 1 is accepted for a cease fire but refused for peace.
    game.addDiplomacyNews(kItaly, kFrance, kCeaseFire, 1, {0, 2, 0, 0});
    game.addDiplomacyNews(kItaly, kGermany, kCeaseFire, 1, {0, 1, 0, 0});
    game.addDiplomacyNews(kAlgeria, kFrance, kCallForHelp, 0, {0, 2, 5, 0});  // the 2 is the country it fights
    game.addDiplomacyNews(kItaly, kFrance, kPeace, 0, {0, 1, 0, 0});
    game.selectedRegionDone = 3;
    auto& news = open<ListScreen>(ScreenName::showGameNewsRelations);
    ASSERT_EQ(news.rows.rows.size(), 4) << "also when only one of the two lies in the region";

    // Rows go by sender, Algeria before Italy, and Italy's three stay in the order they were
    // added.
    const Row &help = news.rows.rows[0], &asked = news.rows.rows[1], &elsewhere = news.rows.rows[2];
    EXPECT_EQ(help.text, "Algeria asked for help from France");
    EXPECT_EQ(help.detail, "The friend joined the war.");
    EXPECT_EQ(help.action, "");
    EXPECT_EQ(asked.text, "Italy offered a cease fire to France");
    EXPECT_EQ(asked.detail, "Do you accept the proposal?");
    EXPECT_EQ(asked.action, "Reply");
    EXPECT_EQ(elsewhere.detail, "Accepted. The fighting stops.");
    EXPECT_EQ(news.rows.rows[3].detail, "Refused.");

    // Relations are loaded into relationsX, changed there and written back; without the last call
    // the screen would still see the old value. The open offer then loses both its question and
    // its button.
    game.getPlayerRelationDataX(kFrance);
    game.relationsX.ID[kItaly] = 10003;
    game.updatePlayerDiplomacyX();
    open<ListScreen>(ScreenName::showGameNewsRelations);
    EXPECT_EQ(news.rows.rows[1].action + news.rows.rows[1].detail, "") << "nobody is left to hear the answer";

    // Only one of the four items involves Germany, so narrowing to that country leaves a single
    // row.
    news.rows.pickTile(2);
    scene.frame(0.01);
    EXPECT_EQ(news.rows.rows.size(), 1);
    EXPECT_EQ(news.subtitle.text, "Date: 1/2031\nGermany");
}
