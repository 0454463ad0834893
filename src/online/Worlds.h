#pragma once

#include "online/Request.h"
#include "state/records/OnlineRecords.h"

#include <string_view>

/// A world as the server describes it, with its eight seats.
using WorldRecord = TblMultiplayerHistory;

/// What the creator of a world chooses.
struct NewWorld {
    int humanPlayers = 2;
    int AIAggressiveness = 1;  ///< 1 to 6
    int turnTime = 1;          ///< 1 to `Multiplayer::kTurnTimes`
    int scenario = 0;
    int winConditions = 1;        ///< one of `OnlineWinCondition`
    int removeWMD = 0;            ///< 0, `Sandbox::kKept` or `Sandbox::kRemoved`
    int removeUnitedNations = 0;  ///< the same
};

/// A world before its game begins.
namespace Online {

inline constexpr int kMostAggressive = 6;

/// Makes a world the one at hand, without a game.
void takeWorld(const WorldRecord& record);

// These five make the world the one at hand: `world`, `seat` and `playersPlaying` of the central state.
Request<WorldRecord> createWorld(const NewWorld& world, std::string_view password = {});
Request<WorldRecord> joinWorld(int worldID, std::string_view password = {});
Request<WorldRecord> reloadWorld(int worldID);
Request<WorldRecord> selectCountry(int worldID, int country);
Request<WorldRecord> repairDuplicates(int worldID);  ///< tells the countries of the seats at hand

Request<> leaveWorld(int worldID);
Request<> deleteWorld(int worldID);
Request<> kickPlayer(int worldID, int playerID);

/// Chooses for a new game as the world at hand says, so that it can be built.
void chooseGameOfWorld();

/// No world is at hand any more, and its seats are empty.
void resetWorldParameters();

}  // namespace Online
