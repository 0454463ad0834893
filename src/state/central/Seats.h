#pragma once

#include "state/records/OnlineRecords.h"

#include <cstdint>

/// One of the people in a hot-seat or online game. Hot seat uses only country, status and score.
struct Seat : OnlinePlayer {
    int playerStatus = 0;  ///< one of `SeatStatus`
    int playerSkips = 0;   ///< turns for which the time ran out
};

/// Where the game of an online world stands on the server. No two turns begin at the same position.
struct GamePosition {
    int worldID = 0;
    int gameTurnNumber = 0, playerTurn = 0, initiateTurn = 0;
    std::string digest;  ///< of the game's text

    bool operator==(const GamePosition&) const = default;
};

/// The seats and messages of a game of several people.
struct Seats {
    int playersPlaying;  ///< how many people began the game
    int playerTurn;      ///< the seat whose turn it is
    int gameTurnNumber;  ///< the month, from 1
    int gameTurnTime;
    std::int64_t gamePlayTime;  ///< online: the seconds that were left for the turn when the game was downloaded

    Seat seat[kSeats + 1];  ///< by seat number

    // The hot-seat message being written or read.
    int mSenderID, mReceiverID, mCountry, mMessage, messageTypeX;

    // The online world at hand.
    WorldOptions world;
    int totalMessagesShow;        ///< how many messages wait there for the player
    GamePosition downloaded;      ///< where its game stood when it became the current one
    bool turnIsPlayed;            ///< the player has passed the own turn since
    GamePosition lastUploadFrom;  ///< what the last confirmed turn has left behind for good
};
