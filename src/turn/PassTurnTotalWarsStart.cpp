/*
 * Gathers the fronts on which a country fights this month and passes them to War::fightWars in a
 * single call. The country's data goes into shared blocks first, which the checks and the loop
 * then read, so the loading has to stay ahead of them.
 */
#include "turn/PassTurnTotalWarsStart.h"

#include "actions/FightWars.h"
#include "state/CV_Handler.h"
#include "state/RelationsValue.h"
#include "world/CountryQueries.h"

#include <vector>

using RelationsValue::kWar;

void PassTurnTotalWarsStart::run(int country)
{
    CV_Handler& game = *CV_Handler::Instance;
    if (game.CheckActivePlayer[country] != 1) return;
    game.getPlayingCountryDataX(country);
    game.getPlayerRelationDataX(country);
    if (game.X.Civilians < 1 || Map::CountriesAtWarX() == 0) return;
    game.getBordersData(country);
    game.getSeaInvadeDataX(country);
    // Without an enemy at the border, a country fights overseas only when it does so in one place.
    if (Map::CountriesAtWarWithBorderX() == 0 && Map::CountriesAtWarWithSeaInvasionX() != 1) return;

    std::vector<War::Front> fronts;
    for (int id = 1; id <= kCountries; ++id) {
        const bool overseas = game.InvadeCountryIDX[id] == 1;
        // War alone makes no front: the enemy must be a neighbour or invaded by sea, and troops
        // must stand there. One that is both gets a single front, marked as overseas.
        if (game.relationsX.ID[id] == kWar && (overseas || game.bordersX.BorderCountryID[id] == 1) &&
            game.bordersX.BTroopsCountry[id] >= 1) {
            fronts.push_back({id, overseas});
        }
    }
    if (!fronts.empty()) War::fightWars(country, fronts);
}
