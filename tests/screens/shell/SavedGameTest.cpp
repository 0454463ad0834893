/*
 * Saves, loads, clears and damages games and checks what survives. The running game and its backup
 * are separate: verifyPlayingGame() counts the countries of the first, verifyIfHaveBackup() tells
 * of the second, and a row in the hot seat table turns the running game into one of several
 * people. Several tests call game.reset() to drop what is in memory, so that the screens have to
 * work from the stored tables. Which popup appears depends on which of these exist when the screen
 * is opened or touched.
 */
#include "platform/DataFolder.h"
#include "screens/TouchScreen.h"
#include "screens/multiplayer/popMultiplayerContinue.h"
#include "screens/shell/popErrorShow.h"
#include "state/GameKinds.h"

using SavedGame = TouchScreen;

TEST_F(SavedGame, ComesBackAsItWasAlsoAfterARestart)
{
    constexpr int kWorldWar = 24, kOther = 3;
    // The second round loads the file into an emptied game, so nothing can come from what was left
    // in memory.
    for (const bool restart : {false, true}) {
        SCOPED_TRACE(restart ? "after a restart" : "in the same run");
        newGame({.scenario = kWorldWar});
        game.custom[Sandbox::kEconomyShare] = 5;
        game.addSandBoxInformation();
        game.X.Money = 777;
        game.updatePlayerCountryDataX();
        open(ScreenName::popSaveGame);
        touch("Yes");
        EXPECT_EQ(now(), ScreenName::showGameMainScreen);

        // Another country and another scenario replace the running game, so France, $777 million
        // and scenario 24 can come from the backup alone.
        newGame({.country = 79, .scenario = kOther});
        if (restart) {
            game.reset();
            SaveManager::Load();
            // Set by hand after the reset, so that loading has a wrong scenario to replace in this
            // round too.
            game.gameScenario = kOther;
        }
        open(ScreenName::popLoadGame);
        click("Yes");
        EXPECT_EQ(now(), ScreenName::showGameMainScreen);
        // Cleared first, so that a true value afterwards shows that loading asks for the map to be
        // drawn anew.
        game.updateMapUI = false;
        frames();
        EXPECT_TRUE(game.updateMapUI);
        EXPECT_NE(said().find("France"), std::string::npos);
        EXPECT_NE(said().find("$777 million"), std::string::npos);
        EXPECT_EQ(game.gameScenario, kWorldWar);
        EXPECT_EQ(game.custom[Sandbox::kEconomyShare], 5);
    }
}

TEST_F(SavedGame, IsNeitherLostNorReplacedByMistake)
{
    newGame();
    open(ScreenName::popLoadGame);
    EXPECT_FALSE(isThere("Yes")) << "nothing is saved";
    touch("No");
    // Declining leaves all countries of the running game in place. The 0 below shows that Escape
    // saves nothing.
    EXPECT_EQ(game.db->verifyPlayingGame(), kCountries);
    open(ScreenName::popSaveGame);
    press(Key::Escape);
    EXPECT_EQ(game.db->verifyIfHaveBackup(), 0);

    // One row in the hot seat table is enough for both popups to give way to an error, which leads
    // to the start screen.
    game.db->addHotSeatPlayersData({.hotSeatID = 1});
    for (const ScreenName popup : {ScreenName::popSaveGame, ScreenName::popLoadGame}) {
        open(popup);
        EXPECT_EQ(now(), ScreenName::popErrorShow);
        touch("Close");
        EXPECT_EQ(now(), ScreenName::showGameStartScreen);
    }
}

TEST_F(SavedGame, IsOfferedOutsideTheGameWithWhatElseThereIs)
{
    // Neither a running game nor a backup exists now, so none of the three entries has anything to
    // show.
    game.reset();
    game.db->emptyPlayersData();
    open(ScreenName::showGameStartSinglePlayerScreen);
    for (const char* entry : {"Continue", "Load game", "Score"}) EXPECT_FALSE(isThere(entry)) << entry;

    newGame();
    game.db->copyDataToBackupTables();
    open(ScreenName::showGameStartSinglePlayerScreen);
    EXPECT_TRUE(isThere("Continue"));
    touch("Load game");
    EXPECT_EQ(now(), ScreenName::popLoadGame) << "it would replace the running game";
    touch("No");
    EXPECT_EQ(now(), ScreenName::showGameStartSinglePlayerScreen);
    touch("Load game");
    touch("Yes");
    EXPECT_EQ(now(), ScreenName::popEnterGameMessage);
    touch("Close");
    EXPECT_EQ(now(), ScreenName::showGameMainScreen);

    // Starting anew while a game is running asks first. "Continue that game" keeps all countries,
    // "New game" removes them.
    open(ScreenName::showGameStartSinglePlayerScreen);
    touch("Start game");
    EXPECT_EQ(now(), ScreenName::popSinglePlayerContinue);
    touch("Continue that game");
    EXPECT_EQ(now(), ScreenName::popEnterGameMessage);
    EXPECT_EQ(game.db->verifyPlayingGame(), kCountries);
    open(ScreenName::popSinglePlayerContinue);
    click("New game");
    EXPECT_EQ(game.db->verifyPlayingGame(), 0);

    newGame();
    // The row makes the running game one for two people. The single player screen then no longer
    // offers "Continue", but "Start game" still asks about it and can resume it as type 2.
    game.db->addHotSeatPlayersData({.hotSeatID = 1, .playersPlaying = 2});
    open(ScreenName::showGameStartSinglePlayerScreen);
    EXPECT_FALSE(isThere("Continue"));
    touch("Start game");
    click("Continue that game");
    EXPECT_EQ(game.typeOfGamePlaying, 2) << "a game of several people goes on as one";

    open(ScreenName::showGameStartSinglePlayerScreen);
    touch("Load game");
    touch("Yes");
    EXPECT_EQ(game.db->checkHotSeatPlayersTable(), 0) << "it can give way to the saved game";
    EXPECT_EQ(game.typeOfGamePlaying, 1);

    // Removes the running game but keeps the backup, so loading goes ahead without the popup that
    // asks.
    game.db->emptyPlayersData();
    open(ScreenName::showGameStartSinglePlayerScreen);
    touch("Load game");
    EXPECT_EQ(now(), ScreenName::popEnterGameMessage) << "nothing to lose, nothing to ask";
}

TEST_F(SavedGame, BringsItsOwnZombiesToTheMap)
{
    // The zombie countries hold a 1 in zombiesID, so counting the ones counts the countries.
    const auto zombies = [this] { return std::count(game.zombiesID.begin(), game.zombiesID.end(), 1); };
    newGame();
    game.db->copyDataToBackupTables();
    // This game has a zombie country of its own. The 0 after loading shows that it went with the
    // game it belonged to.
    newGame({.difficulty = DifficultyLevel::kZombies});
    open(ScreenName::popLoadGame);
    touch("Yes");
    EXPECT_EQ(zombies(), 0);

    newGame({.difficulty = DifficultyLevel::kZombies});
    game.reset();  // as after a restart
    // The reset emptied the list in memory, so the 1 below was read from the stored game.
    open(ScreenName::popFixGameData);
    frames();
    EXPECT_EQ(zombies(), 1);
    EXPECT_TRUE(game.updateMapUI);
}

TEST_F(SavedGame, OfSeveralPeopleStaysOneWhenEscapeLeadsFromAnErrorToItsMap)
{
    newGame();
    game.db->addHotSeatPlayersData({.hotSeatID = 1, .playersPlaying = 2, .playerTurn = 1});
    game.reset();  // as after a restart
    // The error names the multiplayer screen as the next one, but Escape goes to the map instead.
    // The type was lost in the reset and has to be found again from the hot seat row.
    showError(ErrorMessageCode::NoServer, ScreenName::showGameStartMultiPlayerScreenNew);
    frames();
    press(Key::Escape);
    EXPECT_EQ(now(), ScreenName::showGameMainScreen);
    EXPECT_EQ(game.typeOfGamePlaying, GameType::kHotSeat);
}

TEST_F(SavedGame, AHotSeatGameDoesNotInheritTheScenarioOfASinglePlayer)
{
    // Opened before the scenario is set. Otherwise the 0 at the end could come from that first
    // forgetting and not from choosing a new hot seat game.
    open(ScreenName::showGameStartNewMultiplayer);  // forgets everything when it is first seen
    newGame({.scenario = 3});
    chooseHotSeat();
    touch("New game");
    EXPECT_EQ(now(), ScreenName::showGameStartNewMultiplayer);
    EXPECT_EQ(game.gameScenario, 0);
}

TEST_F(SavedGame, StaysWhenTheRestIsCleared)
{
    newGame();
    game.db->copyDataToBackupTables();
    game.db->updateCustomScenarioSlot(0, 1, {1});
    game.connectedEmail = "ann@example.org";
    open(ScreenName::popClearGameCache);
    touch("Yes");
    EXPECT_EQ(now(), ScreenName::showGameSettings);
    EXPECT_EQ(game.connectedEmail, "");
    // Read from disk again, so that the checks show that the clearing was saved: the running game
    // and the custom scenario are gone, the backup is not.
    SaveManager::Load();
    EXPECT_EQ(game.db->verifyPlayingGame(), 0);
    EXPECT_EQ(game.db->getCustomScenarioSlot(1).SaveSet, 0);
    EXPECT_GT(game.db->verifyIfHaveBackup(), 0);
}

TEST_F(SavedGame, ThePlayerIsToldOfADamagedFileOnce)
{
    // A lone brace is not complete JSON, so loading cannot read it. The message names the file
    // that was set aside.
    writeWholeFile(SaveManager::pathProd(), "{");
    SaveManager::Load();
    SaveManager::PlayerSettings().login = 20;
    open(ScreenName::showGameStartScreen);
    frames();
    EXPECT_EQ(now(), ScreenName::popErrorShow);
    EXPECT_NE(said().find("Save.json.bad"), std::string::npos);
    click("Close");
    // Another frame on the start screen would bring the message back if it were still pending.
    frames();
    EXPECT_EQ(now(), ScreenName::showGameStartScreen);
}
