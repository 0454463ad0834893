/*
 * Presses "Pass turn" in games brought to the edge of an ending and checks whether the game ends,
 * goes on or hands over to the next person. A state is prepared by writing the relations table and
 * the player's data, with updatePlayerCountryDataX() storing what was changed in X. Then the main
 * screen is opened and the button touched. A turn that is played runs over the next frames, ends
 * in the economy news and is written to disk, so those tests run frames before they look.
 */
#include "screens/TouchScreen.h"
#include "state/RelationsValue.h"

namespace {

using namespace RelationsValue;

constexpr int kFrance = 58, kItaly = 79;
using Ending::kLost, Ending::kWon;

class PassTurnButton : public TouchScreen {
protected:
    // Writes the value into the country's column in all rows, its own included, so that the whole
    // world agrees on what became of it.
    void lose(int country, int how)
    {
        for (int row = 1; row <= kCountries; ++row)
            game.db->getRelationsDataID(row)->RelationsCountryData[country] = how;
    }
};

}  // namespace

TEST_F(PassTurnButton, PassesTheTurnUntilTheGameHasEnded)
{
    struct Case {
        const char* what;
        int difficulty, turn;
        std::int64_t civilians;
        int own;     // the player's country
        int others;  // all other countries
        int status, type;
    };
    // The two zombie cases at 83 and 84 mark the limit: with 1000 civilians turn 83 goes on and
    // turn 84 is won. Turn 90 with a conquered country is still lost, so defeat comes before
    // holding out. A conquered world wins at turn 20 without waiting for the limit.
    for (const Case& c : {
             Case{"an ordinary month", 2, 5, 1000, kIndependent, 0, 0, 0},
             Case{"nobody is left", 2, 5, 0, kIndependent, 0, kLost, kFallenInWar},
             Case{"the leader is dead", 2, 5, 1000, kLeaderAssassinated, 0, kLost, kLeaderAssassinated},
             Case{"the world is conquered", 2, 5, 1000, kIndependent, kOwned + kFrance, kWon, 0},
             Case{"zombies, a month too early", 8, 83, 1000, kIndependent, 0, 0, 0},
             Case{"zombies, held out", 8, 84, 1000, kIndependent, 0, kWon, 0},
             Case{"zombies, the world conquered early", 8, 20, 1000, kIndependent, kOwned + kFrance, kWon, 0},
             Case{"zombies, fallen late", 8, 90, 0, kOwned + kItaly, 0, kLost, kOwned + kItaly},
         }) {
        SCOPED_TRACE(c.what);
        newGame({.difficulty = c.difficulty});
        game.X.TurnPass = c.turn;
        game.X.Civilians = c.civilians;
        game.updatePlayerCountryDataX();
        lose(kFrance, c.own);
        if (c.own == kIndependent) game.db->getRelationsDataID(kFrance)->RelationsCountryData[kFrance] = kIndependent;
        // Changing France's own row is enough for the victory: this case differs from the ordinary
        // month in nothing else. France is skipped so that it stays independent and does not count
        // as fallen.
        if (c.others > 0) {
            for (int country = 1; country <= kCountries; ++country) {
                if (country != kFrance) game.db->getRelationsDataID(kFrance)->RelationsCountryData[country] = c.others;
            }
        }
        open(ScreenName::showGameMainScreen);
        touch("Pass turn");
        EXPECT_EQ(game.GameEndStatus, c.status);
        EXPECT_EQ(game.GameEndType, c.type);
    }
}

TEST_F(PassTurnButton, ADefeatReadsAlikeInTheBriefingAndAtTheEnd)
{
    // The month stores the last two; a person is told in their own turn, before it.
    for (const int own : {kIndependent, kFallenInWar, kCollapsed}) {
        newGame();
        // Moves all civilians to the rebels and leaves 0. With kIndependent this is the sole sign
        // of defeat, and it has to give the same text as kFallenInWar.
        game.X.Rebels = std::exchange(game.X.Civilians, 0);
        game.updatePlayerCountryDataX();
        lose(kFrance, own);
        const std::string reason = text(own == kCollapsed ? Node::GAMEDETX472 : Node::GAMEDETX449);
        open(ScreenName::popEnterGameMessage);
        EXPECT_NE(said().find(reason), std::string::npos) << said();
        open(ScreenName::showGameMainScreen);
        touch("Pass turn");
        EXPECT_EQ(now(), ScreenName::showGameEnd);
        EXPECT_NE(said().find(reason), std::string::npos) << said();
    }
}

TEST_F(PassTurnButton, LeavesAHotSeatGameToTheOthersOnceItsPlayerHasLost)
{
    // The seats are filled in before StartNewGame::build(), which marks the countries of the
    // players from them.
    chooseGame({.type = 2});
    game.playersPlaying = 2;
    game.playerTurn = 1;
    game.gameTurnNumber = 1;
    game.seat[1].countrySelect = kFrance;
    game.seat[2].countrySelect = kItaly;
    game.db->addHotSeatPlayersData({.hotSeatID = 1});
    game.updateHotSeatPlayersDataDone();
    StartNewGame::build();
    lose(kFrance, kLeaderAssassinated);
    open(ScreenName::showGameMainScreen);
    touch("Pass turn");
    frames(3);
    // Reads the seats back from the table, so that the checks see what was stored: seat 1 is out
    // with status 1, and the turn has moved from 1 to 2.
    game.getTblHotSeatPlayersData();
    EXPECT_EQ(game.seat[1].playerStatus, 1);
    EXPECT_EQ(game.playerTurn, 2);

    // It is seat 2's turn now. With Italy gone as well no seat can take over, so the same touch
    // that handed over before now ends the game.
    lose(kItaly, kLeaderAssassinated);
    open(ScreenName::showGameMainScreen);
    touch("Pass turn");
    EXPECT_EQ(game.GameEndStatus, kLost);
    EXPECT_EQ(now(), ScreenName::showGameEnd) << "nobody is left to play on: the game ends";
}

TEST_F(PassTurnButton, EndsInTheNewsOfTheMonthWithTheGameOnDisk)
{
    newGame();
    open(ScreenName::showGameMainScreen);
    // Choices left over from browsing the lists, which passing the turn has to set back to 0.
    game.selectedRegionDone = 8;
    game.DCountryID = kItaly;
    touch("Pass turn");
    for (int press = 0; press < 2; ++press) game.countBackClicks = 0;
    frames(3);
    EXPECT_EQ(game.selectedRegionDone, 0);
    EXPECT_EQ(game.DCountryID, 0);
    // Loading replaces what is in memory by what is on disk. The game began in month 1, so a 2
    // here shows that the save was written after the month was played.
    SaveManager::Load();
    game.getPlayingCountryData();
    EXPECT_EQ(game.X.TurnPass, 2);
}

TEST_F(PassTurnButton, SaysWhenTheGameCouldNotBeWritten)
{
    newGame();
    open(ScreenName::showGameMainScreen);
    // A directory under the name of the save file with ".new" added stands in the way of the new
    // file, so the write fails.
    std::filesystem::path inTheWay = SaveManager::pathProd();
    inTheWay += ".new";
    std::filesystem::create_directory(inTheWay);
    touch("Pass turn");
    frames(4);
    // Removed before the checks, so that it does not block later saves.
    std::filesystem::remove(inTheWay);
    EXPECT_EQ(now(), ScreenName::popErrorShow);
    EXPECT_NE(said().find("could not be saved"), std::string::npos) << said();
    // The month itself was played, so closing the error leads on to its news.
    touch("Close");
    EXPECT_EQ(now(), ScreenName::showGameNewsEconomy);
}

TEST_F(PassTurnButton, ATurnThatHasBegunIsPlayedToItsEndBeforeTheBackKeyLeavesIt)
{
    newGame();
    game.countBackClicks = 0;
    open(ScreenName::showGamePassTurn);
    frames();  // the counter begins anew with the first frame of a run
    // With the count at 2 a single Escape is enough to leave. The month still has to be finished
    // first, which the 2 in TurnPass shows.
    game.countBackClicks = 2;
    press(Key::Escape);
    frames(2);
    EXPECT_EQ(now(), ScreenName::showGameStartScreen);
    game.getPlayingCountryData();
    EXPECT_EQ(game.X.TurnPass, 2);
}
