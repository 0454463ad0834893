#pragma once

#include "state/central/CountryBlocks.h"
#include "state/records/GameRecords.h"

/// What befalls a country in a month. Each changes the country and says what to report: a code of 0 is no news.
namespace News {

/// The codes of the general news, as they are stored.
namespace Event {
enum : int {
    kSomeMoneyFound = 1001,
    kSomeMoneyLost,
    kMoreMoneyFound,
    kMoreMoneyLost,
    kRecruits = 1008,
    kDeserters,
    kTroopsLost,

    // To these the kind of unit is added: 0 for troops, 1 for APCs and so on to 10 for anti-ballistic missiles.
    kUnitsGained = 1040,
    kUnitsLost = 1050,
    kRebelsDestroyed = 1063,

    // To these the number of the world mission is added.
    kMissionFailed = 100'000,
    kMissionDone = 200'000,
};
}

struct GeneralNews {
    int code = 0;  ///< one of `Event`
    int amount = 0;
};

/// Rebels in large numbers destroy one kind of unit, if there is enough of it.
GeneralNews getRandomRebelsAction(CountryBlock& country);

/// Luck, good or bad, for a country without rebels.
GeneralNews getRandomEventAction(CountryBlock& country);

/// The world mission that the country runs succeeds or fails; the caller ends it.
GeneralNews getMissionResults(CountryBlock& country, TblWorldMissions& missions);

}  // namespace News
