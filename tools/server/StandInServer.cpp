/*
 * Turns a request path and its form fields into a JSON reply. answer() checks the path, the key
 * proof and the device, finds or makes the device's player, and goes on to run(), which looks up
 * the world and calls a handler from the table in handlerOf(). act() enters at run() for a player
 * who already exists. The rest fills the server with invented players, worlds and past games, and
 * cuts lists into pages. Nothing here reads a clock, so the owner has to keep `now` up to date.
 */
#include "StandInServer.h"

#include "online/MCrypt.h"
#include "state/SharedArray.h"

#include <algorithm>
#include <charconv>
#include <random>

namespace standin {

namespace {

constexpr int kFirstPlayer = 101;

std::string fieldOf(const WebFields& fields, const std::string& name)
{
    const auto found = std::ranges::find(fields, name, &WebFields::value_type::first);
    return found == fields.end() ? "" : found->second;
}

}  // namespace

std::string Call::text(const std::string& name) const { return fieldOf(fields, name); }

int Call::number(const std::string& name) const
{
    // Kept in a variable because from_chars reads through bare pointers. The value stays 0 when
    // the text does not begin with a number or the number is too large for an int; "12x" gives 12.
    const std::string digits = text(name);
    int value = 0;
    std::from_chars(digits.data(), digits.data() + digits.size(), value);
    return value;
}

Server::Handler Server::handlerOf(std::string_view operation)
{
    static const std::map<std::string_view, Handler> kHandlers{
        {"account_connect_velmo", &Server::connectAccount},
        {"account_load_velmo", &Server::loadAccount},
        {"account_forgot_one_velmo", &Server::sendCode},
        {"account_forgot_two_velmo", &Server::confirmCode},
        {"multiplayer_connect", &Server::signIn},
        {"multiplayer_edit_nickname", &Server::changeNickname},
        {"multiplayer_notifications_contact_allow1", &Server::giveAddress},
        {"multiplayer_notifications_contact_allow2", &Server::chooseContact},
        {"multiplayer_world_create", &Server::createWorld},
        {"multiplayer_world_delete", &Server::deleteWorld},
        {"multiplayer_world_select_country", &Server::selectCountry},
        {"multiplayer_world_repair_duplicate", &Server::repairDuplicates},
        {"multiplayer_world_leave", &Server::leave},
        {"multiplayer_world_kick", &Server::kick},
        {"multiplayer_world_join", &Server::join},
        {"multiplayer_world_reload", &Server::reload},
        {"multiplayer_worlds_search", &Server::search},
        {"multiplayer_worlds_continue_play", &Server::listOwnWorlds},
        {"multiplayer_game_load_history", &Server::listHistory},
        {"multiplayer_game_check", &Server::checkGame},
        {"multiplayer_game_create", &Server::createGame},
        {"multiplayer_game_get_data", &Server::getGame},
        {"multiplayer_game_update_data", &Server::updateGame},
        {"multiplayer_game_update_player_status", &Server::updateStatus},
        {"multiplayer_friend_send_invite", &Server::invite},
        {"multiplayer_friend_approved", &Server::approve},
        {"multiplayer_friend_remove", &Server::removeFriend},
        {"multiplayer_friend_list_get", &Server::listFriends},
        {"multiplayer_players_list_get", &Server::listPlayers},
        {"multiplayer_messages_get", &Server::listMessages},
        {"multiplayer_message_sent", &Server::sendMessage}};
    const auto found = kHandlers.find(operation);
    return found == kHandlers.end() ? nullptr : found->second;
}

std::string Server::answer(std::string_view path, const WebFields& fields)
{
    constexpr std::string_view kBefore = "/corvanth/android_", kAfter = ".php";
    if (!path.starts_with(kBefore) || !path.ends_with(kAfter)) return {};
    // No end of kBefore is also a start of kAfter, so a path that passes both tests is long enough
    // for this subtraction.
    const std::string_view operation = path.substr(kBefore.size(), path.size() - kBefore.size() - kAfter.size());
    // Answered before the key and the device are looked at, so the caller needs neither and no
    // player is made.
    if (operation == "multiplayer_version_check")
        return Json().number("success", 1).text("gameVersion", gameVersion).text("countryCode", "nz").written();
    const Handler handler = handlerOf(operation);
    if (!handler) return {};
    // An empty device ID is refused because playerOfDevice() would take all such callers for one
    // and the same player.
    if (fieldOf(fields, "cSecretKey") != MCrypt::clientProof(keys_) || fieldOf(fields, "deviceUniqueID").empty())
        return Json().number("success", 0).written();

    const Verdict verdict = run(handler, playerOfDevice(fields), fields);
    Json reply;
    reply.number("success", verdict.success);
    if (verdict.user) reply.text("user", MCrypt::EncryptString(verdict.user->written(), keys_));
    if (!verdict.data.empty()) reply.text("data", verdict.data);
    return reply.written();
}

int Server::act(int playerID, const std::string& operation, const WebFields& fields)
{
    const Handler handler = handlerOf(operation);
    // The player must exist, or at() throws. An unknown operation gives 0 before the player is
    // looked up.
    return handler ? run(handler, players.at(playerID), fields).success : 0;
}

Verdict Server::run(Handler handler, Player& caller, const WebFields& fields)
{
    caller.lastSeen = now;
    Call call{fields, caller, nullptr};
    // World ids begin at 1, so a missing worldID, read as 0, finds nothing and leaves call.world
    // null; handlers have to test for that.
    if (const auto world = worlds.find(call.number("worldID")); world != worlds.end()) call.world = &world->second;
    return (this->*handler)(call);
}

Player& Server::playerOfDevice(const WebFields& fields)
{
    // A new device starts with 0, which is no player's id, as those begin at 101. The reference
    // stays good while addPlayer() runs, since that changes a different map.
    int& id = devices_[fieldOf(fields, "deviceUniqueID")];
    if (id == 0) {
        id = addPlayer(fieldOf(fields, "nickname")).id;
        if (crowd_ > 0) givePast(players.at(id));
    }
    return players.at(id);
}

Player& Server::addPlayer(const std::string& nickname)
{
    // Ids follow from the number of players, so removing one would lead to an id that is still in
    // use.
    const int id = kFirstPlayer + static_cast<int>(players.size());
    return players[id] = {.id = id,
                          .nickname = nickname.empty() ? "Player " + std::to_string(id) : nickname,
                          .fromCountry = id * 37 % kCountries + 1};
}

World& Server::addWorld(World world)
{
    world.id = ++lastWorld_;
    return worlds[lastWorld_] = std::move(world);
}

void Server::addCrowd()
{
    constexpr int kWaitingWorlds = 6;
    for (const char* name : {"Ada",     "Bruno",       "Chiara",
                             "Dmitri",  "Elif",        "Femi",
                             "Greta",   "Hiro",        "Ines",
                             "Jonas",   "Kavya",       "Lars",
                             "Mei",     "Nadia",       "Omar",
                             "Pilar",   "Quentin",     "Rosa",
                             "Sven",    "Tariq",       "Uma",
                             "Viktor",  "Wanjiru",     "Xavier",
                             "Yara",    "Zoltan",      "Iron Duke",
                             "Old Fox", "Night-Owl",   "سلام",
                             "将军",    "<b>Bold</b>", "The Most Serene and Exalted Admiral of All Seven Seas"}) {
        Player& player = addPlayer(name);
        // The figures all follow from n, so each run gives the same crowd. The seventh player has
        // 49 % 41 = 8 wins, a score of 8 * 8 * 35 = 2240 and a reputation of 1477 - 1100 = 377,
        // and was last seen 2 * 7 * 1800 = 25200 seconds ago.
        const int n = ++crowd_;
        player.wins = n * n % 41;
        player.losts = n * 7 % 23;
        player.draws = n % 4;
        player.score = player.wins * player.wins * 35;
        player.reputation = n * 211 % 2400 - 1100;
        player.lastSeen = now - n % 5 * n * 1800;
        if (n > kWaitingWorlds) continue;
        World& world = addWorld({.creator = player.id,
                                 .aggressiveness = n,
                                 .turnTime = 2 * n - 1,
                                 .scenario = n % 3,
                                 .winConditions = 2 * n,
                                 .removeWMD = n % 3,
                                 .removeUnitedNations = (n + 1) % 3,
                                 .password = n % 3 == 0 ? randomText(8) : "",
                                 .seats = std::vector<Chair>(n + 2)});
        world.seats[0] = {player.id, 10 * n};
    }
}

void Server::givePast(Player& player)
{
    constexpr int kFriends = 23, kFinishedWorlds = 7;
    // The crowd has 33 players by the time this runs, so ids 101 to 123 exist and the new player
    // is not among them.
    for (int n = 0; n < kFriends; ++n) {
        const int status = n % 5 == 1   ? FriendStatus::kAsksThePlayer
                           : n % 5 == 2 ? FriendStatus::kRequested
                                        : FriendStatus::kFriends;
        player.friends[kFirstPlayer + n] = status;
        // Writes the same tie as the other side sees it. The sum swaps the two one-sided states,
        // and it must also give kFriends back, so kFriends has to lie halfway between them.
        players.at(kFirstPlayer + n).friends[player.id] =
            FriendStatus::kRequested + FriendStatus::kAsksThePlayer - status;
    }
    for (int n = 0; n < kFinishedWorlds; ++n) {
        World& world = addWorld({.creator = player.id,
                                 .aggressiveness = n % 6 + 1,
                                 .turnTime = n + 1,
                                 .winConditions = n % 5 + 1,
                                 .seats = {{player.id, 20 + n}},
                                 .gameTurnNumber = 18 + 7 * n});
        for (int other = 0; other <= n; ++other) world.seats.push_back({kFirstPlayer + n + other, 40 + 17 * other});
        // For n = 0, 3 and 6 the player wins, for 1 and 4 the first opponent, for 2 and 5 nobody.
        // The seats must be filled by now, because seats[1] may be read.
        end(world, n % 3 == 2 ? 0 : world.seats[n % 3].player, 3 + n);
    }
}

Json pageOf(const Call& call, const std::vector<Json>& rows, int rowsOfPage, const std::string& totalName,
            const std::string& itemsName)
{
    const auto rowAt = [&](std::int64_t page) {
        return rows.begin() + std::clamp<std::int64_t>((page - 1) * rowsOfPage, 0, std::ssize(rows));
    };
    // Pages count from 1. Of 12 rows with 5 to a page, page 3 runs from row 10 to 12 and shows
    // two. Page 0, which a missing field gives, and pages past the end have both ends clamped to
    // the same place and come out empty. 64 bits keep the multiplication from overflowing.
    const std::int64_t page = call.number("cPage");
    const std::vector<Json> shown(rowAt(page), rowAt(page + 1));
    return Json()
        .number(totalName, std::ssize(rows))
        .text("howManyShowingNow", std::to_string(shown.size()))
        .array(itemsName, shown);
}

std::string randomText(std::size_t length, std::string_view letters)
{
    // The default alphabet has 32 characters, without l, o, 0 and 1, so the remainder favours none
    // of them. The alphabet must not be empty, as its size is the divisor.
    std::random_device chance;
    std::string text;
    while (text.size() < length) text += letters[chance() % letters.size()];
    return text;
}

}  // namespace standin
