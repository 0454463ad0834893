/*
 * Checks a person's spy orders and carries them out. sendSpyMission passes flights to sendFlight
 * and agents to sendSpies. The rules in Spy work on the records in game.X and game.Y and return
 * changed ones, which are stored here. Callers ask whyNotSendSpyMission first, as the sending
 * functions do not check.
 */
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

// report.amount changes its meaning here: it comes in as the number of levels to take off and
// leaves as the framed country's id. A level of 5 less 3 becomes 2, while 3 less 4 stops at kWar.
void frameSomebody(Spy::Report& report, int framedBelow)
{
    const int attacker = report.attackerID, target = report.defenderID;
    game.getPlayerRelationDataY(target);
    const int framed =
        Map::selectRandomTargetCountry(game.relationsY.Data, attacker, kMostHostile, framedBelow, attacker);
    if (framed < 1) {
        report.SpyIndex = Spy::kNobodyFramed;
        return;
    }
    const int levels = static_cast<int>(report.amount);
    changeRelation(target, framed, [levels](int level) { return std::max<int>(level - levels, kWar); });
    report.amount = framed;
}

void markAsVisited(int country, int target)
{
    // whyNotSendSpyMission reads this mark and then refuses the target.
    game.getSpyOPData(country);
    game.SpyCIDX[target] = 1;
    game.updateSpyOPData();
}

Spy::Report sendFlight(const SpyOrder& order)
{
    game.getPlayingCountryDataX(order.country);
    game.getPlayingCountryDataY(order.target);
    const Spy::Outcome outcome =
        order.mission == Spy::kFlyDrone ? Spy::flyDrone(game.X, game.Y) : Spy::launchSatellite(game.X, game.Y);
    // Only the sender's record is stored; the target's was needed just for the calculation.
    game.X = outcome.X;
    game.updatePlayerCountryDataX();
    return outcome;
}

bool isFlight(int mission) { return mission == Spy::kLaunchSatellite || mission == Spy::kFlyDrone; }

}  // namespace

Spy::Report sendSpies(const SpyOrder& order, int framedBelow)
{
    game.getPlayingCountryDataX(order.country);
    game.getPlayingCountryDataY(order.target);
    Spy::Outcome outcome = Spy::SpyOP(order.mission, Spy::price(order.mission), game.X, game.Y);
    game.X = outcome.X;
    game.updatePlayerCountryDataX();
    // When the target is the country itself, X and Y began as copies of one record. Storing Y as
    // well would overwrite the X just saved, and the payment with it.
    if (order.target != order.country) {
        game.Y = outcome.Y;
        game.updatePlayerCountryDataY();
        markAsVisited(order.country, order.target);
    }
    // Framing must come before the news, since it changes SpyIndex or amount in the report that is
    // told.
    if (outcome.SpyIndex == Spy::kFramed) frameSomebody(outcome, framedBelow);
    if (outcome.SpyIndex == Spy::kElectionsRigged) setRelation(order.country, order.target, kAlliance);
    writeSpyNews(outcome);
    if (outcome.LostType > 0) Losing::updateLosing(order.target, outcome.LostType);
    return outcome;
}

std::optional<Refusal> whyGuarded(int mission, const CountryBlock& target)
{
    using enum ErrorMessageCode;
    if (isFlight(mission) && target.TechBlackout > 0) return ProtectedByBlackout;
    if (mission == Spy::kAssassinateLeader && target.TechUzbekGuards > 0) return ProtectedByGuards;
    if (mission == Spy::kStealMoney && target.TechSafeBank > 0) return ProtectedBySafeBank;
    return {};
}

std::optional<Refusal> whyNotSendSpyMission(const SpyOrder& order)
{
    using enum ErrorMessageCode;
    const auto [country, mission, target] = order;
    if (!isIndependent(country)) return OwnCountryIsOut;
    // A price of 0 marks a number that is no mission, so this comes before the comparison with the
    // treasury.
    if (Spy::price(mission) == 0) return NoMissionChosen;
    if (mission != Spy::kInfiltrateRebels && !isOtherInPlay(country, target)) return NoTargetChosen;
    game.getPlayingCountryDataX(country);
    if (game.X.Money < Spy::price(mission)) return NotEnoughMoney;
    game.getPlayingCountryDataY(target);
    if (const auto refusal = whyGuarded(mission, game.Y)) return refusal;
    if (mission == Spy::kFlyDrone && game.X.UAVs < 1) return NoDrone;
    game.getSpyOPData(country);
    if (game.SpyCIDX[target] > 0) return TargetAlreadyHit;
    return {};
}

Spy::Report sendSpyMission(const SpyOrder& order)
{
    if (isFlight(order.mission)) return sendFlight(order);
    game.getPlayingCountryDataX(order.country);
    // sendSpies does not set the month for its news, so it is set here first.
    game.actualTurnNumber = game.X.TurnPass;
    const int target = order.mission == Spy::kInfiltrateRebels ? order.country : order.target;
    // With the limit one above kAlliance, even the target's allies can be framed.
    return sendSpies({order.country, order.mission, target}, kAlliance + 1);
}
