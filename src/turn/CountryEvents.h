#pragma once

#include "state/central/CountryBlocks.h"

/// What befalls a country in a month. Each changes the country and says what to report: a code of 0 is no news.
namespace News {

struct GeneralNews {
    int code = 0;
    int amount = 0;
};

/// Rebels in large numbers destroy one kind of unit, if there is enough of it.
GeneralNews getRandomRebelsAction(CountryBlock& country);

/// Luck, good or bad, for a country without rebels.
GeneralNews getRandomEventAction(CountryBlock& country);

/// The world mission that the country of the X block runs succeeds or fails, and is over either way.
GeneralNews getMissionResults(int playerID);

}  // namespace News
