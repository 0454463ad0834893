#include "turn/PassTurnWarsStart.h"

#include "rules/war/War.h"
#include "state/CV_Handler.h"
#include "state/Database.h"
#include "state/RelationsValue.h"
#include "turn/PassTurnFunctions.h"
#include "turn/Roll.h"
#include "turn/WarOperation.h"
#include "world/CountryQueries.h"
#include "world/TargetChoice.h"

#include <algorithm>
#include <array>
#include <limits>
#include <optional>
#include <span>

using namespace RelationsValue;

namespace {

CV_Handler& game = *CV_Handler::Instance;

/// An operation for the rolls up to the last one of 1000, if the country fights few enough wars.
struct Choice {
    int lastRoll;
    int mostWars;
    int mission;
};

constexpr int kAny = std::numeric_limits<int>::max();

constexpr auto kFirstChoices = std::to_array<Choice>({
    {80, kAny, 113},
    {140, kAny, 108},
    {200, 2, 109},
    {250, 2, 110},
    {310, kAny, 140},
    {350, kAny, 111},
    {425, kAny, 112},
    {500, kAny, 121},
    {575, 0, 122},
    {625, 0, 123},
    {750, 2, 103},
    {875, 1, 104},
    {950, 2, 106},
    {960, 0, 105},
    {1000, kAny, 130},
});

constexpr auto kSecondChoices = std::to_array<Choice>({
    {250, kAny, 113},
    {450, kAny, 110},
    {750, 2, 103},
    {990, 0, 104},
    {1000, 0, 105},
});

constexpr auto kThirdChoices = std::to_array<Choice>({
    {500, 1, 109},
    {800, kAny, 108},
    {1000, 0, 106},
});

int chooseMission(int wars)
{
    const int rolled = roll(1000);
    for (const std::span<const Choice> choices :
         {std::span<const Choice>(kFirstChoices), {kSecondChoices}, {kThirdChoices}}) {
        const auto choice = std::ranges::lower_bound(choices, rolled, {}, &Choice::lastRoll);
        if (wars <= choice->mostWars && War::hasForcesFor(choice->mission, game.X)) return choice->mission;
    }
    return 0;
}

bool isOneOf(int mission, std::initializer_list<int> missions)
{
    return std::ranges::count(missions, mission) > 0;
}

bool isOnGround(int mission)
{
    return isOneOf(mission, {108, 109, 111, 123});
}
bool isInTheAir(int mission)
{
    return isOneOf(mission, {103, 104, 105, 106, 112, 140});
}

/// How the operation reaches the target: 1 on the ground and 2 in the air across the border, 3 from aircraft carriers,
/// 0 otherwise. Empty when it cannot.
std::optional<int> reach(int mission, int target)
{
    const bool neighbour = game.bordersX.BorderCountryID[target] != 0;
    if (isOnGround(mission)) return neighbour ? std::optional(1) : std::nullopt;
    if (!isInTheAir(mission)) return 0;
    if (neighbour) return 2;
    if (game.X.AircraftCarriers < 1) return std::nullopt;
    return game.X.TechAircraftCarriers >= 1 ? 3 : 0;
}

/// Nobody starts a fight with a country twice as strong, other than in secret. Needs the target in Y.
bool dares(int mission, int target, std::int64_t power)
{
    if (isOneOf(mission, {111, 123, 130}) || power < 1) return true;
    return game.defenderPower / power < 2 || game.db->countAttackNews(game.X.PlayerID, target) > 0;
}

void tryOperation(int country, int wars, std::int64_t power)
{
    constexpr int kHurricane = 130;
    if (roll(100) > 10) return;
    const int mission = chooseMission(wars);
    if (mission == 0) return;

    game.getBordersData(country);
    int target = Map::selectRandomTargetCountryX(country, 0, kMostHostile + 1, country);
    if (isOnGround(mission)) target = Map::filterAttacks(target);
    if (target < 1) return;

    game.getPlayingCountryDataY(target);
    const std::optional<int> borderAction = reach(mission, target);
    const bool isShielded = mission == kHurricane && game.Y.TechBlackout >= 1;
    if (borderAction && !isShielded && dares(mission, target, power)) {
        WarOperationSent(target, mission, *borderAction);
    }
}

enum Warhead { kConventional = 5, kChemical = 6, kBiological = 7, kNuclear = 9 };

int bestWarhead()
{
    if (game.X.TechNuclearWarHead >= 50) return kNuclear;
    if (game.X.TechBiologicalWarHead >= 35) return kBiological;
    return game.X.TechChemicalWarHead >= 25 ? kChemical : kConventional;
}

/// A country that can still defend itself spares the worst, unless missiles have hit it this month.
int chooseWarhead(int wars)
{
    const bool hasArmy = game.X.Reserves > 100'000 || game.X.Troops > 100'000;
    const bool hasFleet = game.X.Ships > 0 || game.X.Submarines > 0 || game.X.AircraftCarriers > 0;
    const bool wasHit = game.WarBallisticCID[game.X.PlayerID] >= 1;
    return wars <= 2 && hasArmy && hasFleet && !wasHit ? kConventional : bestWarhead();
}

/// Whether the target in Y, or the rules of the game, let a warhead do no more than a conventional one.
bool isUseless(int warhead)
{
    if (game.custom[8] >= 2) return true;
    return warhead == kNuclear ? game.Y.TechNuclearShelters >= 1 : game.Y.TechGasMasks >= 1;
}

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
    WarOperationSent(target, isUseless(warhead) ? kConventional : warhead);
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
