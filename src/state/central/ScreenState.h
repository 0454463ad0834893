#pragma once

#include <string>

/// What screens tell each other and the map.
struct ScreenState {
    // Asked for once: whoever does it clears it.
    bool updateMapUI;         ///< countries have changed their owners
    bool loadActivated;       ///< another game was taken up
    bool activateBordersFix;  ///< a country has left play

    int showScreenNumber;  ///< of the last screen that has one, see `ScreenNames.h`
    int countBackClicks;   ///< a waiting screen is left by the third
    int VerifyScreen;      ///< the number of the list that the region menu filters

    int selectScreenForCountryID;  ///< one of `PickCountryFor`
    std::string searchCountryName;
};
