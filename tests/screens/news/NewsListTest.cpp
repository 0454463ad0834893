#include "NewsTest.h"
#include "screens/RegionFilter.h"

namespace {

constexpr ScreenName kEconomy = ScreenName::showGameNewsEconomy;

}  // namespace

TEST_F(NewsTest, EconomyNewsWaitForARegionAndLeaveOutThePlayer)
{
    for (const int buyer : {kItaly, kFrance, kAlgeria}) game.addEconomyNews(buyer, 1, 1, 100, 1, 0);
    auto& news = open<ListScreen>(kEconomy);
    EXPECT_EQ(texts(news.rows), std::vector<std::string>());
    EXPECT_EQ(news.empty.text, "Choose region");
    EXPECT_FALSE(news.emptyClip.visible);

    news.options.pick(0);
    scene.frame(0.01);
    EXPECT_EQ(texts(news.rows), (std::vector<std::string>{"Algeria", "Italy"})) << "by country";
    EXPECT_TRUE(news.options.rows[0].chosen);

    game.selectedRegionDone = 3;
    open<ListScreen>(kEconomy);
    EXPECT_EQ(texts(news.rows), std::vector<std::string>{"Italy"});
    EXPECT_EQ(news.subtitle.text, "Date: 1/2031\nEurope");

    game.selectedRegionDone = RegionFilter::kOneCountry;
    game.DCountryID = kFrance;
    open<ListScreen>(kEconomy);
    EXPECT_EQ(texts(news.rows), std::vector<std::string>{"France"}) << "also the player's own when asked for";
}

TEST_F(NewsTest, WithoutNewsAListSaysSoWithASound)
{
    auto& news = open<ListScreen>(kEconomy);
    EXPECT_EQ(news.empty.text, "No news");
    EXPECT_TRUE(news.emptyClip.visible);
    EXPECT_FALSE(news.options.visible);
    EXPECT_EQ(machine().sound->playing, "nonews");
    EXPECT_TRUE(machine().sound->looping);

    scene.keys.press(Key::Escape);
    scene.frame(0.01);
    EXPECT_EQ(machine().sound->playing, "");
    EXPECT_FALSE(news.active());
}

TEST_F(NewsTest, GeneralNewsAreThoseOfTheGameInPlay)
{
    game.addGeneralNews(kFrance, 1001, 50);
    game.addGeneralNews(kItaly, 1002, 50);
    auto& news = open<ListScreen>(ScreenName::showGameNewsGeneral);
    EXPECT_EQ(news.rows.rows.size(), 1);
    open<ListScreen>(ScreenName::showGameNewsGeneral);
    EXPECT_EQ(news.rows.rows.size(), 1) << "not twice";

    newGame();  // as if another game had been loaded
    for (int i = 0; i < 3; ++i) game.addGeneralNews(kFrance, 1003, 50 + i);
    open<ListScreen>(ScreenName::showGameNewsGeneral);
    EXPECT_EQ(news.rows.rows.size(), 3);
}

TEST_F(NewsTest, BordersAreMendedWhenACountryHasFallenSinceTheTurn)
{
    game.activateBordersFix = true;
    game.getBordersDataForChecking(kFrance);
    game.BorderDataCX.fill(0);
    open<ListScreen>(kEconomy);
    game.getBordersData(kFrance);
    EXPECT_EQ(game.bordersX.BorderCountryID[kGermany], 1);
    EXPECT_FALSE(game.activateBordersFix);
}
