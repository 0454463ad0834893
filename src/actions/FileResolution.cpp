#include "actions/FileResolution.h"

#include "state/CV_Handler.h"
#include "state/records/GameRecords.h"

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
    game.Y.Money -= bribe.pool;
    game.updatePlayerCountryDataY();
    return bribe;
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
