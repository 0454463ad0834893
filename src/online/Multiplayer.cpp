/*
 * Answers questions about the rules of an online world: who has won, whether it is over, and who
 * sits where. The answers come from the seats and the world held in the one `CV_Handler`, apart
 * from functions that are handed their seats or history row. `checkWinningConditions` builds on
 * `checkForDrawOption` and on `getEndGamePlayerData`, which loads countries into the shared X
 * slots, so a caller must not expect its own country there afterwards.
 */
#include "online/Multiplayer.h"

#include "state/CV_Handler.h"
#include "world/CountryQueries.h"

#include <algorithm>
#include <array>
#include <set>

using namespace OnlineWinCondition;
using namespace SeatStatus;

namespace {

CV_Handler& game = *CV_Handler::Instance;

// Indexed from `kFirstByConquests`: condition 2 asks for 5 conquests. The last entry is condition
// 6, `kWholeWorld`, which asks for every country but the own one.
constexpr std::array kConquests{3, 5, 7, 10, 15, kCountries - 1};
constexpr std::array kDecidingTurns{24, 36, 48, 60, 72};

int entryOf(std::span<const int> table, int first, int condition)
{
    // Gives 0 outside the table, which callers take as "another kind". For the deciding turns,
    // condition 9 is index 9 - 7 = 2, thus turn 48.
    return condition >= first && condition - first < std::ssize(table) ? table[condition - first] : 0;
}

bool isOut(const Seat& seat) { return seat.playerStatus == kOut || seat.playerStatus == kTimedOut; }

// A seat already marked as winner still qualifies, so asking again after the win can find the same
// player.
bool canWin(const Seat& seat)
{
    return seat.playerID > 0 && (seat.playerStatus == kPlaying || seat.playerStatus == kWinner);
}

// Seats are numbered from 1, so the first element of the span is seat 1.
std::span<const Seat> allSeats() { return {game.seat + 1, kSeats}; }

/// None when their number is not that of a world.
std::span<const Seat> seatsOfWorld(int players)
{
    return allSeats().first(players >= 2 && players <= kSeats ? players : 0);
}

}  // namespace

int OnlineWinCondition::conquestsToWin(int condition) { return entryOf(kConquests, kFirstByConquests, condition); }
int OnlineWinCondition::decidingTurn(int condition) { return entryOf(kDecidingTurns, kFirstByScore, condition); }

std::optional<Multiplayer::Winner> Multiplayer::checkWinningConditions()
{
    const int condition = game.world.worldWinConditions;
    const int enough = conquestsToWin(condition);
    // The test for 0 keeps a world at turn 0 from matching a condition that has no deciding turn.
    const bool byScore = decidingTurn(condition) != 0 && decidingTurn(condition) == game.gameTurnNumber;
    const bool lastOneWins = condition == kLastPlayer && checkForDrawOption();

    std::optional<Winner> best;
    int bestScore = 0;
    for (int n = 1; n <= kSeats; ++n) {
        if (!canWin(game.seat[n])) continue;
        const Standing standing = getEndGamePlayerData(n);
        // The standing counts the own country, a `Winner` does not; the floor of 0 covers a
        // country that has fallen.
        const Winner player{game.seat[n].playerID, std::max(standing.playerConquests - 1, 0)};
        if (lastOneWins || (enough != 0 && player.conquests >= enough)) return player;
        // `!best` admits the first candidate even with a score of 0 or less. The strict comparison
        // leaves a tie with the lower seat.
        if (byScore && (!best || standing.playerFinalScore > bestScore)) {
            best = player;
            bestScore = standing.playerFinalScore;
        }
    }
    return best;
}

bool Multiplayer::checkForDrawOption()
{
    if (std::ranges::count(allSeats(), kWinner, &Seat::playerStatus) > 0) return true;
    const std::span<const Seat> seats = seatsOfWorld(game.playersPlaying);
    const auto left = std::ssize(seats) - std::ranges::count_if(seats, isOut);
    // With one seat left, it must also be able to win. Of four seats, three out and one playing
    // gives true; two still playing give false.
    return !seats.empty() && (left == 0 || (left == 1 && std::ranges::any_of(seats, canWin)));
}

bool Multiplayer::worldHasEnded(std::span<const Seat> seats)
{
    return std::ranges::any_of(seats, [](const Seat& seat) {
        return seat.playerID > 0 && (seat.playerStatus == kWinner || seat.playerStatus == kDraw);
    });
}

int Multiplayer::seatOf(int playerID)
{
    for (int n = 1; n <= kSeats; ++n) {
        // The check for a positive ID keeps 0 from matching a seat without a player.
        if (playerID > 0 && game.seat[n].playerID == playerID) return n;
    }
    return 0;
}

int Multiplayer::resultIn(const TblMultiplayerHistory& world, int playerID)
{
    if (world.gameStarted == WorldStatus::kDrawn) return kDraw;
    return playerID > 0 && playerID == world.worldWinner ? kWinner : kOut;
}

int Multiplayer::ownSeat() { return seatOf(game.uID); }

bool Multiplayer::checkIfAllSelectedCountries()
{
    const std::span<const Seat> seats = seatsOfWorld(game.world.playersTotal);
    std::set<int> countries;
    for (const Seat& seat : seats) {
        if (seat.countrySelect > 0) countries.insert(seat.countrySelect);
    }
    // The set drops duplicates and seats without a choice. Countries 5, 9 and 5 on three seats
    // leave two entries, so the answer is false.
    return !seats.empty() && game.world.playersJoined == std::ssize(seats) && countries.size() == seats.size();
}

Multiplayer::Standing Multiplayer::getEndGamePlayerData(int seat)
{
    const int country = game.seat[seat].countrySelect;
    if (country < 1) return {};
    game.getPlayingCountryDataX(country);
    // The slot is compared with the country asked for, so data of another one is not reported as
    // this seat's standing.
    if (game.X.PlayerID != country) return {};
    game.getPlayerRelationDataX(country);
    if (game.X.Civilians < 1) return {.playerFinalScore = game.X.Score};
    return {Map::CountryLandMassX(country), game.X.Civilians, Map::CountryOwnedX(country), game.X.Score};
}
