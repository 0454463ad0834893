#include "state/CV_Handler.h"
#include "state/Database.h"
#include "state/RelationsValue.h"

using namespace RelationsValue;

namespace {

void load(RelationSlot& slot, int PID)
{
    slot.RPlayerID = 0;
    slot.Data = {};
    if (const RowOf<TblRelations> row = CV_Handler::Instance->db->getRelationsDataID(PID)) {
        slot.RPlayerID = row->RPlayerID;
        slot.Data = row->RelationsCountryData;
        slot.ID = slot.Data.copy(kCountrySlots);
    }
}

void store(const RelationSlot& slot, RelationsFrom from)
{
    const IntArray row = from == RelationsFrom::ID ? slot.ID.copy() : slot.Data;
    if (slot.RPlayerID > 0 && row) CV_Handler::Instance->db->updateRelationsData({slot.RPlayerID, row});
}

}  // namespace

void CV_Handler::getPlayerRelationDataX(int PID) { load(relationsX, PID); }
void CV_Handler::getPlayerRelationDataY(int PID) { load(relationsY, PID); }
void CV_Handler::getPlayerRelationDataYY(int PID) { load(relationsYY, PID); }
void CV_Handler::getPlayerRelationDataZ(int PID) { load(relationsZ, PID); }
void CV_Handler::getPlayerRelationDataZZ(int PID) { load(relationsZZ, PID); }
void CV_Handler::getPlayerRelationDataT(int PID) { load(relationsT, PID); }

void CV_Handler::updatePlayerDiplomacyX(RelationsFrom from) { store(relationsX, from); }
void CV_Handler::updatePlayerDiplomacyY(RelationsFrom from) { store(relationsY, from); }
void CV_Handler::updatePlayerDiplomacyZ(RelationsFrom from) { store(relationsZ, from); }
void CV_Handler::updatePlayerDiplomacyT(RelationsFrom from) { store(relationsT, from); }

/// The callers have made the two allies and the target independent. The rest of the world is neutral to it. A country
/// that is owned itself keeps its own relations, but no row goes on calling the freed country owned.
void CV_Handler::giveIndependence(int ownerCountry, int targetCountryID)
{
    updateMapUI = true;
    for (int id = 1; id <= kCountries; ++id) {
        if (id == ownerCountry || id == targetCountryID) continue;
        getPlayerRelationDataZ(id);
        if (relationsZ.ID[id] == kIndependent || relationsZ.ID[targetCountryID] > kIndependent) {
            relationsZ.ID[targetCountryID] = kNeutral;
        }
        updatePlayerDiplomacyZ(RelationsFrom::ID);
    }
    getPlayerRelationDataY(targetCountryID);
    for (int id = 0; id <= kCountries; ++id) {
        if (id != ownerCountry && id != targetCountryID && relationsY.ID[id] <= kAlliance) relationsY.ID[id] = kNeutral;
    }
    updatePlayerDiplomacyY(RelationsFrom::ID);
}
