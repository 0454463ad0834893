#pragma once

#include "rules/Diplomacy.h"

/// A step of one country toward another or away from it, from a cease fire to a gift of money, once it is known how it
/// ends. Whoever takes it has paid for it.
namespace Diplomacy {

/// Changes the relations, hands a gift over, ends the blockades of a cease fire and tells the news.
void deal(int country, int target, Action action, const Outcome& outcome);

// The steps of `deal`, for those who take only some of them.
void RelationsUpdate(int country, int target, Action action, const Outcome& outcome);
void endBlockades(int country, int other);
void tellNews(int country, int target, Action action, const Outcome& outcome = {}, int levelBefore = 0);

/// What a news row keeps of an outcome.
IntArray newsData(const Outcome& outcome);

}  // namespace Diplomacy
