#pragma once

#include "actions/WarOrders.h"
#include "rules/war/Operations.h"

#include <vector>

/// What the screens of the war room share.
namespace WarRoom {

/// Goes to one of its windows, see `WarRoomChoice`. What was chosen in another one is forgotten.
void open(int windowType);

/// What the player can choose in the window that is open.
std::vector<War::Operation> offeredOperations();

/// The words that ask for one of them.
Node toChoose();

/// Has the player's country carry out an order and shows what came of it, or why it cannot.
void sendWarOperation(const War::Order& chosen);

void playCue();

}  // namespace WarRoom
