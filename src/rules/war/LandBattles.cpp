/*
 * Fights the battles on the ground: artillery, commandos, sabotage of ships, uprisings and the
 * clash of whole armies. Each computes two strengths, takes its band from `meet`, applies losses
 * to the copies in `battle` and draws for success. Losses do not depend on that draw, so a failed
 * attack still costs both sides. What the loss columns of a band mean differs from table to table,
 * as a share, a number or a percentage.
 */
#include "rules/war/Generals.h"
#include "rules/war/WarAttackByUnit.h"

#include <algorithm>
#include <array>

using namespace Generals;
using namespace warfare;
using enum Stronger;

namespace {

// Percent by general. Artillery has a single table for both sides, so the defender's general
// counts as well.
constexpr auto kArtilleryGenerals =
    std::to_array<GeneralBonus>({{kAdeyi, 3}, {kDorji, 3}, {kThuy, 3}, {kBatbayar, 3}, {kNakai, 10}, {kAzari, 10}});
// clang-format off
constexpr auto kCommandoGenerals = std::to_array<GeneralBonus>({
    {kMwangi, 3}, {kAzari, 3}, {kNovak, 3}, {kKeola, 3}, {kAdeyi, 5},
    {kKowal, 5}, {kHolm, 5}, {kSantoro, 10}, {kLarsen, 10}});
// The same generals as for commandos, with other weights: here `kHolm` and `kNovak` bring 10
// percent.
constexpr auto kDeepSeaGenerals = std::to_array<GeneralBonus>({
    {kMwangi, 3}, {kAzari, 3}, {kKeola, 3}, {kAdeyi, 5}, {kKowal, 5},
    {kSantoro, 5}, {kLarsen, 5}, {kHolm, 10}, {kNovak, 10}});
// Helps only the army; the rebels fight without a general.
constexpr auto kUprisingGenerals = std::to_array<GeneralBonus>({
    {kMwangi, 3}, {kAzari, 3}, {kNovak, 3}, {kKeola, 3}, {kHolm, 5},
    {kSantoro, 5}, {kLarsen, 5}, {kAdeyi, 10}, {kKowal, 10}});
constexpr auto kTroopGenerals = std::to_array<GeneralBonus>({
    {kAdeyi, 5}, {kKowal, 5}, {kHolm, 5}, {kSantoro, 5}, {kLarsen, 5},
    {kMwangi, 3}, {kAzari, 3}, {kNovak, 3}, {kKeola, 3}});
// clang-format on
constexpr auto kAPCGenerals =
    std::to_array<GeneralBonus>({{kDorji, 5}, {kThuy, 5}, {kMensah, 5}, {kQuispe, 3}, {kLindqvist, 3}});
// A general can stand in several of these tables and then strengthens each kind of unit
// separately: `kLindqvist` adds 5 percent to tanks and 3 to APCs.
constexpr auto kTankGenerals = std::to_array<GeneralBonus>({{kBrandt, 5}, {kLindqvist, 5}, {kNakai, 3}, {kRourke, 3}});
constexpr auto kRobotGenerals =
    std::to_array<GeneralBonus>({{kCastell, 5}, {kKeola, 5}, {kLarsen, 5}, {kKowal, 3}, {kHolm, 3}, {kMensah, 3}});

// Losses: the artillery of both, the defender's troops or reserves.
constexpr auto kArtillery = std::to_array<Band>({
    {Attacker, 1, 40, 7, 7, 14},
    {Attacker, 2, 75, 12, 5, 11},
    {Attacker, 3, 100, spareFew(25), 4, 9},
    {Defender, 1, 55, 6, 8, 18},
    {Defender, 2, 20, 5, 15, 30},
    {Defender, 3, 0, 4, spareFew(30), spareFew(300)},
    {OnlyAttacker, 0, 100, 0, 0, 1000},
});

// Losses: the most commandos, and the defenders at risk, whatever the numbers on both sides.
constexpr auto kCommandos = std::to_array<Band>({
    {Attacker, 1, 40, 31, 25},
    {Attacker, 2, 75, 21, 40},
    {Attacker, 3, 100, 6, 50},
    {Attacker, 5, 100, 0, 50},
    {Defender, 1, 30, 36, 15},
    {Defender, 2, 10, 46, 7},
    {Defender, 3, 0, 51, 3},
    {Defender, 5, 0, 51, 0},
    {OnlyAttacker, 0, 100},
});

// Losses: at most so many percent of the troops and of the rebels in the fight.
constexpr auto kUprising = std::to_array<Band>({
    {Attacker, 1, 55, 31, 26},
    {Attacker, 2, 85, 21, 41},
    {Attacker, 3, 100, 6, 51},
    {Attacker, 5, 100, 3, 51},
    {Defender, 1, 45, 36, 16},
    {Defender, 2, 15, 46, 8},
    {Defender, 3, 0, 51, 6},
    {Defender, 5, 0, 51, 3},
    {OnlyAttacker, 0, 100},
});
// Has to be `std::int64_t` like the counts it is compared with, or `std::min` does not compile.
constexpr std::int64_t kMostInUprising = 20'000;  // troops, and rebels

// Losses: each kind of unit on both sides.
constexpr auto kLandPower = std::to_array<Band>({
    {Attacker, 1, 40, 5, 4},
    {Attacker, 2, 60, 12, 3},
    {Attacker, 3, 70, 35, 2},
    {Attacker, 4, 80, 75, 1},
    {Attacker, 5, 100, 125, 1},
    {Attacker, 11, 100, 1000, 1},
    {Defender, 1, 35, 4, 5},
    {Defender, 2, 15, 3, 11},
    {Defender, 3, 0, 2, 35},
    {Defender, 4, 0, 2, 75},
    {Defender, 5, 0, 1, 125},
    {Defender, 11, 0, 1, 1000},
    {OnlyAttacker, 0, 100, 1000, 1},
    {OnlyDefender, 0, 0, 1, 1000},
    {Neither, 0, 0, 1, 1},
});

// One tank weighs as much as 13 soldiers of the same level. 1,000 troops at level 10 make 10,000,
// and 100 tanks at level 10 add 13,000. Units without technology add nothing.
std::int64_t armyStrength(const CountryBlock& side)
{
    return strength(side.Troops, side.TechTroops, side.Generals, kTroopGenerals) +
           4 * strength(side.APCs, side.TechAPCs, side.Generals, kAPCGenerals) +
           13 * strength(side.Tanks, side.TechTanks, side.Generals, kTankGenerals) +
           30 * strength(side.Robots, side.TechRobots, side.Generals, kRobotGenerals);
}

/// Fifty commandos go, so only their training tells; a country with fewer troops than `least` has none.
std::int64_t commandoStrength(const CountryBlock& side, std::int64_t least, std::span<const GeneralBonus> bonuses)
{
    // Level 20 against level 10 gives 1,000 against 500 and so ratio 2, however large the armies
    // are.
    return side.Troops < least ? 0 : strength(50, side.TechTroops, side.Generals, bonuses);
}

Battle sendCommandos(const CountryBlock& attacker, const CountryBlock& defender, std::int64_t least,
                     std::span<const GeneralBonus> bonuses)
{
    Battle battle{attacker, defender};
    battle.attack = commandoStrength(attacker, least, bonuses);
    battle.defence = commandoStrength(defender, least, bonuses);
    const Band band = meet(kCommandos, battle);
    // `drawLoss` draws up to one more than its cap, so taking one off makes the table's number the
    // true maximum: 31 means 1 to 31. A 0 becomes -1 and costs nothing.
    drawLoss(battle.attacker.Troops, band.attackerLoss - 1);
    // Here the number is the cap itself, so 25 means 1 to 26 defenders.
    drawLoss(battle.defender.Troops, band.defenderLoss, 2);
    battle.won = succeeds(battle);
    return battle;
}

}  // namespace

/// The shells go where the army stands: on the reserves when they are more than three times the troops.
Battle WarAttackByUnit::ArtilleryBarrage(const CountryBlock& attacker, const CountryBlock& defender)
{
    Battle battle{attacker, defender};
    battle.attack = strength(attacker.Artillery, attacker.TechArtillery, attacker.Generals, kArtilleryGenerals);
    battle.defence = strength(defender.Artillery, defender.TechArtillery, defender.Generals, kArtilleryGenerals);
    const Band band = meet(kArtillery, battle);

    // With 1,000 troops, 3,000 reserves still leave the troops as the target, and 3,001 draw the
    // fire.
    const bool onTroops = defender.Troops > 0 && 3 * defender.Troops >= defender.Reserves;
    const std::int64_t target = onTroops ? defender.Troops : defender.Reserves;
    // The band's share is limited by the firepower. Of 14,000 troops a part of 14 puts 1,000 at
    // risk, but a strength of 200 lowers that to 800.
    const std::int64_t cap = std::min(atRisk(target, band.targetLoss), 4 * battle.attack);
    const std::int64_t killed =
        onTroops ? drawLoss(battle.defender.Troops, cap, 2) : drawLoss(battle.defender.Reserves, cap, 2);
    drawLoss(battle.defender.Artillery, atRisk(defender.Artillery, band.defenderLoss), 2);
    drawLoss(battle.attacker.Artillery, atRisk(attacker.Artillery, band.attackerLoss), 2);
    // Shells kill even when the draw fails, so victory needs both a good draw and at least one
    // dead.
    battle.won = succeeds(battle) && killed >= 1;
    return battle;
}

Battle WarAttackByUnit::CommandoAttack(const CountryBlock& attacker, const CountryBlock& defender)
{
    return sendCommandos(attacker, defender, 51, kCommandoGenerals);
}

Battle WarAttackByUnit::DeepSea(const CountryBlock& attacker, const CountryBlock& defender)
{
    Battle battle = sendCommandos(attacker, defender, 50, kDeepSeaGenerals);
    // Ships are drawn for only after a success. It sinks 1 to 4, at most all there are, and a
    // country without ships cannot be beaten this way.
    battle.won = battle.won && take(battle.defender.Ships, draw(1, 4)) >= 1;
    return battle;
}

Battle WarAttackByUnit::RebelsAttack(const CountryBlock& country)
{
    // The country fights itself: the army is the attacker and the rebels are the defence. Only the
    // attacker's copy is updated and holds the result; the defender's stays as it was before.
    Battle battle{country, country};
    CountryBlock& after = battle.attacker;
    const std::int64_t troops = std::min(country.Troops, kMostInUprising);
    const std::int64_t rebels = std::min(country.Rebels, kMostInUprising);
    // An army at level 20 with a draw of 6 meets rebels at level 14. Below level 16 the rebels
    // always have level 1.
    const std::int64_t levelsBehind = draw(1, 16);  // the rebels' arms, once the army's are at level 16
    const std::int64_t rebelTechnology =
        country.TechTroops < 16 ? 1 : std::max<std::int64_t>(country.TechTroops - levelsBehind, 1);
    battle.attack = strength(troops, country.TechTroops, country.Generals, kUprisingGenerals);
    battle.defence = strength(rebels, rebelTechnology, 0, {});
    const Band band = meet(kUprising, battle);

    // A percentage of those in the fight, not of the whole army: a draw of 10 with 20,000 troops
    // costs 2,000.
    if (band.attackerLoss) after.Troops -= draw(1, band.attackerLoss) * troops / 100;
    if (band.defenderLoss) battle.rebels.killed = draw(1, band.defenderLoss) * rebels / 100;
    after.Rebels -= battle.rebels.killed;
    battle.won = succeeds(battle);
    // The dead are already taken off, so no more rebels can leave than are still alive. After a
    // defeat civilians join instead, at most as many as there are.
    if (battle.won) {
        battle.rebels.leaving = std::min(after.Rebels, draw(1, 2'500'001));
    } else {
        battle.rebels.joining = std::min(after.Civilians, draw(1, 100'001));
    }
    // One of the two numbers is 0. What the rebels gain the civilians lose, and the other way
    // round.
    after.Rebels += battle.rebels.joining - battle.rebels.leaving;
    after.Civilians += battle.rebels.leaving - battle.rebels.joining;
    return battle;
}

Battle WarAttackByUnit::LandPowerBattle(const CountryBlock& attacker, const CountryBlock& defender)
{
    Battle battle{attacker, defender};
    battle.attack = armyStrength(attacker);
    battle.defence = armyStrength(defender);
    // This table has a band for every outcome, so even two armies without any strength lose units.
    const Band band = meet(kLandPower, battle);
    // Applies the same parts to each kind of unit, counted from before the battle. With a part of
    // 12, 24 units give a cap of 2 and lose 1 to 3, 13 give a cap of 1 and lose none, yet 12 are
    // all at risk.
    const auto loseBoth = [&](auto units) {
        drawLoss(battle.attacker.*units, atRisk(attacker.*units, band.attackerLoss), 2);
        drawLoss(battle.defender.*units, atRisk(defender.*units, band.defenderLoss), 2);
    };
    loseBoth(&CountryBlock::Troops);
    loseBoth(&CountryBlock::APCs);
    loseBoth(&CountryBlock::Tanks);
    loseBoth(&CountryBlock::Robots);
    battle.won = succeeds(battle);
    return battle;
}
