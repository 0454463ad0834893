#pragma once

#include "actions/Refusal.h"
#include "rules/Technology.h"

#include <cstdint>
#include <optional>

/// A person buys technology.
namespace Research {

struct Purchase {
    int levels = 0;  ///< for a protection: months
    std::int64_t price = 0;

    bool operator==(const Purchase&) const = default;
};

/// What a country gets and pays that asks for so many levels at once. Some technologies come only one by one, and so
/// does the first level of those that grow dearer. Nothing, for nothing, when it is complete.
Purchase quote(const CountryBlock& country, Technology::Id technology, int quantity);

std::optional<Refusal> whyNotBuyTechnology(int country, Technology::Id technology, int quantity);

/// Pays, raises the level and the score, and stores the country.
Purchase buyTechnology(int country, Technology::Id technology, int quantity);

}  // namespace Research
