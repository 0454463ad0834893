/*
 * Turns what a battle left behind into figures for a report, by subtracting the countries as they
 * came out from the same countries as they went in. Both `reportOf` begin with `lossesOf`, for
 * what either side can lose. The one for an operation then calls `addDamage` for the target alone
 * and copies missiles, rebels and the chance of war from the outcome, while the one for a month of
 * war adds only blockades, victory and grade.
 */
#include "rules/war/WarReport.h"

#include "state/WarOperationCode.h"

using namespace WarOperationCode;
using War::Report;

namespace {

// A loss is before minus after, so 120 tanks that became 95 are reported as 25, and a stock that
// grew would come out negative.
Report lossesOf(int mission, const CountryBlock& xBefore, const CountryBlock& xAfter, const CountryBlock& yBefore,
                const CountryBlock& yAfter)
{
    Report report{.selectedMission = mission, .attackerID = xBefore.PlayerID, .defenderID = yBefore.PlayerID};
    report.TroopsLostX = xBefore.soldiers() - xAfter.soldiers();
    report.TroopsLostY = yBefore.soldiers() - yAfter.soldiers();
    // `stock` and both report fields are member pointers, so a further kind of weapon needs a line
    // in `kLosses` and its two fields, but no code here.
    for (const auto& [kind, lostX, lostY] : War::kLosses) {
        const auto stock = Units::kAll[kind].stock;
        report.*lostX = xBefore.*stock - xAfter.*stock;
        report.*lostY = yBefore.*stock - yAfter.*stock;
    }
    return report;
}

/// What only a target can lose.
void addDamage(Report& report, const CountryBlock& before, const Battle& battle)
{
    const CountryBlock& after = battle.defender;
    const int mission = report.selectedMission;
    report.MoneyLostY = before.Money - after.Money;
    report.CiviliansLostY = static_cast<int>(before.Civilians - after.Civilians);
    report.BallisticMissilesLostY = before.BallisticMissiles - after.BallisticMissiles;
    // For other missions the figure stays 0, whatever became of the stock.
    report.AntiBallisticMissilesLostY =
        mission == kStealthAttack ? before.AntiBallisticMissiles - after.AntiBallisticMissiles : 0;
    // A cyber attack brings its own count of levels, so the industry level is not compared for it.
    report.IndustryLostY =
        mission == kCyberAttack ? static_cast<int>(battle.levelsLost) : before.TechIndustry - after.TechIndustry;
    report.MilitaryIndustryLostY = before.TechMilitaryIndustry - after.TechMilitaryIndustry;
    // These four say only whether a level fell: from 3 to 1 gives 1, not 2.
    report.BanksLostY = after.TechBanks < before.TechBanks;
    report.NuclearLostY = after.TechNuclearWarHead < before.TechNuclearWarHead;
    report.BiologicalLostY = after.TechBiologicalWarHead < before.TechBiologicalWarHead;
    report.ChemicalLostY = after.TechChemicalWarHead < before.TechChemicalWarHead;
}

}  // namespace

Report War::reportOf(int mission, const CountryBlock& attacker, const CountryBlock& defender, const WarOutcome& outcome)
{
    const Battle& battle = outcome.battle;
    Report report = lossesOf(mission, attacker, battle.attacker, defender, battle.defender);
    addDamage(report, defender, battle);
    // The defender of a battle against rebels is the country as it was, so the subtraction says
    // nothing about them. This has to follow `lossesOf`, whose figure it replaces.
    if (mission == kRebelsAttack) report.TroopsLostY = battle.rebels.killed;
    report.RebelsLeaving = static_cast<int>(battle.rebels.leaving);
    report.RebelsJoin = static_cast<int>(battle.rebels.joining);

    report.ChanceForWar = outcome.ChanceForWar;
    report.WarStatus = outcome.WarStatus;
    report.WarWin = battle.won;
    report.RandomIndustrialTarget = battle.target;
    report.BlockadeY = battle.blockade;

    report.BallisticWarHead = battle.missiles.warhead;
    report.InterceptedByLasers = static_cast<int>(battle.missiles.intercepted);
    report.HowManyBallisticMissilesLaunched = static_cast<int>(battle.missiles.flown);
    report.HowManyAntiBallisticMissilesUsed = static_cast<int>(battle.missiles.stopped);
    report.HowManyBallisticMissilesHit = static_cast<int>(battle.missiles.hits);
    return report;
}

Report War::reportOf(int mission, const CountryBlock& attacker, const CountryBlock& defender,
                     const WarAttackByUnit::FullScaleWar& war)
{
    Report report = lossesOf(mission, attacker, war.attacker, defender, war.defender);
    report.BlockadeX = war.attackerBlockaded;
    report.BlockadeY = war.defenderBlockaded;
    report.WarWin = war.won;
    report.LevelWinning = war.grade;
    return report;
}
