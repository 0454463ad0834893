#include "actions/SpyMission.h"

#include "actions/Losing.h"
#include "actions/SetRelation.h"
#include "actions/SpyNews.h"
#include "state/CV_Handler.h"
#include "state/RelationsValue.h"
#include "world/TargetChoice.h"

#include <algorithm>

using namespace RelationsValue;

namespace {

CV_Handler& game = *CV_Handler::Instance;

void frameSomebody(Spy::Report& report, int framedBelow)
{
    const int attacker = report.attackerID, target = report.defenderID;
    game.getPlayerRelationDataY(target);
    const int framed = Map::selectRandomTargetCountry(attacker, kMostHostile, framedBelow, attacker, 1);
    if (framed < 1) {
        report.SpyIndex = Spy::kNobodyFramed;
        return;
    }
    const int levels = static_cast<int>(report.amount);
    setRelation(target, framed, std::max<int>(relationOf(target, framed) - levels, kWar));
    report.amount = framed;
}

void markAsVisited(int country, int target)
{
    game.getSpyOPData(country);
    game.SpyCIDX[target] = 1;
    game.updateSpyOPData();
}

}  // namespace

Spy::Report sendSpies(const SpyOrder& order, int framedBelow)
{
    game.getPlayingCountryDataX(order.country);
    game.getPlayingCountryDataY(order.target);
    Spy::Outcome outcome = Spy::SpyOP(order.mission, Spy::price(order.mission), game.X, game.Y);
    game.X = outcome.X;
    game.updatePlayerCountryDataX();
    if (order.target != order.country) {
        game.Y = outcome.Y;
        game.updatePlayerCountryDataY();
        markAsVisited(order.country, order.target);
    }
    if (outcome.SpyIndex == Spy::kFramed) frameSomebody(outcome, framedBelow);
    if (outcome.SpyIndex == Spy::kElectionsRigged) setRelation(order.country, order.target, kAlliance);
    writeSpyNews(outcome);
    if (outcome.LostType > 0) Losing::updateLosing(order.target, outcome.LostType);
    return outcome;
}
