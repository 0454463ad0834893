/*
 * Answers what a country starts with from the start rows of the world tables, which the first call
 * of all may have to load. Each accessor finds its row through startOf, and most then pick a value
 * by its place through count.
 */
#include "world/Map.h"

#include "world/WorldData.h"

namespace {

// An id that is no country falls back to row 0, the values of an equal start, so the index stays
// inside the table.
const StartValues& startOf(int id) { return worldData().start[isCountry(id) ? id : 0]; }

// Narrowing to int loses nothing, as readStartValues accepts no value above the largest int.
int count(int id, Value::Place value) { return static_cast<int>(startOf(id).values[value]); }

}  // namespace

int Map::CountryBaseLand(int CountryID) { return startOf(CountryID).land; }
double Map::CountryBaseBirthRate(int CountryID) { return startOf(CountryID).birthRate; }
// Bypasses count to keep the 64 bits in which the value is stored.
std::int64_t Map::CountryBaseCivilians(int CountryID) { return startOf(CountryID).values[Value::kCivilians]; }
int Map::CountryBaseMoney(int CountryID) { return count(CountryID, Value::kMoney); }
int Map::CountryBaseTroops(int CountryID) { return count(CountryID, Value::kTroops); }
int Map::CountryBaseReserves(int CountryID) { return count(CountryID, Value::kReserves); }
int Map::CountryBaseAPCs(int CountryID) { return count(CountryID, Value::kAPCs); }
int Map::CountryBaseTanks(int CountryID) { return count(CountryID, Value::kTanks); }
int Map::CountryBaseAntiAir(int CountryID) { return count(CountryID, Value::kAntiAir); }
int Map::CountryBaseArtillery(int CountryID) { return count(CountryID, Value::kArtillery); }
int Map::CountryBaseHelicopters(int CountryID) { return count(CountryID, Value::kHelicopters); }
int Map::CountryBaseJets(int CountryID) { return count(CountryID, Value::kJets); }
int Map::CountryBaseShips(int CountryID) { return count(CountryID, Value::kShips); }
int Map::CountryBaseSubmarines(int CountryID) { return count(CountryID, Value::kSubmarines); }
int Map::CountryBaseBallisticMissiles(int CountryID) { return count(CountryID, Value::kBallisticMissiles); }
