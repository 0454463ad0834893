/*
 * Decides whether a game is over, what rank a player has earned and which seat moves next.
 * `CheckGameEnd` reads the player's own relations value for a loss and those of the others for a
 * win; the value behind a loss is what `LostReasons` puts into words. Turn order comes from
 * `Seats`, where seats count from 1, and `checkRunAI` relies on `getPlayingPlayer` to notice that
 * the round has wrapped. All of it only reads the state that it is given.
 */
#include "rules/Player.h"

#include "localisation/Text.h"
#include "rules/Technology.h"
#include "state/GameKinds.h"
#include "state/RelationsValue.h"
#include "world/OptionLabels.h"

#include <algorithm>
#include <array>

using namespace RelationsValue;

namespace {

/// From 0, the lowest, to 9.
std::string rankTitle(int rank) { return text(Family::GAMEDETX, 459 + rank); }

bool isPlaying(const Seats& seats, int seat)
{
    // The range is tested first so that a seat number such as 0 is never used as an index.
    return seat >= 1 && seat <= kSeats && seats.seat[seat].playerStatus == SeatStatus::kPlaying;
}

// Fetches one country after another and stops at the first that has them, so it is the costly part
// of the check for a win.
bool nobodyElseHasNuclearWarheads(int playerID, const Player::CountryById& countryById)
{
    for (int country = 1; country <= kCountries; ++country) {
        if (country != playerID && Technology::kAll[Technology::kNuclearWarHead].isComplete(countryById(country)))
            return false;
    }
    return true;
}

}  // namespace

Player::GameEnd Player::CheckGameEnd(int playerID, const IntArray& relations, int gameScenario,
                                     const CountryById& countryById)
{
    const int own = relations[playerID];
    // Comes before the count of the others, so a player who has fallen cannot win in the same
    // check.
    if (own > kIndependent) return {Ending::kLost, own};
    if (own == 0) return {};

    int fallen = 0;
    int allies = 0;
    for (int country = 1; country <= kCountries; ++country) {
        if (country == playerID) continue;
        // A comparison counts as 1 when true, so both sums need no branch.
        fallen += relations[country] > kIndependent;
        allies += relations[country] == kAlliance;
    }
    constexpr int kOthers = kCountries - 1;
    // The own country is in neither the counts nor the target. The warheads are asked about last,
    // so countries are fetched only in the nuclear scenario and once all others are owned or
    // allied.
    const bool won = fallen == kOthers || (gameScenario == kNuclearScenario && fallen + allies == kOthers &&
                                           nobodyElseHasNuclearWarheads(playerID, countryById));
    return {won ? Ending::kWon : Ending::kGoesOn, 0};
}

std::string Player::LostReasons(int Ownership)
{
    switch (Ownership) {
    case kLeaderAssassinated: return text(Node::game_restart3);
    case kFallenInWar: return text(Node::GAMEDETX449);
    case kCollapsed: return text(Node::GAMEDETX472);
    default:
        // A value without an owner has no reason to tell and gives an empty text.
        if (!ownerOf(Ownership)) return {};
        return words({Node::lost_condition1, text(Family::COUNTYID, ownerOf(Ownership))});
    }
}

std::string Player::GameDifficulty(int Difficulty)
{
    return Difficulty >= 1 && Difficulty <= DifficultyLevel::kZombies ? Map::selectedDifficulty(Difficulty)
                                                                      : std::string();
}

std::string Player::GameScoreText(int Score, int GameEndStatus, int CountryOwned)
{
    struct Step {
        int score;      // below it
        int countries;  // below it
    };
    // Both columns rise, so the first row that is not reached gives the step. Past the last row
    // the step is 8.
    constexpr auto kSteps = std::to_array<Step>(
        {{1000, 2}, {2500, 3}, {5000, 4}, {7500, 5}, {10'000, 6}, {15'000, 7}, {20'000, 8}, {25'000, 11}});

    // 6000 points pass 1000, 2500 and 5000 but not 7500, which gives step 3.
    const auto byScore = [&] {
        const auto step = std::ranges::find_if(kSteps, [&](const Step& s) { return Score < s.score; });
        return static_cast<int>(step - kSteps.begin());
    };
    // A lost game is ranked by score alone and gets no higher than rank 5.
    if (GameEndStatus == Ending::kLost && Score >= 0) return rankTitle(std::min(byScore(), 5));

    const auto step = std::ranges::find_if(kSteps, [&](const Step& s) { return CountryOwned < s.countries; });
    int reached = static_cast<int>(step - kSteps.begin());
    // A win needs countries and score alike: 6 countries reach step 5, but 3000 points only step
    // 2, so the title is that of rank 3.
    if (GameEndStatus == Ending::kWon && Score >= 0) reached = std::min(reached, byScore());
    const bool emperorWithoutWin = CountryOwned > 15 && GameEndStatus != Ending::kWon;
    return rankTitle(emperorWithoutWin ? 1 : reached + 1);
}

int Player::getPlayingPlayer(const Seats& seats)
{
    // 0 means no seat: turns pass only among 2 to `kSeats` players.
    if (seats.playersPlaying < 2 || seats.playersPlaying > kSeats) return 0;
    for (int step = 1; step <= seats.playersPlaying; ++step) {
        // Starts behind the current seat and comes to that seat last. With 4 players and turn 3
        // the order is 4, 1, 2, 3.
        const int seat = (seats.playerTurn + step - 1) % seats.playersPlaying + 1;
        if (isPlaying(seats, seat)) return seat;
    }
    return seats.playerTurn;
}

bool Player::checkRunAI(const Seats& seats)
{
    const int next = getPlayingPlayer(seats);
    // A next seat that is not higher means that the round has wrapped. With turn 3 of 4 and seat 4
    // fallen, the next is 1, so the computer players move. The second test rules out 0 and a game
    // in which no seat is playing.
    return next <= seats.playerTurn && isPlaying(seats, next);
}

bool Player::checkIfHuman(int playerID, const Seats& seats)
{
    // Entry 0 is skipped, as seats count from 1. The status is not looked at, so the country of a
    // fallen seat still counts, and asking for country 0 finds an empty seat.
    return std::any_of(seats.seat + 1, std::end(seats.seat),
                       [=](const Seat& seat) { return seat.countrySelect == playerID; });
}
