#pragma once

#include <string>

/// Words and pictures for the numbers of online play. The words are to be joined and shown.
namespace Multiplayer {

inline constexpr int kTurnTimes = 17;

/// How long a turn may take; 0 for what is no turn time.
int turnSeconds(int turnTime);

// For what is none of their values these ask to choose one.
std::string selectedTurnTime(int turnTime);
std::string selectedWinConditions(int winConditions);
std::string selectedWinConditionsMin(int winConditions);  ///< short enough for a row

const std::string& getSkills(int score);
const std::string& getReputation(int reputation);

/// By one of `SeatStatus`.
std::string getFinalGameStatusText(int status);

// A player's home: a country, or one of the further flags after them, which have no name.
const std::string& CountryTextOnline(int CountryID);
std::string CountryFlagImageOnline(int CountryID);
std::string CountryLeaderImageOnline(int CountryID);

}  // namespace Multiplayer
