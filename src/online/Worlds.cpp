/*
 * Turns the server's description of a world into the world at hand in the central state. Requests
 * that bring a world share one path: the reply is read into a record, compared with the world
 * asked for and then written over the state. Leaving, deleting and kicking go out as plain
 * requests, and nothing here clears the world at hand after them. The choices for a new game are
 * read from that state, so a world must have been taken before they are made.
 */
#include "online/Worlds.h"

#include "online/BadReply.h"
#include "online/Exchange.h"
#include "online/Replies.h"
#include "setup/BudgetShares.h"
#include "state/CV_Handler.h"
#include "state/Functions.h"
#include "state/GameKinds.h"
#include "state/SaveManager.h"

#include <algorithm>

using namespace ServerOperations;

namespace {

CV_Handler& game = *CV_Handler::Instance;

constexpr int kAnyWorld = 0;

Request<WorldRecord> recordRequest(const ServerOperation& operation, int worldID, const FormValues& values)
{
    // The id is captured by value, as the reply is read after this function has returned.
    return requestOf(operation, values, [worldID](const ServerReply& reply) {
        const WorldRecord record = Replies::worldRecord(reply.user());
        // A world being created has no id to compare yet, so kAnyWorld lets any id pass. The throw
        // comes before takeWorld, so a wrong reply leaves the world at hand as it was.
        if (worldID != kAnyWorld && record.worldID != worldID) throw BadReply("another world");
        Online::takeWorld(record);
        return record;
    });
}

}  // namespace

void Online::takeWorld(const WorldRecord& record)
{
    // The reset must come first, as it empties the same fields that are filled below. For that
    // reason `record` must not refer to `game.world` itself.
    resetWorldParameters();
    game.world = record;
    game.playersPlaying = record.playersTotal;
    // Seats count from 1; the element at 0 stays as the reset left it.
    for (int n = 1; n <= kSeats; ++n) game.seat[n] = {record.seat[n]};
}

Request<WorldRecord> Online::createWorld(const NewWorld& world, std::string_view password)
{
    // The values carry no names and must stand in the order of the operation's fields. The AI
    // players are what the humans leave of kCountries.
    return recordRequest(kCreateWorld, kAnyWorld,
                         {world.humanPlayers, kCountries - world.humanPlayers, world.AIAggressiveness, world.turnTime,
                          world.scenario, world.winConditions, world.removeWMD, world.removeUnitedNations, password});
}

Request<WorldRecord> Online::joinWorld(int worldID, std::string_view password)
{
    return recordRequest(kJoinWorld, worldID, {worldID, password});
}

Request<WorldRecord> Online::reloadWorld(int worldID) { return recordRequest(kReloadWorld, worldID, {worldID}); }

Request<WorldRecord> Online::selectCountry(int worldID, int country)
{
    return recordRequest(kSelectCountry, worldID, {worldID, country});
}

Request<WorldRecord> Online::repairDuplicates(int worldID)
{
    FormValues values{worldID};
    // One value for each seat, in seat order, fills the field that ends in #. They are read when
    // the request is made, not when it is sent.
    for (int n = 1; n <= kSeats; ++n) values.emplace_back(game.seat[n].countrySelect);
    return recordRequest(kRepairDuplicates, worldID, values);
}

Request<> Online::leaveWorld(int worldID) { return plainRequest(kLeaveWorld, {worldID}); }
Request<> Online::deleteWorld(int worldID) { return plainRequest(kDeleteWorld, {worldID}); }
Request<> Online::kickPlayer(int worldID, int playerID) { return plainRequest(kKick, {worldID, playerID}); }

void Online::chooseGameOfWorld()
{
    using namespace Sandbox;
    const WorldOptions& world = game.world;
    SaveManager::beginDraft();
    game.typeOfGamePlaying = GameType::kOnline;
    game.selectedDifficultyDone = DifficultyLevel::kSandbox;
    game.gameScenario = world.worldScenario;

    Functions::resetCustomParameters();  // nothing of the creator's own sandbox, such as unlimited money
    // The server's number is brought into 1 to 6: a 0 becomes 1 and a 9 becomes 6.
    game.custom[kAggressiveness] = std::clamp(world.worldAIAggressiveness, 1, kMostAggressive);
    // Only kRemoved is carried over; kKept and whatever else the server sends become 0.
    game.custom[kWarheads] = world.worldRemoveWMD == kRemoved ? kRemoved : 0;
    game.custom[kUnitedNations] = world.worldRemoveUnitedNations == kRemoved ? kRemoved : 0;
    proposeBudgetShares(game);
    game.updateSandBoxInformation();
}

void Online::resetWorldParameters()
{
    game.world = {};
    game.downloaded = game.lastUploadFrom = {};  // what the server has now counts, whatever it said before
    for (Seat& seat : game.seat) seat = {};
    game.playersPlaying = game.playerTurn = game.gameTurnNumber = game.initiateTurn = game.totalMessagesShow = 0;
    game.gamePlayTime = 0;
}
