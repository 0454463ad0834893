#include "rules/WorldVote.h"

#include "rules/UnitedNations.h"
#include "state/Functions.h"
#include "state/RelationsValue.h"
#include "state/ResolutionValues.h"

#include <algorithm>
#include <optional>

using namespace UnitedNations;
using namespace VoteType;

namespace {

/// Chances in percent: that a voter says yes to each kind of resolution, and else that it is undecided.
struct Leaning {
    int highestRelation;
    int toHarm, toHelp, toFree;
    int undecided;
};

constexpr Leaning kLeanings[] = {
    {RelationsValue::kMostHostile, 100, 0, 100, 0},  {RelationsValue::kSlightlyHostile, 80, 30, 80, 45},
    {RelationsValue::kVeryFriendly, 25, 85, 35, 75}, {RelationsValue::kPeace, 7, 95, 0, 3},
    {RelationsValue::kAlliance, 0, 100, 0, 3},
};

/// Towards itself and a country that is out of play, a voter has none.
Leaning leaningAt(int relation)
{
    for (const Leaning& leaning : kLeanings) {
        if (relation >= RelationsValue::kWar && relation <= leaning.highestRelation) return leaning;
    }
    return {};
}

int chanceOfYes(const Resolution& resolution, const Voter& voter)
{
    const int type = resolution.resolutionType;
    if (voter.country == resolution.senderID) return 100;
    if (voter.country == resolution.targetID) return helpsTarget(type) ? 100 : 0;
    const Leaning leaning = leaningAt(voter.relation);
    return type == kFreedom ? leaning.toFree : helpsTarget(type) ? leaning.toHelp : leaning.toHarm;
}

bool happens(int percent) { return Functions::generateRandNum(1, 100) <= percent; }

/// The sender, who buys a yes, or the target, who buys a no.
struct Side {
    int voteType;
    int country;
    int& pool;
    int rate;

    std::int64_t priceOf(const Voter& voter) const
    {
        return std::max<std::int64_t>(voter.civilians * rate / 1'000'000, 0);
    }

    Ballot buy(std::int64_t price) const
    {
        pool -= static_cast<int>(price);
        return {voteType, static_cast<int>(price), country};
    }
};

Side sideOf(Resolution& resolution, int voteType)
{
    if (voteType == kYes) {
        return {kYes, resolution.senderID, resolution.resolutionSenderBribe, resolution.resolutionSenderBribeCiv};
    }
    return {kNo, resolution.targetID, resolution.resolutionTargetBribe, resolution.resolutionTargetBribeCiv};
}

/// Nothing when the side has money, but not enough.
std::optional<Ballot> tryToBuy(const Side& side, const Voter& voter)
{
    if (side.pool < 1) return Ballot{kAbstain};
    if (side.priceOf(voter) > side.pool) return {};
    return side.buy(side.priceOf(voter));
}

/// An undecided voter turns to the better rate and, if that side cannot pay, to the larger pool. A side that fails it
/// then is not asked again by anybody.
Ballot boughtBallot(Resolution& resolution, const Voter& voter)
{
    const Side yes = sideOf(resolution, kYes), no = sideOf(resolution, kNo);
    const auto either = [&] { return happens(50) ? no : yes; };
    const Side first = yes.pool > 0 && yes.rate > no.rate ? yes : no.pool > 0 && no.rate > yes.rate ? no : either();
    if (const std::optional<Ballot> ballot = tryToBuy(first, voter)) return *ballot;
    const Side second = yes.pool > no.pool ? yes : no.pool > yes.pool ? no : either();
    if (const std::optional<Ballot> ballot = tryToBuy(second, voter)) return *ballot;
    second.pool = 0;
    return {kAbstain};
}

}  // namespace

Ballot UnitedNations::computerBallot(Resolution& resolution, const Voter& voter)
{
    if (happens(chanceOfYes(resolution, voter))) return {kYes};
    if (!happens(leaningAt(voter.relation).undecided)) return {kNo};
    return resolution.resolutionType == kFreedom ? Ballot{kAbstain} : boughtBallot(resolution, voter);
}

Ballot UnitedNations::personsBallot(Resolution& resolution, const Voter& voter, int voteType)
{
    if (voteType == kAbstain || resolution.resolutionType == kFreedom || isParty(resolution, voter.country)) {
        return {voteType};
    }
    const Side side = sideOf(resolution, voteType);
    return side.pool > 0 ? side.buy(std::min<std::int64_t>(side.priceOf(voter), side.pool)) : Ballot{voteType};
}

int UnitedNations::aidFrom(int money)
{
    constexpr int kMostAid = 3500;
    if (money <= 100) return 0;
    const int percent = money <= 500 ? 5 : money <= 1000 ? 10 : money <= 5000 ? 13 : money <= 10'000 ? 17 : 20;
    return std::min(percent * (money / 100), kMostAid);
}
