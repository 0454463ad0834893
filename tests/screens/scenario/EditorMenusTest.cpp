/*
 * Picks entries in two alliance menus and checks which fields of the game they change.
 */
#include "screens/TouchScreen.h"

using EditorMenus = TouchScreen;

TEST_F(EditorMenus, SetTheNumberOfAlliancesAndTheTypeOfOne)
{
    game.reset();
    open(ScreenName::menuSelectAlliancesNumber);
    EXPECT_TRUE(isThere("1 alliance"));
    click("3 alliances");
    EXPECT_EQ(game.alliancesNumber, 3);
    EXPECT_TRUE(flagsOf(ScreenName::showGameAllianceMain).updateData) << "its lists are made anew";

    // allianceSetup says which alliance the menu changes: entry 4 gets the type, entry 3 keeps its
    // 0.
    game.allianceSetup = 4;
    open(ScreenName::menuSelectAllianceType);
    click("Peace only");
    EXPECT_EQ(game.allianceType[4], 2);
    EXPECT_EQ(game.allianceType[3], 0);
}
