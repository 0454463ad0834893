#include "state/CV_Handler.h"
#include "turn/ComputerPlayer.h"
#include "turn/PassTurnFunctions.h"
#include "turn/Roll.h"
#include "world/CountryQueries.h"
#include "world/TargetChoice.h"

#include <algorithm>

namespace {

CV_Handler& game = *CV_Handler::Instance;

constexpr int kZombieMode = 8;

void reload()
{
    const int country = game.X.PlayerID;
    game.getPlayingCountryDataX(country);
    game.getPlayerRelationDataX(country);
}

bool warsGoBadly(int wars)
{
    const CountryBlock& country = game.X;
    return (wars >= 2 && wars > Map::CountriesAlliesX()) ||
           (country.Troops <= 25000 && country.Tanks == 0 && country.Reserves == 0) || country.Civilians <= 1'000'000 ||
           country.Rebels >= 250'000;
}

/// Costs the same whether or not anybody is found to talk to.
void seekCeaseFire(ComputerBudget& budget)
{
    constexpr int kPrice = 1000;
    if (budget.wars == 0 || budget.relations < kPrice || !warsGoBadly(budget.wars)) return;
    budget.relations -= kPrice;
    if (roll(100) < 67) return;
    const int enemy = Map::selectTargetCountryByRelationsX(0, 2);
    if (enemy == 0 || (game.X.Difficulty == kZombieMode && Map::checkZombie(enemy))) return;
    const int answer = PassTurnFunctions::verifyHumanPlayer(enemy) ? 2 : 1;
    PassTurnFunctions::RelationsUpdateSent(game.X.PlayerID, enemy, {.RelationsOP = 1, .CeaseFireData = answer});
    reload();
}

/// A step toward another country or away from it.
struct Step {
    int RelationsOP;
    int price;
    int above, below;  // the relations of the countries that it is for
    enum { kAnybody, kFirst } target = kAnybody;
    bool onlyAtPeace = false;
    int proposal = 0;  // how a person is asked; the others agree at once
};

/// By the order of the rolls.
constexpr Step kSteps[] = {
    {2, 0, 1, 4, Step::kAnybody, true},          // declare war
    {3, 500, 1, 5},                              // threaten
    {4, 3000, 1, 9, Step::kAnybody, false, 3},   // improve relations
    {5, 5000, 6, 8, Step::kAnybody, false, 4},   // offer peace
    {6, 7000, 8, 10, Step::kAnybody, false, 5},  // offer an alliance
    {7, 0, 9, 11, Step::kFirst, true},           // leave an alliance
    {8, 0, 7, 9, Step::kFirst, true},            // break the peace
    {9, 0, 2, 8},                                // sour relations
};
constexpr int kThreaten = 3;

bool givesIn(int target)
{
    if (roll(100) > 50) return true;
    game.getPlayingCountryDataY(target);
    return game.attackerPower >= 2 * game.defenderPower;
}

void take(const Step& step, bool atWar, std::int64_t& pot)
{
    if ((step.onlyAtPeace && atWar) || pot < step.price) return;
    const int country = game.X.PlayerID;
    const int target = step.target == Step::kFirst
                           ? Map::selectTargetCountryByRelationsX(step.above, step.below)
                           : Map::selectRandomTargetCountry(country, step.above, step.below, country, 2);
    if (target == 0) return;
    pot -= step.price;
    PassTurnFunctions::RelationsUpdateSent(
        country, target,
        {.RelationsOP = step.RelationsOP,
         .CeaseFireData = step.proposal > 0 && PassTurnFunctions::verifyHumanPlayer(target) ? step.proposal : 0,
         .ThreatenData = step.RelationsOP == kThreaten && givesIn(target)});
}

/// To the first ally, from a larger and stronger country at peace.
void sendMoney(bool atWar, std::int64_t& pot)
{
    if (pot < 1) return;
    const int ally = Map::selectTargetCountryByRelationsX(9, 11);
    if (ally == 0 || atWar) return;
    game.getPlayingCountryDataY(ally);
    if (game.X.Civilians <= game.Y.Civilians || game.attackerPower <= game.defenderPower) return;
    const int amount = pot <= 3000 ? static_cast<int>(pot) : pot <= 5000 ? 3000 : pot <= 7000 ? 4000 : 5000;
    pot -= amount;
    PassTurnFunctions::RelationsUpdateSent(game.X.PlayerID, ally, {.RelationsOP = 10, .MoneySent = amount});
}

}  // namespace

void negotiate(ComputerBudget& budget)
{
    reload();
    seekCeaseFire(budget);
    const bool atWar = Map::CountriesAtWarX() > 0;
    PassTurnFunctions::alliesGoingToWar();

    const int chance = roll(1000);
    const auto leadsHere = [=](int WarValues::*highest) { return chance <= game.*highest; };
    const std::size_t action =
        std::find_if(kDiplomacyRolls.begin(), kDiplomacyRolls.end(), leadsHere) - kDiplomacyRolls.begin();
    if (action < std::size(kSteps)) return take(kSteps[action], atWar, budget.relations);
    switch (action - std::size(kSteps)) {
    case 0:
        return sendMoney(atWar, budget.relations);
    case 1:
        if (!atWar) sendMilitaryAid();
        return;
    case 2:
        if (!atWar) sendMilitaryAssistance();
        return;
    case 3:
        if (atWar) askForHelp();
        return;
    case 4:
        if (!atWar) giveIndependence();
        return;
    }
}
