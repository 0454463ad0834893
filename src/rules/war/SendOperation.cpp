/*
 * Runs one war operation on the shared game state and stores the result. WarOP computes the
 * outcome, report copies it into X, Y and the fields for losses, and then war, blockade and blame
 * are worked in before the two countries and their relations are stored. Each step reads what the
 * one before left in the state, so their order has to hold.
 */
#include "rules/war/SendOperation.h"

#include "rules/war/War.h"
#include "state/RelationsValue.h"
#include "state/WarOperationCode.h"
#include "world/CountryQueries.h"
#include "world/TargetChoice.h"

#include <array>

using namespace RelationsValue;
using namespace WarOperationCode;

namespace {

CV_Handler& game = *CV_Handler::Instance;

// Ties one kind of unit to the two fields that report its losses, so that reportLosses can treat
// all kinds alike; a new kind needs one more row in kLosses.
struct Losses {
    int CountryBlock::*units;
    int WarValues::*lostX;
    int WarValues::*lostY;
};

constexpr auto kLosses = std::to_array<Losses>({
    {&CountryBlock::APCs, &WarValues::APCsLostX, &WarValues::APCsLostY},
    {&CountryBlock::Tanks, &WarValues::TanksLostX, &WarValues::TanksLostY},
    {&CountryBlock::Robots, &WarValues::RobotsLostX, &WarValues::RobotsLostY},
    {&CountryBlock::Artillery, &WarValues::ArtilleryLostX, &WarValues::ArtilleryLostY},
    {&CountryBlock::AntiAir, &WarValues::AntiAirLostX, &WarValues::AntiAirLostY},
    {&CountryBlock::Helicopters, &WarValues::HelicoptersLostX, &WarValues::HelicoptersLostY},
    {&CountryBlock::UAVs, &WarValues::UAVsLostX, &WarValues::UAVsLostY},
    {&CountryBlock::Jets, &WarValues::JetsLostX, &WarValues::JetsLostY},
    {&CountryBlock::Ships, &WarValues::ShipsLostX, &WarValues::ShipsLostY},
    {&CountryBlock::Submarines, &WarValues::SubmarinesLostX, &WarValues::SubmarinesLostY},
    {&CountryBlock::AircraftCarriers, &WarValues::AircraftCarriersLostX, &WarValues::AircraftCarriersLostY},
});

// Adding both means that a soldier who moves between troops and reserves is not counted as lost.
std::int64_t soldiers(const CountryBlock& country) { return country.Troops + country.Reserves; }

bool meetsAntiAir(int mission)
{
    // The bombing missions are tested as a range, so their codes have to stay together with no
    // other mission in between.
    return (mission >= kBombForces && mission <= kBombWeaponProgrammes) || mission == kSeekAndDestroy ||
           mission == kSwarmOfDrones;
}

/// What only a target can lose.
void reportDamage(const CountryBlock& before, const Battle& battle)
{
    // Y must already hold the defender as the battle left it, which is why report replaces it
    // before calling this.
    const CountryBlock& after = game.Y;
    const int mission = game.selectedMission;
    game.MoneyLostY = before.Money - after.Money;
    game.CiviliansLostY = static_cast<int>(before.Civilians - after.Civilians);
    game.BallisticMissilesLostY = before.BallisticMissiles - after.BallisticMissiles;
    // Only the stealth attack reports its damage here. Those spent on incoming missiles go to
    // HowManyAntiBallisticMissilesUsed instead.
    game.AntiBallisticMissilesLostY =
        mission == kStealthAttack ? before.AntiBallisticMissiles - after.AntiBallisticMissiles : 0;
    // After a cyber attack this field carries the levels lost by whichever technology was hit, so
    // it can be read only together with the mission.
    game.IndustryLostY =
        mission == kCyberAttack ? static_cast<int>(battle.levelsLost) : before.TechIndustry - after.TechIndustry;
    game.MilitaryIndustryLostY = before.TechMilitaryIndustry - after.TechMilitaryIndustry;
    game.BanksLostY = after.TechBanks < before.TechBanks;
    game.NuclearLostY = after.TechNuclearWarHead < before.TechNuclearWarHead;
    game.BiologicalLostY = after.TechBiologicalWarHead < before.TechBiologicalWarHead;
    game.ChemicalLostY = after.TechChemicalWarHead < before.TechChemicalWarHead;
}

void report(const WarOutcome& outcome)
{
    // These have to be copies, as X and Y are overwritten just below and the losses are the
    // difference between before and after.
    const CountryBlock x = game.X;
    const CountryBlock y = game.Y;
    const Battle& battle = outcome.battle;
    game.X = battle.attacker;
    game.Y = battle.defender;
    War::reportLosses(x, game.X, y, game.Y);
    reportDamage(y, battle);
    // A fight with rebels leaves the defender's block unchanged, so reportLosses finds no loss
    // there. The rebels killed replace that figure, which works only after it has been written.
    if (game.selectedMission == kRebelsAttack) game.TroopsLostY = battle.rebels.killed;
    game.RebelsLeaving = static_cast<int>(battle.rebels.leaving);
    game.RebelsJoin = static_cast<int>(battle.rebels.joining);

    game.attackerID = x.PlayerID;
    game.defenderID = game.targetCountry;
    game.ChanceForWar = outcome.ChanceForWar;
    game.WarStatus = outcome.WarStatus;
    game.WarWin = battle.won;
    game.RandomWin = battle.draw;
    game.AntiAirRange = meetsAntiAir(game.selectedMission) ? static_cast<int>(battle.defence) : 0;
    game.RandomIndustrialTarget = battle.target;
    game.BlockadeX = game.TechnologyType = game.RandomChanceForDecreaseRelations = game.SuperPowerSelect = 0;
    game.BlockadeY = battle.blockade;

    game.BallisticWarHead = battle.missiles.warhead;
    game.InterceptedByLasers = static_cast<int>(battle.missiles.intercepted);
    game.HowManyBallisticMissilesLaunched = static_cast<int>(battle.missiles.flown);
    game.HowManyAntiBallisticMissilesUsed = static_cast<int>(battle.missiles.stopped);
    game.HowManyBallisticMissilesHit = static_cast<int>(battle.missiles.hits);
}

void blockade(int country)
{
    game.getBlockadeDataOpen();
    game.BlockadeCountry[country] = 1;
    game.updateBlockadeData();
}

/// The target declares war on the country that it blames. Both rows of the target are changed, as it is stored later.
void blameAnother()
{
    const int target = game.targetCountry;
    const int blamed = Map::selectRandomTargetCountry(game.X.PlayerID, 0, kMostHostile + 1, game.X.PlayerID, 1);
    // Without a country to blame only the flag is turned back; the losses and the score already in
    // the state stand.
    if (blamed < 1) {
        game.WarWin = 0;
        return;
    }
    game.targetCountryFrame = blamed;
    // Data was copied from ID before this call and is what sendOperation stores for the target, so
    // a war entered in ID alone would be missing there.
    game.relationsY.ID[blamed] = game.relationsY.Data[blamed] = kWar;
    game.getPlayerRelationDataZ(blamed);
    game.relationsZ.ID[target] = kWar;
    // The blamed country's own row is stored at once, because sendOperation stores only those of X
    // and Y afterwards.
    game.updatePlayerDiplomacyZ(RelationsFrom::ID);
}

}  // namespace

void War::reportLosses(const CountryBlock& xBefore, const CountryBlock& xAfter, const CountryBlock& yBefore,
                       const CountryBlock& yAfter)
{
    game.TroopsLostX = soldiers(xBefore) - soldiers(xAfter);
    game.TroopsLostY = soldiers(yBefore) - soldiers(yAfter);
    for (const Losses& losses : kLosses) {
        game.*losses.lostX = xBefore.*losses.units - xAfter.*losses.units;
        game.*losses.lostY = yBefore.*losses.units - yAfter.*losses.units;
    }
}

void War::sendOperation(int missiles)
{
    const int target = game.targetCountry;
    const int mission = game.selectedMission;
    report(WarOP({mission, game.borderAction, missiles, Map::CountryLandMassY(target)}, game.X, game.Y));

    if (game.WarStatus) {
        game.relationsX.ID[target] = kWar;
        game.relationsY.ID[game.X.PlayerID] = kWar;
    }
    // Has to follow the entries of war above, as the rows are stored from Data.
    game.relationsX.Data = game.relationsX.ID.copy();
    game.relationsY.Data = game.relationsY.ID.copy();

    if (game.BlockadeY) blockade(target);
    game.targetCountryFrame = 0;
    if (mission == kCommandoAttack && game.WarWin) blameAnother();

    game.updatePlayerCountryDataX();
    game.updatePlayerDiplomacyX(RelationsFrom::Data);
    // For rebels Y is the attacking country itself as it was before the fight, and storing it
    // would undo what was just stored for X.
    if (mission != kRebelsAttack) {
        game.updatePlayerCountryDataY();
        game.updatePlayerDiplomacyY(RelationsFrom::Data);
    }
}

// 49,999 dead give 1, 50,000 give 2 and 250,000 give 3. Zero also gives 1, so the result alone
// does not show that anybody died.
int War::outrage(int civilians) { return civilians < 50'000 ? 1 : civilians < 250'000 ? 2 : 3; }
