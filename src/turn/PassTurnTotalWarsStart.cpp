#include "turn/PassTurnTotalWarsStart.h"

#include "actions/Losing.h"
#include "rules/war/SendOperation.h"
#include "rules/war/WarAttackByUnit.h"
#include "rules/war/WarNews.h"
#include "state/CV_Handler.h"
#include "state/Database.h"
#include "state/RelationsValue.h"
#include "state/WarOperationCode.h"
#include "turn/PassTurnFunctions.h"
#include "turn/Roll.h"
#include "world/BorderForces.h"
#include "world/Borders.h"
#include "world/CountryQueries.h"

#include <algorithm>
#include <vector>

using namespace WarOperationCode;
using RelationsValue::kWar;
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
    const int rebels = roll(15);
    const int loot = loser.Money / 100 < 8000 ? 5 * (loser.Money / 100) : roll(kMostLoot);
    winner.Civilians += loser.Civilians / 100 * (100 - rebels);
    winner.Rebels += loser.Civilians / 100 * rebels;
    winner.Money += loot;
    loser.Civilians = 0;
    loser.Money = 0;
}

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

    const int player = PassTurnFunctions::getHumanPlayerNumber();
    if (player == winnerID) {
        winner.country.Score += kScore;
    } else if (player == loserID) {
        loser.country.Score = std::max(loser.country.Score - kScore, 0);
    }
    winner.borders.BorderData =
        Borders::BordersOwnershipUpdate(loserID, lastTerritory, winner.borders.BorderData, game.checkBordersForActions);
}

void blockade(const FullScaleWar& war)
{
    if (!war.attackerBlockaded && !war.defenderBlockaded) return;
    game.getBlockadeDataOpen();
    game.BlockadeCountry[war.attackerBlockaded ? game.X.PlayerID : game.Y.PlayerID] = 1;
    game.updateBlockadeData();
}

/// The army that is left stands on the border with the enemy.
void store(const Side& side, int enemy)
{
    side.borders.BorderData = Borders::returnForcesFromWar(enemy, side.army, side.borders.BorderData);
    game.updateBordersDataAfterWar(side.country.PlayerID, side.borders.BorderData);
}

void reportWar(const FullScaleWar& war, bool seaInvasion)
{
    game.BlockadeX = war.attackerBlockaded;
    game.BlockadeY = war.defenderBlockaded;
    game.WarWin = war.won;
    game.LevelWinning = war.grade;
    game.addWarNews(game.X.PlayerID, game.Y.PlayerID, seaInvasion ? kSeaInvasion : kLandWar, game.WarWin, 0,
                    War::fullScaleNews());
}

/// One war of the month, of the country in the X slots. The defender fights with its army on the border. An invasion
/// from the sea, or an enemy at a border without troops, meets all that it has at home.
void TotalWarSent(int enemy, bool seaInvasion)
{
    const int attackerID = game.X.PlayerID;
    game.getPlayingCountryDataY(enemy);
    game.getPlayerRelationDataY(enemy);
    game.getBordersDataY(enemy);
    if (game.CheckActivePlayer[attackerID] != 1 || game.db->countTotalWarNews(attackerID, enemy) >= 1) return;
    if (!game.relationsX.Data || !game.relationsY.Data || !game.bordersX.BorderData || !game.bordersY.BorderData)
        return;

    Side attacker{game.X, armyOnBorder(game.X, game.bordersX, enemy), game.relationsX, game.bordersX};
    Side defender{game.Y, armyOnBorder(game.Y, game.bordersY, attackerID), game.relationsY, game.bordersY};
    CountryBlock idle{};  // what stands on the border and does not fight
    if (seaInvasion || defender.army.Troops == 0) {
        moveArmy(defender.army, idle);
        moveArmy(defender.country, defender.army);
    }
    const FullScaleWar war = WarAttackByUnit::FullScaleAttack(
        Map::CountryLandMassX(attackerID), Map::CountryLandMassY(enemy), attacker.army, defender.army, seaInvasion);
    War::reportLosses(attacker.army, war.attacker, defender.army, war.defender);
    bringResult(attacker, war.attacker);
    bringResult(defender, war.defender);
    if (seaInvasion) moveArmy(defender.army, defender.country);

    if (war.grade == FullScaleWar::kArmyBroken) {
        conquer(war.won ? attacker : defender, war.won ? defender : attacker);
    } else {
        blockade(war);
    }
    game.updatePlayerCountryDataX();
    game.updatePlayerCountryDataY();
    moveArmy(idle, defender.army);
    store(attacker, enemy);
    store(defender, attackerID);
    reportWar(war, seaInvasion);
}

}  // namespace

void PassTurnTotalWarsStart::run(int country)
{
    if (game.CheckActivePlayer[country] != 1) return;
    game.getPlayingCountryDataX(country);
    game.getPlayerRelationDataX(country);
    if (game.X.Civilians < 1 || Map::CountriesAtWarX() == 0) return;
    game.getBordersData(country);
    game.getSeaInvadeDataX(country);
    // Without an enemy at the border, a country fights overseas only when it does so in one place.
    if (Map::CountriesAtWarWithBorderX() == 0 && Map::CountriesAtWarWithSeaInvasionX() != 1) return;

    struct Enemy {
        int id;
        bool overseas;
    };
    std::vector<Enemy> enemies;
    for (int id = 1; id <= kCountries; ++id) {
        const bool overseas = game.InvadeCountryIDX[id] == 1;
        if (game.relationsX.ID[id] == kWar && (overseas || game.bordersX.BorderCountryID[id] == 1) &&
            game.bordersX.BTroopsCountry[id] >= 1) {
            enemies.push_back({id, overseas});
        }
    }
    for (const Enemy& enemy : enemies) TotalWarSent(enemy.id, enemy.overseas);
}
