#pragma once

#include "state/SharedArray.h"

#include <array>
#include <cstdint>
#include <string>

// The rows of one game. `columns` names each column once, in its stored order; writing, reading and checking a row all
// go through it. These names are the keys of the save file and of the games that players send each other: they stay.
// `key` is the column by which a row is found and replaced.

struct TblCountry {
    int PlayerID = 0;
    int Difficulty = 0;
    int Land = 0;          // km², the country's own
    LongArray PlayerData;  // in the order of CountryBlock::values
    int Rank = 0;
    int Score = 0;
    int PositionAndStatus = 0;
    int IsPlayer = 0;  // 0 a computer player, 1 to 8 the seat of a human, 999 the first zombie country

    int key() const { return PlayerID; }
    template <class Self, class Visit>
    static void columns(Self& row, Visit& visit)
    {
        visit("_PlayerID", row.PlayerID);
        visit("_Difficulty", row.Difficulty);
        visit("_Land", row.Land);
        visit("_PlayerData", row.PlayerData);
        visit("_Rank", row.Rank);
        visit("_Score", row.Score);
        visit("_PositionAndStatus", row.PositionAndStatus);
        visit("_IsPlayer", row.IsPlayer);
    }
};

/// How a country stands to each other one: 1 war to 10 alliance, 100 itself while independent, 1000 + owner, 10001
/// leader assassinated, 10002 fallen in war, 10003 collapsed.
struct TblRelations {
    int RPlayerID = 0;
    IntArray RelationsCountryData;

    int key() const { return RPlayerID; }
    template <class Self, class Visit>
    static void columns(Self& row, Visit& visit)
    {
        visit("_RPlayerID", row.RPlayerID);
        visit("_RelationsCountryData", row.RelationsCountryData);
    }
};

/// Six numbers per country: whether it borders this one by land, then the troops, tanks, artillery, APCs and robots
/// that stand on that border.
struct TblBorders {
    static constexpr std::size_t kGroup = 6;

    int CID = 0;
    IntArray BorderData;

    int key() const { return CID; }
    template <class Self, class Visit>
    static void columns(Self& row, Visit& visit)
    {
        visit("_CID", row.CID);
        visit("_BorderData", row.BorderData);
    }
};

/// The one row of countries under a naval blockade.
struct TblBlockade {
    int BPlayerID = 0;
    IntArray BlockadeData;

    int key() const { return BPlayerID; }
    template <class Self, class Visit>
    static void columns(Self& row, Visit& visit)
    {
        visit("_BPlayerID", row.BPlayerID);
        visit("_BlockadeData", row.BlockadeData);
    }
};

/// Where a country holds a landing made by sea.
struct TblSeaInvade {
    int IPlayerID = 0;
    IntArray InvadeData;

    int key() const { return IPlayerID; }
    template <class Self, class Visit>
    static void columns(Self& row, Visit& visit)
    {
        visit("_IPlayerID", row.IPlayerID);
        visit("_InvadeData", row.InvadeData);
    }
};

/// Turns until the forces lent to a country come home.
struct TblRelationsOP {
    int ROPPlayerID = 0;
    IntArray RelationsCIDData;

    int key() const { return ROPPlayerID; }
    template <class Self, class Visit>
    static void columns(Self& row, Visit& visit)
    {
        visit("_ROPPlayerID", row.ROPPlayerID);
        visit("_RelationsCIDData", row.RelationsCIDData);
    }
};

/// Toward whom a country took a diplomacy action this turn.
struct TblRelationsActions {
    int RAPlayerID = 0;
    IntArray RelationsAIDData;

    int key() const { return RAPlayerID; }
    template <class Self, class Visit>
    static void columns(Self& row, Visit& visit)
    {
        visit("_RAPlayerID", row.RAPlayerID);
        visit("_RelationsAIDData", row.RelationsAIDData);
    }
};

/// Whom a country spied on this turn.
struct TblSpyOP {
    int SOPPlayerID = 0;
    IntArray SpyCIDData;

    int key() const { return SOPPlayerID; }
    template <class Self, class Visit>
    static void columns(Self& row, Visit& visit)
    {
        visit("_SOPPlayerID", row.SOPPlayerID);
        visit("_SpyCIDData", row.SpyCIDData);
    }
};

/// Whom a country attacked this turn.
struct TblWarOP {
    int WOPPlayerID = 0;
    IntArray WarCIDData;

    int key() const { return WOPPlayerID; }
    template <class Self, class Visit>
    static void columns(Self& row, Visit& visit)
    {
        visit("_WOPPlayerID", row.WOPPlayerID);
        visit("_WarCIDData", row.WarCIDData);
    }
};

/// A country's place in the world after the last turn.
struct TblPower {
    int PPlayerID = 0;
    int PLand = 0;  // with all lands it owns
    std::int64_t PCivilians = 0;
    std::int64_t PRebels = 0;
    int PConquered = 0;  // countries held, its own included

    int key() const { return PPlayerID; }
    template <class Self, class Visit>
    static void columns(Self& row, Visit& visit)
    {
        visit("_PPlayerID", row.PPlayerID);
        visit("_PLand", row.PLand);
        visit("_PCivilians", row.PCivilians);
        visit("_PRebels", row.PRebels);
        visit("_PConquered", row.PConquered);
    }
};

struct TblSandbox {
    int sandID = 0;
    IntArray sandData;

    int key() const { return sandID; }
    template <class Self, class Visit>
    static void columns(Self& row, Visit& visit)
    {
        visit("_sandID", row.sandID);
        visit("_sandData", row.sandData);
    }
};

struct TblLosers {
    int LoserID = 0;
    int LostType = 0;

    int key() const { return LoserID; }
    template <class Self, class Visit>
    static void columns(Self& row, Visit& visit)
    {
        visit("_LoserID", row.LoserID);
        visit("_LostType", row.LostType);
    }
};

struct TblRegion {
    int regionID = 0;  // 1 North America, 2 South America, 3 Europe, 4 Asia, 5 Africa, 6 Oceania, 7 all
    int countryID = 0;

    int key() const { return regionID; }
    template <class Self, class Visit>
    static void columns(Self& row, Visit& visit)
    {
        visit("_regionID", row.regionID);
        visit("_countryID", row.countryID);
    }
};

/// A country's name for the search.
struct TblCountriesOrder {
    int langID = 0;
    int countryID = 0;
    std::string countryName;

    int key() const { return countryID; }
    template <class Self, class Visit>
    static void columns(Self& row, Visit& visit)
    {
        visit("_langID", row.langID);
        visit("_countryID", row.countryID);
        visit("_countryName", row.countryName);
    }
};

struct TblZombies {
    int RZombies = 0;
    IntArray ZombiesCountryData;

    int key() const { return RZombies; }
    template <class Self, class Visit>
    static void columns(Self& row, Visit& visit)
    {
        visit("_RZombies", row.RZombies);
        visit("_ZombiesCountryData", row.ZombiesCountryData);
    }
};

struct TblWorldMissions {
    static constexpr int kMissions = 12;

    int playerID = 0;
    int missionSelected = 0;                            // under way, 0 for none
    std::array<int, kMissions + 1> missionStatus{};     // 1 once won, by mission number
    std::array<int, kMissions + 1> missionCompleted{};  // points toward success

    int key() const { return playerID; }
    template <class Self, class Visit>
    static void columns(Self& row, Visit& visit)
    {
        visit("_playerID", row.playerID);
        visit("_missionSelected", row.missionSelected);
        for (int n = 1; n <= kMissions; ++n) visit("_missionStatus", n, row.missionStatus[n]);
        for (int n = 1; n <= kMissions; ++n) visit("_missionCompleted", n, row.missionCompleted[n]);
    }
};

struct TblUnitedNationsResolutions {
    int resolutionID = 0;
    int senderID = 0;
    int targetID = 0;
    int resolutionType = 0;
    int resolutionStatus = 0;  // one of `ResolutionStatus`
    int resolutionYes = 0;
    int resolutionNo = 0;
    int resolutionAbstain = 0;
    int resolutionSenderBribe = 0;  // money left to pay voters
    int resolutionSenderBribeCiv =
        0;  // paid per million people of the voter; after the vote, the aid or rebels it brought
    int resolutionTargetBribe = 0;
    int resolutionTargetBribeCiv = 0;
    int resolutionTurnsLeft = 0;

    int key() const { return resolutionID; }
    template <class Self, class Visit>
    static void columns(Self& row, Visit& visit)
    {
        visit("_resolutionID", row.resolutionID);
        visit("_senderID", row.senderID);
        visit("_targetID", row.targetID);
        visit("_resolutionType", row.resolutionType);
        visit("_resolutionStatus", row.resolutionStatus);
        visit("_resolutionYes", row.resolutionYes);
        visit("_resolutionNo", row.resolutionNo);
        visit("_resolutionAbstain", row.resolutionAbstain);
        visit("_resolutionSenderBribe", row.resolutionSenderBribe);
        visit("_resolutionSenderBribeCiv", row.resolutionSenderBribeCiv);
        visit("_resolutionTargetBribe", row.resolutionTargetBribe);
        visit("_resolutionTargetBribeCiv", row.resolutionTargetBribeCiv);
        visit("_resolutionTurnsLeft", row.resolutionTurnsLeft);
    }
};

struct TblUnitedNationsVotes {
    int voteID = 0;
    int resolutionID = 0;
    int countryID = 0;
    int voteType = 0;  // one of `VoteType`
    int bribeGot = 0;
    int bribeFromCountryID = 0;

    int key() const { return voteID; }
    std::array<int, 1> countries() const { return {countryID}; }
    template <class Self, class Visit>
    static void columns(Self& row, Visit& visit)
    {
        visit("_voteID", row.voteID);
        visit("_resolutionID", row.resolutionID);
        visit("_countryID", row.countryID);
        visit("_voteType", row.voteType);
        visit("_bribeGot", row.bribeGot);
        visit("_bribeFromCountryID", row.bribeFromCountryID);
    }
};
