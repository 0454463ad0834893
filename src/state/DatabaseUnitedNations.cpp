/*
 * Keeps the resolutions of the running game and the votes cast on them, two tables joined by
 * resolutionID. Questions about them are mostly answered with counts, where 0 means no. The status
 * of a resolution decides which questions see it: a sender's requests count while undecided, and
 * lookups by type consider only those that passed. Deleting a resolution removes its votes as
 * well.
 */
#include "state/Database.h"

#include "platform/Random.h"
#include "state/ResolutionValues.h"
#include "state/SaveManager.h"

using Resolution = TblUnitedNationsResolutions;
using Vote = TblUnitedNationsVotes;

namespace {

Table<Resolution>& resolutions() { return SaveManager::game().tblUnitedNationsResolutions; }
Table<Vote>& votes() { return SaveManager::game().tblUnitedNationsVotes; }

}  // namespace

void Database::addUNResolutionData(Resolution row) { resolutions().add(std::move(row)); }
void Database::updateUNResolutionData(Resolution row) { resolutions().replace(std::move(row)); }
RowOf<Resolution> Database::getUNResolutionData(int resolutionID) const { return resolutions().find(resolutionID); }
RowsOf<Resolution> Database::getAllUNResolutionsData() const { return resolutions().rows(); }
// Gives the largest resolution id, which can exceed the number of rows after deletions.
int Database::checkUNResolutionsTable() const { return resolutions().largestKey(); }
int Database::checkUNResolutionID(int resolutionID) const { return resolutions().find(resolutionID) ? 1 : 0; }

int Database::checkUNResolutionsIfVote() const
{
    // Counts resolutions without a single recorded vote. One abstention is enough to take a
    // resolution out of this count.
    return resolutions().countIf([](const Resolution& row) {
        return row.resolutionYes == 0 && row.resolutionNo == 0 && row.resolutionAbstain == 0;
    });
}

int Database::checkSentUNResolutions(int countryID) const
{
    return resolutions().countIf([=](const Resolution& row) {
        return row.senderID == countryID && row.resolutionStatus == ResolutionStatus::kUndecided;
    });
}

int Database::checkTargetUNResolutions(int countryID) const
{
    // Counts every resolution against the country, whatever its status, unlike
    // checkIfTargetHaveUNResolution.
    return resolutions().countIf([=](const Resolution& row) { return row.targetID == countryID; });
}

int Database::checkIfTargetHaveUNResolution(int countryID, int resolutionType) const
{
    return resolutions().countIf([=](const Resolution& row) {
        return row.targetID == countryID && row.resolutionType == resolutionType &&
               row.resolutionStatus == ResolutionStatus::kPassed;
    });
}

int Database::checkByUNResolutionType(int resolutionType) const
{
    return resolutions().countIf([=](const Resolution& row) {
        return row.resolutionType == resolutionType && row.resolutionStatus == ResolutionStatus::kPassed;
    });
}

// Picks one matching row at random in a single pass, without building a list first: each match
// gets a draw and the smallest draw wins. With draws of 0.7, 0.2 and 0.5 the second target is
// returned.
int Database::getRandomTargetCountryByUNResolutionType(int resolutionType) const
{
    // Stays 0 when no passed resolution has this type, so callers must be ready for a result that
    // names no target.
    int target = 0;
    float smallest = 2;
    for (const RowOf<Resolution>& row : resolutions().rows()) {
        // Rows that do not match are skipped before the draw, so they use up no random number.
        // Drawing earlier would shift the numbers that later code gets from the same source.
        if (row->resolutionType != resolutionType || row->resolutionStatus != ResolutionStatus::kPassed) continue;
        const float draw = Random::source().value();
        if (draw < smallest) {
            smallest = draw;
            target = row->targetID;
        }
    }
    return target;
}

void Database::deleteRequestFromUN(int resolutionID)
{
    resolutions().removeIf([=](const Resolution& row) { return row.resolutionID == resolutionID; });
    // Otherwise votes would remain under an id that no longer has a resolution, and
    // getUNVotingData would still return them.
    votes().removeIf([=](const Vote& row) { return row.resolutionID == resolutionID; });
}

void Database::addUNVoteData(Vote row) { votes().add(std::move(row)); }

RowsOf<Vote> Database::getUNVoteData(int resolutionID, int countryID) const
{
    return votes().ofCountry(countryID, [=](const Vote& row) { return row.resolutionID == resolutionID; });
}

RowsOf<Vote> Database::getUNVotingData(int resolutionID) const
{
    RowsOf<Vote> cast = votes().where([=](const Vote& row) { return row.resolutionID == resolutionID; });
    // Groups equal votes together; within a group they keep the order of the table.
    std::stable_sort(cast.begin(), cast.end(), [](const auto& a, const auto& b) { return a->voteType < b->voteType; });
    return cast;
}

// The largest vote id, not the number of votes.
int Database::getLastVotedID() const { return votes().largestKey(); }
int Database::checkVotedID(int voteID) const { return votes().find(voteID) ? 1 : 0; }

int Database::checkIfVotedToRequest(int resolutionID, int countryID) const
{
    // 0 means that this country has not voted on this resolution yet.
    return votes().countOfCountry(countryID, [=](const Vote& row) { return row.resolutionID == resolutionID; });
}
