#pragma once

#include "state/records/OnlineRecords.h"

// Each list of the server tells of a player in columns of its own names. These read and fill them.

OnlinePlayer playerOf(const TblMultiplayerFriends& row);
OnlinePlayer playerOf(const TblMultiplayerPlayersList& row);
OnlinePlayer playerOf(const TblMultiplayerMessages& row);

TblMultiplayerFriends withPlayer(const TblMultiplayerFriends& row, const OnlinePlayer& player);
TblMultiplayerPlayersList withPlayer(const TblMultiplayerPlayersList& row, const OnlinePlayer& player);
TblMultiplayerMessages withPlayer(const TblMultiplayerMessages& row, const OnlinePlayer& player);
