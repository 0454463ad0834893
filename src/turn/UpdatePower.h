#pragma once

/// What a month leaves behind.
namespace UpdatePower {

/// A country's place in the world is written down, blockades of countries at peace end, and protections run out. A
/// country where nobody lives any more has fallen, and its person is out of the game.
void run(int country);

/// In zombie mode a country may turn, and is at war with all the living.
void spreadZombies();

}  // namespace UpdatePower
