#pragma once

#include "state/central/CountryBlocks.h"

#include <cstdint>

/// What the next month brings a country, in millions.
struct Income {
    std::int64_t people = 0;  // what all of it starts from
    int domestic = 0;         // with world missions that pay for good
    int total = 0;            // with the trade

    int trade() const { return total - domestic; }
};

/// By the relations of the country, its world missions, and what `defineGameSettings` has set for the difficulty.
Income monthlyIncome(const CountryBlock& country, const IntArray& relations);

/// What people can be expected in a month, for each thousand there are.
double growthPerThousand(const CountryBlock& country);

/// The people who are added in a month. Only whole thousands grow.
std::int64_t monthlyGrowth(const CountryBlock& country);

/// What foreign spies make of a country's next month: they know nothing of its reserves and world missions.
Income estimatedIncome(int country);
