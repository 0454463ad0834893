#include "rules/Diplomacy.h"
#include "state/CV_Handler.h"
#include "state/GameKinds.h"
#include "turn/ComputerPlayer.h"
#include "turn/PassTurnFunctions.h"
#include "turn/Roll.h"
#include "world/CountryQueries.h"
#include "world/TargetChoice.h"

#include <algorithm>

namespace {

CV_Handler& game = *CV_Handler::Instance;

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
    const int price = Diplomacy::price(Diplomacy::kProposeCeaseFire);
    if (budget.wars == 0 || budget.relations < price || !warsGoBadly(budget.wars)) return;
    budget.relations -= price;
    if (roll(100) < 67) return;
    const int enemy = Map::selectTargetCountryByRelationsX(0, 2);
    if (enemy == 0 || (game.X.Difficulty == DifficultyLevel::kZombies && Map::checkZombie(enemy))) return;
    const int answer = PassTurnFunctions::verifyHumanPlayer(enemy) ? Diplomacy::kAsked : Diplomacy::kAccepted;
    PassTurnFunctions::RelationsUpdateSent(game.X.PlayerID, enemy,
                                           {.RelationsOP = Diplomacy::kProposeCeaseFire, .CeaseFireData = answer});
    reload();
}

/// A step toward another country or away from it.
struct Step {
    int RelationsOP;
    int above, below;  // the relations of the countries that it is for
    enum { kAnybody, kFirst } target = kAnybody;
    bool onlyAtPeace = false;
    int proposal = 0;  // how a person is asked; the others agree at once
};

/// By the order of the rolls.
constexpr Step kSteps[] = {
    {Diplomacy::kDeclareWar, 1, 4, Step::kAnybody, true},
    {Diplomacy::kThreaten, 1, 5},
    {Diplomacy::kImproveRelations, 1, 9, Step::kAnybody, false, 3},
    {Diplomacy::kSignPeace, 6, 8, Step::kAnybody, false, 4},
    {Diplomacy::kSignAlliance, 8, 10, Step::kAnybody, false, 5},
    {Diplomacy::kCancelAlliance, 9, 11, Step::kFirst, true},
    {Diplomacy::kBreakPeace, 7, 9, Step::kFirst, true},
    {Diplomacy::kSourRelations, 2, 8},
};

bool givesIn(int target)
{
    if (roll(100) > 50) return true;
    game.getPlayingCountryDataY(target);
    return game.attackerPower >= 2 * game.defenderPower;
}

void take(const Step& step, bool atWar, std::int64_t& pot)
{
    const int price = Diplomacy::price(step.RelationsOP);
    if ((step.onlyAtPeace && atWar) || pot < price) return;
    const int country = game.X.PlayerID;
    const int target = step.target == Step::kFirst
                           ? Map::selectTargetCountryByRelationsX(step.above, step.below)
                           : Map::selectRandomTargetCountry(country, step.above, step.below, country, 2);
    if (target == 0) return;
    pot -= price;
    PassTurnFunctions::RelationsUpdateSent(
        country, target,
        {.RelationsOP = step.RelationsOP,
         .CeaseFireData = step.proposal > 0 && PassTurnFunctions::verifyHumanPlayer(target) ? step.proposal : 0,
         .ThreatenData = step.RelationsOP == Diplomacy::kThreaten && givesIn(target)});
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
    PassTurnFunctions::RelationsUpdateSent(game.X.PlayerID, ally,
                                           {.RelationsOP = Diplomacy::kSendMoney, .MoneySent = amount});
}

}  // namespace

void negotiate(ComputerBudget& budget)
{
    reload();
    seekCeaseFire(budget);
    const bool atWar = Map::CountriesAtWarX() > 0;
    PassTurnFunctions::alliesGoingToWar();

    const int chance = roll(1000);
    const auto leadsHere = [=](int ComputerSettings::*highest) { return chance <= game.*highest; };
    const std::size_t action =
        std::find_if(kDiplomacyRolls.begin(), kDiplomacyRolls.end(), leadsHere) - kDiplomacyRolls.begin();
    if (action < std::size(kSteps)) return take(kSteps[action], atWar, budget.relations);
    switch (action - std::size(kSteps)) {
    case 0: return sendMoney(atWar, budget.relations);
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
