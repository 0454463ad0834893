#pragma once

#include "actions/WarOrders.h"
#include "rules/war/WarReport.h"

namespace War {

/// The world forgives a person more dead civilians, and hears of each of a person's operations. Of those of a computer
/// player it hears the first against each target in a month, and of the wars they start.
enum class Leader { Person, Computer };

/// Fights a battle or launches missiles, stores both countries and tells the news.
///
/// A fleet that leaves the target without one blockades it. Commandos who succeed make the target declare war on
/// another of its enemies; without one to blame they have failed. A massacre costs the world's goodwill.
Report sendOperation(int country, const Order& order, Leader leader);

/// Means war at once. The first forces land when the month is played.
void invadeFromSea(int country, int target);

/// Nobody trades with it by sea any more.
void blockade(int country);

}  // namespace War
