/*
 * Answers questions about countries from the rows in the central state, from a stored row or from
 * one passed in. The counting ones hand a small test to count, which runs it over one row or over
 * two rows side by side. The central state is only read here, so an answer about X or Y is as
 * current as what the caller loaded before asking.
 */
#include "world/CountryQueries.h"

#include "state/CV_Handler.h"
#include "state/Database.h"
#include "state/RelationsValue.h"
#include "world/Map.h"
#include "world/WorldData.h"

#include <algorithm>
#include <span>

using namespace RelationsValue;

namespace {

const CV_Handler& game = *CV_Handler::Instance;

/// The entries of countries 1 to 180; none when the row is missing. A turn counts rows thousands of times, and in a
/// plain span the compiler does several entries at once.
std::span<const int> countries(const IntArray& row)
{
    // A short row gives an empty span, so the counts over it are 0.
    if (row.size() < kCountrySlots) return {};
    return {row.begin() + 1, kCountries};
}

template <class Test>
int count(const IntArray& row, Test test)
{
    int found = 0;
    // The test's true or false is added as 1 or 0, which keeps the loop free of branches.
    for (const int entry : countries(row)) found += test(entry);
    return found;
}

template <class Test>
int count(const IntArray& row, const IntArray& otherRow, Test test)
{
    const std::span<const int> entries = countries(row), others = countries(otherRow);
    // If either row is missing, the shorter length is 0 and nothing is counted.
    const std::size_t both = std::min(entries.size(), others.size());
    int found = 0;
    for (std::size_t place = 0; place < both; ++place) found += test(entries[place], others[place]);
    return found;
}

int countEqual(const IntArray& row, int value)
{
    return count(row, [value](int entry) { return entry == value; });
}

// An id that is no country returns its base land before the row is read. Otherwise the row must
// have entries up to kCountries.
int landMass(const IntArray& relations, int country)
{
    int land = Map::CountryBaseLand(country);
    if (!isCountry(country)) return land;
    for (int id = 1; id <= kCountries; ++id) {
        if (relations[id] == Map::ConquerCountry(country)) land += Map::CountryBaseLand(id);
    }
    return land;
}

}  // namespace

int Map::CountryOwned(int TargetCountryID, const IntArray& relations)
{
    // The 1 is the target itself. Three entries with the value ConquerCountry(7) make 4 countries
    // for country 7.
    return 1 + countEqual(relations, ConquerCountry(TargetCountryID));
}
int Map::CountryOwnedX(int TargetCountryID) { return CountryOwned(TargetCountryID, game.relationsX.ID); }

int Map::CountryLandMassX(int TargetCountryID) { return landMass(game.relationsX.ID, TargetCountryID); }
int Map::CountryLandMassY(int TargetCountryID) { return landMass(game.relationsY.ID, TargetCountryID); }

int Map::CountriesAtWar(int country)
{
    // Reads the stored row, so the X and Y slots need not hold this country; without a row the
    // answer is 0.
    const RowOf<TblRelations> row = game.db->getRelationsDataID(country);
    return row ? countEqual(row->RelationsCountryData, kWar) : 0;
}
int Map::CountriesAtWarX() { return countEqual(game.relationsX.ID, kWar); }
int Map::CountriesAlliesX() { return countEqual(game.relationsX.ID, kAlliance); }

int Map::CountriesCanSpy()
{
    // Looks at Data, not at ID as the other questions about X's relations do. Neutral itself does
    // not count.
    return count(game.relationsX.Data, [](int level) { return level < kNeutral; });
}

int Map::CountriesCanBombX()
{
    return count(game.relationsX.ID, [](int level) { return level == kCeaseFire || level == kMostHostile; });
}

int Map::CountriesWithBorderX() { return countEqual(game.bordersX.BorderCountryID, 1); }

int Map::CountriesAtWarWithBorderX()
{
    return count(game.relationsX.ID, game.bordersX.BorderCountryID,
                 [](int level, int border) { return level == kWar && border == 1; });
}

int Map::CountriesAtWarWithSeaInvasionX()
{
    // Any positive landing entry counts here, while PreventCounterSeaInvasion accepts only 1.
    return count(game.relationsX.ID, game.InvadeCountryIDX,
                 [](int level, int landing) { return level == kWar && landing > 0; });
}

int Map::PreventCounterSeaInvasion()
{
    return count(game.InvadeCountryIDX, game.InvadeCountryIDY,
                 [](int landing, int other) { return landing == 1 && other == 1; });
}

bool Map::checkIfNoSeaX(int TargetCountry)
{
    const Country* country = worldData().country(TargetCountry);
    // The pointer is tested first, so the relations row is indexed only for an id that the world
    // data know.
    return country && country->landlocked && game.relationsX.ID[TargetCountry] <= kIndependent;
}

bool Map::checkIfIsland(int TargetCountry)
{
    const Country* country = worldData().country(TargetCountry);
    return country && country->island;
}

bool Map::checkZombie(int targetCountry) { return targetCountry >= 1 && game.zombiesData[targetCountry] == 1; }

int Map::checkIfCanDecreaseRelations(int RelationsStatus, int decreaseBy)
{
    // The levels near the bottom have few steps left: asked for 5, very hostile gives 1 and
    // hostile gives 2, while better levels below an alliance give the full 5.
    if (RelationsStatus <= kMostHostile || RelationsStatus >= kAlliance) return 0;
    if (RelationsStatus == kVeryHostile) return 1;
    if (RelationsStatus == kHostile) return decreaseBy >= 2 ? 2 : 1;
    return decreaseBy;
}

bool Map::isGivenAway(int country)
{
    const Scenario* const scenario = worldData().scenario(game.gameScenario);
    return scenario && scenario->givesAway(country);
}
