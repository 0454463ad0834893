#pragma once

/// War operations of the computer players.
namespace PassTurnWarsStart {

/// A country tries an operation for each one that it is hostile to without being at war, and now and then fires all its
/// missiles at an enemy.
void run(int country);

}  // namespace PassTurnWarsStart
