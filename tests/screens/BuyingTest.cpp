/*
 * Buys technology, weapons, mercenaries and world missions by touch and checks the texts, prices
 * and money that the screens then show. The fixture starts a new game with known money and levels
 * and opens the main menu. A test that changes game.X further calls updatePlayerCountryDataX again
 * before it opens a shop. The row helpers work on the list screen in front, so one must be open.
 */
#include "rules/Technology.h"
#include "screens/ScreenKinds.h"
#include "screens/TouchScreen.h"
#include "screens/shell/PassTurn.h"

#include <gmock/gmock.h>

#include <algorithm>

namespace {

using testing::HasSubstr;

class Buying : public TouchScreen {
protected:
    Buying()
    {
        newGame();
        game.X.Money = 100'000;
        game.X.TechScience = 0;
        game.X.TechTanks = 2;
        game.X.TechMilitaryIndustry = 2;
        game.X.TechArmyUpkeep = 1;
        game.updatePlayerCountryDataX();
        open(ScreenName::menuSelectMain);
    }

    // The id doubles as the row's index, so the list has to keep the order of the ids; at() throws
    // if the row is missing.
    const Row& technology(Technology::Id id) { return list().rows.at(id); }

    RowList& list() { return screen<ListScreen>().rows; }

    /// Touches the button of a row.
    void buy(const std::string& words)
    {
        const auto found = std::ranges::find(list().rows, words, &Row::text);
        // A failed assertion leaves only this helper; the calling test runs on.
        ASSERT_NE(found, list().rows.end()) << said();
        list().act(found - list().rows.begin());
    }
};

TEST_F(Buying, TechnologyShowsTheNewPriceAtOnceAndKeepsItsPlace)
{
    touch("Technology");
    ASSERT_EQ(list().rows.size(), 36U);
    EXPECT_THAT(technology(Technology::kMilitaryIndustry).detail, HasSubstr("New each turn: 2,000 troops, APCs: 1"));
    EXPECT_EQ(technology(Technology::kTanks).figures[1].value, "$10,400");
    touch("Levels to buy");
    touch("Buy +5 levels");
    EXPECT_EQ(technology(Technology::kTanks).figures[1].value, "$52,000");
    const int toTop = list().toTop;
    buy("Tanks");
    EXPECT_EQ(technology(Technology::kTanks).figures[0].value, "7/(90)");
    // The price fits 5,200 times the present level: 5 * 5,200 * 2 = 52,000 at level 2 and 5 *
    // 5,200 * 7 = 182,000 at level 7. The 48,000 left would pay for one level at 36,400, but not
    // for the five chosen.
    EXPECT_EQ(technology(Technology::kTanks).figures[1].value, "$182,000");
    EXPECT_FALSE(technology(Technology::kTanks).actionPossible) << "not even where a single level could be paid";
    EXPECT_TRUE(says("Money: $48,000 million"));
    EXPECT_EQ(list().toTop, toTop);
}

TEST_F(Buying, TheButtonSaysHowManyLevelsThereAreToBuy)
{
    game.X.Money = CountryBlock::kMostMoney;
    game.X.TechNuclearWarHead = 48;
    game.X.TechEnergy = game.X.TechJets = 0;
    game.updatePlayerCountryDataX();
    touch("Technology");
    EXPECT_EQ(technology(Technology::kNuclearWarHead).action, "Buy");
    touch("Levels to buy");
    touch("Buy +10 levels");
    // With the most money possible, price does not limit the step. Tanks at level 2 get the full
    // 10, warheads at 48 have 2 levels left, and energy and jets at level 0 are offered the first
    // level alone.
    const struct {
        Technology::Id id;
        const char* action;
    } cases[] = {{Technology::kTanks, "Buy +10"},
                 {Technology::kNuclearWarHead, "Buy +2"},
                 {Technology::kEnergy, "Buy +1"},
                 {Technology::kJets, "Buy +1"},
                 {Technology::kGasMasks, "Buy"}};
    for (const auto& c : cases) EXPECT_EQ(technology(c.id).action, c.action) << c.id;
}

TEST_F(Buying, WhoPlaysAloneChoosesTheLevelsToBuyOnlyOnce)
{
    touch("Technology");
    touch("Levels to buy");
    touch("Buy +5 levels");
    passTurn();
    frames(3);
    open(ScreenName::showGameTechnologyScreen);
    EXPECT_TRUE(says("Levels to buy: 5")) << said();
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
    EXPECT_TRUE(says("United States sells you only its APCs, tanks and artillery")) << said();
    const int toTop = list().toTop;
    list().act(1);
    // A tank costs 9 million: 100,000 / 9 gives 11,111 whole units for 99,999, and 250 units cost
    // 2,250, which leaves the 97,750 checked below.
    EXPECT_TRUE(says("Max: 11,111 units $99,999 million")) << said();
    touch("250 units");
    EXPECT_EQ(now(), ScreenName::showGameBuyWeaponsSupplier);
    EXPECT_EQ(list().toTop, toTop) << "the offers keep their place";
    EXPECT_TRUE(says("Money: $97,750 million"));
    screens.current()->back.click();
    EXPECT_TRUE(says("250 Tanks")) << said();
}

TEST_F(Buying, WhoHiresMercenariesReadsHowManyCanStay)
{
    touch("Technology");
    const std::string upkeep = technology(Technology::kArmyUpkeep).detail;
    open(ScreenName::menuSelectMain);
    touch("Buy weapons");
    touch("Black market");
    buy("Mercenaries");
    // Both screens must give the same limit. If the technology text lacked "Max troops", substr
    // would throw, so the test cannot pass on an empty string.
    EXPECT_THAT(said(), HasSubstr(upkeep.substr(upkeep.find("Max troops"))));
}

TEST_F(Buying, AWeaponChosenByAnotherPersonIsNotBought)
{
    touch("Buy weapons");
    touch("Black market");
    buy("Tanks");
    game.forgetChoices();
    touch("5 units");
    EXPECT_EQ(now(), ScreenName::popErrorShow);
    // Fetches the country again, so that the money compared is not just what X held before the
    // touch.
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
