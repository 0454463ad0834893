/*
 * Checks rules of a shared game that need no server here: who has won, when a draw may be called,
 * what the final standings count, when a world may start and which labels belong to a value. The
 * tests set up the game in memory and call the rule directly. Seats count from 1, and 0 stands for
 * no winner or no chosen country.
 */
#include "online/Multiplayer.h"
#include "ChangeCountry.h"
#include "NewGame.h"
#include "actions/Losing.h"
#include "online/Labels.h"
#include "state/SaveManager.h"
#include "world/CountryQueries.h"

#include <gtest/gtest.h>

using namespace Multiplayer;

TEST(Match, IsWonByItsCondition)
{
    struct Player {
        int status = 0, conquests = 0, score = 0;
    };
    // In the table mayCallDraw is true where at most one seat has status 0 and none has status 4.
    struct Case {
        const char* what;
        int condition, turn;
        std::vector<Player> seats;
        int winner;  // the seat
        bool mayCallDraw = false;
    };
    // Bounds are tried from both sides: under condition 1 two conquests are too few and three win,
    // under condition 3 six are too few and seven win. Condition 8 is decided on turn 36, by score
    // among the seats with status 0; seats 3 and 4 tie at 9 and the lower one wins.
    for (const Case& c : std::vector<Case>{
             {"the own country is no conquest", 1, 5, {{0, 2}, {0, 0}}, 0},
             {"the lowest seat with enough", 3, 5, {{0, 6}, {0, 7}, {0, 9}}, 2},
             {"not who has surrendered", 1, 5, {{1, 4}, {0, 3}, {0, 0}}, 2},
             {"not before the deciding turn", 8, 35, {{0, 0, 5}, {0, 0, 9}}, 0},
             {"nor after it", 8, 37, {{0, 0, 5}, {0, 0, 9}}, 0},
             {"the first of the best who still play", 8, 36, {{2, 0, 20}, {0, 0, 5}, {0, 1, 9}, {0, 0, 9}}, 3},
             {"two are left", 12, 5, {{1}, {0}, {0}}, 0},
             {"one is left", 12, 5, {{1}, {2}, {0, 2}}, 3, true},
             {"nobody is left", 12, 5, {{1}, {2}}, 0, true},
             {"a draw is not won", 12, 5, {{4}, {1}}, 0},
             {"the last one must still conquer", 2, 5, {{1}, {0}}, 0, true},
             {"no rule", 13, 24, {{0, 20}, {0}}, 0}}) {
        SCOPED_TRACE(c.what);
        // A new game for each case keeps the conquests of the one before from counting.
        CV_Handler& game = newGame();
        game.world.worldWinConditions = c.condition;
        game.gameTurnNumber = c.turn;
        game.playersPlaying = static_cast<int>(c.seats.size());
        // Conquered countries are taken from 100 up, clear of the players' own, which are 1 to 4.
        // With 6, 7 and 9 conquests the seats get 100 to 105, 106 to 112 and 113 to 121.
        int conquered = 100;
        for (int n = 1; n <= game.playersPlaying; ++n) {
            const Player& player = c.seats[n - 1];
            // Seat n plays country n under the ID 500 + n, so taking 500 from the winner's ID
            // gives the seat.
            game.seat[n] = {{.playerID = 500 + n, .countrySelect = n}, player.status};
            SaveManager::game().tblCountry.find(n)->Score = player.score;
            for (int left = player.conquests; left > 0; --left, ++conquered) {
                // The conqueror is entered in every row, so the result does not depend on which
                // row is read.
                for (const auto& row : SaveManager::game().tblRelations.rows())
                    row->RelationsCountryData[conquered] = Map::ConquerCountry(n);
            }
        }
        const std::optional<Winner> winner = checkWinningConditions();
        EXPECT_EQ(winner ? winner->playerID - 500 : 0, c.winner);
        EXPECT_EQ(winner ? winner->conquests : 0, c.winner ? c.seats[c.winner - 1].conquests : 0);
        EXPECT_EQ(checkForDrawOption(), c.mayCallDraw);
    }
}

TEST(Match, TheStandingsCountConqueredLandForTheConqueror)
{
    constexpr int kChina = 34, kBhutan = 18;
    CV_Handler& game = newGame();
    game.seat[1].countrySelect = kChina;
    game.seat[2].countrySelect = kBhutan;
    // The country loses its people first and is then handled as lost to China.
    change(kBhutan, [](CountryBlock& c) { c.Civilians = 0; });
    Losing::updateLosing(kBhutan, Map::ConquerCountry(kChina));
    // Both lands add up to 9,635,354. The count is 2 after a single conquest because China itself
    // is included, unlike in the winner's conquests above.
    EXPECT_EQ(getEndGamePlayerData(1).playerLand, 9'596'960 + 38'394);
    EXPECT_EQ(getEndGamePlayerData(1).playerConquests, 2);
    EXPECT_EQ(getEndGamePlayerData(2).playerLand, 0);
    EXPECT_EQ(getEndGamePlayerData(2).playerConquests, 0);
}

TEST(Match, StartsOnlyFullAndWithDifferentCountries)
{
    CV_Handler& game = chooseGame();
    const auto starts = [&](int joined, std::array<int, 3> countries) {
        game.world = {.playersTotal = 3, .playersJoined = joined};
        for (int n = 1; n <= 3; ++n) game.seat[n].countrySelect = countries[n - 1];
        return checkIfAllSelectedCountries();
    };
    // Each refusal differs from this case in one thing: a player missing, a seat without a
    // country, or a country taken twice.
    EXPECT_TRUE(starts(3, {5, 6, 7}));
    EXPECT_FALSE(starts(2, {5, 6, 7}));
    EXPECT_FALSE(starts(3, {5, 0, 7}));
    EXPECT_FALSE(starts(3, {5, 6, 5}));
}

TEST(OnlineLabels, ChangeAtTheirBounds)
{
    // For skills the bound belongs to the lower label: 100 is still a beginner, 101 a learner.
    // Numbers 181 and 208 give pictures 1 and 28, which is 180 less, while 209 gets the fallback.
    // A choice past the end of a list gives the prompt to choose.
    for (const auto& [label, expected] :
         std::vector<std::pair<std::string, std::string>>{{getSkills(-5), "newcomer"},
                                                          {getSkills(100), "beginner"},
                                                          {getSkills(101), "learner"},
                                                          {getSkills(50000), "grandmaster"},
                                                          {getSkills(50001), "legend"},
                                                          {getReputation(1001), "spotless"},
                                                          {getReputation(1000), "outstanding"},
                                                          {getReputation(-100), "poor"},
                                                          {getReputation(-750), "unproven"},
                                                          {getReputation(-1001), "ruined"},
                                                          {selectedTurnTime(11), "24 hours"},
                                                          {selectedTurnTime(12), "2 days"},
                                                          {selectedTurnTime(18), "Choose turn time"},
                                                          {selectedWinConditions(5), "15 countries"},
                                                          {selectedWinConditions(6), "all countries"},
                                                          {selectedWinConditions(7), "24 turns - best score"},
                                                          {selectedWinConditionsMin(11), "72 turns"},
                                                          {selectedWinConditions(13), "Choose win condition"},
                                                          {CountryFlagImageOnline(181), "multi_flag1"},
                                                          {CountryLeaderImageOnline(208), "multi_leader_28"},
                                                          {CountryFlagImageOnline(777), "flag_white"},
                                                          {CountryLeaderImageOnline(209), "leader_unknown"}})
        EXPECT_EQ(label, expected);
}
