#pragma once

#include "localisation/Node.h"
#include "platform/Widgets.h"

/// Which part of the world the lists of news, trade and relations show: `selectedRegionDone` of the state. From 1 to 6
/// it is a region.
namespace RegionFilter {

enum Filter {
    kNotChosen,
    kWorld = 7,
    kOneCountry,  // `DCountryID` of the state
};

/// The name of a region or of the whole world; that one is to be chosen, if none is.
Node name(int filter);

constexpr bool isRegion(int filter) { return filter > kNotChosen && filter < kWorld; }

/// What a list shows while the player has not chosen yet: the world and its regions, to be picked at once.
std::vector<Row> choices(const std::function<void(int filter)>& pick);

/// Every game knows the regions; one from elsewhere may have come without.
void needRegions();

}  // namespace RegionFilter
