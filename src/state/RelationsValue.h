#pragma once

#include "state/SharedArray.h"

/// What an entry of a relations row says. Up to 10 it is a level; the entry of a country that is owned or out of play
/// is the same in every row.
namespace RelationsValue {

enum : int {
    kWar = 1,
    kCeaseFire = 2,
    kMostHostile = 3,
    kVeryHostile = 4,
    kHostile = 5,
    kSlightlyHostile = 6,
    kNeutral = 7,
    kVeryFriendly = 8,
    kPeace = 9,
    kAlliance = 10,
    kIndependent = 100,  // the row's own country; whatever is above is owned or out of play
    kOwned = 1000,       // and the owner's id
    kLeaderAssassinated = 10001,
    kFallenInWar = 10002,
    kCollapsed = 10003,
};

/// 0 for a country that nobody owns.
constexpr int ownerOf(int value) { return value > kOwned && value <= kOwned + kCountries ? value - kOwned : 0; }

}  // namespace RelationsValue
