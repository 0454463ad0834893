/*
 * Carries out one diplomatic step whose outcome is already known. `deal` changes the relations,
 * then ends blockades or hands over a gift where the action calls for it, and tells the news last.
 * A gift is added to the target here, but not taken from the giver.
 */
#include "actions/Dealings.h"

#include "actions/SetRelation.h"
#include "state/CV_Handler.h"
#include "state/RelationsValue.h"

using RelationsValue::kWar;

namespace {

CV_Handler& game = *CV_Handler::Instance;

void receiveGift(int country, int amount)
{
    game.getPlayingCountryDataY(country);
    game.Y.receiveMoney(amount);
    game.updatePlayerCountryDataY();
}

}  // namespace

void Diplomacy::deal(int country, int target, Action action, const Outcome& outcome)
{
    // Read before the update, as the news carries the level from before the step.
    const int before = relationOf(target, country);
    RelationsUpdate(country, target, action, outcome);
    if (action == kProposeCeaseFire && isAccepted(action, outcome)) endBlockades(country, target);
    if (action == kSendMoney) receiveGift(target, outcome.sendingMoneyAmount);
    tellNews(country, target, action, outcome, before);
}

void Diplomacy::RelationsUpdate(int country, int target, Action action, const Outcome& outcome)
{
    // A war that either side already records is left alone, so declaring it again does not move
    // the level.
    if (action == kDeclareWar && (relationOf(country, target) == kWar || relationOf(target, country) == kWar)) return;
    changeRelation(country, target, [&](int level) { return levelAfter(level, action, outcome); });
}

void Diplomacy::endBlockades(int country, int other)
{
    game.getBlockadeData();
    game.BlockadeData[country] = 0;
    game.BlockadeData[other] = 0;
}

void Diplomacy::tellNews(int country, int target, Action action, const Outcome& outcome, int levelBefore)
{
    game.addDiplomacyNews(country, target, action, levelBefore, newsData(outcome));
}

IntArray Diplomacy::newsData(const Outcome& outcome)
{
    return {outcome.opRelationsImprove, outcome.opCeaseFireData, outcome.opThreatenData, outcome.sendingMoneyAmount};
}
