/*
 * Draws how a diplomatic step between two countries ends and works out what that does to relations
 * and score. One table holds the price of a step, the levels of relations that allow it and the
 * proposal it leaves with a person. A step is first turned into an `Outcome`, by chance or as an
 * open proposal, and `levelAfter` and `scoreAfter` then read that same `Outcome`. Nothing is
 * stored here, so the caller keeps what comes back.
 */
#include "rules/Diplomacy.h"

#include "localisation/Text.h"
#include "state/Functions.h"
#include "state/RelationsValue.h"
#include "world/Map.h"

#include <algorithm>
#include <array>

using namespace RelationsValue;
using namespace Diplomacy;

namespace {

struct Terms {
    Action action;
    // Low above high makes an empty range, so `contain` is false for every level until a row sets
    // its own.
    Levels levels{1, 0};
    int price = 0;
    Proposal proposal = kNoProposal;
};

// Looked up by action, so the order of the rows is free. What a row leaves out keeps its default:
// declaring war costs 0 and asks no consent, and the two rows with named fields allow no level at
// all.
constexpr auto kTerms = std::to_array<Terms>({
    {kProposeCeaseFire, {kWar, kWar}, 1000, kCeaseFireProposed},
    {kDeclareWar, {kCeaseFire, kSlightlyHostile}},
    {kThreaten, {kCeaseFire, kVeryHostile}, 500},
    {kImproveRelations, {kCeaseFire, kVeryFriendly}, 3000, kBetterRelationsProposed},
    {kSignPeace, {kNeutral, kNeutral}, 5000, kPeaceProposed},
    {kSignAlliance, {kPeace, kPeace}, 7000, kAllianceProposed},
    {kCancelAlliance, {kAlliance, kAlliance}},
    {kBreakPeace, {kVeryFriendly, kVeryFriendly}},
    {kSourRelations, {kMostHostile, kPeace}},
    {kSendMoney, {kPeace, kAlliance}},
    {kLendAid, {kPeace, kAlliance}},
    {kAskForHelp, {kPeace, kAlliance}},
    {.action = kGiveIndependence, .price = 750},
    {.action = kFoundState, .price = 25'000},
    {kTradeEmbargo, {kHostile, kVeryFriendly}},
    {kCallAlliesToWar, {kWar, kWar}},
    {kBrokerCeaseFire, {kCeaseFire, kAlliance}, 1000},
    {kMilitaryAssistance, {kVeryFriendly, kAlliance}},
});

// Takes any number, because news rows pass theirs in. One without a row, such as `kAidCameHome`,
// gets price 0, no levels and no proposal.
Terms termsOf(int action)
{
    const auto terms = std::ranges::find(kTerms, action, &Terms::action);
    return terms == kTerms.end() ? Terms{} : *terms;
}

int roll() { return Functions::generateRandNum(1, 1001); }

// Both limits belong to the failing side: 660 still refuses a cease fire and 661 accepts it, 500
// still fails a threat and 501 makes it work.
constexpr int kCeaseFireRefusedUpTo = 660, kThreatFailsUpTo = 500;

/// What a gift wins: the first row that fits the amount, the roll and how the receiver thinks of the giver.
struct Gift {
    // Both ends of a range count as inside it.
    int least, most;
    int firstRoll, lastRoll;
    int upToLevel;
    int wins;
};
constexpr int kAny = 1'000'000'000;
// Rows overlap, so the better prize must stand first. A gift of 1500 with a roll of 800 wins 2
// levels up to level 7; at level 8 the search goes on to the next row and wins 1. If no row fits,
// the gift wins nothing.
constexpr auto kGifts = std::to_array<Gift>({
    {1, 249, 901, 1001, 8, 1},
    {250, 499, 801, 1001, 8, 1},
    {500, 999, 901, 1001, 7, 2},
    {500, 999, 1, 900, 8, 1},
    {1000, 2999, 701, 1001, 7, 2},
    {1000, 2999, 1, 900, 8, 1},
    {3000, kAny, 1, 150, 6, 3},
    {3000, kAny, 151, 500, 7, 2},
    {3000, kAny, 151, 500, 8, 1},
});

}  // namespace

int Diplomacy::price(Action action) { return termsOf(action).price; }

Levels Diplomacy::levelsFor(Action action) { return termsOf(action).levels; }

Proposal Diplomacy::proposalFor(int action) { return termsOf(action).proposal; }

Proposal Diplomacy::proposalOf(const TblRelationsNews& news)
{
    const Proposal proposal = proposalFor(news.RelationsOP);
    // Answers are 0 or 1 and proposals start at 2, so a row that has its answer no longer matches.
    return news.RelationsData[1] == proposal ? proposal : kNoProposal;
}

Outcome Diplomacy::drawOutcome(Action action, bool toPerson)
{
    if (action == kThreaten) return {.opThreatenData = roll() > kThreatFailsUpTo};
    // Only a country without a person behind it rolls here; the order of the conditions keeps the
    // others from drawing a number.
    if (action == kProposeCeaseFire && !toPerson && roll() <= kCeaseFireRefusedUpTo) {
        return {.opCeaseFireData = answerTo(action, false)};
    }
    // Without a person, whatever gets this far is accepted. For a person the number of the
    // proposal stands in, or 0 if the action needs no consent.
    return {.opCeaseFireData = toPerson ? proposalFor(action) : answerTo(action, true)};
}

Outcome Diplomacy::drawGift(int amount, int level)
{
    const int drawn = roll();
    const auto gift = std::ranges::find_if(kGifts, [=](const Gift& row) {
        return amount >= row.least && amount <= row.most && drawn >= row.firstRoll && drawn <= row.lastRoll &&
               level <= row.upToLevel;
    });
    // The amount is recorded even if no level was won.
    return {.opRelationsImprove = gift == kGifts.end() ? 0 : gift->wins, .sendingMoneyAmount = amount};
}

int Diplomacy::levelAfter(int level, Action action, const Outcome& outcome)
{
    // An open proposal is not accepted either: peace offered to a person holds 4, while yes would
    // be 0, so the level waits for the answer.
    if (proposalFor(action) != kNoProposal && !isAccepted(action, outcome)) return level;
    // Stays between war and alliance: one level below alliance, a gift worth 3 moves relations up
    // by 1.
    const auto changedBy = [level](int levels) { return std::clamp<int>(level + levels, kWar, kAlliance); };
    switch (action) {
    case kProposeCeaseFire: return kCeaseFire;
    case kDeclareWar: return kWar;
    case kThreaten: return changedBy(outcome.opThreatenData == 1 ? 1 : -1);
    case kImproveRelations: return changedBy(1);
    case kSignPeace:
    case kCancelAlliance: return kPeace;
    case kSignAlliance: return kAlliance;
    case kBreakPeace: return kNeutral;
    case kSourRelations: return changedBy(-1);
    case kSendMoney: return changedBy(outcome.opRelationsImprove);
    default: return level;
    }
}

int Diplomacy::scoreAfter(int score, Action action, const Outcome& outcome)
{
    // A loss stops at 0: 30 points less 50 leave 0.
    const auto lose = [score](int points) { return std::max(score - points, 0); };
    switch (action) {
    case kProposeCeaseFire:
        // Must come before the test for acceptance, which would take an open proposal for a
        // refusal and cost 100 points.
        if (outcome.opCeaseFireData == kCeaseFireProposed) return score;
        return isAccepted(action, outcome) ? score + 100 : lose(100);
    case kThreaten: return outcome.opThreatenData == 1 ? score + 50 : lose(50);
    // The points here and for the two treaties below reward the step itself; the answer is not
    // looked at.
    case kImproveRelations: return score + 25;
    case kSignPeace: return score + 75;
    case kSignAlliance: return score + 250;
    case kSendMoney: return score + 25 * outcome.opRelationsImprove;
    default: return score;
    }
}

std::string Diplomacy::DiplomacyLevelText(int levelID)
{
    if (levelID >= kWar && levelID <= kAlliance) return text(Family::GAMEDETX, 152 + levelID);
    // An owned country has its owner's number added to `kOwned`, and the text lookup gets the
    // whole sum.
    if (levelID >= kOwned && levelID <= kOwned + kCountries) {
        return words({Node::GAMEDETX286, Map::OwnerCountryText(levelID)});
    }
    if (levelID == kLeaderAssassinated) return text(Node::GAMEDETX239);
    return text(levelID == kCollapsed ? Node::GAMEDETX472 : Node::GAMEDETX373);
}

std::string Diplomacy::DiplomacyTypeText(int levelID)
{
    // Here the owner is not named, and all values outside both ranges share one text.
    if (levelID >= kWar && levelID <= kAlliance) return text(Family::GAMEUPDATE, 1538 + levelID);
    return text(levelID >= kOwned && levelID <= kOwned + kCountries ? Node::GAMEUPDATE1575 : Node::GAMEUPDATE1549);
}
