#pragma once

#include "state/central/Seats.h"

#include <cstdint>
#include <optional>
#include <span>

/// The values of `worldWinConditions`.
namespace OnlineWinCondition {

enum : int {
    kFirstByConquests = 1,
    kWholeWorld = 6,
    kFirstByScore = 7,
    kLastPlayer = 12,
};

/// How many countries a player must conquer; 0 under a condition of another kind.
int conquestsToWin(int condition);

/// The turn at which the best score wins; 0 under a condition of another kind.
int decidingTurn(int condition);

}  // namespace OnlineWinCondition

/// The rules of the online world at hand. Those that look at countries load them into the X slots.
namespace Multiplayer {

struct Winner {
    int playerID;
    int conquests;  ///< countries besides the own one

    bool operator==(const Winner&) const = default;
};

/// Who has won under the world's condition; among equals the lowest seat. Whoever is out cannot win.
std::optional<Winner> checkWinningConditions();

/// Whether somebody has won, or at most one player is left.
bool checkForDrawOption();

/// Whether the server has recorded a winner or a draw.
bool worldHasEnded(std::span<const Seat> seats);

/// 0 for a player without one.
int seatOf(int playerID);

/// How a world of the history has ended for one of its players: one of `SeatStatus`.
int resultIn(const TblMultiplayerHistory& world, int playerID);

/// The seat of who is signed in; 0 without one.
int ownSeat();

/// Whether the world is full, and each player has a country that no other has.
bool checkIfAllSelectedCountries();

/// How a seat's country stands, as in the world ranking: a fallen one keeps only its score. All 0 without a country.
struct Standing {
    int playerLand = 0;
    std::int64_t playerCivilians = 0;
    int playerConquests = 0;  ///< the own country included
    int playerFinalScore = 0;
};
Standing getEndGamePlayerData(int seat);

}  // namespace Multiplayer
