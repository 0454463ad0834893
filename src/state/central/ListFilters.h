#pragma once

/// What the lists of news and countries show.
struct ListFilters {
    int selectedRegionDone;  ///< one of `RegionFilter`
    int DCountryID;          ///< the country that a search found, or that diplomacy is aimed at
    int diplomacyCountryID;  ///< the country whose relations are listed; 0 for the player's own
    int diplomacyTypeShow;   ///< which of its relations: one of `DiplomacyList::Filter`
    int newID;               ///< the news whose report is open
};
