#pragma once

#include "state/CV_Handler.h"

#include <algorithm>
#include <limits>
#include <type_traits>

/// Moves so many units from one country to another: at most what the first one has and the second one can count.
template <class Count>
void moveUnits(CountryBlock& from, CountryBlock& to, Count CountryBlock::*units, std::type_identity_t<Count> count)
{
    const Count room = std::numeric_limits<Count>::max() - std::max(to.*units, Count{0});
    const Count moved = std::max(std::min({count, from.*units, room}), Count{0});
    from.*units -= moved;
    to.*units += moved;
}

/// Loads two countries as X and Y, has `change` work on them, and stores both.
template <class Change>
void changeCountries(int first, int second, Change change)
{
    CV_Handler& game = *CV_Handler::Instance;
    game.getPlayingCountryDataX(first);
    game.getPlayingCountryDataY(second);
    change(game.X, game.Y);
    game.updatePlayerCountryDataX();
    game.updatePlayerCountryDataY();
}
