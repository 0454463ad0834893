#pragma once

#include "platform/Widgets.h"

/// Rows that open the pages of the maker's other games; those without an address are left out. `before` stands before
/// each name.
void addOtherGames(RowList& list, const std::string& before = {});
