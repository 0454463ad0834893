/*
 * Runs one war operation against a target through the shared game state. WarOperationSent puts its
 * arguments into the central fields, loads the target into the Y slots and lets War::sendOperation
 * work on them. It then judges the outcome from what is left there: whether the target has fallen,
 * whether the attack was an outrage and whether there is news. The steps therefore depend on their
 * order.
 */
#include "turn/WarOperation.h"

#include "actions/Losing.h"
#include "rules/Diplomacy.h"
#include "rules/war/SendOperation.h"
#include "rules/war/WarNews.h"
#include "state/CV_Handler.h"
#include "state/Database.h"
#include "state/RelationsValue.h"
#include "state/WarOperationCode.h"

using namespace WarOperationCode;

namespace {

CV_Handler& game = *CV_Handler::Instance;

constexpr int kMassacre = 1000;

void reportWar(int country, int target)
{
    game.addDiplomacyNews(country, target, Diplomacy::kDeclareWar, 0, IntArray(4));
}

bool isOutrageous(int mission)
{
    return mission == kChemicalMissiles || mission == kBiologicalMissiles || mission == kNuclearMissiles ||
           mission == kBombCities;
}

// WarCIDX is shared, so the attacker's row is loaded before the entry is set and stored after it.
void markAsAttacked(int attacker, int target)
{
    game.getWarOPData(attacker);
    game.WarCIDX[target] = 1;
    game.updateWarOPData();
}

}  // namespace

void WarOperationSent(int targetCountry, int selectedMission, int borderAction)
{
    const int attacker = game.X.PlayerID;
    if (targetCountry < 1 || attacker < 1 || game.CheckActivePlayer[attacker] != 1) return;
    // Only a rebel attack may have the attacking country as its own target.
    if (targetCountry == attacker && selectedMission != kRebelsAttack) return;

    game.targetCountry = targetCountry;
    game.selectedMission = selectedMission;
    game.borderAction = borderAction;
    game.getPlayingCountryDataY(targetCountry);
    game.getPlayerRelationDataY(targetCountry);
    // Taken before the operation, so that a target already without people does not count as fallen
    // through this one.
    const bool hadPeople = game.Y.Civilians > 0;
    War::sendOperation(game.X.BallisticMissiles);
    if (game.targetCountryFrame > 0) reportWar(targetCountry, game.targetCountryFrame);
    markAsAttacked(attacker, targetCountry);

    if (hadPeople && game.Y.Civilians == 0) Losing::updateLosing(targetCountry, RelationsValue::kFallenInWar);
    // Exactly 1,000 lost civilians are enough, 999 are not.
    if (isOutrageous(selectedMission) && game.CiviliansLostY >= kMassacre) {
        if (game.db->checkRelationsNews(attacker, targetCountry) == 0) reportWar(attacker, targetCountry);
        Diplomacy::lowerRelations(attacker, War::outrage(game.CiviliansLostY));
    }
    game.getPlayerRelationDataX(attacker);

    if (game.db->countAttackNews(attacker, targetCountry) == 0) {
        game.addWarNews(attacker, targetCountry, selectedMission, game.WarWin, game.WarStatus, War::operationNews());
    }
}
