#pragma once

#include <string>

/// What the online screens chose, and their pages.
struct OnlineSelections {
    int selectedTurnTime, selectedWinConditions, selectedPlayerKick, totalWorlds, selectedWorldID, selectedPlayerID,
        selectedPlayerStatus, selectedFriendID, selectedFriendStatus, selectedFriendBonus, selectedMessageID,
        selectedSenderID, selectedReceiverID, selectedMessage, selectedCountry, mCountrySelectSender,
        mCountrySelectReceiver, searchOption, searchWorldID, searchPlayerID, searchNumPlayers, searchScenario,
        searchTurnTime, searchWinCondition, reloadWorldCount, conquestCountry, cPage, totalFriends, totalMessages,
        totalPlayers, totalMessagesShow, howManyShowingNow, pagesToShow, pageBack, pageForward, filterOption;
    std::string enterWorldPassword;
};
