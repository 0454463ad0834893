#pragma once

#include "rules/Units.h"

#include <cstdint>

/// What a country adds to its forces each month by itself, and how many it can keep.
namespace Armament {

/// The units of a kind that its factories build, or the troops that it has room to train.
int monthlyOutput(const CountryBlock& country, Units::Kind kind);

/// The civilians who do become troops: none of a people that has shrunk, or where it would take more than a quarter.
int conscripts(const CountryBlock& country);

/// The troops that it can keep under arms in peace.
std::int64_t activeDuty(const CountryBlock& country);

inline constexpr int kReservesPerTroop = 3;  // on active duty, at most

}  // namespace Armament
