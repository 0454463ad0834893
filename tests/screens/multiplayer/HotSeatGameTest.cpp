/*
 * Plays hot-seat games for two people, France in seat 1 and Italy in seat 2, and follows the turn
 * from the lobby to the next seat. begin() goes through the setup screens and stateOf() reads a
 * country's row in the lobby. Seat fields changed by hand are saved with
 * updateHotSeatPlayersDataDone before the lobby is opened again, and frames() lets the screens
 * that move on by themselves do so.
 */
#include "Rehearsal.h"
#include "actions/Independence.h"
#include "actions/Losing.h"
#include "screens/ScreenKinds.h"
#include "screens/TouchScreen.h"
#include "screens/shell/PassTurn.h"
#include "state/GameKinds.h"
#include "state/RelationsValue.h"

namespace {

constexpr int kFrance = 58, kItaly = 79;

class HotSeatGame : public TouchScreen {
protected:
    /// Two people take their seats and the first one's turn begins.
    void begin()
    {
        // No game may be running on this path: with one, "Hot seat" asks first whether to continue
        // it.
        game.db->emptyPlayersData();
        open(ScreenName::showGameStartMultiPlayerScreenNew);
        touch("Hot seat");
        touch("Human players");
        touch("2 human players");
        touch("Choose difficulty");
        touch("Normal");
        touch("Start game");
        for (const char* country : {"France", "Italy"}) {
            EXPECT_FALSE(isThere("Start game")) << "a seat is free";
            touch("Choose country");
            touch(country);
        }
        touch("Start game");
        frames(5);
        // A failed ASSERT leaves begin() but not the test that called it.
        ASSERT_EQ(now(), ScreenName::showGameMultiplayerLobby);
    }

    /// What the row of a country in the lobby says.
    std::string stateOf(const std::string& country)
    {
        for (const Row& row : screen<ListScreen>().rows.rows) {
            if (row.text == country) return row.detail;
        }
        // A country without a row gives an empty text, which matches none of the expected states.
        return "";
    }

    // Takes away the people but does not run the rules for losing; a test that needs the conquest
    // or the seat's status sets them itself.
    void fall(int country)
    {
        game.getPlayingCountryDataX(country);
        game.X.Civilians = 0;
        game.updatePlayerCountryDataX();
    }
};

}  // namespace

TEST_F(HotSeatGame, PlayersTakeTurnsUntilTheMonthIsOver)
{
    begin();
    EXPECT_EQ(stateOf("France"), "Your turn");
    EXPECT_EQ(stateOf("Italy"), "Waiting");
    EXPECT_NE(said().find("Computer players: 178"), std::string::npos) << said();

    touch("Your turn");
    EXPECT_EQ(now(), ScreenName::popEnterGameMessage);
    game.getPlayingCountryData();
    EXPECT_EQ(game.X.PlayerID, kFrance);

    open(ScreenName::showGamePassTurn);
    frames(3);
    EXPECT_EQ(now(), ScreenName::showGameMultiplayerLobby);
    EXPECT_EQ(stateOf("Italy"), "Your turn");
    // Passing from France to Italy stays within the month. The number goes to 2 when the last seat
    // has passed.
    EXPECT_EQ(game.gameTurnNumber, 1);

    open(ScreenName::showGamePassTurn);
    frames(3);
    EXPECT_EQ(stateOf("France"), "Your turn");
    EXPECT_EQ(game.gameTurnNumber, 2) << "the world has moved";
}

TEST_F(HotSeatGame, WhoLooksForMessagesInTheLobbyStaysOutOfTheNextTurn)
{
    begin();
    touch("Messages");
    EXPECT_EQ(now(), ScreenName::popErrorShow) << "there are none";
    press(Key::Escape);
    EXPECT_EQ(now(), ScreenName::showGameMultiplayerLobby);
}

TEST_F(HotSeatGame, EachPlayerHasAWarRoomOfTheirOwn)
{
    begin();
    open(ScreenName::showGameWarRoomGenerals);
    screen<ListScreen>().rows.act(0);
    press(Key::Escape);
    touch("Choose operation");
    touch("Attack on rebels");
    press(Key::Escape);
    touch("Pass turn");
    frames(3);

    open(ScreenName::showGameWarRoom);
    EXPECT_TRUE(isThere("Choose operation"));
    touch("Generals");
    // France appointed this general before passing, so a shared choice would leave the row blocked
    // for Italy.
    EXPECT_TRUE(screen<ListScreen>().rows.rows[0].actionPossible);
}

TEST_F(HotSeatGame, TheTurnOfAFallenPlayerPassesByItselfWhileAnybodyPlays)
{
    begin();
    game.seat[1].playerStatus = 1;
    game.updateHotSeatPlayersDataDone();
    fall(kFrance);
    open(ScreenName::showGameMultiplayerLobby);
    EXPECT_EQ(stateOf("France"), "Defeat");
    // Nothing is touched: the lobby alone passes the turn of the fallen player within these
    // frames.
    frames(4);
    EXPECT_EQ(now(), ScreenName::showGameMultiplayerLobby);
    EXPECT_EQ(stateOf("Italy"), "Your turn");

    // With both seats out the same frames must not pass the turn any further.
    game.seat[2].playerStatus = 1;
    game.updateHotSeatPlayersDataDone();
    open(ScreenName::showGameMultiplayerLobby);
    frames(4);
    EXPECT_EQ(now(), ScreenName::showGameMultiplayerLobby) << "nobody is left to pass to";
    EXPECT_TRUE(screen<ListScreen>().subtitle.text.starts_with("The game is over."));
    touch("New game");
    EXPECT_EQ(now(), ScreenName::showGameStartNewMultiplayer) << "there is nothing to continue";
}

TEST_F(HotSeatGame, WhoseCountryIsFreedLeadsItAgain)
{
    begin();
    fall(kItaly);
    Losing::updateLosing(kItaly, RelationsValue::kOwned + kFrance);
    // The seat is marked out by hand, as after a defeat. Nothing else in the test puts it back, so
    // freeing the country has to lead to Italy getting its turn.
    game.seat[2].playerStatus = SeatStatus::kOut;
    game.updateHotSeatPlayersDataDone();
    Independence::freeCountry(kFrance, kItaly, Independence::FreedBy::UnitedNations);
    open(ScreenName::showGamePassTurn);
    frames(3);
    EXPECT_EQ(stateOf("Italy"), "Your turn");
}

TEST_F(HotSeatGame, EverybodyWhoOutlastsTheZombiesWins)
{
    begin();
    for (const int country : {kFrance, kItaly}) {
        game.getPlayingCountryDataX(country);
        game.X.Difficulty = DifficultyLevel::kZombies;
        // Both countries reach the required number of turns before either passes, so each wins at
        // its own pass.
        game.X.TurnPass = kTurnsToSurvive;
        game.updatePlayerCountryDataX();
    }
    for (const int country : {kFrance, kItaly}) {
        open(ScreenName::showGameMainScreen);
        touch("Pass turn");
        ASSERT_EQ(now(), ScreenName::showGameEnd);
        EXPECT_EQ(game.db->getHighScores()[0]->HSCountryID, country);
        EXPECT_EQ(game.db->getHighScores()[0]->HSScore, 2) << "won";
        // Italy is the last to finish: no turn is left to continue with, and the game is over.
        if (country == kItaly) break;
        touch("Continue");
        frames(4);
        EXPECT_EQ(stateOf("France"), "Victory");
        EXPECT_EQ(stateOf("Italy"), "Your turn");
    }
    EXPECT_FALSE(gameIsRunning());
}

TEST_F(HotSeatGame, PlayersLeaveEachOtherMessages)
{
    begin();
    touch("Messages");
    EXPECT_NE(said().find("No messages"), std::string::npos);
    touch("Close");
    ASSERT_EQ(now(), ScreenName::showGameMultiplayerLobby);

    screen<ListScreen>().rows.act(1);  // write to Italy
    touch("Send message");
    // The message is asked for first and the country second, since whether a country is needed
    // depends on the message.
    EXPECT_NE(said().find("Choose a message first"), std::string::npos);
    touch("Close");
    touch("Choose a message");
    touch("Please make peace with");
    touch("Send message");
    EXPECT_NE(said().find("Choose one first"), std::string::npos) << "it names a country";
    touch("Close");
    touch("Choose country");
    touch("Spain");
    touch("Send message");
    EXPECT_EQ(now(), ScreenName::popMessageSent);
    touch("Close");

    // Hands the turn to seat 2 directly, so the lobby shows what Italy would see without the rest
    // of a pass.
    game.playerTurn = 2;
    game.updateHotSeatPlayersDataDone();
    open(ScreenName::showGameMultiplayerLobby);
    EXPECT_NE(said().find("Messages received: 1"), std::string::npos) << said();
    touch("Messages");
    EXPECT_NE(said().find("France Please make peace with Spain"), std::string::npos) << said();
    screen<ListScreen>().rows.act(0);
    // Answering swaps the roles: the reader becomes the sender and France the receiver.
    EXPECT_EQ(game.mSenderID, kItaly);
    EXPECT_EQ(game.mReceiverID, kFrance);
}

TEST_F(HotSeatGame, AsksBeforeItReplacesAGame)
{
    // Kept under a name so that it lives until the test ends; a temporary would be gone before
    // "Online" is touched.
    const standin::Rehearsal server;
    newGame();
    open(ScreenName::showGameStartMultiPlayerScreenNew);
    touch("Online");
    EXPECT_EQ(now(), ScreenName::popMultiplayerContinue);
    touch("Continue that game");
    EXPECT_EQ(now(), ScreenName::popEnterGameMessage) << "the game for one person goes on";

    open(ScreenName::showGameStartMultiPlayerScreenNew);
    touch("Hot seat");
    touch("New game");
    EXPECT_EQ(now(), ScreenName::showGameStartNewMultiplayer);
    EXPECT_EQ(game.db->verifyPlayingGame(), 0);

    begin();
    open(ScreenName::showGameStartMultiPlayerScreenNew);
    touch("Hot seat");
    touch("Continue that game");
    EXPECT_EQ(now(), ScreenName::showGameMultiplayerLobby);
}

TEST_F(HotSeatGame, NeedsPeopleAndADifficulty)
{
    game.db->emptyPlayersData();
    open(ScreenName::showGameStartNewMultiplayer);
    // The number of people is checked before the difficulty, so with neither set this is the first
    // message.
    touch("Start game");
    EXPECT_NE(said().find("2 to 8 human players"), std::string::npos);
    touch("Close");
    touch("Human players");
    touch("8 human players");
    touch("Start game");
    EXPECT_NE(said().find("Choose a difficulty"), std::string::npos);
}

TEST_F(HotSeatGame, TheNextPlayerFindsTheResolutionButNoOrders)
{
    begin();
    // France leaves orders behind in three places, of which the resolution is submitted. Its spy
    // mission and target and its 10 levels must not reach Italy.
    game.spyCenter = {.selectedMission = 1, .targetCountry = kItaly};
    game.technology.quantityTechnologyBuy = 10;
    game.unitedNations = {.selectedUNType = 3, .targetCountry = kItaly};
    open(ScreenName::showGameUnitedNations);
    touch("Submit resolution");
    passTurn();
    frames(3);
    open(ScreenName::showGameSpyCenter);
    ASSERT_EQ(game.X.PlayerID, kItaly);
    EXPECT_TRUE(isThere("Choose mission") && isThere("Choose target"));
    open(ScreenName::showGameTechnologyScreen);
    // The line break belongs to the check: without it "Levels to buy: 10" would match as well.
    EXPECT_TRUE(says("Levels to buy: 1\n")) << said();
    open(ScreenName::showGameUnitedNations);
    touch("France proposes:");
    touch("Vote yes");
    EXPECT_EQ(now(), ScreenName::showGameUnitedNationsResolutionView);

    // Back to France, whose row must not show the vote that Italy cast.
    game.playerTurn = 1;
    game.updateHotSeatPlayersDataDone();
    open(ScreenName::showGameUnitedNationsList);
    EXPECT_TRUE(says("You have not voted")) << said() << "nor has anybody else for France";
}
