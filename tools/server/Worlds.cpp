/*
 * Handles worlds from their creation until they start, and lists them for searching, for resuming
 * and as history. Handlers answer either with a bare status number, where 1 is success, or with a
 * record of the world built in layers: rulesOf(), then rulesAndSeatsOf(), then recordOf(). Seats
 * are numbered from 1 towards the client and from 0 in the vector, hence the many "- 1". Changes
 * to seats and countries are allowed only while a world still waits.
 */
#include "StandInServer.h"

#include "online/Labels.h"
#include "state/GameKinds.h"
#include "state/SharedArray.h"

#include <algorithm>
#include <ranges>
#include <set>

namespace standin {

using namespace WorldStatus;

namespace {

constexpr int kMostUnfinishedWorlds = 3;
constexpr int kRowsOfHistoryPage = 5;

// seat() is 0 when there is no world, so a true result also promises that call.world is not null.
bool waitsWithCaller(const Call& call) { return call.seat() != 0 && call.world->status == kWaiting; }

Json rulesOf(const World& world)
{
    return Json()
        .texts({{"worldID", world.id},
                {"creatorUID", world.creator},
                {"worldAIAggressiveness", world.aggressiveness},
                {"worldTurnTime", world.turnTime},
                {"worldScenario", world.scenario},
                {"worldWinConditions", world.winConditions},
                {"worldRemoveWMD", world.removeWMD},
                {"worldRemoveUnitedNations", world.removeUnitedNations},
                {"playersTotal", static_cast<int>(world.seats.size())},
                {"playersJoined", world.joined()},
                {"gameStarted", world.status}})
        .number("worldPassword", !world.password.empty());
}

template <class Test>
Json listOf(const std::map<int, World>& worlds, const Player& caller, Test listed)
{
    std::vector<Json> rows;
    for (const auto& [id, world] : worlds) {
        if (listed(world))
            rows.push_back(rulesOf(world).texts({{"playerPlayingInTheWorld", world.seatOf(caller.id) != 0}}));
    }
    return Json().text("totalWorlds", std::to_string(rows.size())).array("worldsData", rows);
}

}  // namespace

// Free chairs hold player 0, so asking for 0 finds the first free one. With players 101, 0 and
// 102, seatOf(102) is 3, seatOf(0) is 2 and joined() is 2.
int World::seatOf(int player) const
{
    const auto seat = std::ranges::find(seats, player, &Chair::player);
    return seat == seats.end() ? 0 : static_cast<int>(seat - seats.begin()) + 1;
}

int World::joined() const { return static_cast<int>(std::ssize(seats) - std::ranges::count(seats, 0, &Chair::player)); }

// A free chair has country 0 too, so this also waits until the world is full.
bool World::readyToStart() const { return status == kWaiting && std::ranges::count(seats, 0, &Chair::country) == 0; }

Json Server::rulesAndSeatsOf(const World& world, const Player& seenBy) const
{
    const Player nobody{.language = 0};
    Json record = rulesOf(world);
    // Writes a group of fields for each of the kSeats places, even in a smaller world. Places
    // beyond the world's own seats, and free ones, are filled from an empty chair or from
    // `nobody`.
    for (std::size_t n = 0; n < kSeats; ++n) {
        const Chair seat = n < world.seats.size() ? world.seats[n] : Chair{};
        const Player& player = seat.player ? players.at(seat.player) : nobody;
        const std::string number = std::to_string(n + 1);
        record.texts({{"countrySelect", seat.country}}, number).text("nickname" + number, player.nickname);
        addStanding(record, player, seenBy, number);
    }
    return record;
}

Json Server::recordOf(const World& world, const Player& seenBy) const
{
    return rulesAndSeatsOf(world, seenBy)
        .texts({{"worldLastTurnNum", world.gameTurnNumber},
                {"worldWinner", world.winner},
                {"winnerConquests", world.winnerConquests},
                {"worldTime", 0}});
}

Verdict Server::createWorld(const Call& call)
{
    const auto unfinished = [&](const auto& one) {
        return !one.second.ended() && one.second.seatOf(call.caller.id) != 0;
    };
    if (std::ranges::count_if(worlds, unfinished) >= kMostUnfinishedWorlds) return 8;
    const int people = call.number("humanPlayers");
    const int scenario = call.number("scenario");
    // Checked before addWorld(), so a refused request uses up no id. More than kSeats people could
    // not be shown, as the record has no fields for them.
    if (people < 2 || people > kSeats || scenario < 0 || scenario > kCustomScenario ||
        Multiplayer::turnSeconds(call.number("turnTime")) == 0)
        return 10;
    World& world = addWorld({.creator = call.caller.id,
                             .aggressiveness = call.number("AIAggressiveness"),
                             .turnTime = call.number("turnTime"),
                             .scenario = scenario,
                             .winConditions = call.number("winConditions"),
                             .removeWMD = call.number("removeWMD"),
                             .removeUnitedNations = call.number("removeUnitedNations"),
                             .password = call.text("worldPassword"),
                             .seats = std::vector<Chair>(people)});
    world.seats[0].player = call.caller.id;
    return recordOf(world, call.caller);
}

Verdict Server::join(const Call& call)
{
    if (!call.world) return 6;
    World& world = *call.world;
    // Comes before the other tests, so somebody already seated gets 2 even if the world has
    // started or the password is wrong.
    if (call.seat() != 0) return 2;
    if (world.status != kWaiting) return 5;
    if (!world.password.empty() && world.password != call.text("worldPassword")) return 3;
    if (world.seatOf(0) == 0) return 4;
    world.seats[world.seatOf(0) - 1].player = call.caller.id;
    return recordOf(world, call.caller);
}

Verdict Server::reload(const Call& call)
{
    if (!call.world) return 2;
    return recordOf(*call.world, call.caller);
}

Verdict Server::selectCountry(const Call& call)
{
    const int country = call.number("selectedCountry");
    if (!waitsWithCaller(call) || !isCountry(country)) return 2;
    // The caller's own seat does not count, so choosing the same country again succeeds.
    const auto takenByOther = [&](const Chair& seat) {
        return seat.country == country && seat.player != call.caller.id;
    };
    if (std::ranges::any_of(call.world->seats, takenByOther)) return 2;
    call.world->seats[call.seat() - 1].country = country;
    return reload(call);
}

Verdict Server::repairDuplicates(const Call& call)
{
    if (!waitsWithCaller(call)) return 2;
    std::set<int> taken;
    for (Chair& seat : call.world->seats) {
        // The first seat with a country keeps it and later ones lose theirs: 40, 40, 52 becomes
        // 40, 0, 52. Repeated zeros are merely set to 0 again. A seat that lost its country keeps
        // the world from being ready until its player chooses anew.
        if (!taken.insert(seat.country).second) seat.country = 0;
    }
    return reload(call);
}

Verdict Server::leave(const Call& call)
{
    if (!waitsWithCaller(call) || call.world->creator == call.caller.id) return 2;
    // Clears the country along with the player, so that whoever takes the seat next finds both
    // free.
    call.world->seats[call.seat() - 1] = {};
    return 1;
}

Verdict Server::kick(const Call& call)
{
    if (!waitsWithCaller(call) || call.world->creator != call.caller.id) return 2;
    const int seat = call.world->seatOf(call.number("playerIDKick"));
    if (seat == 0 || seat == call.seat()) return 2;
    call.world->seats[seat - 1] = {};
    return 1;
}

Verdict Server::deleteWorld(const Call& call)
{
    if (!call.world || call.world->status != kWaiting) return 2;
    if (call.world->creator != call.caller.id) return 3;
    // After this call.world points at nothing and must not be used. Only waiting worlds get this
    // far, so the ended ones that listHistory() fetches with at() stay in the map.
    worlds.erase(call.number("worldID"));
    return 1;
}

Verdict Server::search(const Call& call)
{
    return listOf(worlds, call.caller, [&](const World& world) {
        if (world.status != kWaiting) return false;
        switch (call.number("searchOption")) {
        case 1: return world.id == call.number("searchWorldID");
        // Player 0 has to be ruled out, because seatOf(0) would match any world with a free seat.
        case 2: return call.number("searchPlayerID") != 0 && world.seatOf(call.number("searchPlayerID")) != 0;
        case 3: return std::ssize(world.seats) == call.number("searchNumPlayers");
        case 4: return world.scenario == call.number("searchScenario");
        case 5: return world.turnTime == call.number("searchTurnTime");
        case 6: return world.winConditions == call.number("searchWinCondition");
        default: return true;
        }
    });
}

Verdict Server::listOwnWorlds(const Call& call)
{
    return listOf(worlds, call.caller,
                  [&](const World& world) { return !world.ended() && world.seatOf(call.caller.id) != 0; });
}

Verdict Server::listHistory(const Call& call)
{
    std::vector<Json> rows;
    // Newest first, since endedWorlds_ is kept in the order of ending.
    for (const int id : endedWorlds_ | std::views::reverse) {
        const World& world = worlds.at(id);
        if (world.seatOf(call.caller.id) != 0) rows.push_back(recordOf(world, call.caller));
    }
    // Unlike in listOf(), the total is a number rather than text and "WorldsData" has a capital;
    // names in JSON are case-sensitive.
    return pageOf(call, rows, kRowsOfHistoryPage, "totalWorlds", "WorldsData");
}

}  // namespace standin
