#pragma once

#include <string>

/// What a country is picked for.
enum class PickCountryFor {
    Nothing,
    OwnGame,
    Seat,  ///< `playerIDSelect`, of a hot-seat or online game
    SpyMission,
    WarOperation,
    Resolution,
    Diplomacy,  ///< this and the next two among those that a search has found
    EconomyNews,
    RelationsNews,
    Message
};

/// What screens tell each other and the map.
struct ScreenState {
    // Asked for once: whoever does it clears it.
    bool updateMapUI;         ///< countries have changed their owners
    bool loadActivated;       ///< another game was taken up
    bool activateBordersFix;  ///< a country has left play

    int showScreenNumber;  ///< of the last screen that has one, see `ScreenNames.h`
    int countBackClicks;   ///< a waiting screen is left by the third
    int VerifyScreen;      ///< the number of the list that the region menu filters

    PickCountryFor selectScreenForCountryID;  ///< set by whoever opens the country picker
    std::string searchCountryName;
};
