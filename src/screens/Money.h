#pragma once

#include <cstdint>
#include <string>

/// An amount of money as the game counts it, in millions: "$1,500 million".
std::string money(std::int64_t amount);

/// The same below a `priceHead`, which has the unit: "$1,500".
std::string priceTag(std::int64_t amount);

/// "Money: $1,500 million", for the side column of a screen on which it is spent.
std::string moneyLine(int amount);
