#pragma once

#include "online/Request.h"

/// What became of a turn that was played on this device, if anything went wrong with it.
struct Download {
    bool turnWasLost = false;             ///< it came too late for the server
    bool turnWasRefused = false;          ///< the server does not take it, and still waits for this player
    bool turnWasPlayedElsewhere = false;  ///< the same player has passed it on another device
};

/// The game of a world, on its way from player to player.
namespace Online {

/// Yes when the world waits for its game from this player; refused with `WorldHasStarted` when it has one.
Request<> checkGame(int worldID);

/// Uploads the current game, as it is now, as the world's first.
Request<> createGame(int worldID);

/// Makes the world's game the current one, and fills `world`, `seat`, the turn and the time left. A game that is empty,
/// damaged or older than the one at hand is a bad reply and changes nothing. A played turn that the server has not
/// confirmed is sent first, unless the server turns out to have it or to have gone on without it.
Request<Download> downloadGame(int worldID);

/// The turn that this player has just passed in the downloaded game. From this call on it is kept until the server
/// has answered, so whatever becomes of the request, the next step is `downloadGame`. A world that has gone on
/// without the turn does not get it, which counts as a refusal.
Request<> uploadTurn();

/// Sends such a turn again and leaves the game at hand alone; a try that is under way comes to its end first. Refused
/// when there is no use in another one.
Request<> sendKeptTurn(int worldID);

/// Whether this player may play now: it is the own turn in the downloaded game, and it was not played yet.
bool isOwnTurn();

/// That a player is out, has won or calls a draw: one of `SeatStatus`. The seats change with the next download.
Request<> reportStatus(int worldID, int playerID, int status, int conquests);

}  // namespace Online
