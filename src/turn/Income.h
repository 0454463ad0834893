#pragma once

#include <cstdint>

/// What the next month brings a country, in millions.
struct Income {
    std::int64_t people = 0;  // what all of it starts from
    int domestic = 0;         // with world missions that pay for good
    int total = 0;            // with the trade

    int trade() const { return total - domestic; }
};

/// Of the country at hand as X, by its relations and world missions at hand and the settings of the difficulty.
Income monthlyIncome();

/// What people can be expected in a month, for each thousand there are in the country at hand as X.
double growthPerThousand();

/// The people who are added in a month to the country at hand as X. Only whole thousands grow.
std::int64_t monthlyGrowth();

/// What foreign spies make of a country's next month: they know nothing of its reserves and world missions. Has the
/// country at hand as X afterwards.
Income estimatedIncome(int country);
