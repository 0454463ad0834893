#include "turn/PassTurnBordersCheck.h"

#include "actions/Deployment.h"
#include "state/CV_Handler.h"
#include "state/RelationsValue.h"
#include "turn/Armament.h"
#include "turn/PassTurnFunctions.h"
#include "world/CountryQueries.h"
#include "world/TargetChoice.h"

#include <algorithm>
#include <limits>

using namespace RelationsValue;

namespace {

CV_Handler& game = *CV_Handler::Instance;

constexpr std::int64_t kMostReserves = std::numeric_limits<int>::max();

void produce()
{
    const int conscripts = Armament::conscripts(game.X);
    game.X.Civilians -= conscripts;
    for (const Units::Kind kind : Units::kInOrder) {
        Units::kAll[kind].add(game.X, kind == Units::kTroops ? conscripts : Armament::monthlyOutput(game.X, kind));
    }
}

void sendSurplusHome(std::int64_t activeDutyTroops)
{
    const std::int64_t reserves = game.X.Reserves + std::max<std::int64_t>(game.X.Troops - activeDutyTroops, 0);
    const std::int64_t kept = std::min({reserves, Armament::kReservesPerTroop * activeDutyTroops, kMostReserves});
    game.X.Troops = std::min(game.X.Troops, activeDutyTroops);
    game.X.Reserves = static_cast<int>(kept);
    game.X.Civilians += reserves - kept;
}

/// All troops and reserves of the enemies.
std::int64_t checkWarsRecruit()
{
    std::int64_t enemies = 0;
    for (int other = 1; other <= kCountries; ++other) {
        if (game.relationsX.ID[other] == kWar) enemies += storedCountry(other).soldiers();
    }
    return enemies;
}

/// How many reserves join the troops.
std::int64_t calledUp(int country, int wars, std::int64_t activeDutyTroops)
{
    constexpr int kFewTroops = 50000, kManyTroops = 250000;
    const std::int64_t troops = game.X.Troops, reserves = game.X.Reserves;
    if (wars > 2 || Map::CountriesAtWarWithBorderX() > 1 || Map::CountriesWithBorderX() == 0 || troops <= kFewTroops ||
        Map::checkIfIsland(country) || checkWarsRecruit() >= troops + reserves) {
        return reserves;
    }
    if (troops < activeDutyTroops) return std::min(reserves, activeDutyTroops - troops);
    if (troops < kManyTroops) return std::min(reserves, kManyTroops - troops);
    return std::min<std::int64_t>(reserves, kManyTroops);
}

/// A computer player whose enemies are all out of reach lands at one that is half as strong or weaker.
void launchSeaInvasion(int country)
{
    if (PassTurnFunctions::verifyHumanPlayer(country) || game.X.TechSeaInvasionOption < 3 ||
        Map::CountriesAtWarWithBorderX() > 0 || Map::CountriesAtWarWithSeaInvasionX() > 0) {
        return;
    }
    const int enemy = Map::CountriesAtWarWithNoBorderSeaInvade(country);
    if (enemy < 1) return;
    game.getPlayingCountryDataY(enemy);
    if (game.attackerPower >= 1 && game.defenderPower <= game.attackerPower / 2) setSeaInvasion(country, enemy, true);
}

}  // namespace

void PassTurnBordersCheck::run(int country)
{
    if (game.CheckActivePlayer[country] != 1) return;
    game.getPlayingCountryDataX(country);
    game.getPlayerRelationDataX(country);
    if (game.X.Civilians < 1) return game.updatePlayerCountryDataX();

    produce();
    const std::int64_t activeDutyTroops = Armament::activeDuty(game.X);
    sendSurplusHome(activeDutyTroops);
    const int wars = Map::CountriesAtWarX();
    if (wars == 0 && game.checkBordersForActions[country] != 1) return game.updatePlayerCountryDataX();

    game.getBordersData(country);
    game.getSeaInvadeDataX(country);
    const std::int64_t recruits = calledUp(country, wars, activeDutyTroops);
    game.X.Reserves -= static_cast<int>(recruits);
    game.X.Troops += recruits;
    game.updatePlayerCountryDataX();
    launchSeaInvasion(country);
    deployForces(country, activeDutyTroops);
}
