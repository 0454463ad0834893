/*
 * Checks how a screen deals with the requests it sends: a press that repeats one, a reply that
 * comes after leaving, failures, and lookups in passing. A bare screen stands in front of the test
 * server and writes each answer into a vector, so that a test sees which answers arrived and in
 * what order. Requests finish only while frames run, so what a test expects of a request right
 * after sending it is that it waits.
 */
#include "screens/multiplayer/OnlineScreen.h"
#include "online/OnlineTest.h"
#include "screens/ScreenKinds.h"

#include <gmock/gmock.h>

using testing::HasSubstr;

namespace {

class Asking : public OnlineScreen<ChoiceMenu> {
public:
    void create()
    {
        ask(Online::createWorld({}), [this](const WorldRecord& world) { answers.push_back(world.worldID); });
    }
    void look()
    {
        // An answer is stored as 100 and an empty one as -100, which tells a failed lookup from
        // one that was never answered.
        askInPassing(Online::ownWorlds(), [this](const auto& answer) { answers.push_back(answer ? 100 : -100); });
    }
    using OnlineScreen::waiting;

    std::vector<int> answers;

private:
    void refresh() override {}
    void goBack() override {}
    ScreenName screenAfter(const RequestOutcome&) const override { return ScreenName::showGameStartScreen; }
};

class Waiting : public OnlineTest {
protected:
    Waiting()
    {
        online.signIn("Ann");
        screen.setActive(true);
    }
    // The list belongs to a singleton that outlives the fixture, so a pointer left in it would
    // dangle in the next test.
    ~Waiting() override { std::erase(Language::Instance().languageChangeBases, &screen); }

    Asking screen;
};

}  // namespace

TEST_F(Waiting, ASecondPressSendsNothing)
{
    screen.create();
    screen.create();
    EXPECT_TRUE(screen.waiting());
    frames(2);
    EXPECT_FALSE(screen.waiting());
    EXPECT_EQ(screen.answers, std::vector{1});
    EXPECT_EQ(server.worlds.size(), 1U);
}

TEST_F(Waiting, AReplyAfterLeavingIsDroppedUnreadEvenOnTheNextVisit)
{
    web.mishaps = {Mishap::LateReply};
    screen.create();
    screen.setActive(false);
    screen.setActive(true);
    EXPECT_FALSE(screen.waiting());
    web.deliverLate();
    frames(2);
    EXPECT_TRUE(screen.answers.empty());
    EXPECT_EQ(game.world.worldID, 0);
}

TEST_F(Waiting, EveryFailureIsToldAndNoneTakesForEver)
{
    for (const auto& [mishap, words] :
         {std::pair{Mishap::Dropped, "No connection"}, std::pair{Mishap::LateRequest, "No connection"},
          std::pair{Mishap::HttpError, "had a problem"}}) {
        open(ScreenName::showGameCreditScreen);
        web.mishaps = {mishap};
        screen.create();
        // The 61 frames of one second each give a request that never arrives time to be given up.
        for (int second = 0; second < 61; ++second) scene.frame(1);
        EXPECT_EQ(now(), ScreenName::popErrorShow);
        EXPECT_THAT(said(), HasSubstr(words));
        EXPECT_FALSE(screen.waiting());
    }
    EXPECT_TRUE(screen.answers.empty());
}

TEST_F(Waiting, ALookInPassingTellsNothingAndGivesWay)
{
    web.mishaps = {Mishap::Dropped};
    screen.look();
    frames(2);
    EXPECT_EQ(now(), ScreenName::showGameCreditScreen);
    screen.look();
    screen.create();
    screen.look();
    frames(2);
    // The first lookup fails and gives -100. The second gives way to the creation, whose world ID
    // is 1, and the third, asked while that is waiting, adds nothing.
    EXPECT_EQ(screen.answers, (std::vector{-100, 1}));
}

TEST_F(Waiting, EscapeFromAnErrorNeverLeadsIntoAnOnlineGame)
{
    online.startWorld({"Ann", "Ben"});
    showError(ErrorMessageCode::NoMessageChosen, ScreenName::showGameCreditScreen);
    press(Key::Escape);
    EXPECT_EQ(now(), ScreenName::showGameCreditScreen);
}

TEST_F(TouchScreen, WithoutAServerOnlineSaysSoAndLeavesTheGameAlone)
{
    newGame();
    open(ScreenName::showGameStartMultiPlayerScreenNew);
    touch("Online");
    EXPECT_THAT(said(), HasSubstr("needs a game server"));
    EXPECT_GT(game.db->verifyPlayingGame(), 0);
    EXPECT_EQ(finish(Online::signIn()).failure, Failure::NoServer);
}
