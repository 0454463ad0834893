/*
 * Picks a country by its level in a row of relations. The random choices draw an id first and scan
 * the ids in order only if it does not qualify, except for the one that gives independence, which
 * has no second try. Most read the rows of X and Y in the shared CV_Handler, so these must be
 * loaded for the right countries beforehand.
 */
#include "world/TargetChoice.h"

#include "state/CV_Handler.h"
#include "state/Database.h"
#include "state/Functions.h"
#include "state/RelationsValue.h"
#include "world/CountryQueries.h"

using namespace RelationsValue;

namespace {

const CV_Handler& game = *CV_Handler::Instance;

/// Each country has five of 900 draws.
int drawnCountry() { return (Functions::generateRandNum(1, 900) + 4) / 5; }

// Ids begin at 1, which leaves 0 free to mean that nobody qualifies.
template <class Test>
int lowest(Test qualifies)
{
    for (int id = 1; id <= kCountries; ++id) {
        if (qualifies(id)) return id;
    }
    return 0;
}

template <class Test>
int highest(Test qualifies)
{
    for (int id = kCountries; id >= 1; --id) {
        if (qualifies(id)) return id;
    }
    return 0;
}

// The returned test refers to the row and must not outlive it. The default `except` of 0 leaves
// nobody out, as no id is 0.
auto inBand(const IntArray& relations, int greaterFrom, int lowerFrom, int except = 0)
{
    return [=, &relations](int id) {
        const int level = relations[id];
        return id != except && level > greaterFrom && level < lowerFrom;
    };
}

int randomInBand(const IntArray& relations, int playerID, int greaterFrom, int lowerFrom, int playingPlayerID)
{
    const auto qualifies = inBand(relations, greaterFrom, lowerFrom, playerID);
    const int drawn = drawnCountry();
    const int chosen = qualifies(drawn) ? drawn : highest(qualifies);
    // Checked after the fallback: if that lands on the playing player, no other country is tried.
    return chosen == playingPlayerID ? 0 : chosen;
}

}  // namespace

int Map::selectRandomTargetCountry(const IntArray& relations, int playerID, int greaterFrom, int lowerFrom,
                                   int playingPlayerID)
{
    const int chosen = randomInBand(relations, playerID, greaterFrom, lowerFrom, playingPlayerID);
    // The last country is what a fallback hits most: it is left in peace until it is in the news.
    if (chosen == kCountries && game.db->checkPlayerRelationsNews(chosen) <= 4) return 0;
    return chosen;
}

int Map::selectRandomTargetCountryX(int playerID, int greaterFrom, int lowerFrom, int playingPlayerID)
{
    return randomInBand(game.relationsX.ID, playerID, greaterFrom, lowerFrom, playingPlayerID);
}

int Map::CountriesAtWarWithNoBorderSeaInvade(int playerID)
{
    const auto qualifies = [playerID](int id) {
        return id != playerID && game.relationsX.ID[id] == kWar && game.bordersX.BorderCountryID[id] == 0;
    };
    const int drawn = drawnCountry();
    const int chosen = qualifies(drawn) ? drawn : lowest(qualifies);
    // One enemy without sea access ends the search with 0, even if another would qualify.
    return checkIfNoSeaX(chosen) ? 0 : chosen;
}

int Map::selectRandomTargetCountryGiveIndependence(int playerID)
{
    const int drawn = drawnCountry();
    const int owner = ownerOf(game.relationsX.ID[drawn]);
    // The test for 0 keeps an unowned country from matching a `playerID` of 0.
    return owner != 0 && owner == playerID && drawn != playerID ? drawn : 0;
}

int Map::selectTargetCountryJoinWarXY(int playerIDX, int playerIDY)
{
    return highest([=](int id) {
        return id != playerIDX && id != playerIDY && game.relationsX.ID[id] == kWar &&
               game.relationsY.ID[id] < kHostile;
    });
}

int Map::selectTargetCountryByRelationsX(int greaterFrom, int lowerFrom)
{
    return lowest(inBand(game.relationsX.ID, greaterFrom, lowerFrom));
}
