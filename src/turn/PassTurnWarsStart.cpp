#include "turn/PassTurnWarsStart.h"

#include "actions/WarOperation.h"
#include "rules/war/Operations.h"
#include "state/CV_Handler.h"
#include "state/Database.h"
#include "state/RelationsValue.h"
#include "state/WarOperationCode.h"
#include "turn/PassTurnFunctions.h"
#include "turn/Roll.h"
#include "world/CountryQueries.h"
#include "world/TargetChoice.h"

#include <algorithm>
#include <array>
#include <limits>
#include <span>

using namespace RelationsValue;
using namespace WarOperationCode;

namespace {

CV_Handler& game = *CV_Handler::Instance;

/// An operation for the rolls up to the last one of 1000, if the country fights few enough wars.
struct Choice {
    int highestRoll;
    int mostWars;
    int mission;
};

constexpr int kAny = std::numeric_limits<int>::max();

constexpr auto kFirstChoices = std::to_array<Choice>({
    {80, kAny, kCyberAttack},
    {140, kAny, kArtilleryBarrage},
    {200, 2, kSeekAndDestroy},
    {250, 2, kNavalAttack},
    {310, kAny, kSwarmOfDrones},
    {350, kAny, kDeepSeaRaid},
    {425, kAny, kAirSuperiority},
    {500, kAny, kStealthAttack},
    {575, 0, kSeaPowerBattle},
    {625, 0, kCommandoAttack},
    {750, 2, kBombForces},
    {875, 1, kBombIndustry},
    {950, 2, kBombWeaponProgrammes},
    {960, 0, kBombCities},
    {1000, kAny, kHurricane},
});

constexpr auto kSecondChoices = std::to_array<Choice>({
    {250, kAny, kCyberAttack},
    {450, kAny, kNavalAttack},
    {750, 2, kBombForces},
    {990, 0, kBombIndustry},
    {1000, 0, kBombCities},
});

constexpr auto kThirdChoices = std::to_array<Choice>({
    {500, 1, kSeekAndDestroy},
    {800, kAny, kArtilleryBarrage},
    {1000, 0, kBombWeaponProgrammes},
});

int chooseMission(int wars)
{
    const int rolled = roll(1000);
    for (const std::span<const Choice> choices :
         {std::span<const Choice>(kFirstChoices), {kSecondChoices}, {kThirdChoices}}) {
        const auto choice = std::ranges::lower_bound(choices, rolled, {}, &Choice::highestRoll);
        if (wars <= choice->mostWars && !War::whyNotEquipped(choice->mission, game.X)) return choice->mission;
    }
    return 0;
}

bool isOneOf(int mission, std::initializer_list<int> missions) { return std::ranges::count(missions, mission) > 0; }

/// With all the missiles it has. Afterwards the country is at hand as it is then.
void WarOperationSent(int country, int mission, int target)
{
    War::sendOperation(country, {mission, target, game.X.BallisticMissiles}, War::Leader::Computer);
    game.getPlayingCountryDataX(country);
    game.getPlayerRelationDataX(country);
}

/// Nobody starts a fight with a country twice as strong, other than in secret. Needs the target in Y.
bool dares(int mission, int target, std::int64_t power)
{
    if (isOneOf(mission, {kDeepSeaRaid, kCommandoAttack, kHurricane}) || power < 1) return true;
    return game.defenderPower / power < 2 || game.db->countAttackNews(game.X.PlayerID, target) > 0;
}

void tryOperation(int country, int wars, std::int64_t power)
{
    if (roll(100) > 10) return;
    const int mission = chooseMission(wars);
    if (mission == 0) return;

    game.getBordersData(country);
    const int target = Map::selectRandomTargetCountryX(country, 0, kMostHostile + 1, country);
    if (target < 1) return;

    game.getPlayingCountryDataY(target);
    const bool reaches = War::operationOf(mission)->reaches(game.X, game.bordersX.BorderCountryID[target] != 0);
    if (reaches && !War::whyShielded(mission, game.Y) && dares(mission, target, power)) {
        WarOperationSent(country, mission, target);
    }
}

int bestWarhead()
{
    for (const int warhead : {kNuclearMissiles, kBiologicalMissiles, kChemicalMissiles}) {
        if (!War::whyNotEquipped(warhead, game.X)) return warhead;
    }
    return kMissiles;
}

/// A country that can still defend itself spares the worst, unless missiles have hit it this month.
int chooseWarhead(int wars)
{
    const bool hasArmy = game.X.Reserves > 100'000 || game.X.Troops > 100'000;
    const bool hasFleet = game.X.Ships > 0 || game.X.Submarines > 0 || game.X.AircraftCarriers > 0;
    const bool wasHit = game.WarBallisticCID[game.X.PlayerID] >= 1;
    return wars <= 2 && hasArmy && hasFleet && !wasHit ? kMissiles : bestWarhead();
}

/// Whether the target in Y, or the rules of the game, let a warhead do no more than a conventional one.
bool isUseless(int warhead) { return !game.hasWarheads() || War::whyShielded(warhead, game.Y); }

void fireMissiles(int country)
{
    const int wars = Map::CountriesAtWarX();
    if (wars < 1 || game.X.BallisticMissiles < 1 || game.X.Civilians < 1) return;
    if (game.relationsX.ID[country] != kIndependent || roll(100) >= 8) return;

    const int warhead = chooseWarhead(wars);
    const int target = Map::selectRandomTargetCountryX(country, 0, kWar + 1, country);
    if (target < 1) return;
    game.getPlayingCountryDataY(target);
    game.WarBallisticCID[target] = game.X.BallisticMissiles;
    WarOperationSent(country, isUseless(warhead) ? kMissiles : warhead, target);
}

}  // namespace

void PassTurnWarsStart::run(int country)
{
    if (game.CheckActivePlayer[country] != 1) return;
    game.getPlayingCountryDataX(country);
    game.getPlayerRelationDataX(country);
    if (PassTurnFunctions::verifyHumanPlayer(country) || game.X.Civilians < 1) return;

    const int wars = Map::CountriesAtWarX();
    const std::int64_t power = game.attackerPower;
    for (int tries = Map::CountriesCanBombX(); tries > 0; --tries) tryOperation(country, wars, power);
    fireMissiles(country);
}
