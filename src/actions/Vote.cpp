/*
 * Lets a person's country vote on a United Nations resolution and settles the resolution in the
 * same call. One copy of the resolution passes through every ballot and gathers the tallies; once
 * the other countries have voted it gets its status, takes effect if it has passed, and is stored.
 * Each ballot is cast for the country that is loaded as X at that moment, so finding the voter has
 * to come right before casting.
 */
#include "actions/Vote.h"

#include "actions/ApplyResolution.h"
#include "actions/PlayerDiplomacy.h"
#include "actions/SetRelation.h"
#include "rules/UnitedNations.h"
#include "rules/WorldVote.h"
#include "state/CV_Handler.h"
#include "state/Database.h"
#include "state/RelationsValue.h"
#include "state/ResolutionValues.h"
#include "world/CountryQueries.h"

#include <cassert>

using namespace RelationsValue;
using namespace UnitedNations;

namespace {

CV_Handler& game = *CV_Handler::Instance;

/// Has the country at hand as X afterwards.
Voter voter(int country, const Resolution& resolution)
{
    const int target = countryOf(resolution.targetID);
    // A vote on freedom turns on what the voter thinks of the owner of the target, other votes on
    // the target itself. Without such a country the relation counts as 0.
    const int about = resolution.resolutionType == kFreedom ? ownerOf(relationOf(country, target)) : target;
    game.getPlayingCountryDataX(country);
    return {country, game.X.Civilians, about > 0 ? relationOf(country, about) : 0};
}

/// Of the country at hand as X.
void cast(Resolution& resolution, const Ballot& ballot, int score)
{
    // The conditional yields one of the three counters itself, and that one is raised. Whatever is
    // neither yes nor no counts as an abstention.
    ++(ballot.voteType == VoteType::kYes  ? resolution.resolutionYes
       : ballot.voteType == VoteType::kNo ? resolution.resolutionNo
                                          : resolution.resolutionAbstain);
    game.addUNVoteData(resolution.resolutionID, game.X.PlayerID, ballot.voteType, ballot.bribe, ballot.bribeFrom);
    if (ballot.bribe == 0 && score == 0) return;
    game.X.receiveMoney(ballot.bribe);
    game.X.Score += score;
    game.updatePlayerCountryDataX();
}

/// In the order of their ids, so the bribes run out for the last. Zombies and countries out of play have no vote, and
/// people cast their own.
void othersVote(Resolution& resolution, int person)
{
    game.getZombiesData();
    for (int country = 1; country <= kCountries; ++country) {
        if (!isOtherInPlay(person, country) || Map::checkZombie(country)) continue;
        if (Diplomacy::isAskedInPerson(country)) continue;
        cast(resolution, computerBallot(resolution, voter(country, resolution)), 0);
    }
}

}  // namespace

std::optional<Refusal> whyNotVote(int country, int resolutionID)
{
    const RowOf<Resolution> resolution = game.db->getUNResolutionData(resolutionID);
    if (!resolution) return ErrorMessageCode::NoResolutionToVoteOn;
    if (resolution->resolutionStatus != ResolutionStatus::kUndecided ||
        game.db->checkIfVotedToRequest(resolutionID, country) > 0) {
        return ErrorMessageCode::AlreadyVoted;
    }
    if (!isIndependent(country)) return ErrorMessageCode::OwnCountryIsOut;
    return {};
}

int bribeOnOffer(int country, int resolutionID, int voteType)
{
    if (whyNotVote(country, resolutionID)) return 0;
    Resolution resolution = *game.db->getUNResolutionData(resolutionID);
    // The ballot is worked out on a local copy that is not stored, so asking for the offer casts
    // no vote.
    return personsBallot(resolution, voter(country, resolution), voteType).bribe;
}

bool sendVote(int country, int resolutionID, int voteType)
{
    constexpr int kScoreForVoting = 10;
    assert(!whyNotVote(country, resolutionID));
    Resolution resolution = *game.db->getUNResolutionData(resolutionID);
    // The arguments are evaluated before cast runs, so voter has already made the person's country
    // X. A party to the resolution gets no points for voting.
    cast(resolution, personsBallot(resolution, voter(country, resolution), voteType),
         isParty(resolution, country) ? 0 : kScoreForVoting);
    othersVote(resolution, country);

    const int type = resolution.resolutionType;
    // Abstentions do not matter and a tie fails: 40 to 40 is rejected, 41 to 40 passes.
    const bool passed = resolution.resolutionYes > resolution.resolutionNo;
    resolution.resolutionStatus = passed ? ResolutionStatus::kPassed : ResolutionStatus::kFailed;
    resolution.resolutionTurnsLeft = passed ? monthsInForce(type) : 1;
    const int amount = passed ? applyResolution(type, countryOf(resolution.targetID), country) : 0;
    if (type == kEconomicHelp || type == kLeaderInCourt) resolution.resolutionSenderBribeCiv = amount;
    // Until here the tallies and the status have changed only in the local copy.
    game.db->updateUNResolutionData(resolution);
    return passed;
}
