#pragma once

#include "state/central/CountryBlocks.h"

#include <algorithm>

/// Moves so many units from one country to another, at most what the first one has.
template <class Count>
void moveUnits(CountryBlock& from, CountryBlock& to, Count CountryBlock::*units, Count count)
{
    const Count moved = std::clamp(count, Count{0}, std::max(from.*units, Count{0}));
    from.*units -= moved;
    to.*units += moved;
}

/// A package of forces that a country lends an ally. It comes home after some months, once the ally is at peace.
namespace MilitaryAid {

/// What the giver's operations row holds for the ally when the package leaves.
inline constexpr int kMonths = 5;

/// Whether the country has all that is in the package.
bool canSend(const CountryBlock& giver);

/// Moves the package, or what is left of it.
void move(CountryBlock& from, CountryBlock& to);

/// A month of the package that the giver, whose operations row is the X row, lent the receiver. When it comes home the
/// X block is loaded anew.
void militaryAidCheck(int giver, int receiver);

}  // namespace MilitaryAid
