/*
 * Decides what a computer player does to other countries in a month. negotiate() seeks a cease
 * fire, calls in the allies, and then lets one roll pick a single step from kSteps or one of the
 * gestures beyond them. Dealings between two countries end in RelationsUpdateSent(), which drops
 * the second one in a month. The queries ending in X read the relations that
 * getPlayerRelationDataX() loaded last, so that call has to come right before them. Prices and
 * gifts come out of the relations pot, which shrinks along the way.
 */
#include "actions/Dealings.h"
#include "actions/SetRelation.h"
#include "state/CV_Handler.h"
#include "state/Database.h"
#include "state/RelationsValue.h"
#include "turn/ComputerPlayer.h"
#include "turn/PassTurnFunctions.h"
#include "turn/Roll.h"
#include "world/CountryQueries.h"
#include "world/TargetChoice.h"

#include <algorithm>

using namespace RelationsValue;

namespace {

CV_Handler& game = *CV_Handler::Instance;

/// The first country at a level of relations with this one.
int firstAt(int level, int country)
{
    game.getPlayerRelationDataX(country);
    return Map::selectTargetCountryByRelationsX(level - 1, level + 1);
}

// Any one of four signs is enough: two or more wars that outnumber the allies, hardly any troops
// with no tanks and no reserves, few civilians left, or many rebels.
bool warsGoBadly(int id, int wars)
{
    const CountryBlock country = storedCountry(id);
    game.getPlayerRelationDataX(id);
    return (wars >= 2 && wars > Map::CountriesAlliesX()) ||
           (country.Troops <= 25000 && country.Tanks == 0 && country.Reserves == 0) || country.Civilians <= 1'000'000 ||
           country.Rebels >= 250'000;
}

/// Costs the same whether or not anybody is found to talk to.
void seekCeaseFire(int country, ComputerBudget& budget)
{
    const int price = Diplomacy::price(Diplomacy::kProposeCeaseFire);
    if (budget.wars == 0 || budget.relations < price || !warsGoBadly(country, budget.wars)) return;
    budget.relations -= price;
    // The price is already paid here, so a roll below 67 costs as much as a proposal that is sent.
    if (roll(100) < 67) return;
    const int enemy = firstAt(kWar, country);
    // Loaded before checkZombie() is asked, as zombies get no proposal.
    game.getZombiesData();
    if (enemy > 0 && !Map::checkZombie(enemy)) RelationsUpdateSent(country, enemy, Diplomacy::kProposeCeaseFire);
}

/// A step toward another country or away from it.
struct Step {
    Diplomacy::Action action;
    Diplomacy::Levels levels;  // of the countries that it is for
    // kFirst takes the first country that fits, kAnybody draws one at random among those that fit.
    enum { kAnybody, kFirst } target = kAnybody;
    // Such a step is skipped during a war, and nothing else is done in its place.
    bool onlyAtPeace = false;
};

/// By the order of the rolls.
constexpr Step kSteps[] = {
    {Diplomacy::kDeclareWar, {kCeaseFire, kMostHostile}, Step::kAnybody, true},
    {Diplomacy::kThreaten, {kCeaseFire, kVeryHostile}},
    {Diplomacy::kImproveRelations, {kCeaseFire, kVeryFriendly}},
    {Diplomacy::kSignPeace, {kNeutral, kNeutral}},
    {Diplomacy::kSignAlliance, {kPeace, kPeace}},
    {Diplomacy::kCancelAlliance, {kAlliance, kAlliance}, Step::kFirst, true},
    {Diplomacy::kBreakPeace, {kVeryFriendly, kVeryFriendly}, Step::kFirst, true},
    {Diplomacy::kSourRelations, {kMostHostile, kNeutral}},
};

std::int64_t powerOf(int country) { return forcePower(storedCountry(country)); }

// A threat works on a roll above 50, or without luck when the threatening country has at least
// twice the power of its target.
bool givesIn(int country, int target) { return roll(100) > 50 || powerOf(country) >= 2 * powerOf(target); }

void take(const Step& step, int country, std::int64_t& pot)
{
    const int price = Diplomacy::price(step.action);
    if (pot < price) return;
    // The queries exclude their bounds, so the range is widened by one at each end to let its
    // lowest and highest level in.
    const int above = step.levels.low - 1, below = step.levels.high + 1;
    game.getPlayerRelationDataX(country);
    const int target = step.target == Step::kFirst
                           ? Map::selectTargetCountryByRelationsX(above, below)
                           : Map::selectRandomTargetCountry(game.relationsX.Data, country, above, below, country);
    if (target == 0) return;
    // Paid only once a target is found; without one the pot stays whole.
    pot -= price;
    RelationsUpdateSent(country, target, step.action);
}

/// To the first ally, from a larger and stronger country.
void sendMoney(int country, std::int64_t& pot)
{
    if (pot < 1) return;
    const int ally = firstAt(kAlliance, country);
    if (ally == 0) return;
    const CountryBlock giver = storedCountry(country), receiver = storedCountry(ally);
    if (giver.Civilians <= receiver.Civilians || forcePower(giver) <= forcePower(receiver)) return;
    // A pot of up to 3000 is given whole, a larger one in part: 4500 gives 3000, 6000 gives 4000,
    // and from 7001 on it is 5000.
    const int amount = pot <= 3000 ? static_cast<int>(pot) : pot <= 5000 ? 3000 : pot <= 7000 ? 4000 : 5000;
    pot -= amount;
    RelationsUpdateSent(country, ally, Diplomacy::kSendMoney, amount);
}

}  // namespace

void RelationsUpdateSent(int country, int target, Diplomacy::Action action, int amount)
{
    // A person is sent a proposal to answer later, while for a computer player the answer is
    // filled in as consent. givesIn() is evaluated for threats alone, so other actions use up no
    // roll for it.
    Diplomacy::Outcome outcome{.opCeaseFireData = PassTurnFunctions::verifyHumanPlayer(target)
                                                      ? Diplomacy::proposalFor(action)
                                                      : Diplomacy::answerTo(action, true),
                               .opThreatenData = action == Diplomacy::kThreaten && givesIn(country, target)};
    if (country == target || game.db->checkRelationsNews(country, target) > 0) return;
    // A level of zero or below stops the dealing, and so does a declaration of war on a country
    // that is already an enemy.
    const int level = relationOf(target, country);
    if (level <= 0 || (action == Diplomacy::kDeclareWar && level == kWar)) return;
    // A gift replaces the outcome drawn up above, because its effect depends on the level of
    // relations, known only now.
    if (action == Diplomacy::kSendMoney) outcome = Diplomacy::drawGift(amount, level);
    Diplomacy::deal(country, target, action, outcome);
}

void alliesGoingToWar(int country)
{
    constexpr Diplomacy::Levels kFriends{kSlightlyHostile, kPeace}, kFoes{kCeaseFire, kHostile};
    constexpr int kChanceToStayOut = 24;
    const int enemy = firstAt(kWar, country);
    if (enemy == 0 || firstAt(kAlliance, country) == 0) return;
    for (int ally = 1; ally <= kCountries; ++ally) {
        // Rolled for each country, allied or not, before the alliance is checked, so the number of
        // rolls does not depend on who is allied.
        const bool acts = roll(100) > kChanceToStayOut;
        if (!acts || relationOf(country, ally) != kAlliance || PassTurnFunctions::verifyHumanPlayer(ally)) continue;
        // An ally that is also allied with the enemy falls in neither range and stays out.
        const int level = relationOf(enemy, ally);
        if (kFriends.contain(level)) RelationsUpdateSent(ally, enemy, Diplomacy::kSourRelations);
        if (kFoes.contain(level)) RelationsUpdateSent(ally, enemy, Diplomacy::kDeclareWar);
    }
}

void negotiate(int country, ComputerBudget& budget)
{
    seekCeaseFire(country, budget);
    alliesGoingToWar(country);

    // Counted afresh, as a cease fire agreed a moment ago can have ended a war that budget.wars
    // still includes.
    const bool atWar = Map::CountriesAtWar(country) > 0;
    const int chance = roll(1000);
    const auto leadsHere = [=](int ComputerSettings::*highest) { return chance <= game.*highest; };
    // The values are running totals, so the first that is not below the roll wins. With 10, 150
    // and 350 at the front, a roll of 120 passes 10 and stops at 150, index 1, which is kThreaten.
    // kSteps must therefore keep the order of the first entries of kDiplomacyRolls.
    const std::size_t action =
        std::find_if(kDiplomacyRolls.begin(), kDiplomacyRolls.end(), leadsHere) - kDiplomacyRolls.begin();
    if (action < std::size(kSteps)) {
        if (!atWar || !kSteps[action].onlyAtPeace) take(kSteps[action], country, budget.relations);
        return;
    }
    // The rolls beyond the steps, in their order.
    enum Gesture { kMoney, kAid, kAssistance, kCallForHelp, kIndependence };
    // Index 8, the first after the eight steps, becomes 0 and so kMoney. A roll above every value
    // would give 5, which matches no gesture.
    const std::size_t gesture = action - std::size(kSteps);
    if (gesture == kMoney && !atWar) sendMoney(country, budget.relations);
    if (gesture == kAid && !atWar) sendMilitaryAid(country);
    if (gesture == kAssistance && !atWar) sendMilitaryAssistance(country);
    if (gesture == kCallForHelp && atWar) askForHelp(country);
    if (gesture == kIndependence && !atWar) giveIndependence(country);
}
