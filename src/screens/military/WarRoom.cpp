/*
 * Decides which operations each window of the war room offers and carries out the order that the
 * player gives. The windows share game.warRoom, which holds the open window and the choices made
 * in it. An order is aimed, checked and then sent down one of three paths: moving forces, invading
 * from the sea, or an operation that ends in a battle report.
 */
#include "screens/military/WarRoom.h"

#include "actions/Deployment.h"
#include "actions/WarOperation.h"
#include "screens/SoundManager.h"
#include "screens/military/showGameWarRoomResults.h"
#include "screens/shell/popErrorShow.h"
#include "state/CV_Handler.h"
#include "state/WarOperationCode.h"

using namespace WarOperationCode;
using enum ErrorMessageCode;

namespace {

CV_Handler& game = *CV_Handler::Instance;

// Missiles have a window to themselves. Ending a sea invasion moves forces too, yet it goes to the
// attack window, so it is taken out of the land moves by name.
int windowOf(const War::Operation& operation)
{
    if (operation.kind == War::Kind::Missiles) return WarRoomChoice::kMissileWindow;
    const bool onLand = operation.movesForces() && operation.mission != kEndSeaInvasion;
    return onLand ? WarRoomChoice::kForcesWindow : WarRoomChoice::kAttackWindow;
}

/// What takes a technology is not shown before it is there. Forces can be bought, so a lack of them hides nothing.
bool isOffered(int mission, const CountryBlock& country)
{
    switch (mission) {
    case kChemicalMissiles:
    case kBiologicalMissiles:
    case kNuclearMissiles: return game.hasWarheads() && !War::whyNotEquipped(mission, country);
    // Only the lack of technology hides the hurricane. With any other reason against it, it stays
    // on offer, and the order is checked when it is given.
    case kHurricane: return War::whyNotEquipped(mission, country) != TooLittleEnergyTechnology;
    case kSeaInvasion:
    case kEndSeaInvasion:
        // Beginning and ending are never offered together. With no invasion under way, empty() is
        // true and matches only kSeaInvasion; with one under way it is false and matches only
        // kEndSeaInvasion. Both ask for the equipment of kSeaInvasion.
        return !War::whyNotEquipped(kSeaInvasion, country) &&
               War::seaInvasionsOf(country.PlayerID).empty() == (mission == kSeaInvasion);
    default: return true;
    }
}

// All moves of forces share one title, while other operations are announced by their own name.
void tellDone(const War::Operation& operation, const Refusal& notice, ScreenName next = ScreenName::showGameWarRoom)
{
    showDone(shown(operation.movesForces() ? Node::GAMEDETX323 : operation.name), errorMessage(notice), next);
}

// Picks the message and the screen that follows. Moves to a border and the return of all forces
// lead to the borders screen; the other moves return to the war room.
void tellOfMove(const War::Operation& move, int target)
{
    SoundManager::PlaySoundThread(Sound::GetWarSoundByOP(move.mission, 0), true);
    if (move.kind == War::Kind::ToBorder)
        return tellDone(move, {ForcesMovedToBorder, target}, ScreenName::showGameWarRoomBorders);
    if (move.mission == kAllBackFromEverywhere)
        return tellDone(move, AllForcesCameHome, ScreenName::showGameWarRoomBorders);
    tellDone(move, {move.mission == kEndSeaInvasion ? InvasionEnded : ForcesCameHome, target});
}

}  // namespace

void WarRoom::open(int windowType)
{
    WarRoomChoice& choice = game.warRoom;
    // Opening the same window again keeps its choices. Another window resets them to their
    // defaults, except for the number of missiles, which is carried over.
    if (choice.windowType != windowType)
        choice = {.windowType = windowType, .selectedQuantity = choice.selectedQuantity};
    switchScreen(ScreenName::showGameWarRoom, Sounding::GoesOn);
}

std::vector<War::Operation> WarRoom::offeredOperations()
{
    // The player's data must be in game.X before the loop, as isOffered() judges by it.
    game.getPlayingCountryData();
    game.getSandboxInformation();
    std::vector<War::Operation> offered;
    for (const War::Operation& operation : War::operations()) {
        if (windowOf(operation) == game.warRoom.windowType && isOffered(operation.mission, game.X))
            offered.push_back(operation);
    }
    return offered;
}

Node WarRoom::toChoose()
{
    switch (game.warRoom.windowType) {
    case WarRoomChoice::kMissileWindow: return Node::choose_payload;
    case WarRoomChoice::kForcesWindow: return Node::choose_movement;
    default: return Node::choose_operation;
    }
}

void WarRoom::sendWarOperation(const War::Order& chosen)
{
    game.getPlayingCountryData();
    const int player = game.X.PlayerID;
    // Aimed before the check, so that the order which is judged is the very one that is carried
    // out.
    const War::Order order = War::aimed(player, chosen);
    if (const auto refusal = War::whyNotOrder(player, order)) return showError(*refusal, ScreenName::showGameWarRoom);

    const War::Operation& operation = *War::operationOf(order.mission);
    // Tested first, so that ending a sea invasion is handled as a move and not as an attack.
    if (operation.movesForces()) {
        moveForces(player, order.mission, order.target);
        tellOfMove(operation, order.target);
    } else if (operation.kind == War::Kind::SeaInvasion) {
        War::invadeFromSea(player, order.target);
        tellDone(operation, InvasionBegun);
    } else {
        showBattleReport(War::sendOperation(player, order, War::Leader::Person));
    }
}

void WarRoom::playCue() { SoundManager::loop(Tune::WarRoom); }
