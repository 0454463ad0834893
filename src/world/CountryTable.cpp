/*
 * Gives the names, pictures and colours shown for a country id, each with a fallback for an id
 * that is no country. Names come from the current language, pictures and colours from the world
 * data.
 */
#include "world/Map.h"

#include "localisation/Text.h"
#include "state/RelationsValue.h"
#include "world/WorldData.h"

namespace {

constexpr int kWhiteFlag = 777;

}  // namespace

const std::string& Map::CountryText(int CountryID)
{
    return isCountry(CountryID) ? text(Family::COUNTYID, CountryID) : text(Node::GAMEDETX3);
}

const std::string& Map::OwnerCountryText(int ownerID)
{
    // A relations value that names no owner gives 0 or less here and gets the text for a lost
    // country.
    const int owner = RelationsValue::ownerOf(ownerID);
    return owner > 0 ? CountryText(owner) : text(Node::country_lost);
}

const std::string& Map::CapitalText(int CountryID)
{
    // Static because the function returns a reference, which must outlive the call.
    static const std::string unknown = "???";
    return isCountry(CountryID) ? text(Family::CAPITAL, CountryID) : unknown;
}

std::string Map::CountryImageSprite(int CountryID)
{
    if (const Country* country = worldData().country(CountryID)) return "flag_" + country->picture;
    return CountryID == kWhiteFlag ? "flag_white" : "flag_unknown";
}

std::string Map::CountryLeaderImageSprite(int CountryID)
{
    const Country* country = worldData().country(CountryID);
    return "leader_" + (country ? country->picture : "unknown");
}

std::string Map::CountryBaseColor(int CountryID)
{
    const Country* country = worldData().country(CountryID);
    return country ? country->colour : "#54514C";
}
