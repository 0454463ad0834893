/*
 * Defines plain row types whose numbers start at 0 and whose texts start empty, and names the
 * codes that some of those numbers take. In the tables, a static `columns` hands a visitor the
 * name and the field of one column after another, and `key` gives the number that stands for the
 * row. The world tables build on `WorldOptions` and pass its columns on before their own.
 * `HotSeat` and `OnlinePlayer` have neither function: the tables that hold them spell out their
 * fields, with the seat number as an extra argument.
 */
#pragma once

#include <array>
#include <cstdint>
#include <string>

// Rows of games with several people: the seats and messages of a hot-seat game, and the lists that the game server last
// sent. The lists are kept until the next answer of their kind.

inline constexpr int kSeats = 8;

/// The values of `playerStatus`.
namespace SeatStatus {
// Counts from 0, so `kWinner` is 3 and `kDraw` is 4. Rows carry these as bare numbers, so a new
// value belongs at the end; one put in between would change the meaning of those after it. A fresh
// seat, being 0, reads as `kPlaying` even before a country is chosen.
enum : int {
    kPlaying,
    kOut,       ///< has surrendered, or the country has fallen
    kTimedOut,  ///< put out by the server
    kWinner,
    kDraw,
};
}

/// The values of `gameStarted`.
namespace WorldStatus {
// Waiting is 0 and running is 1; 2 has no name, and `kDrawn` follows `kWon` as 4. A test for
// "over" must therefore not be written as `kRunning + 1`.
enum : int { kWaiting, kRunning, kWon = 3, kDrawn };
}

/// The values of `friendStatus`. `playerAreFriends` has `kRequested` for a request either way.
namespace FriendStatus {
// `friendStatus` tells the direction of a request: 1 and 3 are its two sides. `playerAreFriends`
// does not, so a 1 there cannot decide who has to answer.
enum : int { kNone, kRequested, kFriends, kAsksThePlayer };
}

/// The values of `playerContactAllow`, besides the four options from 1 on.
namespace ContactAllow {
// With the options at 1 to 4, the numbers 5 and 6 have no name. A check for a usable option needs
// both bounds, since "not 0" would let 7 through.
enum : int { kNoAddress, kUnconfirmed = 7 };
}

// Has no `columns` of its own. A field added here travels with the row only once
// `TblHotSeatPlayers::columns` names it too.
struct HotSeat {
    int playerCountry = 0;  // 0 while not chosen
    int playerStatus = 0;   // one of `SeatStatus`
    int playerScore = 0;
};

struct TblHotSeatPlayers {
    int hotSeatID = 0;
    int playersPlaying = 0;
    int playerTurn = 0;
    int gameTurnNumber = 0;
    int gameTurnTime = 0;
    std::int64_t gamePlayTime = 0;
    // One place more than there are seats, so that a seat number is the index: 1 to 8 are seats,
    // and place 0 is never visited, so whatever is put there is lost when the row is carried by
    // its columns.
    std::array<HotSeat, kSeats + 1> seat{};  // by seat number

    int key() const { return hotSeatID; }
    // `Self` is deduced as const when a row is only read and as non-const when it is filled, so
    // one list serves both ways. `visit` is taken by non-const reference: the visitor must be a
    // named object, and it can keep state, such as a position, from one call to the next.
    template <class Self, class Visit>
    static void columns(Self& row, Visit& visit)
    {
        visit("_hotSeatID", row.hotSeatID);
        visit("_playersPlaying", row.playersPlaying);
        visit("_playerTurn", row.playerTurn);
        visit("_gameTurnNumber", row.gameTurnNumber);
        visit("_gameTurnTime", row.gameTurnTime);
        // The one 64-bit column among these rows; a visitor needs to take it without narrowing it
        // to `int`.
        visit("_gamePlayTime", row.gamePlayTime);
        // Goes seat by seat, not column by column: country 1, status 1, score 1, then country 2.
        // All eight seats are visited whatever `playersPlaying` says, so the row always has 6 + 8
        // * 3 = 30 columns.
        for (int n = 1; n <= kSeats; ++n) {
            visit("_playerCountry", n, row.seat[n].playerCountry);
            visit("_playerStatus", n, row.seat[n].playerStatus);
            visit("_playerScore", n, row.seat[n].playerScore);
        }
    }
};

/// A ready-made message from one seat to another.
struct TblHotSeatMessages {
    int hotMessageID = 0;
    int hotSenderCountryID = 0;
    int hotReceiverCountryID = 0;
    // A number that picks the message; the wording itself is not in the row.
    int hotMessage = 0;
    int hotCountry = 0;
    int hotMessageStatus = 0;

    int key() const { return hotMessageID; }
    template <class Self, class Visit>
    static void columns(Self& row, Visit& visit)
    {
        visit("_hotMessageID", row.hotMessageID);
        visit("_hotSenderCountryID", row.hotSenderCountryID);
        visit("_hotReceiverCountryID", row.hotReceiverCountryID);
        visit("_hotMessage", row.hotMessage);
        visit("_hotCountry", row.hotCountry);
        visit("_hotMessageStatus", row.hotMessageStatus);
    }
};

/// What every list of the server tells of a world.
struct WorldOptions {
    int worldID = 0;
    int creatorUID = 0;
    int worldAIAggressiveness = 0;
    int worldTurnTime = 0;
    int worldScenario = 0;
    int worldWinConditions = 0;
    int worldRemoveWMD = 0;
    int worldRemoveUnitedNations = 0;
    int worldPassword = 0;
    int playersTotal = 0;
    int playersJoined = 0;
    int gameStarted = 0;

    // The derived world rows inherit this, so they too are identified by `worldID`.
    int key() const { return worldID; }
    // `Self` may also be a derived row, as when `TblMultiplayerWorlds` passes itself on; the
    // fields are then found through the base.
    template <class Self, class Visit>
    static void columns(Self& row, Visit& visit)
    {
        visit("_worldID", row.worldID);
        visit("_creatorUID", row.creatorUID);
        visit("_worldAIAggressiveness", row.worldAIAggressiveness);
        visit("_worldTurnTime", row.worldTurnTime);
        visit("_worldScenario", row.worldScenario);
        visit("_worldWinConditions", row.worldWinConditions);
        visit("_worldRemoveWMD", row.worldRemoveWMD);
        visit("_worldRemoveUnitedNations", row.worldRemoveUnitedNations);
        visit("_worldPassword", row.worldPassword);
        visit("_playersTotal", row.playersTotal);
        visit("_playersJoined", row.playersJoined);
        visit("_gameStarted", row.gameStarted);
    }
};

/// A world of the last search, or one to go on with.
struct TblMultiplayerWorlds : WorldOptions {
    int playerPlayingInTheWorld = 0;

    // Hides the function of the base, which is therefore called by name.
    template <class Self, class Visit>
    static void columns(Self& row, Visit& visit)
    {
        // First the 12 shared columns, then the own one as the 13th. Moving this call would change
        // the order, and leaving it out would drop the shared columns without an error from the
        // compiler.
        WorldOptions::columns(row, visit);
        visit("_playerPlayingInTheWorld", row.playerPlayingInTheWorld);
    }
};

/// What the server tells of a player; with a country when he sits in a world.
struct OnlinePlayer {
    // `Seat` inherits these fields and `TblMultiplayerHistory` keeps them per seat. A new one has
    // to be added to the loop there by hand.
    int playerID = 0;
    int countrySelect = 0;
    int playerWins = 0;
    int playerLosts = 0;
    int playerDraws = 0;
    int playerScore = 0;
    int playerRank = 0;
    int playerInLobby = 0;
    std::string nickname;
    int playerContactAllow = 0;
    std::string playerContactOption;
    int playerNumFriends = 0;
    int playerAreFriends = 0;
    int playerLanguage = 0;
    int playerFromCountry = 0;
    int playerReputation = 0;
};

/// A world that the player took part in.
struct TblMultiplayerHistory : WorldOptions {
    int worldLastTurnNum = 0;
    int worldWinner = 0;
    int winnerConquests = 0;
    int worldTime = 0;
    // Needs no braces to start out as zeros and empty texts, because the members of `OnlinePlayer`
    // have initialisers. Place 0 is unused, as in the hot-seat row.
    std::array<OnlinePlayer, kSeats + 1> seat;  // by seat number

    template <class Self, class Visit>
    static void columns(Self& row, Visit& visit)
    {
        WorldOptions::columns(row, visit);
        visit("_worldLastTurnNum", row.worldLastTurnNum);
        visit("_worldWinner", row.worldWinner);
        visit("_winnerConquests", row.winnerConquests);
        visit("_worldTime", row.worldTime);
        // Sixteen columns for each of eight seats, empty ones included: with the 12 shared and 4
        // own columns before them that makes 144.
        for (int n = 1; n <= kSeats; ++n) {
            visit("_playerID", n, row.seat[n].playerID);
            visit("_countrySelect", n, row.seat[n].countrySelect);
            visit("_playerWins", n, row.seat[n].playerWins);
            visit("_playerLosts", n, row.seat[n].playerLosts);
            visit("_playerDraws", n, row.seat[n].playerDraws);
            visit("_playerScore", n, row.seat[n].playerScore);
            visit("_playerRank", n, row.seat[n].playerRank);
            visit("_playerInLobby", n, row.seat[n].playerInLobby);
            // Texts come with a seat number too, so the visitor's three-argument form must take
            // strings as well as numbers.
            visit("_nickname", n, row.seat[n].nickname);
            visit("_playerContactAllow", n, row.seat[n].playerContactAllow);
            visit("_playerContactOption", n, row.seat[n].playerContactOption);
            visit("_playerNumFriends", n, row.seat[n].playerNumFriends);
            visit("_playerAreFriends", n, row.seat[n].playerAreFriends);
            visit("_playerLanguage", n, row.seat[n].playerLanguage);
            visit("_playerFromCountry", n, row.seat[n].playerFromCountry);
            visit("_playerReputation", n, row.seat[n].playerReputation);
        }
    }
};

/// A friend.
struct TblMultiplayerFriends {
    int id = 0;
    int friendID = 0;
    int friendStatus = 0;
    int friendBonus = 0;
    int friendWins = 0;
    int friendLosts = 0;
    int friendDraws = 0;
    int friendScore = 0;
    int friendRank = 0;
    int friendInLobby = 0;
    std::string friendNickname;
    int friendContactAllow = 0;
    std::string friendContactOption;
    int friendNumFriends = 0;
    int friendLanguage = 0;
    int friendFromCountry = 0;
    int friendReputation = 0;

    // The row's own `id`, not `friendID`: to find a friend by player number, compare `friendID`
    // instead.
    int key() const { return id; }
    template <class Self, class Visit>
    static void columns(Self& row, Visit& visit)
    {
        visit("_id", row.id);
        visit("_friendID", row.friendID);
        visit("_friendStatus", row.friendStatus);
        visit("_friendBonus", row.friendBonus);
        visit("_friendWins", row.friendWins);
        visit("_friendLosts", row.friendLosts);
        visit("_friendDraws", row.friendDraws);
        visit("_friendScore", row.friendScore);
        visit("_friendRank", row.friendRank);
        visit("_friendInLobby", row.friendInLobby);
        visit("_friendNickname", row.friendNickname);
        visit("_friendContactAllow", row.friendContactAllow);
        visit("_friendContactOption", row.friendContactOption);
        visit("_friendNumFriends", row.friendNumFriends);
        visit("_friendLanguage", row.friendLanguage);
        visit("_friendFromCountry", row.friendFromCountry);
        visit("_friendReputation", row.friendReputation);
    }
};

/// A ready-made message in an online world.
struct TblMultiplayerMessages {
    int mID = 0;
    int mSenderID = 0;
    int mReceiverID = 0;
    int mMessage = 0;
    int mCountry = 0;
    int mStatus = 0;
    int mCountrySelectSender = 0;
    int mCountrySelectReceiver = 0;
    // From here on the row carries one player's profile, flattened under its own names. It shares
    // no type with `OnlinePlayer`, so a change to one does not reach the other.
    int mplayerID = 0;
    int mWins = 0;
    int mLosts = 0;
    int mDraws = 0;
    int mScore = 0;
    int mRank = 0;
    int mInLobby = 0;
    std::string mNickname;
    int mContactAllow = 0;
    std::string mContactOption;
    int mNumFriends = 0;
    int mLanguage = 0;
    int mFromCountry = 0;
    int mReputation = 0;

    int key() const { return mID; }
    template <class Self, class Visit>
    static void columns(Self& row, Visit& visit)
    {
        visit("_mID", row.mID);
        visit("_mSenderID", row.mSenderID);
        visit("_mReceiverID", row.mReceiverID);
        visit("_mMessage", row.mMessage);
        visit("_mCountry", row.mCountry);
        visit("_mStatus", row.mStatus);
        visit("_mCountrySelectSender", row.mCountrySelectSender);
        visit("_mCountrySelectReceiver", row.mCountrySelectReceiver);
        // The small p, unlike the capital in `_mSenderID`, is part of the column's name; tidying
        // it would name another column.
        visit("_mplayerID", row.mplayerID);
        visit("_mWins", row.mWins);
        visit("_mLosts", row.mLosts);
        visit("_mDraws", row.mDraws);
        visit("_mScore", row.mScore);
        visit("_mRank", row.mRank);
        visit("_mInLobby", row.mInLobby);
        visit("_mNickname", row.mNickname);
        visit("_mContactAllow", row.mContactAllow);
        visit("_mContactOption", row.mContactOption);
        visit("_mNumFriends", row.mNumFriends);
        visit("_mLanguage", row.mLanguage);
        visit("_mFromCountry", row.mFromCountry);
        visit("_mReputation", row.mReputation);
    }
};

/// A player of the leaderboard.
struct TblMultiplayerPlayersList {
    int playerID = 0;
    int playerWins = 0;
    int playerLosts = 0;
    int playerDraws = 0;
    int playerScore = 0;
    int playerRank = 0;
    int playerInLobby = 0;
    std::string playerNickname;
    int playerContactAllow = 0;
    std::string playerContactOption;
    int playerNumFriends = 0;
    int playerAreFriends = 0;
    int playerLanguage = 0;
    int playerFromCountry = 0;
    int playerReputation = 0;

    // The player is the key here, so one player can stand for only one row.
    int key() const { return playerID; }
    template <class Self, class Visit>
    static void columns(Self& row, Visit& visit)
    {
        visit("_playerID", row.playerID);
        visit("_playerWins", row.playerWins);
        visit("_playerLosts", row.playerLosts);
        visit("_playerDraws", row.playerDraws);
        visit("_playerScore", row.playerScore);
        visit("_playerRank", row.playerRank);
        visit("_playerInLobby", row.playerInLobby);
        // The same information is `_nickname` in the history and `_friendNickname` among the
        // friends; the names cannot be swapped between the tables.
        visit("_playerNickname", row.playerNickname);
        visit("_playerContactAllow", row.playerContactAllow);
        visit("_playerContactOption", row.playerContactOption);
        visit("_playerNumFriends", row.playerNumFriends);
        visit("_playerAreFriends", row.playerAreFriends);
        visit("_playerLanguage", row.playerLanguage);
        visit("_playerFromCountry", row.playerFromCountry);
        visit("_playerReputation", row.playerReputation);
    }
};
