#include "actions/Independence.h"
#include "online/CompressString.h"
#include "online/OnlineTest.h"
#include "platform/DataFolder.h"
#include "state/SaveText.h"
#include "turn/PassTurnProcess.h"

#include <random>

using namespace Online;

namespace {

class OnlineGame : public OnlineTest {
protected:
    // Leaves the first player signed in and due to play, so a test may call play() straight after
    // it.
    void begin(const std::vector<std::string>& names = {"Ann", "Ben"}) { world = online.startWorld(names); }

    /// Starts the program on that player's device and fetches the game.
    Answer<Download> comeBack(const std::string& name)
    {
        online.signIn(name);
        // The download also sends a played turn that the device still keeps, so coming back can
        // move the server on.
        return finish(downloadGame(world));
    }

    // An ASSERT that fails in here leaves only this helper; the calling test goes on.
    void play()
    {
        ASSERT_TRUE(isOwnTurn());
        game.getPlayingCountryData();
        PassTurnProcess turn;
        turn.setActive(true);
        while (turn.progress() < PassTurnProcess::kDone) frames();
    }

    void playAndSend(const std::string& name)
    {
        ASSERT_TRUE(comeBack(name));
        play();
        ASSERT_TRUE(finish(uploadTurn()));
    }

    standin::World& stored() { return server.worlds.at(world); }
    // Pairs compare by month first, so (1, 2) lies before (2, 1) and progress can be checked with
    // one comparison.
    std::pair<int, int> monthAndSeat() { return {stored().gameTurnNumber, stored().playerTurn}; }

    int world = 0;
};

}  // namespace

TEST_F(OnlineGame, GoesRoundAndOnlyToWhoseTurnItIs)
{
    begin();
    ASSERT_TRUE(comeBack("Ben"));
    EXPECT_FALSE(isOwnTurn());
    // An upload out of turn is refused on the device, so the number of requests must not change.
    const int requests = web.requests;
    EXPECT_FALSE(finish(uploadTurn()));
    EXPECT_EQ(web.requests, requests);

    playAndSend("Ann");
    EXPECT_FALSE(isOwnTurn());
    EXPECT_FALSE(finish(uploadTurn())) << "once is enough";
    playAndSend("Ben");
    ASSERT_TRUE(comeBack("Ann"));
    EXPECT_TRUE(isOwnTurn());
    EXPECT_EQ(game.gameTurnNumber, 2);
    EXPECT_EQ(game.gamePlayTime, 300);
    EXPECT_LT(stored().payload.size(), 100'000U);
}

TEST_F(OnlineGame, AFallenSeatComesBackWithItsCountryButNotOneThatSurrendered)
{
    begin({"Ann", "Ben", "Cy", "Di"});
    ASSERT_TRUE(comeBack("Di"));
    ASSERT_TRUE(finish(reportStatus(world, game.uID, SeatStatus::kOut, 0)));
    // The server's seats count from 0 and the game's from 1: seats[2] is Cy, game.seat[3], and
    // seats[3] is Di.
    const int ofCy = stored().seats[2].country;
    // Ann's turn empties Cy's country and must put the seat out; Ben's turn, played on that
    // result, frees the country and must bring the seat back.
    for (const auto& [name, status] :
         {std::pair<const char*, int>{"Ann", SeatStatus::kOut}, {"Ben", SeatStatus::kPlaying}}) {
        ASSERT_TRUE(comeBack(name));
        if (status == SeatStatus::kPlaying) {
            Independence::freeCountry(game.seat[2].countrySelect, ofCy, Independence::FreedBy::UnitedNations);
        } else {
            game.getPlayingCountryDataX(ofCy);
            game.X.Civilians = 0;
            game.updatePlayerCountryDataX();
        }
        game.seat[4].playerStatus = SeatStatus::kPlaying;  // as if Di had surrendered since the download
        play();
        ASSERT_TRUE(finish(uploadTurn()));
        EXPECT_EQ(stored().seats[2].status, status);
        EXPECT_EQ(stored().seats[3].status, SeatStatus::kOut);
    }
}

TEST_F(OnlineGame, APlayedTurnOutlivesTheConnectionAndTheProgram)
{
    begin();
    play();
    const std::string played = writeGame(SaveManager::game());
    // The upload fails at its first request. The download gets one request through and fails at
    // the next, so neither call confirms the turn.
    web.mishaps = {Mishap::Dropped, Mishap::None, Mishap::HttpError};
    EXPECT_EQ(finish(uploadTurn()).failure, Failure::NoConnection);
    EXPECT_EQ(finish(downloadGame(world)).failure, Failure::BadReply);
    EXPECT_FALSE(isOwnTurn());

    const Answer<Download> answer = comeBack("Ann");
    ASSERT_TRUE(answer);
    EXPECT_FALSE(answer.value.turnWasLost);
    EXPECT_EQ(monthAndSeat(), std::pair(1, 2));
    EXPECT_TRUE(writeGame(SaveManager::game()) == played);
}

TEST_F(OnlineGame, ATurnThatTheDiskDoesNotTakeIsStillSent)
{
    begin();
    play();
    // A directory with the name of the file to be written makes the write fail, so the turn is
    // held in memory only.
    const auto inTheWay = dataFolder() / ("turn-" + std::to_string(game.uID) + '-' + std::to_string(world) + ".new");
    std::filesystem::create_directory(inTheWay);
    web.mishaps = {Mishap::Dropped};
    EXPECT_FALSE(finish(uploadTurn()));
    std::filesystem::remove(inTheWay);
    // There is no new sign-in before this download, as only the running program still has the
    // turn.
    EXPECT_TRUE(finish(downloadGame(world)));
    EXPECT_EQ(monthAndSeat(), std::pair(1, 2));
}

TEST_F(OnlineGame, ATurnThatIsBeingSentIsNotSentTwice)
{
    int uploads = 0;
    web.meddle = [&](const std::string& path, const WebFields&, std::string&) {
        uploads += path.find("update_data") != path.npos;
    };
    // An upload looks at the stored game before it sends, so the first mishap hits the look and
    // the second the sending. In the third case the sending is dropped after a late look, which
    // leaves the turn to the second sender.
    for (const std::deque<Mishap>& mishaps :
         {std::deque{Mishap::LateReply}, {Mishap::None, Mishap::LateRequest}, {Mishap::LateReply, Mishap::Dropped}}) {
        SCOPED_TRACE(uploads);
        begin();
        play();
        web.mishaps = mishaps;
        std::optional<Request<>> first = uploadTurn();
        first->over(0);
        Request<> closing = sendKeptTurn(world);
        // The second sender must wait while the first is unfinished; delivering the late traffic
        // lets the first one end.
        while (!first->over(0)) {
            EXPECT_FALSE(closing.over(0));
            web.deliverLate();
        }
        first.reset();
        finish(std::move(closing));
        EXPECT_EQ(monthAndSeat(), std::pair(1, 2));
    }
    EXPECT_EQ(uploads, 3);
}

TEST_F(OnlineGame, ATurnWhoseAnswerWasLostIsNotSentOverLaterOnes)
{
    begin();
    playAndSend("Ann");
    ASSERT_TRUE(comeBack("Ben"));
    play();
    // The look succeeds and the turn is stored, but its answer is lost, so Ben's device holds it
    // as unconfirmed. The server stands at (2, 1), and Ann's next turn takes it to (2, 2): Ben's
    // seat again, a month later.
    web.mishaps = {Mishap::None, Mishap::ReplyLost};
    EXPECT_FALSE(finish(uploadTurn()));
    playAndSend("Ann");

    web.meddle = [](const std::string& path, const WebFields&, std::string&) {
        EXPECT_EQ(path.find("update_data"), path.npos) << "another server might take it for Ben's next turn";
    };
    ASSERT_TRUE(comeBack("Ben"));
    EXPECT_TRUE(isOwnTurn());
    EXPECT_EQ(monthAndSeat(), std::pair(2, 2));
}

TEST_F(OnlineGame, ATurnThatComesTooLateIsToldAndTheMonthStillPasses)
{
    begin();
    playAndSend("Ann");
    ASSERT_TRUE(comeBack("Ben"));
    play();
    web.mishaps = {Mishap::Dropped};
    EXPECT_FALSE(finish(uploadTurn()));
    // This takes the clock past the limit for Ben's turn, so he is skipped before his kept turn
    // arrives.
    server.now += 300;
    EXPECT_TRUE(finish(downloadGame(world)).value.turnWasLost);
    EXPECT_EQ(game.seat[2].playerSkips, 1);
    playAndSend("Ann");
    EXPECT_EQ(monthAndSeat(), std::pair(2, 2));
}

TEST_F(OnlineGame, ALateTurnIsToldAlsoWhenTheNextPlayerHasPlayedMeanwhile)
{
    begin();
    play();
    web.mishaps = {Mishap::Dropped};
    EXPECT_FALSE(finish(uploadTurn()));
    server.now += 300;
    playAndSend("Ben");
    EXPECT_TRUE(comeBack("Ann").value.turnWasLost);
    EXPECT_TRUE(isOwnTurn());
}

TEST_F(OnlineGame, SkippedTurnsThatComeFullCircleLockNobodyOut)
{
    const auto timeRunsOut = [this] {
        server.now += 300;
        return finish(downloadGame(world));
    };
    begin();
    playAndSend("Ann");
    ASSERT_TRUE(timeRunsOut());
    play();
    web.mishaps = {Mishap::Dropped};
    EXPECT_FALSE(finish(uploadTurn()));
    // Ann's second turn is lost, and then Ben is skipped too, which brings the game round to her
    // seat again.
    EXPECT_TRUE(timeRunsOut().value.turnWasLost);
    EXPECT_TRUE(timeRunsOut()) << "the same game, month and seat as before, and yet not an older one";
    EXPECT_TRUE(isOwnTurn());
}

TEST_F(OnlineGame, IsNeverReplacedByAnEmptyDamagedOrOlderOne)
{
    begin();
    // Whole records are copied: the start at (1, 1), the game after a round at (2, 1), then the
    // current one at (2, 2) with four unusable payloads and last with another world's id.
    std::vector<standin::World> earlier{stored()};
    playAndSend("Ann");
    playAndSend("Ben");
    earlier.push_back(stored());
    playAndSend("Ann");
    for (const std::string& payload : {CompressString::Compress("{}"), CompressString::Compress("rubbish"),
                                       stored().payload.substr(0, 4000), std::string("?")}) {
        earlier.push_back(stored());
        earlier.back().payload = payload;
    }
    earlier.push_back(stored());
    earlier.back().id = world + 1;

    const std::string held = writeGame(SaveManager::game());
    for (const standin::World& wrong : earlier) {
        SCOPED_TRACE(&wrong - earlier.data());
        stored() = wrong;
        // Marks the record: had anything of a refused one been taken over, gameScenario would be
        // 13.
        stored().scenario = 13;
        EXPECT_EQ(finish(downloadGame(world)).failure, Failure::BadReply);
        EXPECT_EQ(game.gameScenario, 0);
        EXPECT_TRUE(writeGame(SaveManager::game()) == held);
        EXPECT_FALSE(isOwnTurn());
    }
}

TEST_F(OnlineGame, BringsNoNamesForTheSearchButTheDevicesOwn)
{
    begin();
    GameStateData bloated = readGame(CompressString::Decompress(stored().payload));
    for (int id = 1; id <= kCountries; ++id) bloated.tblCountriesOrder.add({7, id, std::string(1000, 'a')});
    stored().payload = CompressString::Compress(writeGame(bloated));
    ASSERT_TRUE(comeBack("Ann"));
    EXPECT_EQ(SaveManager::game().tblCountriesOrder.count(), kCountries);
    EXPECT_EQ(SaveManager::game().tblCountriesOrder.rows().front()->countryName, "Afghanistan");
}

TEST_F(OnlineGame, EveryTurnCountsOnceThoughOneRequestInFiveFails)
{
    const auto [names, months] = stormOf(3);
    for (const bool wary : {false, true}) {
        server.wary = wary;
        begin(names);
        // The fixed seed repeats the same draws on each run, so a failure can be reproduced.
        std::mt19937 chance(3);
        std::set<std::pair<int, int>> played;
        // HasFailure() ends a broken run that might otherwise not reach the last month.
        while (stored().gameTurnNumber <= months && !HasFailure()) {
            const std::pair before = monthAndSeat();
            online.signIn(names[chance() % 4 == 0 ? chance() % names.size() : stored().playerTurn - 1]);
            while (web.mishaps.size() < 6) {
                const bool fails = chance() % 5 == 0;
                web.mishaps.push_back(fails ? anyMishap(chance()) : Mishap::None);
            }
            if (finish(downloadGame(world)) && isOwnTurn()) {
                EXPECT_TRUE(played.emplace(game.gameTurnNumber, game.playerTurn).second) << "played twice";
                play();
                Request<> upload = uploadTurn();
                if (chance() % 10 != 0) finish(upload);  // else the program is killed here
            }
            // Leftover mishaps must not hit the next sign-in, which comes before new ones are
            // drawn.
            web.mishaps.clear();
            if (chance() % 6 == 0) web.deliverLate();
            EXPECT_GE(monthAndSeat(), before);
        }
        // Late traffic has to arrive before the final state is judged; then every device must hold
        // the same saved text.
        web.deliverLate();

        EXPECT_LT(stored().payload.size(), 100'000U);
        std::set<std::string> worlds;
        for (const std::string& name : names) {
            ASSERT_TRUE(comeBack(name));
            worlds.insert(writeGame(SaveManager::game()));
        }
        EXPECT_EQ(worlds.size(), 1U);
        EXPECT_EQ(game.gameTurnNumber, months + 1);
        std::cout << played.size() << " turns, " << web.requests << " requests, " << stored().payload.size()
                  << " bytes\n";
    }
}
