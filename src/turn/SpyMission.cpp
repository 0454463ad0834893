/*
 * Runs one spy mission between the countries in the shared X and Y blocks, which the caller must
 * have loaded. Spy::SpyOP works out the outcome, and sendSpies() copies the changed countries back
 * and stores them before it deals with effects on others. The news comes after framing and
 * alliances, because framing rewrites the very figures that are reported, and a lost country is
 * dealt with last.
 */
#include "turn/SpyMission.h"

#include "actions/Losing.h"
#include "state/CV_Handler.h"
#include "state/Functions.h"
#include "state/RelationsValue.h"
#include "world/TargetChoice.h"

#include <algorithm>

using namespace RelationsValue;

namespace {

CV_Handler& game = *CV_Handler::Instance;

/// How missions end that somebody here has to act on, or whose news says more than an amount.
enum End {
    kForcesKnown = 1,
    kEconomyKnown = 3,
    kTechnologyKnown = 5,
    kWarheadsSabotaged = 9,
    kFramed = 17,
    kNobodyFramed = 18,
    kElectionsRigged = 32,
    kRevolution = 40,
    kRevolutionFailed = 41,
};

void frameSomebody(Spy::Outcome& outcome, int attacker, int target, int framedBelow)
{
    game.getPlayerRelationDataY(target);
    const int framed = Map::selectRandomTargetCountry(attacker, kMostHostile, framedBelow, attacker, 1);
    // With no suitable country the ending is changed, so that the news tells of a failure, and no
    // relations are touched.
    if (framed < 1) {
        outcome.SpyIndex = kNobodyFramed;
        return;
    }
    game.getPlayerRelationDataZ(framed);
    // On the way in, the amount is the number of levels that relations fall; on the way out it is
    // the framed country. It has to be read before it is replaced.
    const int levels = static_cast<int>(outcome.amount);
    // Target and framed country each keep a record of the other, and both must fall alike. They
    // stop at kWar: a relation one level above it that drops by two ends at kWar.
    for (int* relation : {&game.relationsY.ID[framed], &game.relationsZ.ID[target]}) {
        *relation = std::max<int>(*relation - levels, kWar);
    }
    game.updatePlayerDiplomacyY(RelationsFrom::ID);
    game.updatePlayerDiplomacyZ(RelationsFrom::ID);
    outcome.amount = framed;
}

void becomeAllies(int attacker, int target)
{
    game.getPlayerRelationDataX(attacker);
    game.getPlayerRelationDataY(target);
    // Written on both sides, since each country stores its own relations; both blocks are then
    // saved.
    game.relationsX.ID[target] = game.relationsY.ID[attacker] = kAlliance;
    game.updatePlayerDiplomacyX(RelationsFrom::ID);
    game.updatePlayerDiplomacyY(RelationsFrom::ID);
    game.getPlayerRelationDataX(attacker);
}

/// The news keeps its figures as text, by their place.
std::string figures(const Spy::Outcome& outcome)
{
    const auto joined = [](std::initializer_list<std::int64_t> numbers) {
        std::vector<std::string> items;
        for (const std::int64_t number : numbers) items.push_back(std::to_string(number));
        return Functions::convertArrayToString2(items);
    };
    switch (outcome.SpyIndex) {
    case kForcesKnown:
    case kEconomyKnown:
    case kTechnologyKnown:
    case kWarheadsSabotaged:
        return joined({outcome.chance, outcome.amount, outcome.TechEspionageXSuccessRate, outcome.CompareSpyTech,
                       outcome.spyHitTechType, outcome.X.TechEspionage, outcome.Y.TechCounterEspionage});
    case kRevolution:
    case kRevolutionFailed:
        return joined(
            {outcome.TroopsLostY, outcome.APCsLostY, outcome.TanksLostY, outcome.RebelsJoin, outcome.RebelsLeaving});
    // After a successful framing this is the number of the framed country, as frameSomebody() left
    // it.
    default: return joined({outcome.amount});
    }
}

}  // namespace

Spy::Outcome sendSpies(int mission, int framedBelow)
{
    // Noted before the blocks are overwritten with the outcome.
    const int attacker = game.X.PlayerID, target = game.Y.PlayerID;
    Spy::Outcome outcome = Spy::SpyOP(mission, Spy::price(mission), game.X, game.Y);
    game.X = outcome.X;
    game.Y = outcome.Y;
    game.updatePlayerCountryDataX();
    // If a country works on itself, both blocks hold the same country, and storing Y would
    // overwrite what X has just saved.
    if (target != attacker) {
        game.updatePlayerCountryDataY();
        game.getSpyOPData(attacker);
        game.SpyCIDX[target] = 1;
        game.updateSpyOPData();
    }
    if (outcome.SpyIndex == kFramed) frameSomebody(outcome, attacker, target, framedBelow);
    if (outcome.SpyIndex == kElectionsRigged) becomeAllies(attacker, target);
    game.addSpyNews(attacker, target, mission, outcome.SpyIndex, figures(outcome));
    if (outcome.LostType > 0) Losing::updateLosing(target, outcome.LostType);
    return outcome;
}
