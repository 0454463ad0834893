#pragma once

/// What the screens that online play shares with other games leave for the online ones.
struct OnlineSelections {
    int selectedMessage;  ///< the ready-made message that is being written
    int selectedCountry;  ///< the country that it names

    // Asked for once: whoever does it clears it.
    bool checkCountrySelect;  ///< `selectedCountryDone` was picked for the own seat and is to be sent
};
