/*
 * Walks the game menu and the region list as a player would and checks which screen comes next and
 * what is left in game. Each test builds a new game, sets the fields the screen depends on, opens
 * it by name, then clicks or touches an entry. now() and said() tell where that led and what the
 * screen says. The menu is opened again after a change of state, because its entries depend on the
 * month, the backup, the sandbox choices and the type of game.
 */
#include "screens/TouchScreen.h"

using GameMenu = TouchScreen;

TEST_F(GameMenu, LeadsBackToTheScreenThatOpenedIt)
{
    struct Case {
        int number;
        int numberAfter;
    };
    newGame();
    // Whichever of the numbers 1, 10 and 35 was set, the back button leaves 1 behind.
    for (const Case& c : {Case{1, 1}, Case{10, 1}, Case{35, 1}}) {
        SCOPED_TRACE(c.number);
        open(ScreenName::menuSelectMain);
        // Set after open(), so that the click finds this number whatever opening the menu did to
        // it.
        game.showScreenNumber = c.number;
        screens.current()->back.click();
        EXPECT_EQ(now(), ScreenName::showGameMainScreen);
        EXPECT_EQ(game.showScreenNumber, c.numberAfter);
    }
    // A value other than 1 is put here first, so that the 1 expected below must have been written
    // by the steps in between.
    game.warRoom.windowType = 3;
    open(ScreenName::menuSelectMain);
    game.showScreenNumber = 8;
    screens.current()->back.click();
    EXPECT_EQ(game.warRoom.windowType, 1) << "the war room opens with its first window";

    open(ScreenName::menuSelectMain);
    game.showScreenNumber = 8;
    press(Key::Escape);
    EXPECT_EQ(now(), ScreenName::showGameMainScreen);
}

TEST_F(GameMenu, OffersWhatTheGameHas)
{
    newGame();
    open(ScreenName::menuSelectMain);
    EXPECT_FALSE(isThere("World ranking")) << "it begins with the first month";
    EXPECT_FALSE(isThere("Load game")) << "nothing is saved";
    EXPECT_TRUE(isThere("United Nations"));
    EXPECT_TRUE(isThere("Save game"));

    // Each change turns one expectation from above around: the backup brings "Load game", month 2
    // brings "World ranking", and the value 2 takes the United Nations away.
    game.db->copyDataToBackupTables();
    game.X.TurnPass = 2;
    game.updatePlayerCountryDataX();
    game.custom[Sandbox::kUnitedNations] = 2;
    game.addSandBoxInformation();
    open(ScreenName::menuSelectMain);
    EXPECT_TRUE(isThere("World ranking"));
    EXPECT_TRUE(isThere("Load game"));
    EXPECT_FALSE(isThere("United Nations"));

    // The backup still exists, so "Load game" goes because of the type alone.
    game.typeOfGamePlaying = 2;
    open(ScreenName::menuSelectMain);
    EXPECT_FALSE(isThere("Save game"));
    EXPECT_FALSE(isThere("Load game"));
}

TEST_F(GameMenu, SharesAnInvitationAndAPictureOfTheGameBehind)
{
    newGame();
    open(ScreenName::showGameMainScreen);
    open(ScreenName::menuSelectMain);
    touch("Invite friends");
    EXPECT_NE(said().find("on the clipboard"), std::string::npos) << said();
    touch("Close");
    EXPECT_EQ(now(), ScreenName::showGameMainScreen);
    EXPECT_TRUE(machine().device->shared.starts_with("I am playing Corvanth")) << machine().device->shared;

    open(ScreenName::menuSelectMain);
    touch("Share a screenshot");
    EXPECT_EQ(now(), ScreenName::showGameMainScreen);
    // The picture is checked after these frames, not straight after the touch.
    frames(60);
    EXPECT_TRUE(machine().device->shared.ends_with(".png")) << machine().device->shared;
    EXPECT_NE(said().find("screenshot.png"), std::string::npos) << said();
}

TEST_F(GameMenu, TheRegionThatIsChosenGoesToTheListThatAsked)
{
    constexpr int kFrance = 58;
    struct Case {
        const char* region;
        int number, lastList;
        ScreenName list;
        int regionDone, typeShow, seenFrom;
    };
    for (const Case& c : {
             Case{"Europe", 10, 0, ScreenName::showGameNewsEconomy, 3, 5, 0},
             Case{"All", 6, 0, ScreenName::showGameEconomy, 7, 5, 0},
             Case{"Asia", 41, 0, ScreenName::showGameDiplomacy, 4, 5, 0},
             Case{"Show allies", 4, 0, ScreenName::showGameDiplomacy, 7, 1, kFrance},
             Case{"Show wars", 4, 0, ScreenName::showGameDiplomacy, 7, 2, kFrance},
             Case{"Show all relations", 4, 0, ScreenName::showGameDiplomacy, 7, 0, kFrance},
             Case{"Oceania", 35, 31, ScreenName::showGameNewsRelations, 6, 5, 0},
         }) {
        SCOPED_TRACE(c.region);
        newGame();
        // Start values that tell a region from a relation filter: "Asia" leaves 5 and 0 as they
        // are, while "Show wars" makes them 2 and 58, the player's own country.
        game.diplomacyTypeShow = 5;
        game.diplomacyCountryID = 0;
        game.showScreenNumber = c.number;
        game.VerifyScreen = c.lastList;
        flagsOf(c.list).updateData = false;
        open(ScreenName::menuSelectRegionScreen);
        // The entries for allies and wars are missing for numbers 10 and 6, which lead to the two
        // economy lists.
        EXPECT_EQ(isThere("Show wars"), c.number != 10 && c.number != 6);
        click(c.region);
        EXPECT_EQ(game.selectedRegionDone, c.regionDone);
        EXPECT_EQ(game.diplomacyTypeShow, c.typeShow);
        EXPECT_EQ(game.diplomacyCountryID, c.seenFrom);
        EXPECT_EQ(now(), c.list);
    }
}
