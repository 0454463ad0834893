/*
 * Checks when a player's game ends, which title the result earns and whose turn comes next. The
 * first test builds one world step by step, so each expectation rests on the changes before it.
 * The turn test starts every case from a reset game instead, since a seat once out would otherwise
 * stay out.
 */
#include "rules/Player.h"

#include "localisation/Text.h"
#include "world/WorldTest.h"

namespace {

class PlayerTest : public WorldTest {
protected:
    void expectEnd(int status, int type = 0)
    {
        // The check reads loaded relations, so they are fetched anew to take in what the test has
        // just changed.
        game.getPlayerRelationDataX(5);
        const Player::GameEnd end = Player::CheckGameEnd(5, game.relationsX.ID, game.gameScenario, storedCountry);
        EXPECT_EQ(end.status, status);
        EXPECT_EQ(end.type, type);
    }
};

TEST_F(PlayerTest, WinsWhenNobodyElseIsIndependent)
{
    expectEnd(0);
    for (int other = 1; other <= kCountries; ++other) {
        // Owned and collapsed countries alternate, as neither counts as independent.
        if (other != 5) relation(5, other) = other % 2 ? 1005 : RelationsValue::kCollapsed;
    }
    expectEnd(2);
    // One independent country is enough to keep the game going, even an ally. In scenario 28 it no
    // longer matters, but warheads left in a country do.
    relation(5, 9) = RelationsValue::kAlliance;
    expectEnd(0);
    game.gameScenario = 28;
    expectEnd(2);
    game.db->getPlayerDataID(180)->PlayerData[31] = 50;  // nuclear warheads
    expectEnd(0);
    // An owner in the country's relation to itself means defeat, and that number is passed on as
    // the type.
    relation(5, 5) = 1009;
    expectEnd(1, 1009);
    EXPECT_EQ(Player::LostReasons(1009), text(Node::lost_condition1) + " " + text(Node::COUNTYID9));
    EXPECT_EQ(Player::LostReasons(10004), "");
}

TEST_F(PlayerTest, RanksFollowScoreAndCountries)
{
    struct Case {
        int score, end, countries;
        Node title;
    };
    // Neighbouring cases change one input at a time to show its effect on the title.
    for (const Case& c : {Case{3000, 1, 50, Node::GAMEDETX461}, Case{99'000, 1, 50, Node::GAMEDETX464},
                          Case{3000, 2, 1, Node::GAMEDETX460}, Case{3000, 2, 20, Node::GAMEDETX462},
                          Case{30'000, 2, 20, Node::GAMEDETX468}, Case{3000, 0, 10, Node::GAMEDETX467},
                          Case{3000, 0, 12, Node::GAMEDETX468}, Case{3000, 0, 16, Node::GAMEDETX460}}) {
        SCOPED_TRACE(testing::Message() << c.score << " " << c.end << " " << c.countries);
        EXPECT_EQ(Player::GameScoreText(c.score, c.end, c.countries), text(c.title));
    }
}

TEST_F(PlayerTest, SeatsPlayInTurnAndComputersAfterTheLast)
{
    struct Case {
        const char* what;
        int seats, turn;
        std::vector<int> out;
        int next;
        bool computers;
    };
    // The search goes round the table and the computers play when it passes the last seat. With
    // four seats, turn 3 and 1 and 4 out, it skips 4 and 1 and stops at 2, so they play. With
    // nobody left the turn stays where it is.
    for (const Case& c :
         {Case{"the next one", 3, 1, {}, 2, false}, Case{"from the last to the first", 3, 3, {}, 1, true},
          Case{"those who are out do not play", 4, 3, {1, 4}, 2, true}, Case{"nobody else is left", 2, 2, {1}, 2, true},
          Case{"the last one has just fallen", 3, 3, {3}, 1, true}, Case{"nobody is left", 2, 1, {1, 2}, 1, false}}) {
        SCOPED_TRACE(c.what);
        game.reset();
        game.playersPlaying = c.seats;
        game.playerTurn = c.turn;
        for (const int seat : c.out) game.seat[seat].playerStatus = 1;
        EXPECT_EQ(Player::getPlayingPlayer(game), c.next);
        EXPECT_EQ(Player::checkRunAI(game), c.computers);
    }
}

}  // namespace
