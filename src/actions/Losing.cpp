/*
 * Takes a country out of play, in the shared game state and in the stored rows of all countries.
 * Its zombie mark goes first, and a lostType below 1 ends there. Otherwise the country is marked
 * inactive, blockades of its enemies are lifted, and the relations and landing rows are rewritten.
 */
#include "actions/Losing.h"

#include "state/CV_Handler.h"
#include "state/Database.h"
#include "state/RelationsValue.h"

#include <algorithm>

using namespace RelationsValue;

namespace {

void noLongerAZombie(CV_Handler& game, int country)
{
    if (const RowOf<TblZombies> row = game.db->getZombiesData()) row->ZombiesCountryData[country] = 0;
    game.zombiesID[country] = 0;  // the map is drawn from this copy
}

void endBlockadesOfEnemies(CV_Handler& game, int country)
{
    game.getBlockadeDataOpen();
    if (const RowOf<TblRelations> row = game.db->getRelationsDataID(country)) {
        for (int other = 1; other <= kCountries; ++other) {
            if (row->RelationsCountryData[other] == kWar) game.BlockadeCountry[other] = 0;
        }
    }
    if (game.BlockadeData) game.updateBlockadeData();
}

}  // namespace

void Losing::updateLosing(int targetCountryID, int lostType)
{
    CV_Handler& game = *CV_Handler::Instance;
    game.activateBordersFix = true;
    if (!isCountry(targetCountryID)) return;
    noLongerAZombie(game, targetCountryID);
    if (lostType < 1) return;

    game.updateMapUI = true;
    game.CheckActivePlayer[targetCountryID] = 0;
    endBlockadesOfEnemies(game, targetCountryID);

    // The stored rows themselves: this may happen to many countries in one month.
    for (int id = 1; id <= kCountries; ++id) {
        if (const RowOf<TblRelations> row = game.db->getRelationsDataID(id)) {
            const IntArray& relations = row->RelationsCountryData;
            relations[targetCountryID] = lostType;
            // When country 7 falls to an owner, entries of kOwned + 7 become lostType, so its
            // lands pass on with it. A lostType below kOwned leaves those entries as they are.
            if (lostType >= kOwned)
                std::replace(relations.begin(), relations.end(), kOwned + targetCountryID, lostType);
        }
        if (const RowOf<TblSeaInvade> row = game.db->getInvadeData(id)) row->InvadeData[targetCountryID] = 0;
    }
}
