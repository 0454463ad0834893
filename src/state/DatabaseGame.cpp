/*
 * Reads and changes the tables of the running game, all reached through the reference that game()
 * returns. Most methods hand one row or one id straight to a table; the others count, filter, sort
 * or reset. For a new turn, readyPassTurn empties the news and ranking tables and then calls
 * readyPassTurnMultiplayer1 to rebuild the per-country orders, while the second and third
 * multiplayer steps each clear a smaller part. emptyPlayersData puts a fresh state in place of the
 * old one but carries some tables across. No method here calls SaveManager::Save, so writing the
 * changes to storage is left to other code.
 */
#include "state/Database.h"

#include "state/SaveManager.h"

namespace {
// Returned by reference, so that a write through it, even a whole assignment as in
// emptyPlayersData, changes the running game and not a copy.
GameStateData& game() { return SaveManager::game(); }
}  // namespace

void Database::addPlayerData(TblCountry row) { game().tblCountry.add(std::move(row)); }
// The row is taken by value and moved on, so a caller that hands over a temporary pays for no
// copy. The result of replace is not passed back to the caller.
void Database::updatePlayerData(TblCountry row) { game().tblCountry.replace(std::move(row)); }
RowOf<TblCountry> Database::getPlayerDataID(int PID) const { return game().tblCountry.find(PID); }

RowOf<TblCountry> Database::getPlayingPlayerData(int playerNumber) const
{
    const RowsOf<TblCountry>& countries = game().tblCountry.rows();
    // Takes the first match in table order, so a later row with the same IsPlayer is not seen.
    // Without a match the result is null, which callers must test before they use the row.
    const auto found = std::find_if(countries.begin(), countries.end(),
                                    [=](const RowOf<TblCountry>& row) { return row->IsPlayer == playerNumber; });
    return found == countries.end() ? nullptr : *found;
}

int Database::verifyPlayingGame() const
{
    // A row with id 0 does not count, so a table that holds nothing else still gives 0.
    return game().tblCountry.countIf([](const TblCountry& row) { return row.PlayerID > 0; });
}

void Database::addRelationsData(TblRelations row) { game().tblRelations.add(std::move(row)); }
void Database::updateRelationsData(TblRelations row) { game().tblRelations.replace(std::move(row)); }
RowOf<TblRelations> Database::getRelationsDataID(int PID) const { return game().tblRelations.find(PID); }

void Database::addBlockadeData(TblBlockade row) { game().tblBlockade.add(std::move(row)); }
void Database::updateBlockadeData(TblBlockade row) { game().tblBlockade.replace(std::move(row)); }
// The id is fixed at 1, so a blockade row has to be stored under that id to be found here.
RowOf<TblBlockade> Database::getBlockadeData() const { return game().tblBlockade.find(1); }

void Database::addInvadeData(TblSeaInvade row) { game().tblSeaInvade.add(std::move(row)); }
void Database::updateInvadeData(TblSeaInvade row) { game().tblSeaInvade.replace(std::move(row)); }
RowOf<TblSeaInvade> Database::getInvadeData(int PID) const { return game().tblSeaInvade.find(PID); }

void Database::addBorders(TblBorders row) { game().tblBorders.add(std::move(row)); }
void Database::updateBorders(TblBorders row) { game().tblBorders.replace(std::move(row)); }
RowOf<TblBorders> Database::getBorderDataByPlayerID(int PID) const { return game().tblBorders.find(PID); }

void Database::addRelationsOP(TblRelationsOP row) { game().tblRelationsOP.add(std::move(row)); }
void Database::updateRelationsOP(TblRelationsOP row) { game().tblRelationsOP.replace(std::move(row)); }
RowOf<TblRelationsOP> Database::getRelationsOPID(int PID) const { return game().tblRelationsOP.find(PID); }

void Database::addRelationsActions(TblRelationsActions row) { game().tblRelationsActions.add(std::move(row)); }
void Database::updateRelationsActions(TblRelationsActions row) { game().tblRelationsActions.replace(std::move(row)); }
RowOf<TblRelationsActions> Database::getRelationsActionsID(int PID) const
{
    return game().tblRelationsActions.find(PID);
}

void Database::addSpyOP(TblSpyOP row) { game().tblSpyOP.add(std::move(row)); }
void Database::updateSpyOP(TblSpyOP row) { game().tblSpyOP.replace(std::move(row)); }
RowOf<TblSpyOP> Database::getSpyOPID(int PID) const { return game().tblSpyOP.find(PID); }

void Database::addWarOP(TblWarOP row) { game().tblWarOP.add(std::move(row)); }
void Database::updateWarOP(TblWarOP row) { game().tblWarOP.replace(std::move(row)); }
RowOf<TblWarOP> Database::getWarOPID(int PID) const { return game().tblWarOP.find(PID); }

void Database::addZombiesData(TblZombies row) { game().tblZombies.add(std::move(row)); }
void Database::updateZombiesData(TblZombies row) { game().tblZombies.replace(std::move(row)); }
// Like the blockade, the zombies' row is looked up under the fixed id 1.
RowOf<TblZombies> Database::getZombiesData() const { return game().tblZombies.find(1); }
void Database::deleteZombiesData() { game().tblZombies.clear(); }

void Database::addWorldMissionsData(TblWorldMissions row) { game().tblWorldMissions.add(std::move(row)); }
void Database::updateWorldMissionsData(TblWorldMissions row) { game().tblWorldMissions.replace(std::move(row)); }
RowOf<TblWorldMissions> Database::getWorldMissionsByID(int PID) const { return game().tblWorldMissions.find(PID); }

void Database::addRegionData(TblRegion row) { game().tblRegion.add(std::move(row)); }
int Database::countRegionCountries(int regionID, int countryID) const
{
    // Both ids have to match, so 0 means that the country has not been entered for this region.
    // The same country in another region does not count.
    return game().tblRegion.countIf(
        [=](const TblRegion& row) { return row.regionID == regionID && row.countryID == countryID; });
}
// Counts the rows of all regions together, so it is above 0 as soon as one country has been
// entered anywhere.
int Database::checkRegionCountriesAdded() const { return game().tblRegion.count(); }
RowsOf<TblRegion> Database::getRegionData(int regionID) const
{
    // This is a list of its own, so the sort below changes the order of the result and leaves the
    // table's order alone.
    RowsOf<TblRegion> region = game().tblRegion.where([=](const TblRegion& row) { return row.regionID == regionID; });
    std::stable_sort(region.begin(), region.end(),
                     [](const auto& a, const auto& b) { return a->countryID < b->countryID; });
    return region;
}

void Database::addSandBoxData(TblSandbox row) { game().tblSandbox.add(std::move(row)); }
RowOf<TblSandbox> Database::getSandboxData() const { return game().tblSandbox.find(1); }
// Counts rows whatever their id, while getSandboxData sees only the row with id 1.
int Database::checkForSandbox() const { return game().tblSandbox.count(); }
void Database::deleteSandbox() { game().tblSandbox.clear(); }

void Database::readyPassTurnMultiplayer1()
{
    // The old rows go first, so that the ids added below meet no row of the past turn.
    game().tblSpyOP.clear();
    game().tblWarOP.clear();
    game().tblRelationsActions.clear();
    // Both ends belong to the loop, so each table gets kCountries + 1 rows. With kCountries at 3
    // the ids would be 0, 1, 2 and 3.
    for (int id = 0; id <= kCountries; ++id) {
        game().tblSpyOP.add({id, newCountryRow()});
        game().tblWarOP.add({id, newCountryRow()});
        game().tblRelationsActions.add({id, newCountryRow()});
    }
}

void Database::readyPassTurn()
{
    GameStateData& now = game();
    // Clears each table it is given, from left to right. The parameters are references; taken by
    // value, only copies would be emptied.
    const auto forget = [](auto&... table) { (table.clear(), ...); };
    forget(now.tblEconomyNews, now.tblRelationsNews, now.tblSpyNews, now.tblWarNews, now.tblGeneralNews);
    forget(now.tblPower, now.tblLosers);
    // Shared with the multiplayer path, so that both begin a turn with the same fresh order rows.
    readyPassTurnMultiplayer1();
}

void Database::readyPassTurnMultiplayer2(int turnNumber)
{
    GameStateData& now = game();
    // Removes just the rows of one turn and keeps the others. With turnNumber 5, news of turn 5
    // goes while news of turns 4 and 6 stays. It works for the different news tables because their
    // rows all offer turn().
    const auto forget = [turnNumber](auto&... table) {
        (table.removeIf([turnNumber](const auto& row) { return row.turn() == turnNumber; }), ...);
    };
    forget(now.tblEconomyNews, now.tblRelationsNews, now.tblSpyNews, now.tblWarNews, now.tblGeneralNews);
}

void Database::readyPassTurnMultiplayer3() { game().tblPower.clear(); }

void Database::emptyPlayersData()
{
    GameStateData fresh;
    // The sandbox moves into the fresh state before the assignment below overwrites the old one;
    // after that it could not be recovered.
    std::swap(fresh.tblSandbox, game().tblSandbox);
    // Also has to come before the assignment, since it takes its lists from the state that is
    // about to be replaced.
    fresh.swapServerLists(game());
    game() = std::move(fresh);
}

// Looks at the backup in the profile and not at the running game. loadDataFromBackupTables takes 0
// countries to mean that there is nothing to restore.
int Database::verifyIfHaveBackup() const { return SaveManager::SaveData().backupGameState.tblCountry.count(); }

void Database::addCountriesOrderData(TblCountriesOrder row)
{
    SaveManager::game().tblCountriesOrder.add(std::move(row));
}
