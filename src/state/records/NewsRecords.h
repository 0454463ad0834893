#pragma once

#include "state/SharedArray.h"

#include <array>
#include <string>

// What happened in a turn. `countries` are those by whom a row is looked up, `turn` is when it was written.

/// A purchase of a computer player.
struct TblEconomyNews {
    int EconomyNewsID = 0;
    int EconomyPlayerID = 0;
    int EconomyType = 0;  // 1 technology of the economy, 2 units, 3 military technology
    int EconomyUnitType = 0;
    int EconomyTotalPrice = 0;
    int EconomyUnitsBought = 0;
    int EconomySupplier = 0;
    int EconomyTurnNumber = 0;

    int key() const { return EconomyNewsID; }
    std::array<int, 1> countries() const { return {EconomyPlayerID}; }
    int turn() const { return EconomyTurnNumber; }
    template <class Self, class Visit>
    static void columns(Self& row, Visit& visit)
    {
        visit("_EconomyNewsID", row.EconomyNewsID);
        visit("_EconomyPlayerID", row.EconomyPlayerID);
        visit("_EconomyType", row.EconomyType);
        visit("_EconomyUnitType", row.EconomyUnitType);
        visit("_EconomyTotalPrice", row.EconomyTotalPrice);
        visit("_EconomyUnitsBought", row.EconomyUnitsBought);
        visit("_EconomySupplier", row.EconomySupplier);
        visit("_EconomyTurnNumber", row.EconomyTurnNumber);
    }
};

/// A diplomacy action or the answer to one.
struct TblRelationsNews {
    int RelationsID = 0;
    int PrimaryRPlayerID = 0;
    int TargetRPlayerID = 0;
    int RelationsOP = 0;
    int RelationsBeforeOP = 0;
    IntArray RelationsData;  // military aid given: who gave and eight counts; else what the action led to
    int RelationsTurnNumber = 0;

    int key() const { return RelationsID; }
    std::array<int, 2> countries() const { return {PrimaryRPlayerID, TargetRPlayerID}; }
    int turn() const { return RelationsTurnNumber; }
    template <class Self, class Visit>
    static void columns(Self& row, Visit& visit)
    {
        visit("_RelationsID", row.RelationsID);
        visit("_PrimaryRPlayerID", row.PrimaryRPlayerID);
        visit("_TargetRPlayerID", row.TargetRPlayerID);
        visit("_RelationsOP", row.RelationsOP);
        visit("_RelationsBeforeOP", row.RelationsBeforeOP);
        visit("_RelationsData", row.RelationsData);
        visit("_RelationsTurnNumber", row.RelationsTurnNumber);
    }
};

struct TblSpyNews {
    int SpyID = 0;
    int PrimarySPlayerID = 0;
    int TargetSPlayerID = 0;
    int SpyOP = 0;
    int SpyOPData = 0;     // how it ended
    std::string SpyArray;  // figures with commas between them; how many depends on how it ended
    int SpyTurnNumber = 0;

    int key() const { return SpyID; }
    std::array<int, 2> countries() const { return {PrimarySPlayerID, TargetSPlayerID}; }
    int turn() const { return SpyTurnNumber; }
    template <class Self, class Visit>
    static void columns(Self& row, Visit& visit)
    {
        visit("_SpyID", row.SpyID);
        visit("_PrimarySPlayerID", row.PrimarySPlayerID);
        visit("_TargetSPlayerID", row.TargetSPlayerID);
        visit("_SpyOP", row.SpyOP);
        visit("_SpyOPData", row.SpyOPData);
        visit("_SpyArray", row.SpyArray);
        visit("_SpyTurnNumber", row.SpyTurnNumber);
    }
};

struct TblWarNews {
    static constexpr int kTotalWar = 100;  // the type of a war across a land border

    int WarID = 0;
    int PrimaryWPlayerID = 0;
    int TargetWPlayerID = 0;
    int WarType = 0;
    int WarWin = 0;
    int WarStatus = 0;
    LongArray WarBattleData;  // 49 figures of an operation, 25 of a total war
    int WarTurnNumber = 0;

    int key() const { return WarID; }
    std::array<int, 2> countries() const { return {PrimaryWPlayerID, TargetWPlayerID}; }
    int turn() const { return WarTurnNumber; }
    template <class Self, class Visit>
    static void columns(Self& row, Visit& visit)
    {
        visit("_WarID", row.WarID);
        visit("_PrimaryWPlayerID", row.PrimaryWPlayerID);
        visit("_TargetWPlayerID", row.TargetWPlayerID);
        visit("_WarType", row.WarType);
        visit("_WarWin", row.WarWin);
        visit("_WarStatus", row.WarStatus);
        visit("_WarBattleData", row.WarBattleData);
        visit("_WarTurnNumber", row.WarTurnNumber);
    }
};

/// A random event, an act of rebels or the end of a world mission.
struct TblGeneralNews {
    int NewsID = 0;
    int NewsCountryID = 0;
    int NewsType = 0;
    int NewsData = 0;
    int NewsTurnNumber = 0;

    int key() const { return NewsID; }
    std::array<int, 1> countries() const { return {NewsCountryID}; }
    int turn() const { return NewsTurnNumber; }
    template <class Self, class Visit>
    static void columns(Self& row, Visit& visit)
    {
        visit("_NewsID", row.NewsID);
        visit("_NewsCountryID", row.NewsCountryID);
        visit("_NewsType", row.NewsType);
        visit("_NewsData", row.NewsData);
        visit("_NewsTurnNumber", row.NewsTurnNumber);
    }
};
