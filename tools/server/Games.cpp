/*
 * Runs the turns of an online world for the server. A first upload starts the world, later uploads
 * replace its payload and hand the turn on, and status reports take a seat out or end the world.
 * beginTurn and passTurnOn work together to bring playerTurn to a seat that still plays and to set
 * its deadline. No timer runs here: an overdue turn is passed on when somebody fetches the game.
 */
#include "StandInServer.h"

#include "online/Labels.h"

#include <algorithm>

namespace standin {

using namespace SeatStatus;
using WorldStatus::kRunning;

namespace {

constexpr int kMostSkips = 3;
constexpr int kScoreOfWin = 100, kScoreOfDraw = 20;
constexpr int kWaitsForItsGame = 2;

/// Whether a turn comes from the player whose it is and leads on from where the world stands.
bool followsOn(const Call& call)
{
    // With seat 2 of 3 to move in month 5, an upload for month 5 naming seat 3 is accepted, and so
    // is one for month 6. Month 5 naming seat 1 passes only if the upload also says that seat 2 no
    // longer plays.
    const int seat = call.seat(), months = call.number("gameTurnNumber") - call.world->gameTurnNumber;
    const bool fell = call.number("playerStatus" + std::to_string(seat)) != kPlaying;
    return call.world->status == kRunning && call.world->playerTurn == seat &&
           (months == 1 || (months == 0 && (call.number("playerTurn") > seat || fell)));
}

// One call counts one skip however late it comes, since the next deadline starts from `now`. The
// third skip times the seat out, which must happen before the search for the next playing seat.
void skipOverdueTurn(World& world, std::int64_t now)
{
    if (world.status != kRunning || now < world.deadline) return;
    Chair& seat = world.seats[world.playerTurn - 1];
    if (seat.status == kPlaying && ++seat.skips >= kMostSkips) seat.status = kTimedOut;
    world.passTurnOn(now);
}

}  // namespace

void World::beginTurn(std::int64_t now)
{
    deadline = now + Multiplayer::turnSeconds(turnTime);
    if (seats[playerTurn - 1].status != kPlaying) passTurnOn(now);
}

void World::passTurnOn(std::int64_t now)
{
    const int people = static_cast<int>(seats.size());
    for (int step = 1; step <= people; ++step) {
        // Seats count from 1. With four seats and playerTurn 3 the steps give 4, 1, 2 and at last
        // 3 itself, so a sole remaining player gets the turn again. If no seat plays, playerTurn
        // stays.
        const int next = (playerTurn + step - 1) % people + 1;
        if (seats[next - 1].status != kPlaying) continue;
        if (next <= playerTurn) initiateTurn = 1;  // nobody has let the world have its month
        playerTurn = next;
        beginTurn(now);
        return;
    }
}

Verdict Server::checkGame(const Call& call)
{
    // 1 means a game is there, 2 that the caller is the creator whose upload is awaited, 3
    // neither. createGame goes on with 2 alone, so it can't overwrite a game.
    if (call.world && !call.world->payload.empty()) return 1;
    return call.world && call.world->creator == call.caller.id && call.world->readyToStart() ? kWaitsForItsGame : 3;
}

Verdict Server::createGame(const Call& call)
{
    if (checkGame(call).success != kWaitsForItsGame || call.text("gameData").empty()) return 2;
    World& world = *call.world;
    world.payload = call.text("gameData");
    world.status = kRunning;
    world.playerTurn = world.gameTurnNumber = 1;
    world.beginTurn(now);
    return 1;
}

Verdict Server::getGame(const Call& call)
{
    if (call.seat() == 0 || call.world->payload.empty()) return 2;
    World& world = *call.world;
    skipOverdueTurn(world, now);

    Json head = rulesAndSeatsOf(world, call.caller);
    int skips = 0;
    for (std::size_t n = 0; n < kSeats; ++n) {
        const Chair seat = n < world.seats.size() ? world.seats[n] : Chair{};
        head.texts({{"playerStatus", seat.status}, {"playerSkips", seat.skips}, {"playerSkipCheck", 0}},
                   std::to_string(n + 1));
        skips += seat.skips;
    }
    const auto unread = [&](const Message& one) { return one.receiver == call.caller.id && !one.read; };
    head.texts({{"playersPlaying", static_cast<int>(world.seats.size())},
                {"playerTurn", world.playerTurn},
                {"gameTurnNumber", world.gameTurnNumber},
                {"initiateTurn", world.initiateTurn},
                {"lastEnterPlayer", 0},
                {"lastEnterTime", 0},
                {"totalSkips", skips},
                {"gameStatus", world.status},
                {"totalMessages", static_cast<int>(std::ranges::count_if(world.messages, unread))}});
    head.number("gamePlayTime", std::max<std::int64_t>(world.deadline - now, 0));
    return {head, world.payload};
}

Verdict Server::updateGame(const Call& call)
{
    const int next = call.number("playerTurn");
    if (call.seat() == 0 || next < 1 || next > std::ssize(call.world->seats) || call.text("gameData").empty()) return 2;
    if (wary && !followsOn(call)) return 2;
    World& world = *call.world;
    world.payload = call.text("gameData");
    world.playerTurn = next;
    world.gameTurnNumber = call.number("gameTurnNumber");
    // Reset before beginTurn, which may set it to 1 again when it passes over seats into a new
    // round.
    world.initiateTurn = 0;
    for (std::size_t n = 0; n < world.seats.size(); ++n) {
        Chair& chair = world.seats[n];
        // When wary, a seat that timed out or was reported out through updateStatus keeps its
        // status whatever an upload says. A seat put out by an upload has `fell` set, and a later
        // upload may change it.
        if (wary && chair.status != kPlaying && !chair.fell) continue;
        chair.status = call.number("playerStatus" + std::to_string(n + 1));
        chair.fell = chair.status == kOut;
    }
    world.beginTurn(now);
    return 1;
}

Verdict Server::updateStatus(const Call& call)
{
    const int player = call.number("playerID");
    if (call.seat() == 0 || call.world->seatOf(player) == 0 || call.world->status == WorldStatus::kWaiting) return 2;
    World& world = *call.world;
    if (world.ended()) return 1;
    const int seat = world.seatOf(player);
    switch (call.number("playerStatus")) {
    case kOut:
        // The status changes first, or passTurnOn could come round to this same seat.
        if (world.seats[seat - 1].status == kPlaying) world.seats[seat - 1].status = kOut;
        if (world.playerTurn == seat) world.passTurnOn(now);
        return 1;
    case kWinner: end(world, player, call.number("conquestCountry")); return 1;
    case kDraw: end(world, 0, 0); return 1;
    default: return 2;
    }
}

/// Without a winner it is a draw.
void Server::end(World& world, int winner, int conquests)
{
    world.status = winner ? WorldStatus::kWon : WorldStatus::kDrawn;
    world.winner = winner;
    endedWorlds_.push_back(world.id);
    world.winnerConquests = winner ? conquests : 0;
    for (Chair& seat : world.seats) {
        Player& player = players.at(seat.player);
        seat.status = winner == 0 ? kDraw : winner == player.id ? kWinner : kOut;
        // With four seats and a winner, one player gets a win and 100 points and three get a loss
        // and no points; in a draw each gets 20. updateStatus returns early for an ended world, so
        // a repeated report isn't counted again.
        ++(seat.status == kDraw ? player.draws : seat.status == kWinner ? player.wins : player.losts);
        player.score += seat.status == kDraw ? kScoreOfDraw : seat.status == kWinner ? kScoreOfWin : 0;
    }
}

}  // namespace standin
