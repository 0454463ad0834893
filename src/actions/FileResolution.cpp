/*
 * Takes a United Nations resolution from the question whether it may be filed to the bribes on
 * both sides. The whyNot functions give the first refusal that applies, or nothing; the functions
 * that file and pay do not ask them again, so a caller has to ask first. Filing takes the price
 * from the sender, lets a target that stands to be harmed set money aside, and stores both bribes
 * in one record. A target that set nothing aside can still pay once through counterBribe.
 */
#include "actions/FileResolution.h"

#include "actions/SetRelation.h"
#include "actions/Vote.h"
#include "state/CV_Handler.h"
#include "state/Database.h"
#include "state/RelationsValue.h"

using namespace UnitedNations;

namespace {

CV_Handler& game = *CV_Handler::Instance;

Bribe bribeAgainst(const ResolutionRequest& request)
{
    constexpr int kMostPercent = 50;
    if (!harmsTarget(request.type)) return {};
    game.getPlayingCountryDataY(request.target);
    const Bribe bribe = setAside(game.Y.Money, kMostPercent);
    if (bribe.pool == 0) return {};
    // The pool leaves the target's money at filing, not at the vote, so it cannot be spent on
    // something else meanwhile.
    game.Y.Money -= bribe.pool;
    game.updatePlayerCountryDataY();
    return bribe;
}

/// A country can be freed while it is owned; all else is about another country that is in play.
bool targetFits(const ResolutionRequest& request)
{
    const int country = countryOf(request.target);
    if (request.type != kFreedom) return country == request.target && isOtherInPlay(request.sender, country);
    // The target must carry the code for freedom: 1007 can stand for country 7 here, while a plain
    // 7 is turned down. The sender's own relations row tells whether the country has an owner.
    return country != request.target && RelationsValue::ownerOf(relationOf(request.sender, country)) > 0;
}

}  // namespace

int fileResolution(const ResolutionRequest& request, int price)
{
    game.getPlayingCountryDataX(request.sender);
    game.X.Money -= price;
    game.updatePlayerCountryDataX();
    const Bribe against = bribeAgainst(request);
    return game.addUNResolutionData({.senderID = request.sender,
                                     .targetID = request.target,
                                     .resolutionType = request.type,
                                     .resolutionSenderBribe = request.bribe.pool,
                                     .resolutionSenderBribeCiv = request.bribe.perMillionPeople,
                                     .resolutionTargetBribe = against.pool,
                                     .resolutionTargetBribeCiv = against.perMillionPeople,
                                     .resolutionTurnsLeft = monthsInForce(request.type)});
}

std::optional<Refusal> whyNotRequest(const ResolutionRequest& request)
{
    using enum ErrorMessageCode;
    if (!isIndependent(request.sender)) return OwnCountryIsOut;
    // Comes before targetFits, which treats every type but kFreedom alike and would let an unknown
    // one through.
    if (request.type < kArmsEmbargo || request.type > kFreedom) return NoResolutionChosen;
    if (!targetFits(request)) return NoTargetChosen;
    game.getPlayingCountryDataX(request.sender);
    if (game.X.Money < priceOf(request)) return NotEnoughMoney;
    if (game.db->checkSentUNResolutions(request.sender) > 0) return OwnResolutionPending;
    if (game.db->checkTargetUNResolutions(request.target) > 0) return TargetFacesResolution;
    return {};
}

int sendUNRequest(const ResolutionRequest& request)
{
    constexpr int kScoreForAsking = 50;
    game.getPlayingCountryDataX(request.sender);
    game.X.Score += kScoreForAsking;
    // Stored before fileResolution loads the sender again, or the score would be lost.
    game.updatePlayerCountryDataX();
    return fileResolution(request, priceOf(request));
}

std::optional<Refusal> whyNotCounterBribe(int country, int resolutionID, int pool)
{
    if (const auto refusal = whyNotVote(country, resolutionID)) return refusal;
    const TblUnitedNationsResolutions& resolution = *game.db->getUNResolutionData(resolutionID);
    // Money set aside at filing counts as paid too, so such a target gets no second turn.
    const bool hasPaid = resolution.resolutionTargetBribe != 0 || resolution.resolutionTargetBribeCiv != 0;
    if (resolution.targetID != country || !harmsTarget(resolution.resolutionType) || hasPaid) {
        return ErrorMessageCode::VotingNotOpen;
    }
    game.getPlayingCountryDataX(country);
    // A pool of 0 passes even for a country in debt.
    if (pool > 0 && pool > game.X.Money) return ErrorMessageCode::NotEnoughMoney;
    return {};
}

void counterBribe(int resolutionID, const Bribe& bribe)
{
    const RowOf<TblUnitedNationsResolutions> resolution = game.db->getUNResolutionData(resolutionID);
    resolution->resolutionTargetBribe = bribe.pool;
    resolution->resolutionTargetBribeCiv = bribe.perMillionPeople;
    game.getPlayingCountryDataX(resolution->targetID);
    game.X.Money -= bribe.pool;
    game.updatePlayerCountryDataX();
}
