#include "actions/FightWars.h"

#include "actions/Losing.h"
#include "actions/WarNews.h"
#include "actions/WarOperation.h"
#include "state/CV_Handler.h"
#include "state/Database.h"
#include "state/Functions.h"
#include "state/WarOperationCode.h"
#include "world/BorderForces.h"
#include "world/Borders.h"
#include "world/CountryQueries.h"

#include <algorithm>

using namespace WarOperationCode;
using WarAttackByUnit::FullScaleWar;

namespace {

CV_Handler& game = *CV_Handler::Instance;

/// The forces that fight on land, which can stand at home or on a border.
template <typename Visit>
void eachGroundForce(CountryBlock& a, CountryBlock& b, Visit visit)
{
    visit(a.Troops, b.Troops);
    visit(a.APCs, b.APCs);
    visit(a.Tanks, b.Tanks);
    visit(a.Robots, b.Robots);
    visit(a.Artillery, b.Artillery);
}

void moveArmy(CountryBlock& from, CountryBlock& to)
{
    eachGroundForce(from, to, [](auto& here, auto& there) {
        there += here;
        here = 0;
    });
}

/// The country with the army that it has on the border in place of the one at home.
CountryBlock armyOnBorder(const CountryBlock& country, const BorderSlot& borders, int enemy)
{
    CountryBlock army = country;
    army.Troops = borders.BTroopsCountry[enemy];
    army.APCs = borders.BAPCCountry[enemy];
    army.Tanks = borders.BTanksCountry[enemy];
    army.Robots = borders.BRobotsCountry[enemy];
    army.Artillery = borders.BArtilleryCountry[enemy];
    return army;
}

/// One side of a war.
struct Side {
    CountryBlock& country;
    CountryBlock army;  // the country as it fights, without the army that stays at home
    const RelationSlot& relations;
    BorderSlot& borders;
};

/// After the battle: the fleet, the air force and the reserves are at home, the army is where it fought.
void bringResult(Side& side, const CountryBlock& result)
{
    side.army = result;
    CountryBlock country = result;
    eachGroundForce(country, side.country, [](auto& after, auto& home) { after = home; });
    side.country = country;
}

/// Most people go with the land, a few take up arms against the winner.
void takeSpoils(CountryBlock& winner, CountryBlock& loser)
{
    constexpr int kMostLoot = 39'999;
    const int rebels = Functions::generateRandNum(1, 15);
    const int loot = loser.Money / 100 < 8000 ? 5 * (loser.Money / 100) : Functions::generateRandNum(1, kMostLoot);
    winner.Civilians += loser.Civilians / 100 * (100 - rebels);
    winner.Rebels += loser.Civilians / 100 * rebels;
    winner.receiveMoney(loot);
    loser.Civilians = 0;
    loser.Money = 0;
}

bool isLedByPerson(const CountryBlock& country) { return country.IsPlayer >= 1 && country.IsPlayer <= kSeats; }

void conquer(Side& winner, Side& loser)
{
    constexpr int kScore = 1000;
    const int winnerID = winner.country.PlayerID;
    const int loserID = loser.country.PlayerID;
    const int owned = Map::ConquerCountry(winnerID);
    Losing::updateLosing(loserID, owned);
    int lastTerritory = 0;
    for (int id = 1; id <= kCountries; ++id) {
        if (loser.relations.ID[id] != Map::ConquerCountry(loserID)) continue;
        Losing::updateLosing(id, owned);
        lastTerritory = id;
    }
    moveArmy(winner.army, winner.country);
    takeSpoils(winner.country, loser.country);

    if (isLedByPerson(winner.country)) winner.country.Score += kScore;
    if (isLedByPerson(loser.country)) loser.country.Score = std::max(loser.country.Score - kScore, 0);
    winner.borders.BorderData = Borders::BordersOwnershipUpdate(loserID, lastTerritory, winner.borders.BorderData);
}

/// The army that is left stands on the border with the enemy.
void store(const Side& side, int enemy)
{
    side.borders.BorderData = Borders::returnForcesFromWar(enemy, side.army, side.borders.BorderData);
    game.updateBordersDataAfterWar(side.country.PlayerID, side.borders.BorderData);
}

/// Has the enemy at hand, and tells whether there is a war to fight with it.
bool meet(int country, int enemy)
{
    game.getPlayingCountryDataY(enemy);
    game.getPlayerRelationDataY(enemy);
    game.getBordersDataY(enemy);
    return game.CheckActivePlayer[country] == 1 && game.db->countTotalWarNews(country, enemy) == 0 &&
           game.relationsX.Data && game.relationsY.Data && game.bordersX.BorderData && game.bordersY.BorderData;
}

/// The defender fights with its army on the border. An invasion from the sea, or an enemy at a border without troops,
/// meets all that it has at home.
War::Report TotalWarSent(int attackerID, int enemy, bool seaInvasion)
{
    Side attacker{game.X, armyOnBorder(game.X, game.bordersX, enemy), game.relationsX, game.bordersX};
    Side defender{game.Y, armyOnBorder(game.Y, game.bordersY, attackerID), game.relationsY, game.bordersY};
    CountryBlock idle{};  // what stands on the border and does not fight
    if (seaInvasion || defender.army.Troops == 0) {
        moveArmy(defender.army, idle);
        moveArmy(defender.country, defender.army);
    }
    const FullScaleWar war = WarAttackByUnit::FullScaleAttack(
        Map::CountryLandMassX(attackerID), Map::CountryLandMassY(enemy), attacker.army, defender.army, seaInvasion);
    const War::Report report = War::reportOf(seaInvasion ? kSeaInvasion : kLandWar, attacker.army, defender.army, war);
    bringResult(attacker, war.attacker);
    bringResult(defender, war.defender);
    if (seaInvasion) moveArmy(defender.army, defender.country);

    if (war.grade == FullScaleWar::kArmyBroken) {
        conquer(war.won ? attacker : defender, war.won ? defender : attacker);
    } else if (war.attackerBlockaded || war.defenderBlockaded) {
        War::blockade(war.attackerBlockaded ? attackerID : enemy);
    }
    game.updatePlayerCountryDataX();
    game.updatePlayerCountryDataY();
    moveArmy(idle, defender.army);
    store(attacker, enemy);
    store(defender, attackerID);
    War::tellNews(report);
    return report;
}

}  // namespace

std::vector<War::Report> War::fightWars(int country, std::span<const Front> fronts)
{
    // Once for all fronts: land that is taken this month does not yet count as land to defend.
    game.getPlayingCountryDataX(country);
    game.getPlayerRelationDataX(country);
    game.getBordersData(country);

    std::vector<Report> reports;
    for (const auto& [enemy, overseas] : fronts) {
        if (meet(country, enemy)) reports.push_back(TotalWarSent(country, enemy, overseas));
    }
    return reports;
}
