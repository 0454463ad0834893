/*
 * Turns the JSON objects of server replies into the game's records. Small helpers read the groups
 * of members that several replies share, and the public functions add what is special to one
 * reply. Members about a seat carry its number at the end of their names. Numbers that later serve
 * as a seat, a country or a count are read with bounds, and contradictions between members end in
 * `BadReply`. For lists, `list` picks out the items, which are then read one by one by functions
 * such as `foundWorld` or `friendRow`.
 */
#include "online/Replies.h"

#include "online/BadReply.h"
#include "online/ListedPlayer.h"
#include "state/GameKinds.h"
#include "state/SaveLimits.h"

#include <algorithm>
#include <limits>

namespace {

constexpr int kAnyId = std::numeric_limits<int>::max();
constexpr int kMostMonths = 1'000'000;
// Limits both the total of a list and the number of friends in the own profile.
constexpr int kLongestList = 100'000;

/// What every reply about a world tells of it.
WorldOptions rulesOf(const JsonObject& from)
{
    // Only the ID and the scenario get bounds here. A win condition or turn time that is none of
    // the known values is met later: `conquestsToWin`, `decidingTurn` and `turnSeconds` give 0 for
    // it.
    return {.worldID = from.integer("worldID", 1, kAnyId),
            .worldAIAggressiveness = from.integer("worldAIAggressiveness"),
            .worldTurnTime = from.integer("worldTurnTime"),
            .worldScenario = from.integer("worldScenario", 0, kCustomScenario),
            .worldWinConditions = from.integer("worldWinConditions"),
            .worldRemoveWMD = from.integer("worldRemoveWMD"),
            .worldRemoveUnitedNations = from.integer("worldRemoveUnitedNations")};
}

WorldOptions listedWorld(const JsonObject& from)
{
    // `gameStarted` is not set here, because not every caller has it in its reply; those that do
    // add it afterwards.
    WorldOptions world = rulesOf(from);
    world.creatorUID = from.integer("creatorUID");
    world.worldPassword = from.lenient("worldPassword");
    world.playersTotal = from.integer("playersTotal", 1, kSeats);
    world.playersJoined = from.integer("playersJoined", 0, kSeats);
    return world;
}

/// The members that a seat, whose number they end in, and a row of the players list have alike.
OnlinePlayer standingOf(const JsonObject& from, const std::string& seat)
{
    // With "3" this reads "playerWins3", with an empty string "playerWins". The nickname is left
    // to the callers, since its member is called "nickname3" for a seat but "playerNickname" in
    // the players list.
    return {.playerID = from.integer("playerID" + seat),
            .playerWins = from.integer("playerWins" + seat),
            .playerLosts = from.integer("playerLosts" + seat),
            .playerDraws = from.integer("playerDraws" + seat),
            .playerScore = from.integer("playerScore" + seat),
            .playerRank = from.integer("playerRank" + seat),
            .playerInLobby = from.integer("playerInLobby" + seat),
            .playerContactAllow = from.integer("playerContactAllow" + seat),
            .playerNumFriends = from.integer("playerNumFriends" + seat),
            .playerAreFriends = from.integer("playerAreFriends" + seat),
            .playerLanguage = from.integer("playerLanguage" + seat),
            .playerFromCountry = from.integer("playerFromCountry" + seat),
            .playerReputation = from.integer("playerReputation" + seat)};
}

OnlinePlayer seatOf(const JsonObject& from, int number)
{
    const std::string seat = std::to_string(number);
    OnlinePlayer player = standingOf(from, seat);
    // 0 stands for no country chosen yet. The upper bound is `kCountries`, so the further flags,
    // which are numbered behind it, do not count as a country to play.
    player.countrySelect = from.integer("countrySelect" + seat, 0, kCountries);
    player.nickname = from.text("nickname" + seat);
    return player;
}

/// A player under the shorter names of a sign-in, a friend and a message.
OnlinePlayer profileIn(const JsonObject& from, const std::string& idName)
{
    // The ID is the one member whose name differs between these replies: "uID", "friendID" or
    // "playerID". Friendship and chosen country are not among them and keep their defaults.
    return {.playerID = from.integer(idName),
            .playerWins = from.integer("wins"),
            .playerLosts = from.integer("losts"),
            .playerDraws = from.integer("draws"),
            .playerScore = from.integer("score"),
            .playerRank = from.lenient("rank"),
            .playerInLobby = from.integer("inLobby"),
            .nickname = from.text("nickname"),
            .playerContactAllow = from.integer("contactAllow"),
            .playerNumFriends = from.integer("numFriends"),
            .playerLanguage = from.integer("playerLanguage"),
            .playerFromCountry = from.integer("fromCountry"),
            .playerReputation = from.integer("reputation")};
}

}  // namespace

OnlinePlayer Replies::ownProfile(const JsonObject& user)
{
    OnlinePlayer own = profileIn(user, "uID");
    own.playerContactOption = user.text("contactOption");
    own.playerNumFriends = std::clamp(own.playerNumFriends, 0, kLongestList);  // the game counts on from it
    return own;
}

TblMultiplayerHistory Replies::worldRecord(const JsonObject& record)
{
    // The first initialiser fills the part shared with every listed world, and the rest follow by
    // position. They must stay in the order in which the record declares its members.
    TblMultiplayerHistory world{listedWorld(record), record.integer("worldLastTurnNum"), record.integer("worldWinner"),
                                record.integer("winnerConquests"), record.integer("worldTime")};
    world.gameStarted = record.integer("gameStarted");
    // All seats are read, however many players the world has, so a record needs the numbered
    // members for each of them. Index 0 stays at its default.
    for (int n = 1; n <= kSeats; ++n) world.seat[n] = seatOf(record, n);
    return world;
}

Replies::GameHead Replies::gameHead(const JsonObject& user)
{
    GameHead head{.world = rulesOf(user),
                  .playersPlaying = user.integer("playersPlaying", 1, kSeats),
                  .playerTurn = user.integer("playerTurn", 0, kSeats),
                  .gameTurnNumber = user.integer("gameTurnNumber", 0, kMostMonths),
                  .initiateTurn = user.integer("initiateTurn"),
                  .totalMessages = user.integer("totalMessages"),
                  .gamePlayTime = user.lenientLong("gamePlayTime")};
    // The bound of `kSeats` above is not enough, since a world may have fewer players: with two
    // playing, a turn of seat 3 is refused here. 0 passes.
    if (head.playerTurn > head.playersPlaying) throw BadReply("it is the turn of a seat that there is not");
    // Both counts are taken from the number playing, so a running world counts as full when
    // `checkIfAllSelectedCountries` compares them.
    head.world.playersTotal = head.world.playersJoined = head.playersPlaying;
    head.world.gameStarted = WorldStatus::kRunning;
    for (int n = 1; n <= kSeats; ++n) {
        const std::string seat = std::to_string(n);
        // The bounds are the two ends of the accepted statuses, so this depends on the order of
        // the `SeatStatus` values.
        head.seat[n] = {seatOf(user, n), user.integer("playerStatus" + seat, SeatStatus::kPlaying, SeatStatus::kDraw),
                        user.integer("playerSkips" + seat)};
    }
    return head;
}

TblMultiplayerWorlds Replies::foundWorld(const JsonObject& item)
{
    return {listedWorld(item), item.integer("playerPlayingInTheWorld")};
}

TblMultiplayerWorlds Replies::ownWorld(const JsonObject& item)
{
    // An own world is read like a found one and then gets `gameStarted`, which a search result
    // leaves at its default.
    TblMultiplayerWorlds world = foundWorld(item);
    world.gameStarted = item.integer("gameStarted");
    return world;
}

TblMultiplayerFriends Replies::friendRow(const JsonObject& item)
{
    // "id" names the row and "friendID" the player in it. The row's own columns are set first, and
    // `withPlayer` leaves them alone.
    const TblMultiplayerFriends row{.id = item.integer("id"),
                                    .friendStatus = item.integer("friendStatus"),
                                    .friendBonus = item.integer("friendBonus")};
    return withPlayer(row, profileIn(item, "friendID"));
}

TblMultiplayerMessages Replies::message(const JsonObject& item)
{
    const TblMultiplayerMessages row{.mID = item.integer("id"),
                                     .mSenderID = item.integer("mSenderID"),
                                     .mReceiverID = item.integer("mReceiverID"),
                                     .mMessage = item.integer("mMessage"),
                                     .mCountry = item.integer("mCountry"),
                                     .mStatus = item.integer("mStatus"),
                                     .mCountrySelectSender = item.integer("countrySelectSender"),
                                     .mCountrySelectReceiver = item.integer("countrySelectReceiver")};
    // "playerID" goes to `mplayerID`, the player whom the row describes; sender and receiver are
    // columns of their own.
    return withPlayer(row, profileIn(item, "playerID"));
}

TblMultiplayerPlayersList Replies::player(const JsonObject& item)
{
    OnlinePlayer player = standingOf(item, "");
    player.nickname = item.text("playerNickname");
    // The friendship is passed separately because it is not among the columns that `withPlayer`
    // copies.
    return withPlayer(TblMultiplayerPlayersList{.playerAreFriends = player.playerAreFriends}, player);
}

Replies::List Replies::list(const JsonObject& user, const std::string& totalName, const std::string& itemsName)
{
    const int total = user.lenient(totalName);
    if (total > kLongestList) throw BadReply(totalName + " is out of range");
    // Returns before the items are looked up, so an empty list does not need that member in the
    // reply.
    if (total < 1) return {};
    // The cap applies to the rows, not to the total, which goes out uncut because it counts the
    // rows of all pages. The same cap holds for every kind of list.
    return {total, user.items(itemsName, std::min(total, kMostRows<TblMultiplayerWorlds>))};
}
