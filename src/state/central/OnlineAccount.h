#pragma once

#include "state/records/OnlineRecords.h"

#include <string>

/// The player as the game server knows them.
struct OnlineAccount {
    int uID;               ///< 0 is nobody; stands in the save file
    bool signedIn;         ///< in this run
    OnlinePlayer profile;  ///< from the sign-in, with the changes that the server has accepted since

    int totalPlayersInGame, totalActiveGames;  ///< on the whole server
    std::string countryCode;                   ///< where the server sees this device: two small letters
    std::string connectedEmail;                ///< of the account that was connected or loaded in this run

    std::string gameData;  ///< a game as text, between the `SaveManager` and the server
};
