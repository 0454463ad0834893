/*
 * Carries out war orders, sea invasions and blockades. For an operation, fight loads both
 * countries as X and Y, has the battle computed, copies the result back and stores it;
 * sendOperation then deals with what follows: marks, fallen countries, world opinion and news.
 * These later steps read X and Y as the battle left them, and the change in world opinion goes
 * into rows that fight has already stored.
 */
#include "actions/WarOperation.h"

#include "actions/Dealings.h"
#include "actions/Deployment.h"
#include "actions/Losing.h"
#include "actions/SetRelation.h"
#include "actions/WarNews.h"
#include "actions/WorldOpinion.h"
#include "rules/war/Operations.h"
#include "state/CV_Handler.h"
#include "state/Database.h"
#include "state/RelationsValue.h"
#include "state/WarOperationCode.h"
#include "world/CountryQueries.h"
#include "world/TargetChoice.h"

using namespace RelationsValue;
using namespace WarOperationCode;

namespace {

CV_Handler& game = *CV_Handler::Instance;

/// From so many dead civilians on the world thinks less of who killed them.
constexpr int massacre(War::Leader leader) { return leader == War::Leader::Person ? 10'000 : 1000; }

/// Without a common border, whatever flies starts from carriers.
bool fliesFromCarriers(const CountryBlock& country, int target)
{
    const RowOf<TblBorders> borders = game.db->getBorderDataByPlayerID(country.PlayerID);
    // Each country has a group of kGroup entries, and the first of the target's group tells
    // whether there is a border. A country without a row counts as having no neighbours.
    const bool neighbour = borders && borders->BorderData[target * TblBorders::kGroup] != 0;
    return !neighbour && War::hasCarriers(country);
}

/// The target declares war on another of its enemies, if it has one.
int blameAnother(int country, int target)
{
    const int blamed = Map::selectRandomTargetCountry(game.relationsY.Data, country, 0, kMostHostile + 1, country);
    if (blamed < 1) return 0;
    // Y's own copy has to change too, because fight stores it afterwards and would otherwise undo
    // the war that setRelation sets.
    game.relationsY.ID[blamed] = kWar;
    setRelation(target, blamed, kWar);
    return blamed;
}

/// The battle, and what it does to the two countries and to how they stand.
War::Report fight(int country, const War::Order& order)
{
    const auto [mission, target, missiles] = order;
    game.getPlayingCountryDataX(country);
    game.getPlayerRelationDataX(country);
    game.getPlayingCountryDataY(target);
    game.getPlayerRelationDataY(target);

    const int borderAction = fliesFromCarriers(game.X, target) ? WarOrder::kFromCarriers : 0;
    const WarOutcome outcome =
        War::WarOP({mission, borderAction, missiles, Map::CountryLandMassY(target)}, game.X, game.Y);
    War::Report report = War::reportOf(mission, game.X, game.Y, outcome);
    game.X = outcome.battle.attacker;
    game.Y = outcome.battle.defender;

    if (report.WarStatus) game.relationsX.ID[target] = game.relationsY.ID[country] = kWar;
    if (report.BlockadeY) War::blockade(target);
    if (mission == kCommandoAttack && report.WarWin) {
        report.targetCountryFrame = blameAnother(country, target);
        // A raid that found nobody to blame is turned into a failure here, before the news are
        // told.
        report.WarWin = report.targetCountryFrame > 0;
    }

    game.updatePlayerCountryDataX();
    game.updatePlayerDiplomacyX();
    // A country that fights its rebels is its own target. X and Y then hold the same country, and
    // storing Y would overwrite the result in X.
    if (mission != kRebelsAttack) {
        game.updatePlayerCountryDataY();
        game.updatePlayerDiplomacyY();
    }
    return report;
}

void tellOfWar(int country, int target) { Diplomacy::tellNews(country, target, Diplomacy::kDeclareWar); }

bool isOutrageous(int mission)
{
    return mission == kChemicalMissiles || mission == kBiologicalMissiles || mission == kNuclearMissiles ||
           mission == kBombCities;
}

/// How many levels others think less of a country that killed so many civilians.
int outrage(int civilians) { return civilians < 50'000 ? 1 : civilians < 250'000 ? 2 : 3; }

// This mark is what whyNotOrder looks for when it refuses a target that has already been hit.
void markAsAttacked(int country, int target)
{
    game.getWarOPData(country);
    game.WarCIDX[target] = 1;
    game.updateWarOPData();
}

}  // namespace

War::Report War::sendOperation(int country, const Order& order, Leader leader)
{
    const int target = order.target;
    const bool byPerson = leader == Leader::Person;
    const Report report = fight(country, order);
    if (byPerson) game.actualTurnNumber = game.X.TurnPass;
    if (!byPerson && report.targetCountryFrame > 0) tellOfWar(target, report.targetCountryFrame);
    if (target != country) markAsAttacked(country, target);

    if (report.CiviliansLostY > 0 && game.Y.Civilians == 0) Losing::updateLosing(target, kFallenInWar);
    // With 2000 dead, a computer player loses one level of goodwill and a person none. With 60,000
    // dead, either loses two.
    if (isOutrageous(order.mission) && report.CiviliansLostY >= massacre(leader)) {
        if (!byPerson && game.db->checkRelationsNews(country, target) == 0) tellOfWar(country, target);
        Diplomacy::lowerRelations(country, outrage(report.CiviliansLostY));
    }
    // A computer player's earlier attacks have to be counted before this one is added, or its
    // first attack would never be told.
    if (byPerson || game.db->countAttackNews(country, target) == 0) tellNews(report);
    return report;
}

void War::invadeFromSea(int country, int target)
{
    markAsAttacked(country, target);
    setSeaInvasion(country, target, true);
    setRelation(country, target, kWar);
}

void War::blockade(int country)
{
    // Loaded first so that the marks of other countries survive the update.
    game.getBlockadeDataOpen();
    game.BlockadeCountry[country] = 1;
    game.updateBlockadeData();
}
