#pragma once

#include "state/records/OnlineRecords.h"

/// Offers what can be done about a row of the friends list.
void showFriendOptions(const TblMultiplayerFriends& row);
