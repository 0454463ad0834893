#pragma once

#include <string>

/// What screens tell each other and the map.
struct ScreenState {
    // Asked for once: whoever does it clears it.
    bool updateMapUI, loadActivated, displayMessage, activateBordersFix, updateBuyMarketData, checkIfHumanAction,
        selectedUNTypeOP, updateConnectScreen, checkForGameVersion, accountConnected;

    // Which screen is up, where a pop-up returns to, what the country picker lists.
    int showScreenNumber, countBackClicks, windowType, VerifyScreen, selectScreenForCountryID,
        selectScreenForSearchCountry, messageScreenReturn, playerInfoScreenReturn;
    std::string searchCountryName, errorMessage1, errorMessage2;
};
