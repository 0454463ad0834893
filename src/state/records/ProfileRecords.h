/*
 * Each row type names its columns once, in a static columns() that hands every name and field to a
 * visitor, so one list serves const rows as well as rows that are being filled. Plain columns go
 * out as name and value, numbered ones as name, number and value. key() returns the same field
 * that columns() visits first.
 */
#pragma once

#include <array>
#include <string>

// Rows that belong to the player, not to a game.

struct TblAchievements {
    static constexpr int kAchievements = 10;

    int AUser = 0;
    // One element more than there are achievements, so that number 10 sits at index 10; element 0
    // is not visited.
    std::array<int, kAchievements + 1> Achievement{};  // 1 once earned, by achievement number

    int key() const { return AUser; }
    template <class Self, class Visit>
    static void columns(Self& row, Visit& visit)
    {
        visit("_AUser", row.AUser);
        for (int n = 1; n <= kAchievements; ++n) visit("_Achievement", n, row.Achievement[n]);
    }
};

struct TblHighScore {
    int HSID = 0;
    int HSCountryID = 0;
    int HSTotalLand = 0;
    int HSOwnCountries = 0;
    int HSDifficulty = 0;
    int HSTotalTurns = 0;
    int HSScore = 0;

    int key() const { return HSID; }
    template <class Self, class Visit>
    static void columns(Self& row, Visit& visit)
    {
        visit("_HSID", row.HSID);
        visit("_HSCountryID", row.HSCountryID);
        visit("_HSTotalLand", row.HSTotalLand);
        visit("_HSOwnCountries", row.HSOwnCountries);
        visit("_HSDifficulty", row.HSDifficulty);
        visit("_HSTotalTurns", row.HSTotalTurns);
        visit("_HSScore", row.HSScore);
    }
};

struct CustomScenarioSlot {
    int SaveSet = 0;  // 1 when a scenario is saved here
    std::string SaveName;
    std::string SaveData;
};

struct TblCustomScenario {
    static constexpr int kSlots = 10;

    int User = 0;
    std::array<CustomScenarioSlot, kSlots + 1> slot;  // by slot number

    int key() const { return User; }
    template <class Self, class Visit>
    static void columns(Self& row, Visit& visit)
    {
        visit("_User", row.User);
        // Three columns for each slot from 1 to 10, thirty in all; slot[0] exists only to let the
        // slot number be the index.
        for (int n = 1; n <= kSlots; ++n) {
            visit("_CustomScenarioSaveSet", n, row.slot[n].SaveSet);
            visit("_CustomScenarioSaveName", n, row.slot[n].SaveName);
            visit("_CustomScenarioSaveData", n, row.slot[n].SaveData);
        }
    }
};
