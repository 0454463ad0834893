#pragma once

#include "state/central/Seats.h"

#include <array>
#include <optional>
#include <string>

/// A turn that was played and that the server has not confirmed. It outlives the program, in a file of its own; where
/// the disk fails it is kept as long as the program runs.
struct PlayedTurn {
    int playerID = 0;
    GamePosition from;    ///< where the world stood before it
    int playerSkips = 0;  ///< how often the player's time had run out by then

    // How it left the world.
    int playerTurn = 0;
    int gameTurnNumber = 0;
    std::array<int, kSeats> playerStatus{};
    std::string payload;

    static std::optional<PlayedTurn> kept(int playerID, int worldID);

    void keep() const;
    void forget() const;
};
