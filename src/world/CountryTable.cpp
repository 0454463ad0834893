#include "world/Map.h"

#include "world/WorldData.h"

namespace {

constexpr int kWhiteFlag = 777;

const Country* countryOf(int id)
{
    return id >= 1 && id <= 180 ? &worldData().countries[id] : nullptr;
}

}  // namespace

std::string Map::CountryImageSprite(int CountryID)
{
    if (const Country* country = countryOf(CountryID)) return "flag_" + country->picture;
    return CountryID == kWhiteFlag ? "flag_white" : "flag_unknown";
}

std::string Map::CountryLeaderImageSprite(int CountryID)
{
    const Country* country = countryOf(CountryID);
    return "leader_" + (country ? country->picture : "unknown");
}

std::string Map::CountryBaseColor(int CountryID)
{
    const Country* country = countryOf(CountryID);
    return country ? country->colour : "#54514C";
}
