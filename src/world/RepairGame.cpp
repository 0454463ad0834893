/*
 * Mends the running game step by step on the shared CV_Handler. Block X carries the player's
 * country from its loading in repairGame to its storing in bringForcesHome, so the loading must
 * come first. Relations are changed through the rows that the database hands out; nothing writes
 * them back, so those rows must share their storage with it.
 */
#include "world/RepairGame.h"

#include "state/CV_Handler.h"
#include "state/Database.h"
#include "state/RelationsValue.h"
#include "world/BorderForces.h"
#include "world/Borders.h"

#include <algorithm>

using namespace RelationsValue;

namespace {

void bringForcesHome(CV_Handler& game)
{
    const RowOf<TblBorders> borders = game.db->getBorderDataByPlayerID(game.X.PlayerID);
    // Without a border row nothing is moved or stored, and the other repairs still run.
    if (!borders) return;
    const Borders::ForceMove move = Borders::updateBordersForces(Borders::kAllHome, 0, game.X, borders->BorderData);
    game.X = move.home;
    game.updatePlayerCountryDataX();
    game.updateBordersDataAfterWar(game.X.PlayerID, move.borders);
    game.db->updateInvadeData({game.X.PlayerID, newCountryRow()});
}

/// Of two levels the friendlier one holds. What is owned or out of play says so itself, and nobody else is called so.
void agreeOnRelations(const Database& db)
{
    IntArray rows[kCountrySlots];
    for (int country = 1; country <= kCountries; ++country) {
        if (const RowOf<TblRelations> row = db.getRelationsDataID(country)) rows[country] = row->RelationsCountryData;
    }
    for (int country = 1; country <= kCountries; ++country) {
        const int own = rows[country][country];
        for (int other = 1; other <= kCountries; ++other) {
            int& seen = rows[other][country];
            if (other == country || !rows[country] || !rows[other]) continue;
            const int back = rows[country][other];
            if (own > kIndependent)
                seen = own;
            else if (back <= kAlliance)
                seen = seen <= kAlliance ? std::max(seen, back) : back;
            else if (seen > kAlliance)
                seen = kNeutral;
        }
    }
}

}  // namespace

bool repairGame()
{
    CV_Handler& game = *CV_Handler::Instance;
    game.getPlayingCountryData();
    // Nothing has been changed up to here.
    if (game.X.PlayerID <= 0) return false;
    bringForcesHome(game);
    game.db->updateBlockadeData({1, newCountryRow()});
    agreeOnRelations(*game.db);
    Borders::fixAllBorders();
    return true;
}
