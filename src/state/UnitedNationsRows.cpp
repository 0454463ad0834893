#include "state/CV_Handler.h"
#include "state/Database.h"
#include "state/Functions.h"

#include <tuple>

namespace {

/// The next id, or a drawn one when a game from elsewhere has taken it.
template <class IsTaken>
int freeID(int largest, int smallestDrawn, IsTaken isTaken)
{
    int id = largest + 1;
    for (int tries = 0; tries < 2 && isTaken(id); ++tries) id = Functions::generateNum(999999999, smallestDrawn);
    return id;
}

/// The fields of a resolution, in the order of its columns.
template <class State>
auto resolutionFields(State& s)
{
    return std::tie(s.resolutionID, s.unSenderID, s.unTargetID, s.resolutionType, s.resolutionStatus, s.resolutionYes,
                    s.resolutionNo, s.resolutionAbstain, s.resolutionSenderBribe, s.resolutionSenderBribeCiv,
                    s.resolutionTargetBribe, s.resolutionTargetBribeCiv, s.resolutionTurnsLeft);
}

void request(const CV_Handler& s, int sender, int target)
{
    const int id =
        freeID(s.db->checkUNResolutionsTable(), 10000, [&](int id) { return s.db->checkUNResolutionID(id); });
    s.db->addUNResolutionData({id, sender, target, s.resolutionType, 0, 0, 0, 0, s.resolutionSenderBribe,
                               s.resolutionSenderBribeCiv, s.resolutionTargetBribe, s.resolutionTargetBribeCiv,
                               s.resolutionTurnsLeft});
}

}  // namespace

void CV_Handler::addUNResolutionData()
{
    resolutionType = unitedNations.selectedUNType;
    request(*this, X.PlayerID, unitedNations.targetCountry);
}
void CV_Handler::addUNResolutionDataPassTurn() { request(*this, unSenderID, unTargetID); }

void CV_Handler::updateUNResolutionData()
{
    db->updateUNResolutionData(std::make_from_tuple<TblUnitedNationsResolutions>(resolutionFields(*this)));
}

void CV_Handler::getUNResolutionData(int typeCheck, int resolutionIDGet)
{
    resolutionFields(*this) = std::tuple(0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0);
    RowOf<TblUnitedNationsResolutions> row;
    if (typeCheck == 2) row = db->getUNResolutionData(resolutionIDGet);
    if (typeCheck == 1) {
        const RowsOf<TblUnitedNationsResolutions> sent =
            db->getUNResolutionNumber(X.PlayerID, unitedNations.targetCountry);
        if (!sent.empty()) row = sent.back();
    }
    if (!row) return;
    resolutionFields(*this) = std::tie(
        row->resolutionID, row->senderID, row->targetID, row->resolutionType, row->resolutionStatus, row->resolutionYes,
        row->resolutionNo, row->resolutionAbstain, row->resolutionSenderBribe, row->resolutionSenderBribeCiv,
        row->resolutionTargetBribe, row->resolutionTargetBribeCiv, row->resolutionTurnsLeft);
}

void CV_Handler::getUNVoteData(int resolutionIDGet, int countryIDGet)
{
    const RowsOf<TblUnitedNationsVotes> votes = db->getUNVoteData(resolutionIDGet, countryIDGet);
    const TblUnitedNationsVotes vote = votes.empty() ? TblUnitedNationsVotes() : *votes.back();
    voteID = vote.voteID;
    vResolutionID = vote.resolutionID;
    vCountryID = vote.countryID;
    voteType = vote.voteType;
    vBribeGot = vote.bribeGot;
    vBribeGotFromCountryID = vote.bribeFromCountryID;
}

void CV_Handler::addUNVoteData(int resolutionIDGet, int countryIDGet, int voteTypeGet, int bribeVoteGet,
                               int bribeGetFromCountryID)
{
    const int id = freeID(db->getLastVotedID(), 25000, [&](int id) { return db->checkVotedID(id); });
    db->addUNVoteData({id, resolutionIDGet, countryIDGet, voteTypeGet, bribeVoteGet, bribeGetFromCountryID});
}
