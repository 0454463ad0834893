#pragma once

#include <cstdint>
#include <string>
#include <string_view>
#include <vector>

/// Small operations that the whole game shares.
struct Functions {
    /// A whole number between two bounds, both included.
    static int generateRandNum(int numMin, int numMax);

    // The same draw with the greater bound first; the game itself calls the one above.
    static int generateNum(int numMax, int numMin);
    static std::int64_t generateNumLong(std::int64_t numMax, std::int64_t numMin);  // bounds cut to 32 bits

    /// With the digits grouped as the player's country does; the app knows how.
    static std::string digitSeparator;
    static std::string getFormatedAmount(int amount);
    static std::string getFormatedAmountLong(std::int64_t amount);
    /// 143 is "14.3", with the player's sign before the fraction.
    static std::string decimalSign;
    static std::string getFormatedTenths(int tenths);

    /// A turn is a month; the first is 1/2031.
    static std::string showGameDate(int turnsNumber);

    static std::string convertArrayToString2(const std::vector<std::string>& items);
    static std::vector<std::string> convertStringToArray2(std::string_view text);

    /// Clears the seats before a new game.
    static void resetMultiplayerData();

    /// Clears the sandbox values and stores them.
    static void resetCustomParameters();

    /// A number that is made once for this device and kept.
    static std::string AndroidIdRetriever();

    /// The instructions page in the player's language, and the link by which a player invites others. The addresses are
    /// the settings CORVANTH_HOME_PAGE and CORVANTH_INSTRUCTIONS.
    static std::string gameInformationURL();
    static std::string buildReferralURL();
};
