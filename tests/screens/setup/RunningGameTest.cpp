/*
 * Checks that a running game can be continued after the player has looked at others or the program
 * has ended, and when it gives way instead. begin stores a game with values that are easy to
 * recognise, touchAll walks through the menus, and leave or restart leads back to the start
 * screen. Setting up another game writes to the same fields of the game object, so those values
 * show after "Continue" whether the stored game has come back.
 */
#include "online/OnlineTest.h"
#include "screens/shell/PassTurn.h"

using enum ScreenName;

namespace {

constexpr int kItaly = 79, kWorldWar = 24, kEconomyShare = 5;

/// A game is running, and the player looks at others.
class RunningGame : public OnlineTest {
protected:
    // The share and the money must be written to the tables as well as to the fields, or a restart
    // would lose them.
    void begin()
    {
        newGame({.scenario = kWorldWar});
        game.custom[Sandbox::kEconomyShare] = kEconomyShare;
        game.addSandBoxInformation();
        game.X.Money = 777;
        game.updatePlayerCountryDataX();
        open(showGameStartScreen);
    }

    // The frames after each touch let a start or an answer from the web finish before the next
    // text is looked for.
    void touchAll(const std::vector<std::string>& words)
    {
        for (const std::string& each : words) {
            touch(each);
            frames(5);
        }
    }

    void leave()
    {
        // Ten presses at most, so a screen that will not close makes the test fail instead of
        // hang.
        for (int presses = 0; now() != showGameStartScreen && presses < 10; ++presses) press(Key::Escape);
    }

    /// However it ends, the program knows afterwards only what is in the file.
    void restart()
    {
        // Reset comes before Load, so a value that was kept only in memory cannot pass for a saved
        // one.
        game.reset();
        SaveManager::Load();
        open(showGameStartScreen);
    }
};

}  // namespace

// One way of leaving the running game alone: what is touched, and the mishaps that the web meets
// meanwhile, none if left out.
struct Way {
    const char* what;
    std::vector<std::string> touches;
    std::deque<Mishap> mishaps;
};

// None of these ways gets as far as a new game, so the running one has to survive them all.
const Way kWays[] = {
    {"a game for one person is set up",
     {"Single player", "Start game", "New game", "Scenario: none", "Arab union", "Choose difficulty", "Sandbox",
      "Unlimited money - none", "All countries"}},
    {"its own scenario is edited",
     {"Single player", "Start game", "New game", "Scenario: none", "Custom scenario", "Alliances"}},
    {"people take their seats",
     {"Multiplayer", "Hot seat", "New game", "Human players", "2 human players", "Choose difficulty", "Normal",
      "Start game", "Choose country", "Italy"}},
    {"there is no connection", {"Multiplayer", "Online", "New game"}, {Mishap::Dropped}},
    {"an online world is set up",
     {"Multiplayer", "Online", "New game", "Create world", "Aggressiveness", "Cautious", "Scenario: none",
      "Arab union"}},
    {"an online world does not get its game", {"Multiplayer", "Online", "New game", "Continue", "Play", "Start game"}}};

// The parameters are an index into kWays and whether the program ends afterwards.
class RunningGameWaits : public RunningGame, public testing::WithParamInterface<std::tuple<std::size_t, bool>> {};

TEST_P(RunningGameWaits, UntilAnotherOneHasBegun)
{
    const auto [place, ended] = GetParam();
    const Way& way = kWays[place];
    SCOPED_TRACE(std::string(way.what) + (ended ? ", and the program ends" : ""));
    online.fillWorld({"Ann", "Ben"});
    begin();
    web.mishaps = way.mishaps;
    // A request whose path contains "create" is answered with "no", so the online world in the
    // last way never gets its game.
    web.meddle = [](const std::string& path, const WebFields&, std::string& body) {
        if (path.find("create") != path.npos) body = "no";
    };
    touchAll(way.touches);
    // Saved while the other setup is still half made: restart then has to find the running game in
    // a file that was written at that moment.
    SaveManager::Save();
    if (ended)
        restart();
    else
        leave();
    touchAll({"Single player", "Continue"});
    ASSERT_EQ(now(), popEnterGameMessage);
    EXPECT_EQ(game.X.Money, 777);
    EXPECT_EQ(game.gameScenario, kWorldWar);
    EXPECT_EQ(game.custom[Sandbox::kEconomyShare], kEconomyShare);
    // The first way chose unlimited money for all countries; none of that may stay behind.
    EXPECT_EQ(game.custom[Sandbox::kUnlimitedMoney], 0);
}

// Six ways, each with and without a restart, make twelve tests. A way added to kWays is taken in
// by itself.
INSTANTIATE_TEST_SUITE_P(While, RunningGameWaits,
                         testing::Combine(testing::Range<std::size_t>(0, std::size(kWays)), testing::Bool()));

TEST_F(RunningGame, GivesWayToOneThatHasBegun)
{
    for (const bool ended : {false, true}) {
        SCOPED_TRACE(ended ? "and the program ends" : "");
        // Begun again in each round, so the second one also has an old game to replace.
        begin();
        touchAll({"Single player", "Start game", "New game"});
        game.selectedCountryDone = kItaly;
        game.selectedDifficultyDone = 2;
        game.gameScenario = 0;
        touch("Start game");
        frames(5);
        ASSERT_EQ(now(), popEnterGameMessage);
        if (ended) restart();
        open(showGameStartScreen);
        touchAll({"Single player", "Continue"});
        EXPECT_EQ(game.X.PlayerID, kItaly);
        EXPECT_EQ(game.gameScenario, 0);
    }
}

TEST_F(RunningGame, GivesWayToThatOfAnOnlineWorldWhichIsNoGameToPlayAlone)
{
    online.fillWorld({"Ann", "Ben"});
    begin();
    touchAll({"Multiplayer", "Online", "New game", "Continue", "Play", "Start game"});
    // Makes sure that the online game has really begun; otherwise a missing "Continue" would prove
    // nothing.
    ASSERT_TRUE(isThere("Your turn")) << said();
    for (const bool ended : {false, true}) {
        if (ended) restart();
        open(showGameStartScreen);
        touch("Single player");
        EXPECT_FALSE(isThere("Continue"));
    }
}

TEST_F(RunningGame, OfSeveralPeopleWaitsToo)
{
    newGame({.type = GameType::kHotSeat});
    // The stored game has two players. Picking five in the form for a new one must not change what
    // the lobby shows.
    game.db->addHotSeatPlayersData({.hotSeatID = 1, .playersPlaying = 2, .playerTurn = 1, .gameTurnNumber = 7});
    open(showGameStartScreen);
    touchAll({"Multiplayer", "Hot seat", "New game", "Human players", "5 human players"});
    leave();
    touchAll({"Multiplayer", "Hot seat", "Continue that game"});
    EXPECT_EQ(now(), showGameMultiplayerLobby);
    EXPECT_TRUE(says("Human players: 2"));
}

TEST_F(RunningGame, LeavesNothingOnTheMapOnceItIsDeleted)
{
    begin();
    touchAll({"Single player", "Continue", "Close"});
    ASSERT_TRUE(game.relationsX.ID);
    // Cleared first, so that only the deletion can have set it again.
    game.updateMapUI = false;
    open(popClearGameCache);
    touch("Yes");
    EXPECT_FALSE(game.relationsX.ID);
    EXPECT_TRUE(game.updateMapUI);
}

TEST_F(RunningGame, BringsNoCustomScenarioToTheNextOne)
{
    newGame({.scenario = kCustomScenario});
    open(showGameStartScreen);
    // The backup is what "Load game" brings back further down.
    game.db->copyDataToBackupTables();
    touchAll({"Single player", "Start game", "New game"});
    leave();
    touchAll({"Single player", "Load game", "Yes"});
    EXPECT_EQ(game.gameScenario, kCustomScenario);
    // The loaded game has the custom scenario, but the form for the next one must start without
    // it.
    open(showGameStartScreen);
    touchAll({"Single player", "Start game", "New game"});
    EXPECT_TRUE(isThere("Scenario: none")) << said();
}
