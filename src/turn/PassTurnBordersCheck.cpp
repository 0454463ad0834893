/*
 * Runs a country's army for one month: production, release of surplus troops, call-up of reserves,
 * a possible landing, and deployment. The steps work on a local copy of the country, which has to
 * be stored before the landing and the deployment, since these go by its number. The war and
 * border queries read the X slots, so helpers load those for the country first. A country at peace
 * with no forces away stops after the surplus has gone home.
 */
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

void produce(CountryBlock& country)
{
    // Counted before anything changes; the same number leaves the civilians and joins the troops,
    // so nobody is gained or lost.
    const int conscripts = Armament::conscripts(country);
    country.Civilians -= conscripts;
    for (const Units::Kind kind : Units::kInOrder) {
        Units::kAll[kind].add(country, kind == Units::kTroops ? conscripts : Armament::monthlyOutput(country, kind));
    }
}

void sendSurplusHome(CountryBlock& country, std::int64_t activeDutyTroops)
{
    // The surplus must be taken before the troops are cut below. With 130,000 troops, 100,000 on
    // active duty and 20,000 reserves there are 50,000 reserves; if the ceiling were 40,000, the
    // other 10,000 would become civilians.
    const std::int64_t reserves = country.Reserves + std::max<std::int64_t>(country.Troops - activeDutyTroops, 0);
    const std::int64_t kept = std::min({reserves, Armament::kReservesPerTroop * activeDutyTroops, kMostReserves});
    country.Troops = std::min(country.Troops, activeDutyTroops);
    country.Reserves = static_cast<int>(kept);
    country.Civilians += reserves - kept;
}

/// All troops and reserves of the enemies.
std::int64_t checkWarsRecruit(const IntArray& relations)
{
    std::int64_t enemies = 0;
    for (int other = 1; other <= kCountries; ++other) {
        if (relations[other] == kWar) enemies += storedCountry(other).soldiers();
    }
    return enemies;
}

/// How many reserves join the troops.
std::int64_t calledUp(const CountryBlock& country, int wars, std::int64_t activeDutyTroops)
{
    constexpr int kFewTroops = 50000, kManyTroops = 250000;
    const std::int64_t troops = country.Troops, reserves = country.Reserves;
    game.getPlayerRelationDataX(country.PlayerID);
    game.getBordersData(country.PlayerID);
    // Any one of these is reason enough to call up everybody.
    if (wars > 2 || Map::CountriesAtWarWithBorderX() > 1 || Map::CountriesWithBorderX() == 0 || troops <= kFewTroops ||
        Map::checkIfIsland(country.PlayerID) || checkWarsRecruit(game.relationsX.ID) >= troops + reserves) {
        return reserves;
    }
    // With 180,000 troops and 200,000 on active duty 20,000 are called, if there are so many. With
    // 200,000 on both sides the next line fills up to 250,000. From there on up to 250,000 more
    // may join.
    if (troops < activeDutyTroops) return std::min(reserves, activeDutyTroops - troops);
    if (troops < kManyTroops) return std::min(reserves, kManyTroops - troops);
    return std::min<std::int64_t>(reserves, kManyTroops);
}

/// A computer player whose enemies are all out of reach lands at one that is half as strong or weaker.
void launchSeaInvasion(int country, std::int64_t power)
{
    game.getPlayerRelationDataX(country);
    game.getBordersData(country);
    game.getSeaInvadeDataX(country);
    if (Map::CountriesAtWarWithBorderX() > 0 || Map::CountriesAtWarWithSeaInvasionX() > 0) return;
    const int enemy = Map::CountriesAtWarWithNoBorderSeaInvade(country);
    if (enemy < 1) return;
    // A power of 1000 lands at an enemy of 500 but not at one of 501.
    if (power >= 1 && forcePower(storedCountry(enemy)) <= power / 2) setSeaInvasion(country, enemy, true);
}

}  // namespace

void PassTurnBordersCheck::run(int id)
{
    if (game.CheckActivePlayer[id] != 1) return;
    CountryBlock country = storedCountry(id);
    if (country.Civilians < 1) return;
    endLandingsInPeace(id);

    const std::int64_t power = forcePower(country);  // it plans with the forces that it had before
    produce(country);
    const std::int64_t activeDutyTroops = Armament::activeDuty(country);
    sendSurplusHome(country, activeDutyTroops);
    const int wars = Map::CountriesAtWar(id);
    if (wars == 0 && !hasForcesAway(id)) return storeCountry(country);

    const std::int64_t recruits = calledUp(country, wars, activeDutyTroops);
    // The call-up never exceeds the reserves, so they cannot fall below zero and the cast is
    // sound.
    country.Reserves -= static_cast<int>(recruits);
    country.Troops += recruits;
    storeCountry(country);
    if (country.TechSeaInvasionOption >= 3 && !PassTurnFunctions::verifyHumanPlayer(id)) launchSeaInvasion(id, power);
    deployForces(id, activeDutyTroops);
}
