/*
 * Copies what is known of a player between `OnlinePlayer` and the records of three lists, whose
 * columns have different names. Each `playerColumns` overload ties the matching members in one
 * common order, and `copyPlayer` assigns one tuple to the other. `playerOf` takes the player out
 * of a row, and `withPlayer` returns a copy of a row with the player filled in.
 */
#include "online/ListedPlayer.h"

#include <tuple>

namespace {

// What all of them have, in one order.

auto playerColumns(OnlinePlayer& player)
{
    // The assignment goes by position, not by name. A new column must be added to all four
    // overloads at the same place; swapping two of one type still compiles and mixes up the
    // values.
    return std::tie(player.playerID, player.playerWins, player.playerLosts, player.playerDraws, player.playerScore,
                    player.playerRank, player.playerInLobby, player.nickname, player.playerContactAllow,
                    player.playerNumFriends, player.playerLanguage, player.playerFromCountry, player.playerReputation);
}

auto playerColumns(TblMultiplayerFriends& row)
{
    return std::tie(row.friendID, row.friendWins, row.friendLosts, row.friendDraws, row.friendScore, row.friendRank,
                    row.friendInLobby, row.friendNickname, row.friendContactAllow, row.friendNumFriends,
                    row.friendLanguage, row.friendFromCountry, row.friendReputation);
}

auto playerColumns(TblMultiplayerPlayersList& row)
{
    return std::tie(row.playerID, row.playerWins, row.playerLosts, row.playerDraws, row.playerScore, row.playerRank,
                    row.playerInLobby, row.playerNickname, row.playerContactAllow, row.playerNumFriends,
                    row.playerLanguage, row.playerFromCountry, row.playerReputation);
}

auto playerColumns(TblMultiplayerMessages& row)
{
    return std::tie(row.mplayerID, row.mWins, row.mLosts, row.mDraws, row.mScore, row.mRank, row.mInLobby,
                    row.mNickname, row.mContactAllow, row.mNumFriends, row.mLanguage, row.mFromCountry,
                    row.mReputation);
}

// Both come by value because `playerColumns` needs objects it can refer to without const. The
// tuples point into these copies, so the caller's objects stay as they were.
template <class To, class From>
To copyPlayer(To to, From from)
{
    playerColumns(to) = playerColumns(from);
    return to;
}

}  // namespace

OnlinePlayer playerOf(const TblMultiplayerFriends& row)
{
    using namespace FriendStatus;
    // A request in either direction becomes `kRequested`; any other status counts as `kFriends`.
    const bool open = row.friendStatus == kRequested || row.friendStatus == kAsksThePlayer;
    return copyPlayer(OnlinePlayer{.playerAreFriends = open ? kRequested : kFriends}, row);
}

OnlinePlayer playerOf(const TblMultiplayerPlayersList& row)
{
    return copyPlayer(OnlinePlayer{.playerAreFriends = row.playerAreFriends}, row);
}

// A message has no column for friendship, so `playerAreFriends` keeps its default.
OnlinePlayer playerOf(const TblMultiplayerMessages& row) { return copyPlayer(OnlinePlayer{}, row); }

TblMultiplayerFriends withPlayer(const TblMultiplayerFriends& row, const OnlinePlayer& player)
{
    // Columns outside the common ones, such as `friendStatus` and `friendBonus`, stay as `row` has
    // them.
    return copyPlayer(row, player);
}

TblMultiplayerPlayersList withPlayer(const TblMultiplayerPlayersList& row, const OnlinePlayer& player)
{
    return copyPlayer(row, player);
}

TblMultiplayerMessages withPlayer(const TblMultiplayerMessages& row, const OnlinePlayer& player)
{
    return copyPlayer(row, player);
}
