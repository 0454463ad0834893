#include "world/Map.h"

#include "world/WorldData.h"

namespace {

const StartValues& startOf(int id)
{
    return worldData().start[id >= 1 && id <= 180 ? id : 0];
}

/// Places in a country's record.
enum Value {
    kMoney = 0,
    kCivilians = 1,
    kReserves = 3,
    kTroops = 5,
    kAPCs = 6,
    kTanks = 7,
    kAntiAir = 9,
    kArtillery = 10,
    kJets = 11,
    kHelicopters = 12,
    kShips = 14,
    kSubmarines = 15,
    kBallisticMissiles = 17,
};

int count(int id, Value value)
{
    return static_cast<int>(startOf(id).values[value]);
}

}  // namespace

int Map::CountryBaseLand(int CountryID)
{
    return startOf(CountryID).land;
}
double Map::CountryBaseBirthRate(int CountryID)
{
    return startOf(CountryID).birthRate;
}
std::int64_t Map::CountryBaseCivilians(int CountryID)
{
    return startOf(CountryID).values[kCivilians];
}
int Map::CountryBaseMoney(int CountryID)
{
    return count(CountryID, kMoney);
}
int Map::CountryBaseTroops(int CountryID)
{
    return count(CountryID, kTroops);
}
int Map::CountryBaseReserves(int CountryID)
{
    return count(CountryID, kReserves);
}
int Map::CountryBaseAPCs(int CountryID)
{
    return count(CountryID, kAPCs);
}
int Map::CountryBaseTanks(int CountryID)
{
    return count(CountryID, kTanks);
}
int Map::CountryBaseAntiAir(int CountryID)
{
    return count(CountryID, kAntiAir);
}
int Map::CountryBaseArtillery(int CountryID)
{
    return count(CountryID, kArtillery);
}
int Map::CountryBaseHelicopters(int CountryID)
{
    return count(CountryID, kHelicopters);
}
int Map::CountryBaseJets(int CountryID)
{
    return count(CountryID, kJets);
}
int Map::CountryBaseShips(int CountryID)
{
    return count(CountryID, kShips);
}
int Map::CountryBaseSubmarines(int CountryID)
{
    return count(CountryID, kSubmarines);
}
int Map::CountryBaseBallisticMissiles(int CountryID)
{
    return count(CountryID, kBallisticMissiles);
}
