#pragma once

#include "Json.h"
#include "online/ServerSettings.h"
#include "platform/GameVersion.h"
#include "platform/Machine.h"
#include "state/records/OnlineRecords.h"

#include <cstdint>
#include <functional>
#include <map>
#include <optional>

/// A game server for tests and for trying things out. It keeps everything in memory and knows nothing of HTTP. The
/// names on the wire are spelt out here a second time, so that a slip in the game's own shows.
namespace standin {

struct Player {
    int id = 0;
    std::string nickname, contactOption, email, passwordDigest, code;
    int contactAllow = 0, wins = 0, losts = 0, draws = 0, score = 0, language = 1, fromCountry = 0, reputation = 0;
    std::int64_t lastSeen = 0;
    std::map<int, int> friends;  ///< by their id: one of `FriendStatus`
};

struct Chair {
    int player = 0, country = 0, status = 0, skips = 0;
    bool fell = false;  ///< out with its country, so it comes back with it; for a wary server, who surrendered does not
};

struct Message {
    int id, sender, receiver, message, country;
    bool read = false;
};

struct World {
    int id = 0, creator = 0;
    int aggressiveness = 1, turnTime = 1, scenario = 0, winConditions = 1, removeWMD = 0, removeUnitedNations = 0;
    std::string password;
    std::vector<Chair> seats;  ///< the first is seat 1
    int status = WorldStatus::kWaiting;
    std::string payload;
    int playerTurn = 0, gameTurnNumber = 0, initiateTurn = 0, winner = 0, winnerConquests = 0;
    std::int64_t deadline = 0;
    std::vector<Message> messages;

    int seatOf(int player) const;  ///< 0 for none; of player 0 the first free one
    int joined() const;
    bool ended() const { return status > WorldStatus::kRunning; }
    bool readyToStart() const;
    void beginTurn(std::int64_t now);
    void passTurnOn(std::int64_t now);
};

/// A request from a known player.
struct Call {
    const WebFields& fields;
    Player& caller;
    World* world;  ///< the one that "worldID" names, if there is one

    std::string text(const std::string& name) const;
    int number(const std::string& name) const;
    int seat() const { return world ? world->seatOf(caller.id) : 0; }
};

struct Verdict {
    Verdict(int success) : success(success) {}
    Verdict(Json user, std::string data = {}) : user(std::move(user)), data(std::move(data)) {}

    int success = 1;
    std::optional<Json> user;
    std::string data;
};

class Server {
public:
    explicit Server(ServerKeys keys) : keys_(std::move(keys)) {}

    /// The body of the reply; empty for a path that there is not.
    std::string answer(std::string_view path, const WebFields& fields);

    /// Does something as a player, without a game: `act(ben, "multiplayer_world_join", {{"worldID", "1"}})`. Gives the
    /// status.
    int act(int playerID, const std::string& operation, const WebFields& fields = {});

    Player& addPlayer(const std::string& nickname);

    /// Players for several pages, and some worlds that wait. Whoever comes after them brings friends and a history.
    void addCrowd();

    std::int64_t now = 0;  ///< seconds
    bool wary = false;     ///< looks at whose turn it is, and who has left; otherwise it believes what a player uploads
    std::string gameVersion = kGameVersion;
    std::map<int, Player> players;
    std::map<int, World> worlds;

    /// Takes the place of e-mail.
    std::function<void(const std::string& address, const std::string& words)> mail = [](auto&, auto&) {};

private:
    using Handler = Verdict (Server::*)(const Call&);
    static Handler handlerOf(std::string_view operation);
    Verdict run(Handler handler, Player& caller, const WebFields& fields);
    Player& playerOfDevice(const WebFields& fields);
    World& addWorld(World world);
    void givePast(Player& player);

    // People.cpp
    Verdict signIn(const Call&), changeNickname(const Call&), giveAddress(const Call&), chooseContact(const Call&);
    Verdict connectAccount(const Call&), loadAccount(const Call&), sendCode(const Call&), confirmCode(const Call&);
    Verdict invite(const Call&), approve(const Call&), removeFriend(const Call&);
    Verdict listFriends(const Call&), listPlayers(const Call&), listMessages(const Call&), sendMessage(const Call&);
    Verdict setFriendship(const Call& call, int otherID, std::initializer_list<int> from, int own, int theirs);
    Player* accountOf(const Call& call);
    int rankOf(const Player& player) const;
    Json profileOf(const Player& player) const;
    void addStanding(Json& to, const Player& player, const Player& seenBy, const std::string& seat) const;

    // Worlds.cpp
    Verdict createWorld(const Call&), join(const Call&), reload(const Call&), selectCountry(const Call&);
    Verdict repairDuplicates(const Call&), leave(const Call&), kick(const Call&), deleteWorld(const Call&);
    Verdict search(const Call&), listOwnWorlds(const Call&), listHistory(const Call&);
    Json recordOf(const World& world, const Player& seenBy) const;
    Json rulesAndSeatsOf(const World& world, const Player& seenBy) const;

    // Games.cpp
    Verdict checkGame(const Call&), createGame(const Call&), getGame(const Call&), updateGame(const Call&);
    Verdict updateStatus(const Call&);
    void end(World& world, int winner, int conquests);

    ServerKeys keys_;
    std::map<std::string, int> devices_;
    std::vector<int> endedWorlds_;  // in the order in which they ended
    int lastWorld_ = 0;
    int crowd_ = 0;
};

/// The page that a call asks for, of all the rows of a list.
Json pageOf(const Call& call, const std::vector<Json>& rows, int rowsOfPage, const std::string& totalName,
            const std::string& itemsName);

/// Letters and digits that nobody can guess.
std::string randomText(std::size_t length, std::string_view letters = "abcdefghijkmnpqrstuvwxyz23456789");

}  // namespace standin
