#pragma once

#include <cmath>
#include <concepts>
#include <limits>

/// The number without its fraction. One that does not fit gives the nearest that does, where a cast would be undefined:
/// a received game can hold any figures.
template <std::signed_integral Whole>
Whole wholePart(double number)
{
    using Limits = std::numeric_limits<Whole>;
    if (std::isnan(number)) return 0;
    if (number >= static_cast<double>(Limits::max())) return Limits::max();
    if (number <= static_cast<double>(Limits::min())) return Limits::min();
    return static_cast<Whole>(number);
}
