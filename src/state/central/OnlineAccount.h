#pragma once

#include <string>

/// The account, the requests under way and what they brought.
struct OnlineAccount {
    int uID, externalType, checkPlayerID, connectType, connectDataStatus, connectAccountStatusFinal,
        multiplayerCheckStatus;
    std::string deviceUniqueID, cSecretKey, countryCode, gameVersion, connectedEmail, connectedPassword, connectedCode,
        codeGet, externalUserID;

    // 0 while a request runs, then its answer.
    int updateNicknameStatus, updateContactAllowStatus1, updateContactAllowStatus2, createWorldStatus,
        deleteWorldStatus, worldSelectCountryStatus, worldLeaveStatus, worldKickStatus, worldJoinStatus,
        worldReloadStatus, worldSearchStatus, worldContinuePlayStatus, worldRepairDuplicatesStatus,
        friendsSendInviteStatus, friendsApprovedStatus, friendsRemoveStatus, friendsListStatus, checkGameStatus,
        createGameStatus, getGameDataStatus, updateGameDataStatus, updatePlayerStatus, messagesListStatus,
        messageSendStatus, gameVersionStatus, worldsHistoryStatus, playersListStatus;

    bool createGameStep[5], sendGameDataToServer, serverCallErrorCheck, loadEndData, enterWorldWithPassword,
        enterWorldWithOutPassword, activateWorldReload, continueToPlay, continueTheGame,
        checkForCountDownInCountriesSelect, checkCountrySelect, repairDuplicates, resendVerificationEmail,
        updateNicknameScreen, updateContactAllowScreen, updateWorldPasswordScreen, updateSearchDefaultScreen,
        updateSearchWorldIDScreen, updateSearchPlayerIDScreen, updateSearchByHumansScreen, updateSearchByScenarioScreen,
        updateSearchByTurnTimeScreen, updateSearchByWinConditionsScreen;
    int gameStatus, uIDKeep, totalPlayersInGame, totalActiveGames, timesAllowedToSendServer;
    std::string encryptedGameData, onlineGameData, gameData;

    // The player as the server knows him.
    int playerWins, playerLosts, playerDraws, playerScore, playerRank, playerInLobby, playerContactAllow,
        playerNumFriends, playerAreFriends, playerLanguage, playerFromCountry, playerReputation;
    std::string nickname, contactOption, playerContactOption;
};
