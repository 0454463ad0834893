/*
 * Names the filters, offers them as rows to pick and creates the regions where a game has none.
 */
#include "screens/RegionFilter.h"

#include "localisation/Text.h"
#include "setup/StartNewGame.h"
#include "state/CV_Handler.h"
#include "state/Database.h"

Node RegionFilter::name(int filter)
{
    // The filter is the index, so the order must follow `Filter`: 0 takes the first name and
    // `kWorld`, 7, the eighth and last. `kOneCountry` and negative numbers get `noText`.
    constexpr Node kNames[] = {Node::GAMENEW8,         Node::GAMENEW9,         Node::GAMENEW10,
                               Node::united_nations_3, Node::united_nations_4, Node::united_nations_6,
                               Node::GAMENEW11,        Node::money_unlimited_2};
    return filter >= 0 && filter <= kWorld ? kNames[filter] : Node::noText;
}

std::vector<Row> RegionFilter::choices(const std::function<void(int filter)>& pick)
{
    std::vector<Row> rows;
    // The plus turns the enumerator into an int, since the elements of such a list must share one
    // type.
    for (const int filter : {+kWorld, 1, 2, 3, 4, 5, 6}) {
        rows.push_back({.text = shown(name(filter)),
                        .icon = filter == kWorld ? "world" : "map-pin",
                        .onPick = [pick, filter] { pick(filter); }});
    }
    return rows;
}

void RegionFilter::needRegions()
{
    if (CV_Handler::Instance->db->checkRegionCountriesAdded() == 0) CreateRegionsInDB::createRegions();
}
