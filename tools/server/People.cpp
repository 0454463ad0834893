/*
 * Answers the calls about players: profiles and ranks, nicknames, contact addresses, accounts,
 * friendships and messages. Most handlers check the request, change the caller's Player or the
 * world, and return a number that tells the outcome; the lists build one Json row per entry and
 * leave the paging to pageOf. A friendship is stored twice, once with each player, and
 * setFriendship is where both sides change together. An account is an email and a password digest
 * added to a player who exists already.
 */
#include "StandInServer.h"

#include "online/MCrypt.h"

#include <algorithm>
#include <ranges>

namespace standin {

using namespace FriendStatus;

namespace {

constexpr int kRowsOfPage = 10;
// Lengths are compared in bytes, so in UTF-8 a name like Zoë counts as 4.
constexpr std::size_t kShortestName = 3, kLongestName = 20, kShortestPassword = 4;
// Divides seconds into whole hours since a player was last seen: 7300 seconds give 2.
constexpr int kHour = 3600;

bool isAddress(const std::string& text) { return text.find('@') != text.npos; }

int friendsOf(const Player& player)
{
    return static_cast<int>(std::ranges::count(player.friends | std::views::values, kFriends));
}

int friendship(const Player& player, int otherID)
{
    return player.friends.contains(otherID) ? player.friends.at(otherID) : kNone;
}

std::string digestOf(const Player& player, const std::string& password)
{
    // The id is part of the digest, so equal passwords of two players give different digests. A
    // check must therefore use the id of the account, not that of the caller.
    return MCrypt::sha256(std::to_string(player.id) + ':' + password);
}

}  // namespace

int Server::rankOf(const Player& player) const
{
    // Only strictly higher scores count, so ties share a rank: 300, 200, 200 and 100 give 1, 2, 2
    // and 4.
    const auto better = [&](const auto& other) { return other.second.score > player.score; };
    return 1 + static_cast<int>(std::ranges::count_if(players, better));
}

Json Server::profileOf(const Player& player) const
{
    return Json()
        .texts({{"wins", player.wins},
                {"losts", player.losts},
                {"draws", player.draws},
                {"score", player.score},
                {"rank", rankOf(player)},
                {"inLobby", static_cast<int>((now - player.lastSeen) / kHour)},
                {"contactAllow", player.contactAllow},
                {"numFriends", friendsOf(player)},
                {"playerLanguage", player.language},
                {"fromCountry", player.fromCountry},
                {"reputation", player.reputation}})
        .text("nickname", player.nickname)
        .text("contactOption", player.contactOption);
}

void Server::addStanding(Json& to, const Player& player, const Player& seenBy, const std::string& seat) const
{
    const int status = friendship(seenBy, player.id);
    // For id 0, rank and hours are given as 0 and not worked out. An open request shows as
    // kRequested to both players here, while listFriends hands on the stored status, which tells
    // who asked.
    to.texts({{"playerID", player.id},
              {"playerWins", player.wins},
              {"playerLosts", player.losts},
              {"playerDraws", player.draws},
              {"playerScore", player.score},
              {"playerRank", player.id ? rankOf(player) : 0},
              {"playerInLobby", player.id ? static_cast<int>((now - player.lastSeen) / kHour) : 0},
              {"playerContactAllow", player.contactAllow},
              {"playerNumFriends", friendsOf(player)},
              {"playerAreFriends", status == kAsksThePlayer ? kRequested : status},
              {"playerLanguage", player.language},
              {"playerFromCountry", player.fromCountry},
              {"playerReputation", player.reputation}},
             seat);
    to.text("playerContactOption" + seat, player.contactOption);
}

Verdict Server::signIn(const Call& call)
{
    call.caller.language = call.number("langID");
    if (call.caller.contactAllow == ContactAllow::kUnconfirmed)
        call.caller.contactAllow = 1;  // as if the mail was answered
    const auto running = std::ranges::count(worlds | std::views::values, WorldStatus::kRunning, &World::status);
    return profileOf(call.caller)
        .texts({{"uID", call.caller.id},
                {"totalPlayers", static_cast<int>(players.size())},
                {"totalActiveGames", static_cast<int>(running)}});
}

Verdict Server::changeNickname(const Call& call)
{
    const std::string nickname = call.text("nickname");
    if (nickname.size() < kShortestName || nickname.size() > kLongestName) return 3;
    for (const auto& [id, player] : players) {
        if (player.nickname == nickname && id != call.caller.id) return 2;
    }
    call.caller.nickname = nickname;
    return 1;
}

Verdict Server::giveAddress(const Call& call)
{
    if (!isAddress(call.text("contactOption"))) return 2;
    call.caller.contactOption = call.text("contactOption");
    call.caller.contactAllow = ContactAllow::kUnconfirmed;
    mail(call.caller.contactOption, "This address counts as confirmed from your next sign-in on.");
    return 1;
}

Verdict Server::chooseContact(const Call& call)
{
    const auto isOption = [](int option) { return option >= 1 && option <= 4; };
    // The present setting must be 1 to 4 as well as the new one. signIn is what turns an
    // unconfirmed address into setting 1.
    if (!isOption(call.caller.contactAllow) || !isOption(call.number("contactAllow"))) return 2;
    call.caller.contactAllow = call.number("contactAllow");
    return 1;
}

Player* Server::accountOf(const Call& call)
{
    for (auto& [id, player] : players) {
        // Players without an account have an empty email; skipping them keeps a request with an
        // empty email from matching one of them.
        if (!player.email.empty() && player.email == call.text("email")) return &player;
    }
    return nullptr;
}

Verdict Server::connectAccount(const Call& call)
{
    // The order decides which answer a request with several faults gets: 6 for a caller who has an
    // account, 3 for an email in use, 4 for a malformed one, 5 for a short password.
    if (!call.caller.email.empty()) return 6;
    if (accountOf(call)) return 3;
    if (!isAddress(call.text("email"))) return 4;
    if (call.text("password").size() < kShortestPassword) return 5;
    call.caller.email = call.text("email");
    call.caller.passwordDigest = digestOf(call.caller, call.text("password"));
    return 1;
}

Verdict Server::loadAccount(const Call& call)
{
    const Player* account = accountOf(call);
    // An unknown email and a wrong password get the same answer. On success it is the device that
    // is tied to the account's player; the caller's own Player stays unchanged.
    if (!account || account->passwordDigest != digestOf(*account, call.text("password"))) return 3;
    devices_[call.text("deviceUniqueID")] = account->id;
    return 1;
}

Verdict Server::sendCode(const Call& call)
{
    Player* account = accountOf(call);
    if (!account) return 3;
    account->code = randomText(6, "0123456789");
    mail(account->email, "Your code: " + account->code);
    return 1;
}

Verdict Server::confirmCode(const Call& call)
{
    Player* account = accountOf(call);
    if (!account) return 3;
    const std::string code = std::exchange(account->code, {});  // good for one try
    // The stored code is already cleared at this point, so a wrong guess calls for a new sendCode.
    // The test for an empty code keeps an empty generatedCode from passing when none is pending.
    if (code.empty() || code != call.text("generatedCode")) return 4;
    const std::string password = randomText(8);
    account->passwordDigest = digestOf(*account, password);
    mail(account->email, "Your new password: " + password);
    return 1;
}

// `from` lists the states the caller's side may be in, `own` and `theirs` what the two sides
// become. If player 1 invites player 2, then 1 holds kRequested and 2 holds kAsksThePlayer;
// approve demands kAsksThePlayer, so only the invited player can turn both into kFriends. Unknown
// players and the caller's own id are refused.
Verdict Server::setFriendship(const Call& call, int otherID, std::initializer_list<int> from, int own, int theirs)
{
    if (!players.contains(otherID) || otherID == call.caller.id) return 2;
    if (std::ranges::count(from, friendship(call.caller, otherID)) == 0) return 2;
    call.caller.friends[otherID] = own;
    players.at(otherID).friends[call.caller.id] = theirs;
    return 1;
}

Verdict Server::invite(const Call& call)
{
    return setFriendship(call, call.number("invitePlayerID"), {kNone}, kRequested, kAsksThePlayer);
}

Verdict Server::approve(const Call& call)
{
    return setFriendship(call, call.number("approvedPlayerID"), {kAsksThePlayer}, kFriends, kFriends);
}

Verdict Server::removeFriend(const Call& call)
{
    // One call serves to withdraw a request, to decline one and to end a friendship. The entries
    // stay in both maps as kNone, which is why listFriends has to skip that value.
    return setFriendship(call, call.number("removePlayerID"), {kRequested, kFriends, kAsksThePlayer}, kNone, kNone);
}

Verdict Server::listFriends(const Call& call)
{
    enum { kFriendsOnly = 2, kRequestsOnly };
    const int filter = call.number("filterOption");
    std::vector<Json> rows;
    for (const auto& [id, status] : call.caller.friends) {
        // A friend is dropped when the filter is 3, any other status when it is 2. Other filter
        // values let both through.
        if (status == kNone || filter == (status == kFriends ? kRequestsOnly : kFriendsOnly)) continue;
        rows.push_back(profileOf(players.at(id))
                           .texts({{"id", id}, {"friendID", id}, {"friendStatus", status}, {"friendBonus", 0}}));
    }
    return pageOf(call, rows, kRowsOfPage, "totalFriends", "FriendsData");
}

Verdict Server::listPlayers(const Call& call)
{
    enum { kByReputation = 2, kByActivity };
    const int filter = call.number("filterOption");
    const auto measure = [filter](const Player* player) -> std::int64_t {
        return filter == kByReputation ? player->reputation : filter == kByActivity ? player->lastSeen : player->score;
    };
    std::vector<const Player*> sorted;
    for (const auto& [id, player] : players) sorted.push_back(&player);
    // Highest first, which for lastSeen means the latest. Being stable, the sort leaves players
    // with equal values in the order of `players`.
    std::ranges::stable_sort(sorted, std::greater(), measure);
    std::vector<Json> rows;
    for (const Player* player : sorted)
        addStanding(rows.emplace_back().text("playerNickname", player->nickname), *player, call.caller, "");
    return pageOf(call, rows, kRowsOfPage, "totalPlayers", "PlayersData");
}

Verdict Server::listMessages(const Call& call)
{
    enum { kReceivedOnly = 2, kSentOnly };
    if (call.seat() == 0) return 2;
    World& world = *call.world;
    const int filter = call.number("filterOption");
    const auto countryOf = [&](int player) {
        return world.seatOf(player) ? world.seats[world.seatOf(player) - 1].country : 0;
    };
    std::vector<Json> rows;
    for (Message& one : world.messages | std::views::reverse) {
        // With the filter on sent messages nothing counts as received, so such a listing marks
        // nothing as read.
        const bool received = one.receiver == call.caller.id && filter != kSentOnly;
        const bool sent = one.sender == call.caller.id && filter != kReceivedOnly;
        if (!received && !sent) continue;
        const Player& other = players.at(received ? one.sender : one.receiver);
        rows.push_back(profileOf(other).texts({{"id", one.id},
                                               {"mSenderID", one.sender},
                                               {"mReceiverID", one.receiver},
                                               {"mMessage", one.message},
                                               {"mCountry", one.country},
                                               {"mStatus", one.read},
                                               {"countrySelectSender", countryOf(one.sender)},
                                               {"countrySelectReceiver", countryOf(one.receiver)},
                                               {"playerID", other.id}}));
        // Comes after the row is built, so a new message still shows as unread in the listing that
        // first brings it. getGame no longer counts it from then on.
        one.read = one.read || received;
    }
    return pageOf(call, rows, kRowsOfPage, "totalMessages", "MessagesData");
}

Verdict Server::sendMessage(const Call& call)
{
    if (!call.world) return 3;
    const int receiver = call.number("mReceiverID");
    // The sender named in the request must be the caller, and both must have a seat in this world.
    if (call.seat() == 0 || call.number("mSenderID") != call.caller.id || receiver == 0 ||
        call.world->seatOf(receiver) == 0)
        return 2;
    std::vector<Message>& messages = call.world->messages;
    // Ids follow from the number of messages, so the first is 1; this holds as long as none is
    // removed from the vector.
    messages.push_back({static_cast<int>(messages.size()) + 1, call.caller.id, receiver, call.number("mMessage"),
                        call.number("mCountry")});
    return 1;
}

}  // namespace standin
