/*
 * Loads a country's relations into one of two slots, X and Y, and stores them from there, so that
 * two countries can be held at once.
 */
#include "state/CV_Handler.h"
#include "state/Database.h"

namespace {

void load(RelationSlot& slot, int PID)
{
    // Cleared first, so that store() writes nothing after a failed load, although slot.ID still
    // holds older numbers.
    slot.RPlayerID = 0;
    slot.Data = {};
    if (const RowOf<TblRelations> row = CV_Handler::Instance->db->getRelationsDataID(PID)) {
        slot.RPlayerID = row->RPlayerID;
        slot.Data = row->RelationsCountryData;
        slot.ID = slot.Data.copy(kCountrySlots);
    }
}

void store(const RelationSlot& slot)
{
    if (slot.RPlayerID > 0) CV_Handler::Instance->db->updateRelationsData({slot.RPlayerID, slot.ID.copy()});
}

}  // namespace

void CV_Handler::getPlayerRelationDataX(int PID) { load(relationsX, PID); }
void CV_Handler::getPlayerRelationDataY(int PID) { load(relationsY, PID); }

void CV_Handler::updatePlayerDiplomacyX() { store(relationsX); }
void CV_Handler::updatePlayerDiplomacyY() { store(relationsY); }
