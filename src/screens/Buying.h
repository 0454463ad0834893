#pragma once

#include "platform/Widgets.h"

#include <string>

// What the lists have in common from which the player buys.

inline constexpr const char* kNothingHere = "---";

/// Gives a row its buy button: green with its word, or dark red without.
void offerToBuy(Row& row, bool possible);

/// The head of a column of prices, with their unit.
Figure priceHead();

/// A price in that column, faint when it cannot be paid.
Figure priceFigure(std::string price, bool possible);

/// The sound of a purchase, in place of what was playing.
void playPurchase(bool several);
