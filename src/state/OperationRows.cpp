#include "state/CV_Handler.h"
#include "state/Database.h"
#include "state/GameKinds.h"

namespace {

/// Takes a stored row to hand: its id, its numbers and a copy of them. The copy of the load before stays when there is
/// none.
template <class Record>
void load(const RowOf<Record>& row, int Record::*key, IntArray Record::*numbers, int& id, IntArray& stored,
          IntArray& copy)
{
    id = row ? (*row).*key : 0;
    stored = row ? (*row).*numbers : IntArray();
    if (row) copy = stored.copy(kCountrySlots);
}

/// The six arrays of a border in their stored order.
std::array<IntArray*, TblBorders::kGroup> groups(BorderSlot& slot)
{
    return {&slot.BorderCountryID,   &slot.BTroopsCountry, &slot.BTanksCountry,
            &slot.BArtilleryCountry, &slot.BAPCCountry,    &slot.BRobotsCountry};
}

void loadBorders(BorderSlot& slot, const RowOf<TblBorders>& row)
{
    slot.CID = row ? row->CID : 0;
    slot.BorderData = row ? row->BorderData : IntArray();
    if (slot.CID <= 0) return;
    const auto arrays = groups(slot);
    for (std::size_t part = 0; part < arrays.size(); ++part) {
        *arrays[part] = newCountryRow();
        for (std::size_t id = 0; id < kCountrySlots; ++id) {
            (*arrays[part])[id] = slot.BorderData[id * TblBorders::kGroup + part];
        }
    }
}

}  // namespace

void CV_Handler::getWarOPData(int PID)
{
    load(db->getWarOPID(PID), &TblWarOP::WOPPlayerID, &TblWarOP::WarCIDData, WOPPlayerID, WarCIDData, WarCIDX);
}

void CV_Handler::updateWarOPData()
{
    WarCIDData = WarCIDX.copy();
    if (WOPPlayerID > 0) db->updateWarOP({WOPPlayerID, WarCIDData});
}

void CV_Handler::getSpyOPData(int PID)
{
    load(db->getSpyOPID(PID), &TblSpyOP::SOPPlayerID, &TblSpyOP::SpyCIDData, SOPPlayerID, SpyCIDData, SpyCIDX);
}

void CV_Handler::updateSpyOPData()
{
    SpyCIDData = SpyCIDX.copy();
    if (SOPPlayerID > 0) db->updateSpyOP({SOPPlayerID, SpyCIDData});
}

void CV_Handler::getPlayerRelationsActions(int OPID)
{
    load(db->getRelationsActionsID(OPID), &TblRelationsActions::RAPlayerID, &TblRelationsActions::RelationsAIDData,
         RAPlayerID, relationsDataAID, relationsAID);
}

void CV_Handler::updatePlayerRelationsActionsData()
{
    relationsDataAID = relationsAID.copy();
    if (RAPlayerID > 0) db->updateRelationsActions({RAPlayerID, relationsDataAID});
}

void CV_Handler::getPlayerRelationsOPX(int OPID)
{
    load(db->getRelationsOPID(OPID), &TblRelationsOP::ROPPlayerID, &TblRelationsOP::RelationsCIDData, ROPPlayerIDX,
         relationsDataCIDX, relationsCIDX);
}

void CV_Handler::getPlayerRelationsOPY(int OPID)
{
    load(db->getRelationsOPID(OPID), &TblRelationsOP::ROPPlayerID, &TblRelationsOP::RelationsCIDData, ROPPlayerIDY,
         relationsDataCIDY, relationsCIDY);
}

void CV_Handler::updatePlayerOpDataX()
{
    relationsDataCIDX = relationsCIDX.copy();
    if (ROPPlayerIDX > 0) db->updateRelationsOP({ROPPlayerIDX, relationsDataCIDX});
}

void CV_Handler::getSeaInvadeDataX(int PID)
{
    load(db->getInvadeData(PID), &TblSeaInvade::IPlayerID, &TblSeaInvade::InvadeData, IPlayerIDX, InvadeDataX,
         InvadeCountryIDX);
}

void CV_Handler::getSeaInvadeDataY(int PID)
{
    load(db->getInvadeData(PID), &TblSeaInvade::IPlayerID, &TblSeaInvade::InvadeData, IPlayerIDY, InvadeDataY,
         InvadeCountryIDY);
}

void CV_Handler::updateSeaInvadeDataX()
{
    if (IPlayerIDX > 0) db->updateInvadeData({IPlayerIDX, InvadeCountryIDX.copy()});
}

void CV_Handler::updateSeaInvadeDataY()
{
    if (IPlayerIDY > 0) db->updateInvadeData({IPlayerIDY, InvadeCountryIDY.copy()});
}

void CV_Handler::updateSeaInvadeDataBFX()
{
    if (IPlayerIDBFX > 0) db->updateInvadeData({IPlayerIDBFX, InvadeCountryIDBFX.copy()});
}

void CV_Handler::getBlockadeData()
{
    const RowOf<TblBlockade> row = db->getBlockadeData();
    BlockadeData = row ? row->BlockadeData : IntArray();
}

void CV_Handler::getBlockadeDataOpen()
{
    getBlockadeData();
    if (BlockadeData) BlockadeCountry = BlockadeData.copy(kCountrySlots);
}

void CV_Handler::updateBlockadeData()
{
    BlockadeData = BlockadeCountry.copy();
    db->updateBlockadeData({1, BlockadeData});
}

void CV_Handler::updateBlockadeDataX()
{
    if (BlockadeData) db->updateBlockadeData({1, BlockadeData});
}

void CV_Handler::getBordersData(int PID) { loadBorders(bordersX, db->getBorderDataByPlayerID(PID)); }
void CV_Handler::getBordersDataY(int PID) { loadBorders(bordersY, db->getBorderDataByPlayerID(PID)); }

void CV_Handler::updateBordersDataX()
{
    IntArray joined(TblBorders::kGroup * kCountrySlots);
    const auto arrays = groups(bordersX);
    for (std::size_t part = 0; part < arrays.size(); ++part) {
        for (std::size_t id = 0; id < kCountrySlots; ++id) joined[id * TblBorders::kGroup + part] = (*arrays[part])[id];
    }
    if (bordersX.CID > 0) db->updateBorders({bordersX.CID, joined});
}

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

void CV_Handler::updateZombiesData()
{
    zombiesData = zombiesID.copy();
    db->updateZombiesData({RZombies, zombiesData});
}
