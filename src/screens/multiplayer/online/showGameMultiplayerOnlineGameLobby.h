#pragma once

#include <vector>

/// Opens the lobby of a world whose game has begun, which fetches that game.
void continueWorld(int worldID);

/// Opens the lobby, which sends the turn that was just passed. `seatsLost` have lost their countries in it.
void deliverTurn(std::vector<int> seatsLost);
