// Two processes play a world through the screens, over HTTP, and know of each other only what the server tells. The
// program starts itself for each of them, with one of the disabled tests as that player's part.

#include "Rehearsal.h"
#include "app/QtWeb.h"
#include "screens/TouchScreen.h"

#include <QCoreApplication>
#include <QDeadlineTimer>
#include <QProcess>
#include <QThread>
#include <gmock/gmock.h>

using testing::HasSubstr;
using enum ScreenName;

namespace {

constexpr int kPatienceMilliseconds = 100'000;
constexpr int kFrameMilliseconds = 4;
constexpr int kMonthsPlayed = 2;

// One player's side, run in a process of its own. The constructor goes as far as the Online
// screen, and each test below then strings the steps together. A failed step throws, which ends
// the test at once and puts the text on the screen into the output that play() reads.
class OnePlayer : public TouchScreen {
protected:
    OnePlayer()
    {
        machine().web = std::make_unique<QtWeb>();
        frames(5);
        go({"Multiplayer", "Online"});
    }
    ~OnePlayer() override { machine() = {}; }

    /// Touches one after the other, and waits for the server and the waiting panels.
    void go(std::initializer_list<std::string> touches)
    {
        for (const std::string& words : touches) {
            touch(words);
            while (says(shown(Node::online_waiting)) || now() == showGameStartNewLoading || now() == showGamePassTurn) {
                QThread::msleep(kFrameMilliseconds);  // a request's patience runs on the scene's clock
                QCoreApplication::processEvents();
                // This gives 0.004 seconds. Divided by a whole 1000 it would be 0, and the scene's
                // clock would stand still.
                scene.frame(kFrameMilliseconds / 1000.0);
            }
            // A failed EXPECT does not end a test by itself, so it is turned into an exception
            // here.
            if (HasFailure() || now() == popErrorShow) throw std::runtime_error("after " + words + ":\n" + said());
        }
    }

    template <class Done, class Look>
    void until(Done done, Look look)
    {
        while (!done()) {
            if (deadline_.hasExpired()) throw std::runtime_error("waited in vain:\n" + said());
            QThread::msleep(50);
            look();
        }
    }

    void createWorld(const std::string& winCondition)
    {
        go({"Create world", "Human players", "2 human players", "Aggressiveness", shown(Node::sandbox_8),
            "Choose turn time", "30 minutes", "Choose win condition", winCondition, "Password"});
        type(kPassword);
        go({"Set", "Create world", "Choose country", "France"});
        until([&] { return isThere("Start game"); }, [&] { go({"Refresh"}); });
        go({"Start game"});
    }

    void joinWorld()
    {
        // Used for the first look and for each later one, as the other process may not have
        // created its world yet.
        const auto search = [&] { go({"Search worlds", "By number of players", "2 human players"}); };
        go({"Join world"});
        search();
        until([&] { return isThere("Join"); }, search);
        go({"Join"});
        type(kPassword);
        go({"Join", "Choose country", "Brazil"});
        until([&] { return now() == showGameMultiplayerOnlineGameLobby; }, [&] { go({"Refresh"}); });
    }

    void awaitTurn()
    {
        until([&] { return isThere("Your turn"); }, [&] { go({"Refresh"}); });
    }

    void playMonths()
    {
        for (int month = 1; month <= kMonthsPlayed; ++month) {
            awaitTurn();
            // The number counts rounds and not single turns: both players find 1 at their first
            // turn and 2 at their second.
            EXPECT_EQ(game.gameTurnNumber, month);
            go({"Your turn", "Close"});
            EXPECT_EQ(game.X.PlayerID, game.seat[1].playerID == game.uID ? 58 : 22);
            EXPECT_EQ(game.X.TurnPass, month);
            go({"Pass turn"});
        }
    }

    /// The first one's turn comes only after the second one's last.
    void playAndSurrender()
    {
        // After months 1 and 2, the turn that is given up is this player's third.
        playMonths();
        awaitTurn();
        go({"Surrender", "Yes"});
    }

    /// Of the two players, once the history has their world.
    void expectResults(const std::string& own, const std::string& first, const std::string& second)
    {
        // For world 7 and a draw the row reads "World: 7 - Draw".
        const std::string row = "World: " + std::to_string(game.world.worldID) + " - " + own;
        go({"History"});
        // The history is left and opened again each time, as its list may not have the result at
        // first.
        until([&] { return isThere(row); }, [&] { press(Key::Escape), go({"History"}); });
        go({row});
        EXPECT_THAT(said(), HasSubstr("Country: France - " + first));
        EXPECT_THAT(said(), HasSubstr("Country: Brazil - " + second));
    }

private:
    // The plus, the equals sign, the ampersand, the spaces and the accented letter all have to be
    // escaped in a form.
    static constexpr const char* kPassword = "a+b = é&";
    // Starts with the fixture and is shared by all waits of a test, not set anew for each.
    QDeadlineTimer deadline_{kPatienceMilliseconds};
};

void play(const std::string& firstPart, const std::string& secondPart)
{
    const standin::Rehearsal keys;
    QProcess server;
    server.start(CORVANTH_STAND_IN, QStringList());
    ASSERT_TRUE(server.waitForReadyRead());
    // Set before the players start, as a child process inherits the environment it is started
    // with. The server prints its address as its first line.
    qputenv("CORVANTH_SERVER", server.readLine().trimmed());

    QProcess first, second;
    const auto begin = [](QProcess& player, const std::string& part) {
        player.setProcessChannelMode(QProcess::MergedChannels);
        player.start(QCoreApplication::applicationFilePath(),
                     {"--gtest_also_run_disabled_tests", ("--gtest_filter=OnePlayer.DISABLED_" + part).c_str()});
    };
    begin(first, firstPart);
    begin(second, secondPart);
    const auto runs = [](QProcess& player) {
        // waitForFinished() also gives false for a process that has already ended, so the state is
        // asked first. Its 50 milliseconds keep the loop below from spinning.
        return player.state() != QProcess::NotRunning && !player.waitForFinished(50);
    };
    const auto failed = [&](QProcess& player) { return !runs(player) && player.exitCode() != 0; };
    const QDeadlineTimer deadline(kPatienceMilliseconds + 10'000);  // they give up first, and say where
    // Ends as soon as one player fails, for the other would then wait in vain until its own
    // deadline.
    while ((runs(first) || runs(second)) && !failed(first) && !failed(second) && !deadline.hasExpired()) {}
    for (QProcess* player : {&first, &second}) {
        player->kill();
        player->waitForFinished();
        EXPECT_EQ(player->exitCode(), 0);
        // A filter that matches no test also exits with 0, so the output must show that one was
        // run.
        EXPECT_THAT(player->readAll().toStdString(), HasSubstr("[  PASSED  ] 1 test"));
    }
    server.kill();
    server.waitForFinished();
}

}  // namespace

TEST_F(OnePlayer, DISABLED_Loses)
{
    createWorld("Last player standing");
    playAndSurrender();
    expectResults("Defeat", "Defeat", "Victory");
}

TEST_F(OnePlayer, DISABLED_Wins)
{
    joinWorld();
    playMonths();
    until([&] { return now() == showGameMultiplayerOnlineEndLobby; }, [&] { go({"Refresh"}); });
    EXPECT_THAT(said(), HasSubstr("Country: Brazil - Victory Final score"));
    press(Key::Escape);
    expectResults("Victory", "Defeat", "Victory");
}

TEST_F(OnePlayer, DISABLED_GivesUp)
{
    createWorld("3 countries");
    playAndSurrender();
    expectResults("Draw", "Draw", "Draw");
}

TEST_F(OnePlayer, DISABLED_CallsADraw)
{
    joinWorld();
    playMonths();
    until([&] { return isThere("End game"); }, [&] { go({"Refresh"}); });
    EXPECT_FALSE(isThere("Surrender"));
    go({"End game", "Yes"});
    EXPECT_THAT(said(), HasSubstr("Country: Brazil - Draw Final score"));
    press(Key::Escape);
    expectResults("Draw", "Draw", "Draw");
}

// The names complete "OnePlayer.DISABLED_" in the filter, so they have to change together with the
// names of those tests.
TEST(TwoPlayers, PlayAWorldToAWin) { play("Loses", "Wins"); }
TEST(TwoPlayers, PlayAWorldToADraw) { play("GivesUp", "CallsADraw"); }
