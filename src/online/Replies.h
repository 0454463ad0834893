#pragma once

#include "online/JsonObject.h"
#include "state/central/Seats.h"

#include <cstdint>
#include <vector>

/// A reader for each shape of reply. They check what they read, change nothing and throw `BadReply`. The contact
/// addresses of other players are not read at all.
namespace Replies {

/// The player's own profile, as a sign-in brings it.
OnlinePlayer ownProfile(const JsonObject& user);

TblMultiplayerHistory worldRecord(const JsonObject& record);

/// A running game without its payload.
struct GameHead {
    WorldOptions world;
    int playersPlaying = 0, playerTurn = 0, gameTurnNumber = 0, initiateTurn = 0, totalMessages = 0;
    std::int64_t gamePlayTime = 0;
    std::array<Seat, kSeats + 1> seat{};
};
GameHead gameHead(const JsonObject& user);

// The items of the lists.
TblMultiplayerWorlds foundWorld(const JsonObject& item);
TblMultiplayerWorlds ownWorld(const JsonObject& item);
TblMultiplayerFriends friendRow(const JsonObject& item);
TblMultiplayerMessages message(const JsonObject& item);
TblMultiplayerPlayersList player(const JsonObject& item);

/// How long a list is in all its pages, and the items of this one.
struct List {
    int total = 0;
    std::vector<JsonObject> items;
};
List list(const JsonObject& user, const std::string& totalName, const std::string& itemsName);

}  // namespace Replies
