/*
 * Writes what the next screen is to show into the shared game state and then switches. The order
 * matters, because `switchScreen` may activate the target before it returns.
 */
#include "screens/diplomacy/DiplomacyList.h"

#include "screens/RegionFilter.h"
#include "state/CV_Handler.h"

namespace {

CV_Handler& game = *CV_Handler::Instance;

}  // namespace

void DiplomacyList::choose(Filter filter, int country)
{
    game.selectedRegionDone = RegionFilter::kWorld;
    game.diplomacyTypeShow = filter;
    game.diplomacyCountryID = country;
}

void DiplomacyList::open(Filter filter, int country, Sounding sounding)
{
    choose(filter, country);
    switchScreen(ScreenName::showGameDiplomacy, sounding);
}

// Resets filter and country, so that nothing from an earlier `choose` narrows the list.
void DiplomacyList::chooseRegion()
{
    game.diplomacyTypeShow = kAll;
    game.diplomacyCountryID = 0;
    switchScreen(ScreenName::menuSelectRegionScreen);
}

// Clears the country but leaves the filter standing. `selectScreenForCountryID` marks the pick as
// one for diplomacy.
void DiplomacyList::searchCountry()
{
    game.diplomacyCountryID = 0;
    game.selectScreenForCountryID = PickCountryFor::Diplomacy;
    switchScreen(ScreenName::popSearchCountry);
}

void DiplomacyList::openActions(int target)
{
    game.DCountryID = target;
    switchScreen(ScreenName::menuSelectDiplomacyAction);
}
