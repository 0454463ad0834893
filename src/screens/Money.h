#pragma once

#include <string>

/// An amount of money as the game counts it, in millions: "$1,500 million".
std::string money(int amount);
