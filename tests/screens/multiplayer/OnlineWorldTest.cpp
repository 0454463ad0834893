/*
 * Plays online worlds through the real screens against a test server, touching buttons and reading
 * what is said, and compares the result with the server's own record of the world. A usual test
 * makes a world, enters it as one player, lets mishaps befall the requests or changes the world
 * behind the player's back, and then runs frames so that requests can finish. The program's clock
 * and the server's clock are separate: waiting moves the first, and only adding to `server.now`
 * makes a turn late for the second. Seats are numbered from 1 in the rules of the game but from 0
 * in the server's vector.
 */
#include "online/Base64.h"
#include "online/CompressString.h"
#include "online/MCrypt.h"
#include "online/OnlineTest.h"
#include "platform/DataFolder.h"
#include "screens/ScreenKinds.h"
#include "screens/multiplayer/online/showGameMultiplayerOnlineGameLobby.h"
#include "screens/shell/popErrorShow.h"
#include "state/SaveText.h"

#include <gmock/gmock.h>

#include <iostream>
#include <random>
#include <set>

using testing::HasSubstr, testing::Not;
using enum ScreenName;

namespace {

constexpr auto kStart = showGameStartMultiPlayerOnlineScreen, kSeatsScreen = showGameMultiplayerOnlineCountriesSelect,
               kLobby = showGameMultiplayerOnlineGameLobby, kEnd = showGameMultiplayerOnlineEndLobby;

constexpr int kFramesOfRequests = 6;  // enough for several in a row

class OnlineWorld : public OnlineTest {
protected:
    /// On that player's device, from the online start screen into the newest own world.
    void continueAs(const std::string& name)
    {
        online.signIn(name);
        open(kStart);
        touch("Continue");
        touch("Play");
    }

    /// `mishaps` befall what is sent afterwards.
    void playTurn(std::deque<Mishap> mishaps = {})
    {
        // Opening the turn may send requests of its own, so the mishaps are set only after that
        // and meet what passing the turn sends. The assignment replaces the whole queue: without
        // an argument, mishaps set earlier are gone.
        touch("Your turn");
        touch("Close");
        web.mishaps = std::move(mishaps);
        touch("Pass turn");
        frames(kFramesOfRequests);
    }

    void wait(double seconds)
    {
        // The whole time goes by in a single frame, which sets off whatever was due. The short
        // frames after it let the requests that this started come to their end. `server.now` stays
        // as it is.
        scene.frame(seconds);
        frames(kFramesOfRequests);
    }

    // Seat 2 is `seats.at(1)`; a seat that the world does not have throws instead of reading past
    // the end.
    int idOf(const standin::World& world, int seat) { return world.seats.at(seat - 1).player; }

    // What others do on their devices while the player here is in a turn.

    void lookAs(const standin::World& world, int seat)
    {
        server.act(idOf(world, seat), "multiplayer_game_get_data", {{"worldID", std::to_string(world.id)}});
    }

    /// Gives the game as it is then.
    std::string uploadAs(const standin::World& world, int seat, int next, int month)
    {
        GameStateData played = readGame(CompressString::Decompress(world.payload));
        // The added score makes the upload differ from the game before it, so that comparing
        // payloads shows whose game the server holds. A second upload adds another 1000 and
        // differs from the first as well.
        played.tblCountry.find(world.seats[seat - 1].country)->Score += 1000;
        const std::string payload = CompressString::Compress(writeGame(played));
        server.act(idOf(world, seat), "multiplayer_game_update_data",
                   {{"worldID", std::to_string(world.id)},
                    {"playerTurn", std::to_string(next)},
                    {"gameTurnNumber", std::to_string(month)},
                    {"gameData", payload}});
        return payload;
    }
};

}  // namespace

TEST_F(OnlineWorld, ASignInThatFailedIsTriedAtTheNextVisitAndANewVersionIsToldOnce)
{
    // Only the player is chosen here; signing in is left to the start screen, whose first request
    // is then dropped. The second visit has to make up for it, and the third must send nothing and
    // show no pop-up again.
    online.switchTo("Ann");
    server.gameVersion = "5.0";
    web.mishaps = {Mishap::Dropped};
    open(kStart);
    frames(kFramesOfRequests);
    ASSERT_EQ(now(), popErrorShow);
    touch("Close");
    EXPECT_EQ(now(), showGameStartScreen);

    open(kStart);
    frames(kFramesOfRequests);
    EXPECT_TRUE(game.signedIn);
    EXPECT_EQ(now(), popUpdateGame);
    const int requests = web.requests;
    open(kStart);
    EXPECT_EQ(now(), kStart);
    EXPECT_EQ(web.requests, requests);
}

TEST_F(OnlineWorld, TheWayInAsksBeforeAGameIsLostAndTheCopyOfAWorldIsNoGameToPlayAlone)
{
    newGame();
    open(showGameStartMultiPlayerScreenNew);
    touch("Online");
    EXPECT_EQ(now(), popMultiplayerContinue);

    online.startWorld({"Ann", "Ben"});
    // Clears the game in memory while the database still holds the copy of the online world. That
    // copy alone must neither bring up "Continue" for a single player nor the question before
    // going online.
    game.reset();  // as after a restart
    ASSERT_GT(game.db->verifyPlayingGame(), 0);
    SaveManager::PlayerSettings().login = 5;
    open(showGameStartScreen);
    touch("Single player");
    EXPECT_FALSE(isThere("Continue"));
    open(showGameStartMultiPlayerScreenNew);
    touch("Online");
    EXPECT_EQ(now(), kStart);
}

TEST_F(OnlineWorld, TheFormAsksForWhatIsMissingAndMakesOneWorldAfterAnAbandonedSearch)
{
    online.signIn("Ann");
    game.db->deleteSandbox();  // the form begins with what an earlier game has left there
    open(kStart);
    for (const char* words : {"Join world", "Search worlds", "By number of players"}) touch(words);
    press(Key::Escape);
    press(Key::Escape);
    touch("Create world");

    // Each call presses "Create world" with one more thing missing, reads the refusal, closes it
    // and then makes the missing choice. The next call therefore meets the next gap, and the four
    // calls have to stand in the order in which the form checks its rows.
    const auto refusedUntil = [&](ErrorMessageCode code, const char* row, const char* choice) {
        touch("Create world");
        EXPECT_THAT(said(), HasSubstr(errorMessage(code)));
        for (const char* words : {"Close", row, choice}) touch(words);
    };
    refusedUntil(ErrorMessageCode::WrongNumberOfPlayers, "Human players", "3 human players");
    refusedUntil(ErrorMessageCode::NoAggressivenessChosen, "Aggressiveness", shown(Node::sandbox_11).c_str());
    refusedUntil(ErrorMessageCode::NoTurnTimeChosen, "Choose turn time", "24 hours");
    refusedUntil(ErrorMessageCode::NoWinConditionChosen, "Choose win condition", "5 countries");
    touch("Password");
    type("open up");
    touch("Set");

    // The reply to the first press is held back, so the second press falls into the waiting time.
    // When the reply comes, the form goes on to the seats, and the server must have made one world
    // and not two.
    web.mishaps = {Mishap::LateReply};
    touch("Create world");
    touch("Create world");
    web.deliverLate();
    frames();
    EXPECT_EQ(now(), kSeatsScreen);
    ASSERT_EQ(server.worlds.size(), 1u);
    const standin::World& world = server.worlds.begin()->second;
    // The 3 is the number of seats and follows from "3 human players". The others are the numbers
    // under which the world stores the aggressiveness, the turn time and the win condition chosen
    // above.
    EXPECT_THAT((std::vector<int>{static_cast<int>(world.seats.size()), world.aggressiveness, world.turnTime,
                                  world.winConditions}),
                testing::ElementsAre(3, 4, 11, 2));
    EXPECT_EQ(world.password, "open up");
}

TEST_F(OnlineWorld, EachCriterionFindsItsWorlds)
{
    server.addCrowd();
    online.signIn("Ann");
    open(kStart);
    touch("Join world");
    const std::string creatorOfThird = std::to_string(server.worlds.at(3).creator);
    struct Case {
        const char* criterion;
        std::string typed, choice;
        int world;
    };
    for (const Case& c :
         {Case{"By world ID", " +4 ", "Search", 4}, Case{"By player ID", creatorOfThird, "Search", 3},
          Case{"By number of players", "", "7 human players", 5}, Case{"By scenario", "", shown(Node::SCENARIO2), 2},
          Case{"By turn time", "", "5 minutes", 1}, Case{"By win condition", "", "Last player standing", 6}}) {
        SCOPED_TRACE(c.criterion);
        touch("Search worlds");
        touch(c.criterion);
        // Zero, a negative number, a number with a letter behind it and one too large for 32 bits
        // all have to keep "Search" away. The first case then shows that blanks and a plus sign do
        // no harm: " +4 " finds world 4.
        for (const char* noID : {"0", "-3", "4x", "99999999999"}) {
            type(noID);
            EXPECT_FALSE(isThere("Search"));
        }
        type(c.typed);
        touch(c.choice);
        EXPECT_THAT(said(), HasSubstr("World: " + std::to_string(c.world)));
        // Looks for the world after the wanted one, going round from 6 to 1, to show that the
        // search has left something out. For world 4 that is 5, for world 6 it is 1.
        EXPECT_THAT(said(), Not(HasSubstr("World: " + std::to_string(c.world % 6 + 1))));
    }

    // The last case of the loop has left world 6 in the list, so this joins that one, and its
    // password is the one typed below. New cases must keep a world with a password last.
    touch("Join");
    type("a guess");
    touch("Join");
    EXPECT_THAT(said(), HasSubstr("Wrong password."));
    touch("Close");
    touch("Join");
    type(server.worlds.at(6).password);
    touch("Join");
    EXPECT_EQ(now(), kSeatsScreen);
}

TEST_F(OnlineWorld, TheGameStartsOnlyWithTheSeatsAsTheServerHasThem)
{
    // A reference into the server's own map, not a copy: the test sees through it what the screens
    // have changed, and what it writes there is what the next reply contains.
    standin::World& world = server.worlds.at(online.fillWorld({"Ann", "Ben"}));
    const int ben = idOf(world, 2);
    const WebFields inWorld{{"worldID", std::to_string(world.id)}};
    continueAs("Ben");
    EXPECT_FALSE(isThere("Start game") || isThere("Remove player"));

    continueAs("Ann");
    // Ben goes while Ann's screen still shows him with a country. Her touch on "Start game" must
    // therefore end with the new seats on the screen and not with a game for two.
    ASSERT_EQ(server.act(ben, "multiplayer_world_leave", inWorld), 1);
    touch("Start game");
    EXPECT_EQ(now(), kSeatsScreen);
    EXPECT_FALSE(isThere("Start game"));

    // Ben is back, but with the same country as Ann. The screen fetches the seats by itself within
    // the 31 seconds and has to treat the second holder of a country as one who has none, which
    // also keeps "Start game" away.
    world.seats[1] = {ben, world.seats[0].country};
    wait(31);
    EXPECT_THAT(said(), HasSubstr("No country yet"));
    EXPECT_FALSE(isThere("Start game"));
    touch("Remove player");
    EXPECT_EQ(world.joined(), 1);
    EXPECT_THAT(said(), Not(HasSubstr("Ben")));
}

TEST_F(OnlineWorld, AGuestLearnsWhatHasBecomeOfCountrySeatAndWorld)
{
    standin::World& world = server.worlds.at(online.fillWorld({"Ann", "Ben"}, {.scenario = 6}));
    // Only the player is given, so Ben has a seat but no country. The copy is kept because it puts
    // him back on his seat later on.
    const standin::Chair bens{idOf(world, 2)};
    world.seats[1] = bens;
    continueAs("Ben");
    touch("Choose country");
    EXPECT_FALSE(isThere("Hungary") || isThere("France"));
    // Ann's seat gets country 22, Brazil, while Ben's list still offers it. His touch comes too
    // late and must be answered with the refusal.
    world.seats[0].country = 22;
    touch("Brazil");
    EXPECT_THAT(said(), HasSubstr("Another player has just taken this country."));
    touch("Close");

    world.seats[1] = {};
    touch("Refresh");
    EXPECT_THAT(said(), HasSubstr("You no longer have a seat"));

    world.seats[1] = bens;
    continueAs("Ben");
    // Destroys the world that `world` refers to, so the reference must not be used from here on.
    server.worlds.clear();
    wait(31);
    EXPECT_THAT(said(), HasSubstr(errorMessage(ErrorMessageCode::WorldNotFound)));
    touch("Close");
    EXPECT_EQ(now(), kStart);
}

TEST_F(OnlineWorld, AStartWhoseAnswerWasLostIsNotMadeTwice)
{
    const standin::World& world = server.worlds.at(online.fillWorld({"Ann", "Ben"}));
    continueAs("Ann");
    // Two requests go well and the third, the start itself, reaches the server, but its reply is
    // lost. Ann sees an error although the game exists. When she comes back, she must find that
    // game and not make another over it.
    web.mishaps = {Mishap::None, Mishap::None, Mishap::ReplyLost};
    touch("Start game");
    frames(200);
    EXPECT_EQ(now(), popErrorShow);
    const std::string first = world.payload;
    continueAs("Ann");
    EXPECT_TRUE(isThere("Your turn"));
    // Comparing inside `EXPECT_TRUE` keeps a failure from printing two whole packed games.
    EXPECT_TRUE(world.payload == first);
}

TEST_F(OnlineWorld, ATurnIsSentAgainUntilTheServerHasItAndCannotBePlayedTwice)
{
    const standin::World& world = server.worlds.at(online.startWorld({"Ann", "Ben"}));
    continueAs("Ben");
    EXPECT_FALSE(isThere("Your turn"));
    EXPECT_THAT(said(), HasSubstr("France - Playing now"));

    continueAs("Ann");
    // Passing the turn tries again at once after one failure, so the first two mishaps use up both
    // tries and the turn is kept. The third spoils the try in the first wait of 11 seconds, and
    // the one in the second wait gets through.
    playTurn({Mishap::Dropped, Mishap::HttpError, Mishap::Dropped});
    ASSERT_EQ(now(), kLobby) << "which goes on trying";
    EXPECT_THAT(said(), HasSubstr("It is kept"));
    EXPECT_FALSE(isThere("Your turn"));
    wait(11);
    EXPECT_EQ(world.playerTurn, 1);
    EXPECT_THAT(said(), HasSubstr("It is kept"));
    wait(11);
    EXPECT_EQ(world.playerTurn, 2);
    EXPECT_THAT(said(), HasSubstr("Brazil - Playing now"));

    // The program ends while the turn is on its way.
    continueAs("Ben");
    // The request is held up on its way, and Ben enters again before it arrives. The turn may
    // reach the server twice but must count once: from month 1, player 2, to month 2, player 1,
    // and no further.
    playTurn({Mishap::LateRequest});
    EXPECT_THAT(said(), Not(HasSubstr("Playing now")));
    continueAs("Ben");
    web.deliverLate();
    EXPECT_EQ(world.gameTurnNumber, 2);
    EXPECT_EQ(world.playerTurn, 1);
}

TEST_F(OnlineWorld, WhoWaitsSeesTheOwnTurnComeByRefreshingAlone)
{
    standin::World& world = server.worlds.at(online.startWorld({"Ann", "Ben"}));
    // Runs once with the screen reader off and once with it on, with the same result. In a minute
    // of waiting the lobby sends nothing by itself, so the turn given to Ben on the server shows
    // only after "Refresh", which then makes way for "Your turn".
    for (const bool spoken : {false, true}) {
        machine().reader->setOn(spoken);
        world.playerTurn = 1;
        continueAs("Ben");
        const int requests = web.requests;
        wait(60);
        EXPECT_EQ(web.requests, requests);
        world.playerTurn = 2;
        touch("Refresh");
        EXPECT_TRUE(isThere("Your turn"));
        EXPECT_FALSE(isThere("Refresh"));
    }
}

TEST_F(OnlineWorld, ATurnIsKeptThoughTheServerPacksTheGameAnewForEachDownload)
{
    const standin::World& world = server.worlds.at(online.startWorld({"Ann", "Ben"}));
    // Changes one byte of the packed game in each reply that carries one, counting up, so that no
    // two downloads are alike although the game inside is the same. A program that compared the
    // packed bytes would take its own starting point for somebody else's move and drop the turn.
    web.meddle = [downloads = 0](const std::string&, const WebFields&, std::string& body) mutable {
        constexpr std::string_view kBegin = R"("data":")";
        constexpr std::size_t kTimeOfPacking = 8;  // in the payload
        const std::size_t found = body.find(kBegin), begin = found + kBegin.size();
        // Other replies pass unchanged. `begin` is meaningless for them, as `npos` plus 8 wraps
        // round to 7, so this has to come before it is used.
        if (found == body.npos) return;
        const std::size_t size = body.find('"', begin) - begin;
        std::string payload = fromBase64(body.substr(begin, size));
        payload.at(kTimeOfPacking) = static_cast<char>(++downloads);
        body.replace(begin, size, toBase64(payload));
    };
    continueAs("Ann");
    playTurn({Mishap::Dropped});
    EXPECT_EQ(world.playerTurn, 2);
    EXPECT_THAT(said(), HasSubstr("Brazil - Playing now"));
}

TEST_F(OnlineWorld, ATurnThatAnEarlierVersionHasKeptIsSent)
{
    const standin::World& world = server.worlds.at(online.startWorld({"Ann", "Ben"}));
    // Builds by hand the file in which a kept turn lies: the digest of the game that the turn
    // began with, the numbers before and after it, eight statuses and the packed game. It needs
    // the payload of the started world and has to be there before Ann enters. Whoever changes the
    // format must go on reading this layout, or a turn kept before an update is lost.
    const std::string digest = toBase64(MCrypt::sha256(world.payload));
    const std::string from = "1\n1\n0\n0\n", to = "2\n1\n", statuses = "0\n0\n0\n0\n0\n0\n0\n0\n";
    writeWholeFile(dataFolder() / ("turn-" + std::to_string(idOf(world, 1)) + "-" + std::to_string(world.id)),
                   digest + '\n' + from + to + statuses + world.payload + '\n');
    continueAs("Ann");
    frames(kFramesOfRequests);
    EXPECT_EQ(world.playerTurn, 2);
    EXPECT_THAT(said(), HasSubstr("Brazil - Playing now"));
}

TEST_F(OnlineWorld, AServerThatTakesNoTurnIsToBlameAndLocksNobodyOut)
{
    standin::World& world = server.worlds.at(online.startWorld({"Ann", "Ben"}));
    for (const bool refuses : {true, false}) {
        SCOPED_TRACE(refuses);
        // `stored` is a copy of the world made before the turn. Each upload is undone with it
        // after the server has acted, and the answer is replaced by a refusal or by a success that
        // is not true. In both rounds the world therefore stays at Ann's turn.
        web.meddle = [&, refuses, stored = world](const std::string& path, const WebFields&, std::string& body) {
            if (path.find("update_data") == path.npos) return;
            world = stored;
            body = refuses ? R"({"success":2})" : R"({"success":1})";
        };
        continueAs("Ann");
        playTurn();
        EXPECT_THAT(said(), HasSubstr(errorMessage(ErrorMessageCode::ServerProblem)));
        touch("Close");
        // After an open refusal the turn can be played again at once. After a claimed success it
        // is not offered until Ann has left and entered again, when the server shows that it is
        // still hers.
        EXPECT_EQ(isThere("Your turn"), refuses);
        press(Key::Escape);
        touch("Continue");
        touch("Play");
        EXPECT_TRUE(isThere("Your turn"));
    }

    // The false success of the last round is still in force here. Two dropped requests keep the
    // turn, and the next try hears that the server has it although the world has not moved. The
    // player is told of the server's problem and the turn is no longer kept.
    playTurn({Mishap::Dropped, Mishap::Dropped});
    EXPECT_THAT(said(), HasSubstr("It is kept"));
    wait(11);
    EXPECT_THAT(said(), HasSubstr(errorMessage(ErrorMessageCode::ServerProblem)));
    touch("Close");
    EXPECT_THAT(said(), Not(HasSubstr("It is kept"))) << "the server has said that it has the turn";
}

TEST_F(OnlineWorld, TheClockRunsOnBehindAPopUpAndALateTurnIsToldAsSkipped)
{
    online.startWorld({"Ann", "Ben"});
    wait(1000);  // the clock is the turn's and not the program's
    continueAs("Ann");
    touch("Surrender");
    wait(100);
    touch("No");
    // 189 of the turn's 300 seconds are left, so the 100 that went by behind the question have
    // been counted. The 1000 seconds before Ann entered have not, as they alone would have used up
    // the turn.
    EXPECT_THAT(said(), HasSubstr("00:03:09"));
    EXPECT_FALSE(isThere("Refresh"));
    wait(200);
    EXPECT_THAT(said(), HasSubstr("00h:00m:00s"));
    EXPECT_TRUE(isThere("Refresh"));

    // The server's clock has stood still until now. Moving it past 300 seconds and letting seat 2
    // ask for the game makes the server skip Ann, while her own device still has the turn open.
    server.now += 301;
    ASSERT_EQ(server.act(game.seat[2].playerID, "multiplayer_game_get_data",
                         {{"worldID", std::to_string(game.world.worldID)}}),
              1);
    playTurn();
    EXPECT_THAT(said(), HasSubstr("it was skipped"));
    touch("Close");
    EXPECT_THAT(said(), HasSubstr("Turns skipped: 1"));
}

TEST_F(OnlineWorld, ATurnUndoesNothingThatOthersHaveDoneMeanwhile)
{
    struct Case {
        const char* what;
        std::vector<std::string> names;
        double secondsSeen;  // of the 300 that have gone by, where it was skipped
        // `player` is the seat that uploads during Ann's turn; `next` and `month` are where that
        // upload takes the world, and where it must still be after she has passed hers.
        int player, next, month;
        const char* told;
    };
    for (const Case& c : {
             Case{"the next player has ended the month", {"Ann", "Ben"}, 301, 2, 1, 2, "it was skipped"},
             Case{"the machine was asleep", {"Ann", "Ben"}, 1, 2, 1, 2, "it was skipped"},
             Case{"the next player has played within the month", {"Ann", "Ben", "Cy"}, 301, 2, 3, 1, "it was skipped"},
             Case{"it was played on another device", {"Ann", "Ben"}, 0, 1, 2, 1, "on another device"},
         }) {
        SCOPED_TRACE(c.what);
        server.worlds.clear();
        standin::World& world = server.worlds.at(online.startWorld(c.names));
        continueAs("Ann");
        touch("Your turn");
        touch("Close");
        // Zero stands for the case in which no time has run out: Ann's own seat has sent the turn
        // from elsewhere. In the others the server skips her, even where her device has noticed
        // just one second of the 301.
        if (c.secondsSeen > 0) {
            wait(c.secondsSeen);
            server.now += 301;
            lookAs(world, 2);
        }
        const std::string played = uploadAs(world, c.player, c.next, c.month);
        touch("Pass turn");
        frames(kFramesOfRequests);
        EXPECT_TRUE(world.payload == played);
        EXPECT_EQ(std::pair(world.gameTurnNumber, world.playerTurn), std::pair(c.month, c.next));
        EXPECT_THAT(said(), HasSubstr(c.told));
        touch("Close");
        // Ann can play on at once only where the upload gave the turn back to her, which is in the
        // two cases that end in month 2.
        EXPECT_EQ(isThere("Your turn"), c.next == 1);
    }
}

TEST_F(OnlineWorld, ALateTurnIsSkippedInAWorldOfTwoAsInAnyOther)
{
    for (const std::vector<std::string>& names : {std::vector<std::string>{"Ann", "Ben"}, {"Ann", "Ben", "Cy"}}) {
        for (const int seconds : {290, 310}) {  // of 300; the clock of the lobby has run out both times
            SCOPED_TRACE(names.size() * 1000 + seconds);
            const bool late = seconds > 300;
            server.worlds.clear();
            const standin::World& world = server.worlds.at(online.startWorld(names));
            const std::string before = world.payload;
            continueAs("Ann");
            touch("Your turn");
            touch("Close");
            wait(seconds);
            // Nobody else asks for the game in between, so the server has to judge the turn when
            // it arrives. At 290 seconds it is taken and the payload changes; at 310 the old
            // payload stays and seat 1 gets one skip. In both cases Ben is next.
            server.now += seconds;
            touch("Pass turn");
            frames(kFramesOfRequests);
            EXPECT_EQ(says("it was skipped"), late);
            EXPECT_EQ(world.payload == before, late);
            EXPECT_EQ(world.seats[0].skips, late ? 1 : 0);
            if (late) touch("Close");
            EXPECT_THAT(said(), HasSubstr("Brazil - Playing now"));
        }
    }
}

TEST_F(OnlineWorld, ATurnThatCameInLateAllTheSameDoesNotUndoTheNextOne)
{
    const standin::World& world = server.worlds.at(online.startWorld({"Ann", "Ben"}));
    uploadAs(world, 1, 2, 1);
    continueAs("Ben");
    touch("Your turn");
    touch("Close");
    // Ann's upload comes again while Ben plays. Turn and month are what they were when he began,
    // and only the stored game differs, by another 1000 points. That must not count as a move by
    // someone else: Ben's turn still goes out and ends the month.
    const std::string late = uploadAs(world, 1, 2, 1);
    touch("Pass turn");
    frames(kFramesOfRequests);
    EXPECT_FALSE(world.payload == late);
    EXPECT_EQ(world.gameTurnNumber, 2);
}

TEST_F(OnlineWorld, WhoLeavesWhileAnotherPlaysHasLeft)
{
    standin::World& world = server.worlds.at(online.startWorld({"Ann", "Ben", "Cy"}));
    const auto reportAs = [&](int seat, int status) {
        const std::string player = std::to_string(idOf(world, seat));
        server.act(
            idOf(world, seat), "multiplayer_game_update_player_status",
            {{"worldID", std::to_string(world.id)}, {"playerID", player}, {"playerStatus", std::to_string(status)}});
    };
    continueAs("Ann");
    touch("Your turn");
    touch("Close");
    // Ben gives up after Ann has loaded the game, so her copy still has him in it. Passing her
    // turn must neither set his status back nor give him the turn; it goes to Cy, who plays Japan.
    reportAs(2, SeatStatus::kOut);
    touch("Pass turn");
    frames(kFramesOfRequests);
    EXPECT_EQ(world.seats[1].status, SeatStatus::kOut);
    EXPECT_THAT(said(), HasSubstr("Japan - Playing now"));

    continueAs("Cy");
    touch("Your turn");
    touch("Close");
    const std::string last = world.payload;
    // With Ben out and Ann's draw reported, the world is over while Cy is still in a turn. Passing
    // it leads to the end, and the payload of before stays.
    reportAs(1, SeatStatus::kDraw);
    touch("Pass turn");
    frames(kFramesOfRequests);
    EXPECT_EQ(now(), kEnd);
    EXPECT_TRUE(world.payload == last);
}

TEST_F(OnlineWorld, ATurnIsSentAgainWhereverThePlayerIs)
{
    const standin::World& world = server.worlds.at(online.startWorld({"Ann", "Ben"}));
    continueAs("Ann");
    playTurn({Mishap::Dropped, Mishap::Dropped});
    EXPECT_THAT(said(), HasSubstr("It is kept"));
    press(Key::Escape);
    press(Key::Escape);
    // `newGame` puts a game for one player in place of the online one. Ann's ID is saved before it
    // and put back after it, so that the kept turn still has its player.
    const int ann = game.uID;
    newGame({.country = 22});
    game.uID = ann;
    const std::string alone = writeGame(SaveManager::game());
    // The first try from outside the lobby fails and the second succeeds. Neither may touch the
    // game that is now being played alone, which is compared as text, and once the turn is
    // delivered, 30 seconds pass without a request.
    web.mishaps = {Mishap::Dropped};
    wait(11);
    EXPECT_EQ(world.playerTurn, 1);
    EXPECT_GT(scene.secondsOfRest(), 5) << "the program sleeps until the next try";
    wait(11);
    EXPECT_EQ(world.playerTurn, 2);
    EXPECT_TRUE(writeGame(SaveManager::game()) == alone);
    const int requests = web.requests;
    wait(30);
    EXPECT_EQ(web.requests, requests);

    continueAs("Ben");
    playTurn({Mishap::Dropped, Mishap::Dropped});
    // The try falls due while Ben is among the messages. On his return the lobby must show the
    // turn as passed on, though it was not there when the answer came.
    touch("Messages");
    wait(11);
    EXPECT_EQ(world.playerTurn, 1);
    press(Key::Escape);
    frames(kFramesOfRequests);
    EXPECT_THAT(said(), HasSubstr("France - Playing now"));
}

TEST_F(OnlineWorld, AnAnswerToATryFromElsewhereForgetsNoLaterTurn)
{
    const standin::World& world = server.worlds.at(online.startWorld({"Ann", "Ben"}));
    continueAs("Ann");
    playTurn({Mishap::Dropped, Mishap::Dropped});
    press(Key::Escape);
    // A new try takes two requests. Both reach the server, so the turn passes to Ben, but the
    // reply to the second is held back and Ann's device does not learn of it yet.
    web.mishaps = {Mishap::None, Mishap::LateReply};
    wait(11);
    EXPECT_EQ(world.playerTurn, 2);
    uploadAs(world, 2, 1, 2);

    touch("Continue");
    touch("Play");
    playTurn({Mishap::Dropped, Mishap::Dropped});
    // Ann's turn of month 2 is kept by now, and the answer that arrives belongs to the one of
    // month 1. If it cleared the kept turn, the next try would have nothing to send and the world
    // would stay at month 2, player 1, instead of reaching player 2.
    web.deliverLate();
    frames(kFramesOfRequests);
    wait(11);
    EXPECT_EQ(std::pair(world.gameTurnNumber, world.playerTurn), std::pair(2, 2));
}

TEST_F(OnlineWorld, AFallenPlayerPassesTheTurnOnAndTheLastOneWinsThoughTheReportFailsOnce)
{
    const standin::World& world =
        server.worlds.at(online.startWorld({"Ann", "Ben"}, {.winConditions = OnlineWinCondition::kLastPlayer}));
    continueAs("Ann");
    // Loads Ann's country into `X`, takes its last civilians and writes it back. Without the last
    // of the three calls the change would not reach the game that is sent.
    game.getPlayingCountryDataX(58);
    game.X.Civilians = 0;
    game.updatePlayerCountryDataX();
    // The first two requests deliver the turn and the third, the report of her fall, is dropped.
    // The lobby has to repeat it by itself; only then is Ben the winner and the world at its end.
    playTurn({Mishap::None, Mishap::None, Mishap::Dropped});
    touch("Close");
    EXPECT_EQ(now(), kLobby);
    wait(11);
    EXPECT_EQ(now(), kEnd);
    EXPECT_EQ(world.winner, idOf(world, 2));
    EXPECT_THAT(said(), HasSubstr("Country: Brazil - Victory"));
    EXPECT_THAT(said(), HasSubstr("Country: France - Defeat"));
}

TEST_F(OnlineWorld, ASeatLostInTheMonthIsReportedAfterTheTurn)
{
    const standin::World& world = server.worlds.at(online.startWorld({"Ann", "Ben", "Cy"}));
    continueAs("Ann");
    touch("Your turn");
    // Hands the turn on directly instead of touching "Pass turn": player 2 is next, and seat 3 is
    // named as lost in the month. The server must learn both, the turn and the status.
    game.playerTurn = 2;
    deliverTurn({3});
    frames(kFramesOfRequests);
    EXPECT_EQ(world.playerTurn, 2);
    EXPECT_EQ(world.seats[2].status, SeatStatus::kOut);
    EXPECT_THAT(said(), HasSubstr("Japan - Defeat"));
}

TEST_F(OnlineWorld, TheMovesOfATurnAreNotDroppedWithoutAQuestion)
{
    online.startWorld({"Ann", "Ben"});
    continueAs("Ann");
    touch("Your turn");
    touch("Close");
    press(Key::Escape);
    EXPECT_THAT(said(), HasSubstr("undone"));
    touch("No");
    EXPECT_EQ(now(), showGameMainScreen);

    open(menuSelectMain);
    touch("Game settings");
    EXPECT_THAT(said(), HasSubstr("undone"));
    // The question alone gives nothing up; the turn is Ann's until she says yes.
    EXPECT_TRUE(Online::isOwnTurn());
    touch("Yes");
    EXPECT_EQ(now(), showGameSettings);
}

TEST_F(OnlineWorld, ASurrenderThatFailedLeavesThePlayerInTheGame)
{
    online.startWorld({"Ann", "Ben"});
    continueAs("Ann");
    touch("Surrender");
    // Set between the question and the "Yes", so that it meets the report of the surrender. The
    // server has then heard nothing, and Ann must find her turn on entering again.
    web.mishaps = {Mishap::Dropped};
    touch("Yes");
    for (const char* words : {"Close", "Continue", "Play"}) touch(words);
    EXPECT_TRUE(isThere("Your turn"));
}

TEST_F(OnlineWorld, TheNewestWorldOfTheHistoryEarnsAnAchievementAndShowsItsStandings)
{
    server.addCrowd();
    const int worldID = online.startWorld({"Ann", "Ben", "Cy", "Di"});
    ASSERT_TRUE(finish(Online::reportStatus(worldID, game.uID, SeatStatus::kWinner, 3)));
    open(kStart);
    touch("History");
    EXPECT_THAT(said(), HasSubstr("Finished worlds: 8"));
    EXPECT_THAT(machine().games->reported, testing::ElementsAre(9));

    touch("World: " + std::to_string(worldID) + " - Victory");
    EXPECT_THAT(said(), HasSubstr("Country: France - Victory Countries held 4"));
    // The standings lead back to the list that has been fetched already, without asking the server
    // again.
    const int requests = web.requests;
    press(Key::Escape);
    EXPECT_EQ(now(), showGameMultiplayerOnlineHistoryLobby);
    EXPECT_EQ(web.requests, requests);
}

TEST_F(OnlineWorld, WritingAMessageOpensNoWayIntoAnotherPlayersTurn)
{
    online.startWorld({"Ann", "Ben"});
    continueAs("Ben");
    touch("Send message");
    // Switches straight to a screen of the game while it is Ben's turn to wait. The screen may
    // appear, but its menu has to stay hidden, and two presses of Escape must lead back to the
    // lobby.
    switchScreen(menuSelectCountry);
    EXPECT_FALSE(dynamic_cast<StageScreen&>(*screens.current()).menu.visible);
    for (int presses = 0; presses < 2; ++presses) press(Key::Escape);
    EXPECT_EQ(now(), kLobby);
}

// Plays whole worlds while requests fail at random, once for each setting of `server.wary`. Three
// things must hold throughout: no turn is offered for play twice, the world does not go back, and
// in the end all players have the same game.
TEST_F(OnlineWorld, AllEndWithTheSameWorldThoughOneRequestInFiveFails)
{
    const auto [names, months] = stormOf(2);
    for (const bool wary : {false, true}) {
        server.wary = wary;
        const standin::World& world =
            server.worlds.at(online.startWorld(names, {.winConditions = OnlineWinCondition::kWholeWorld}));

        // The fixed seed gives the same course on each run, so a failure can be repeated. An
        // additional call of `chance()` changes everything that follows it.
        std::mt19937 chance(5);
        std::set<std::pair<int, int>> played;
        // Stopping at the first failure also keeps a world that no longer moves from holding the
        // loop for ever.
        while (world.gameTurnNumber <= months && !HasFailure()) {
            const std::pair before{world.gameTurnNumber, world.playerTurn};
            // Mostly the player whose turn it is comes; one visit in four is by a player drawn at
            // random, who may have to wait or may be the same one.
            online.signIn(names[chance() % 4 == 0 ? chance() % names.size() : world.playerTurn - 1]);
            open(kStart);
            while (web.mishaps.size() < 8)
                web.mishaps.push_back(chance() % 5 == 0 ? anyMishap(chance()) : Mishap::None);
            touch("Continue");
            if (isThere("Play")) touch("Play");
            frames(kFramesOfRequests);
            if (isThere("Your turn")) {
                EXPECT_TRUE(played.emplace(game.gameTurnNumber, game.playerTurn).second) << "played twice";
                // `playTurn` replaces the queue, so it is handed what is left of it. With the
                // default argument no turn would meet a mishap.
                playTurn(web.mishaps);
                if (chance() % 2 == 0) {  // else the program ends here
                    if (isThere("Close")) touch("Close");
                    wait(11);
                }
            }
            web.mishaps.clear();
            open(showGameCreditScreen);
            // What is held up arrives in about one round in six and piles up until then, so old
            // requests and replies can come in several turns later.
            if (chance() % 6 == 0) web.deliverLate();
            // Pairs compare the month first and then the player: from month 1, player 2, to month
            // 2, player 1, is a step forward.
            EXPECT_GE(std::pair(world.gameTurnNumber, world.playerTurn), before);
        }
        web.deliverLate();

        // The set keeps equal texts once, so a size of 1 means that every player's device has
        // loaded the same game, at the month after the last one played.
        std::set<std::string> games;
        for (const std::string& name : names) {
            continueAs(name);
            frames(kFramesOfRequests);
            EXPECT_EQ(game.gameTurnNumber, months + 1);
            games.insert(writeGame(SaveManager::game()));
        }
        EXPECT_EQ(games.size(), 1U);
        std::cout << played.size() << " turns, " << web.requests << " requests\n";
    }
}
