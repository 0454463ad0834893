#pragma once

#include "state/records/OnlineRecords.h"

/// One of the people in a hot-seat or online game.
struct Seat {
    int countrySelect, playerStatus, playerScore, playerID, worldRank, playerWins, playerLosts, playerDraws, playerRank,
        playerInLobby, playerContactAllow, playerNumFriends, playerAreFriends, playerLanguage, playerFromCountry,
        playerReputation, playerLand, playerConquests, playerFinalScore, playerSkipCheck, playerSkips;
    std::int64_t playerCivilians;
    std::string nickname, playerContactOption;
};

/// The seats and messages of a game of several people.
struct Seats {
    int hotSeatID, playersPlaying, playerTurn, gameTurnNumber, gameTurnTime;
    std::int64_t gamePlayTime;

    // The message being written or read.
    int mID, mSenderID, mReceiverID, mCountry, mMessage, mStatus, messageTypeX, receiverIDX;

    // The online world in play.
    int worldID, creatorUID, worldAIAggressiveness, worldTurnTime, worldScenario, worldWinConditions, worldRemoveWMD,
        worldRemoveUnitedNations, worldPassword, playersTotal, gameStarted, worldLastTurnNum, worldWinner,
        winnerConquests, worldTime, lastEnterPlayer, lastEnterTime, totalSkips;

    Seat seat[kSeats + 1];  // by seat number: playerWins3 is seat[3].playerWins
};
