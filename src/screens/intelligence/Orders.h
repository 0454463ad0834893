#pragma once

#include "platform/Widgets.h"

#include <string>
#include <vector>

/// What the forms and menus of the spy centre and the United Nations have in common. Money is in millions.
namespace Orders {

/// The leader and name of the chosen country; with 0 it asks for one.
Row targetCard(int country, const char* pictureForNone, Action<> onPick);

/// Panels; a price of 0 has none.
std::vector<Row> moneyAndPrice(int millions, int price);

/// A choice of a menu with its price, marked where that is more than the player has.
Row pricedChoice(int id, const std::string& name, const std::string& picture, int price, int millions);

}  // namespace Orders
