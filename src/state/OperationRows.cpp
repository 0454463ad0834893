/*
 * Moves the rows of operations, sea invasions, blockades, borders and zombies between the database
 * and the working arrays of CV_Handler. A get method reads a row by its key into an id and an
 * array; the array can then be changed, and the matching update method writes it back under that
 * id. An id of 0 marks a slot without a row, and the updates that test their id then write
 * nothing. So the get for the right country has to come before its update.
 */
#include "state/CV_Handler.h"
#include "state/Database.h"
#include "state/GameKinds.h"

namespace {

/// Takes a stored row to hand: its id and a copy of its numbers. The copy of the load before stays when there is none.
template <class Record>
void load(const RowOf<Record>& row, IntArray Record::*numbers, int& id, IntArray& copy)
{
    // Without a row the id turns 0 while the numbers are still those of the earlier load, so it is
    // the id, not the array, that tells whether the slot can be used.
    id = row ? row->key() : 0;
    if (row) copy = ((*row).*numbers).copy(kCountrySlots);
}

/// The six arrays of a border in their stored order.
std::array<IntArray*, TblBorders::kGroup> groups(BorderSlot& slot)
{
    return {&slot.BorderCountryID,   &slot.BTroopsCountry, &slot.BTanksCountry,
            &slot.BArtilleryCountry, &slot.BAPCCountry,    &slot.BRobotsCountry};
}

// Splits a stored border row, in which the six numbers about one country lie side by side, into
// one array for each kind. With groups of six, the tanks of country 2 stand at 2 * 6 + 2 = 14.
void loadBorders(BorderSlot& slot, const RowOf<TblBorders>& row)
{
    slot.CID = row ? row->CID : 0;
    slot.BorderData = row ? row->BorderData : IntArray();
    // The six arrays keep their earlier numbers here, and CID alone tells that they are stale.
    if (slot.CID <= 0) return;

    // A month's busiest loop: the length of the row is checked once, and not at each number.
    constexpr std::size_t kLength = kCountrySlots * TblBorders::kGroup;
    const IntArray stored = slot.BorderData.size() < kLength ? slot.BorderData.copy(kLength) : slot.BorderData;
    const int* from = stored.begin();
    for (IntArray* array : groups(slot)) {
        *array = newCountryRow();
        int* to = array->begin();
        for (std::size_t id = 0; id < kCountrySlots; ++id) to[id] = from[id * TblBorders::kGroup];
        // One step on lies the same country's next number, so the next pass reads the next kind.
        ++from;
    }
}

}  // namespace

void CV_Handler::getWarOPData(int PID) { load(db->getWarOPID(PID), &TblWarOP::WarCIDData, WOPPlayerID, WarCIDX); }

void CV_Handler::updateWarOPData()
{
    if (WOPPlayerID > 0) db->updateWarOP({WOPPlayerID, WarCIDX.copy()});
}

void CV_Handler::getSpyOPData(int PID) { load(db->getSpyOPID(PID), &TblSpyOP::SpyCIDData, SOPPlayerID, SpyCIDX); }

void CV_Handler::updateSpyOPData()
{
    if (SOPPlayerID > 0) db->updateSpyOP({SOPPlayerID, SpyCIDX.copy()});
}

void CV_Handler::getPlayerRelationsActions(int OPID)
{
    load(db->getRelationsActionsID(OPID), &TblRelationsActions::RelationsAIDData, RAPlayerID, relationsAID);
}

void CV_Handler::updatePlayerRelationsActionsData()
{
    if (RAPlayerID > 0) db->updateRelationsActions({RAPlayerID, relationsAID.copy()});
}

void CV_Handler::getPlayerRelationsOPX(int OPID)
{
    load(db->getRelationsOPID(OPID), &TblRelationsOP::RelationsCIDData, ROPPlayerIDX, relationsCIDX);
}

void CV_Handler::updatePlayerOpDataX()
{
    if (ROPPlayerIDX > 0) db->updateRelationsOP({ROPPlayerIDX, relationsCIDX.copy()});
}

void CV_Handler::getSeaInvadeDataX(int PID)
{
    load(db->getInvadeData(PID), &TblSeaInvade::InvadeData, IPlayerIDX, InvadeCountryIDX);
}

// A second slot on the same table, so that two countries can be held at once. updateSeaInvadeDataX
// does not write this one back.
void CV_Handler::getSeaInvadeDataY(int PID)
{
    load(db->getInvadeData(PID), &TblSeaInvade::InvadeData, IPlayerIDY, InvadeCountryIDY);
}

void CV_Handler::updateSeaInvadeDataX()
{
    if (IPlayerIDX > 0) db->updateInvadeData({IPlayerIDX, InvadeCountryIDX.copy()});
}

void CV_Handler::getBlockadeData()
{
    const RowOf<TblBlockade> row = db->getBlockadeData();
    BlockadeData = row ? row->BlockadeData : IntArray();
}

// Unpacks the row into the array that updateBlockadeData stores. Without a row BlockadeCountry
// keeps its earlier numbers.
void CV_Handler::getBlockadeDataOpen()
{
    getBlockadeData();
    if (BlockadeData) BlockadeCountry = BlockadeData.copy(kCountrySlots);
}

void CV_Handler::updateBlockadeData()
{
    BlockadeData = BlockadeCountry.copy();
    // The row lies under the fixed key 1, so there is no id to test first.
    db->updateBlockadeData({1, BlockadeData});
}

void CV_Handler::getBordersData(int PID) { loadBorders(bordersX, db->getBorderDataByPlayerID(PID)); }
void CV_Handler::getBordersDataY(int PID) { loadBorders(bordersY, db->getBorderDataByPlayerID(PID)); }

// The reverse of loadBorders: the number of each kind goes to id * kGroup + part, so both must use
// the order that groups() gives.
void CV_Handler::updateBordersDataX()
{
    IntArray joined(TblBorders::kGroup * kCountrySlots);
    const auto arrays = groups(bordersX);
    for (std::size_t part = 0; part < arrays.size(); ++part) {
        for (std::size_t id = 0; id < kCountrySlots; ++id) joined[id * TblBorders::kGroup + part] = (*arrays[part])[id];
    }
    if (bordersX.CID > 0) db->updateBorders({bordersX.CID, joined});
}

// Takes a row already joined in the stored order. It leaves both slots alone, so one loaded before
// still shows the old borders.
void CV_Handler::updateBordersDataAfterWar(int countryID, const IntArray& borderData)
{
    if (countryID > 0 && borderData) db->updateBorders({countryID, borderData});
}

void CV_Handler::getZombiesData()
{
    const RowOf<TblZombies> row = db->getZombiesData();
    RZombies = row ? row->RZombies : 0;
    zombiesData = row ? row->ZombiesCountryData : IntArray();
    zombiesID = newCountryRow();
    totalZombiesCountries = 0;
    // At any other difficulty the count stays 0, whatever the row says.
    if (X.Difficulty != DifficultyLevel::kZombies) return;
    for (int id = 0; id <= kCountries; ++id) {
        zombiesID[id] = zombiesData[id];
        if (zombiesID[id] == 1) ++totalZombiesCountries;
    }
}

void CV_Handler::addZombiesData()
{
    zombiesData = zombiesID.copy();
    db->addZombiesData({1, zombiesData});
}

// Writes under the key that getZombiesData read, while addZombiesData uses the fixed key 1.
void CV_Handler::updateZombiesData()
{
    zombiesData = zombiesID.copy();
    db->updateZombiesData({RZombies, zombiesData});
}
