#pragma once

#include "state/central/CountryBlocks.h"
#include "state/central/Seats.h"

#include <functional>
#include <string>

/// Who has won or lost, and whose turn it is.
namespace Player {

struct GameEnd {
    int status = 0;  // one of `Ending`
    int type = 0;    // how it was lost: the country's own relations value
};

using CountryById = std::function<CountryBlock(int id)>;

/// By the player's relations. In the nuclear scenario allies count as won over, once nobody else has nuclear warheads.
GameEnd CheckGameEnd(int playerID, const IntArray& relations, int gameScenario, const CountryById& countryById);

std::string LostReasons(int Ownership);
std::string GameDifficulty(int Difficulty);

/// The player's rank, by score and by the countries held, the own one included.
std::string GameScoreText(int Score, int GameEndStatus, int CountryOwned);

/// The seat that plays after the one whose turn it is; the same one when nobody else is left.
int getPlayingPlayer(const Seats& seats);

/// Whether the computer players move before the next seat: when no seat that is still in the game follows the one whose
/// turn ends, also if that one has just fallen.
bool checkRunAI(const Seats& seats);

/// Whether the country belongs to a seat. Empty seats hold country 0.
bool checkIfHuman(int playerID, const Seats& seats);

}  // namespace Player
