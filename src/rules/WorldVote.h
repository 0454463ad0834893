#pragma once

#include "state/records/GameRecords.h"

#include <cstdint>

/// How countries vote on a resolution, and what their votes cost. Money is in millions.
namespace UnitedNations {

using Resolution = TblUnitedNationsResolutions;

struct Voter {
    int country = 0;
    std::int64_t civilians = 0;
    int relation = 0;  ///< with the target; with its owner where it is to be freed
};

struct Ballot {
    int voteType = 0;  ///< one of `VoteType`
    int bribe = 0;
    int bribeFrom = 0;  ///< whose pool bought the vote
};

/// The vote of a country that the computer leads. Its bribe is taken from the pools of `resolution`.
Ballot computerBallot(Resolution& resolution, const Voter& voter);

/// A person votes freely and takes the bribe of that side from its pool, or what is left there.
Ballot personsBallot(Resolution& resolution, const Voter& voter, int voteType);

constexpr bool isParty(const Resolution& resolution, int country)
{
    return country == resolution.senderID || country == resolution.targetID;
}

/// What a friend with so much money gives when economic aid has passed.
int aidFrom(int money);

}  // namespace UnitedNations
