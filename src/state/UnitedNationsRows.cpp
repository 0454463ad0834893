/*
 * Gives new resolutions and votes their ids and hands them to the database; the id is one above
 * the largest unless that is taken.
 */
#include "state/CV_Handler.h"
#include "state/Database.h"
#include "state/Functions.h"

namespace {

/// The next id, or a drawn one when a game from elsewhere has taken it.
template <class IsTaken>
int freeID(int largest, int smallestDrawn, IsTaken isTaken)
{
    // With 41 as the largest, 42 is tried first, and a number is drawn only if 42 is taken.
    int id = largest + 1;
    for (int tries = 0; tries < 2 && isTaken(id); ++tries) id = Functions::generateRandNum(smallestDrawn, 999999999);
    return id;
}

}  // namespace

int CV_Handler::addUNResolutionData(TblUnitedNationsResolutions resolution)
{
    // Overwrites the id in this copy only; the caller learns it from the return value.
    resolution.resolutionID =
        freeID(db->checkUNResolutionsTable(), 10000, [&](int id) { return db->checkUNResolutionID(id); });
    db->addUNResolutionData(resolution);
    return resolution.resolutionID;
}

void CV_Handler::addUNVoteData(int resolutionIDGet, int countryIDGet, int voteTypeGet, int bribeVoteGet,
                               int bribeGetFromCountryID)
{
    const int id = freeID(db->getLastVotedID(), 25000, [&](int id) { return db->checkVotedID(id); });
    db->addUNVoteData({id, resolutionIDGet, countryIDGet, voteTypeGet, bribeVoteGet, bribeGetFromCountryID});
}
