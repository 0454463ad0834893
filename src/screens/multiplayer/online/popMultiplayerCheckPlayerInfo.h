#pragma once

#include "platform/ScreenNames.h"
#include "state/records/OnlineRecords.h"

/// Shows a player's profile. After a friend request from there, `returnTo` has its flag `updateData` set.
void showPlayerInfo(const OnlinePlayer& player, ScreenName returnTo);

/// The same for one who has a seat in the world at hand; nothing happens for anybody else.
void showPlayerInfo(int playerID, ScreenName returnTo);
