#include "rules/Technology.h"
#include "screens/ScreenKinds.h"
#include "screens/TouchScreen.h"

#include <algorithm>

namespace {

class Buying : public TouchScreen {
protected:
    Buying()
    {
        newGame();
        game.X.Money = 100'000;
        game.X.TechScience = 0;
        game.X.TechTanks = 2;
        game.updatePlayerCountryDataX();
        open(ScreenName::menuSelectMain);
    }

    RowList& list() { return screen<ListScreen>().rows; }

    /// Touches the button of a row.
    void buy(const std::string& words)
    {
        const auto found = std::ranges::find(list().rows, words, &Row::text);
        ASSERT_NE(found, list().rows.end()) << said();
        list().act(found - list().rows.begin());
    }
};

TEST_F(Buying, TechnologyShowsTheNewPriceAtOnceAndKeepsItsPlace)
{
    touch("Technology");
    ASSERT_EQ(list().rows.size(), 36U);
    touch("Levels to buy");
    touch("Buy +5 levels");
    const int toTop = list().toTop;
    buy("Tanks");
    const Row& tanks = list().rows[Technology::kTanks];
    EXPECT_EQ(tanks.figures[0].value, "7/(90)");
    EXPECT_EQ(tanks.figures[1].value, "$36,400");
    EXPECT_TRUE(says("Money: $48,000 million"));
    EXPECT_EQ(list().toTop, toTop);

    buy("Tanks");
    EXPECT_TRUE(says("You do not have enough money"));
    touch("Close");
    EXPECT_TRUE(says("Money: $48,000 million"));
}

TEST_F(Buying, WeaponsGoFromTheHubToTheForces)
{
    game.X.Tanks = 0;
    game.X.TechIndustry = 0;
    game.updatePlayerCountryDataX();
    game.db->getRelationsDataID(58)->RelationsCountryData[172] = 7;
    touch("Buy weapons");
    touch("Weapons market");
    buy("United States");
    EXPECT_TRUE(says("United States sells you APCs, tanks and artillery")) << said();
    const int toTop = list().toTop;
    list().act(1);
    EXPECT_TRUE(says("Max: 11,111 units $99,999 million")) << said();
    touch("250 units");
    EXPECT_EQ(now(), ScreenName::showGameBuyWeaponsSupplier);
    EXPECT_EQ(list().toTop, toTop) << "the offers keep their place";
    EXPECT_TRUE(says("Money: $97,750 million"));
    screens.current()->back.click();
    EXPECT_TRUE(says("250 Tanks")) << said();
}

TEST_F(Buying, AWeaponChosenByAnotherPersonIsNotBought)
{
    touch("Buy weapons");
    touch("Black market");
    buy("Tanks");
    game.forgetChoices();
    touch("5 units");
    EXPECT_EQ(now(), ScreenName::popErrorShow);
    game.getPlayingCountryData();
    EXPECT_EQ(game.X.Money, 100'000);
}

TEST_F(Buying, OneWorldMissionClosesTheOthers)
{
    touch("World missions");
    EXPECT_TRUE(says("1/7,500"));
    buy("Moon base");
    EXPECT_EQ(list().rows[1].action, "Active");
    EXPECT_TRUE(std::ranges::none_of(list().rows, &Row::actionPossible));
    touch("Information");
    touch("Close");
    EXPECT_EQ(now(), ScreenName::showGameWorldMissions);
}

}  // namespace
