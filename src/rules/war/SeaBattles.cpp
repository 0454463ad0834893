/*
 * Settles battles between ships, submarines and whole fleets. Each one stores two strengths in the
 * Battle and has meet pick a Band from the table for that kind of fight, which then sets how much
 * each side can lose. The limits come from the counts before the battle, while the losses are
 * written to the copies inside the Battle. Success is settled after the losses, so a failed attack
 * costs vessels too. The two submarine attacks share one fight and differ in what the winner
 * destroys.
 */
#include "rules/war/Generals.h"
#include "rules/war/WarAttackByUnit.h"

#include <algorithm>
#include <array>
#include <cmath>

using namespace Generals;
using namespace warfare;
using enum Stronger;

namespace {

// Bonuses depend on the kind of battle as well as on the general: kRiis has 5 here, 3 in the
// submarine table and 10 in each table for fleets.
constexpr auto kNavalGenerals = std::to_array<GeneralBonus>({{kOkoro, 5}, {kRiis, 5}, {kQuispe, 10}, {kCostas, 10}});
constexpr auto kSubmarineGenerals = std::to_array<GeneralBonus>({{kRiis, 3}, {kCostas, 5}, {kNovak, 5}});
constexpr auto kFleetShipGenerals = std::to_array<GeneralBonus>({{kOkoro, 5}, {kQuispe, 5}, {kRiis, 10}, {kCostas, 3}});
constexpr auto kFleetSubmarineGenerals = std::to_array<GeneralBonus>({{kCostas, 5}, {kNovak, 5}, {kRiis, 10}});
constexpr auto kFleetCarrierGenerals = std::to_array<GeneralBonus>({{kRiis, 10}});

// Losses: the ships of both, the defender's troops.
constexpr auto kNaval = std::to_array<Band>({
    {Attacker, 1, 40, 4, 4, 6},
    {Attacker, 2, 75, 7, 4, 5},
    {Attacker, 3, 100, spareFew(15), 3, 4},
    {Defender, 1, 55, 3, 5, 9},
    {Defender, 2, 20, 4, spareFew(10), 15},
    {Defender, 3, 0, 1},
    {OnlyAttacker, 0, 100, 0, 0, 4},
});

// Losses: the submarines of both.
constexpr auto kSubmarines = std::to_array<Band>({
    {Attacker, 1, 40, 6, 6},
    {Attacker, 2, 75, 9, 4},
    {Attacker, 3, 100, spareFew(15), 3},
    {Attacker, 5, 100, 0, 2},
    {Defender, 1, 30, 5, 8},
    {Defender, 2, 10, 4, spareFew(15)},
    {Defender, 3, 0, 3, spareFew(25)},
    {Defender, 5, 0, 2},
    {OnlyAttacker, 0, 100},
});

// Losses: a plain n-th part of each kind of vessel on both sides; 0 for none.
constexpr auto kFleets = std::to_array<Band>({
    {Attacker, 1, 40, 5, 4},
    {Attacker, 2, 60, 15, 3},
    {Attacker, 3, 70, 50, 2},
    {Attacker, 4, 80, 100, 1},
    {Attacker, 5, 100, 250, 1},
    {Attacker, 11, 100, 0, 1},
    {Defender, 1, 35, 4, 5},
    {Defender, 2, 15, 3, 25},
    {Defender, 3, 0, 2, 70},
    {Defender, 5, 0, 1, 250},
    {Defender, 11, 0, 1, 0},
    {OnlyAttacker, 0, 100, 0, 1},
    {OnlyDefender, 0, 0, 1, 0},
});

/// Of one ship or submarine at risk exactly one is lost, without a draw.
void loseVessels(int& count, std::int64_t cap)
{
    if (cap == 1) {
        // The count is lowered without a test, so a cap of 1 must come with at least one vessel.
        --count;
    } else {
        drawLoss(count, cap);
    }
}

std::int64_t fleetStrength(const CountryBlock& side)
{
    // Strengths of 100 for ships, 50 for submarines and 4 for carriers come to 200 + 150 + 60 =
    // 410.
    return 2 * strength(side.Ships, side.TechShips, side.Generals, kFleetShipGenerals) +
           3 * strength(side.Submarines, side.TechSubmarines, side.Generals, kFleetSubmarineGenerals) +
           15 * strength(side.AircraftCarriers, side.TechAircraftCarriers, side.Generals, kFleetCarrierGenerals);
}

Battle fightUnderWater(const CountryBlock& attacker, const CountryBlock& defender)
{
    Battle battle{attacker, defender};
    battle.attack = strength(attacker.Submarines, attacker.TechSubmarines, attacker.Generals, kSubmarineGenerals);
    battle.defence = strength(defender.Submarines, defender.TechSubmarines, defender.Generals, kSubmarineGenerals);
    // The band is chosen from the battle itself, so both strengths have to be stored in it before
    // this call.
    const Band band = meet(kSubmarines, battle);
    loseVessels(battle.attacker.Submarines, atRisk(attacker.Submarines, band.attackerLoss));
    loseVessels(battle.defender.Submarines, atRisk(defender.Submarines, band.defenderLoss));
    battle.won = succeeds(battle);
    return battle;
}

}  // namespace

/// Ships fight ships and shell the troops ashore. Whether it counts as a success is drawn last; the dead stay dead.
Battle WarAttackByUnit::NavalAttack(const CountryBlock& attacker, const CountryBlock& defender)
{
    Battle battle{attacker, defender};
    battle.attack = strength(attacker.Ships, attacker.TechShips, attacker.Generals, kNavalGenerals);
    battle.defence = strength(defender.Ships, defender.TechShips, defender.Generals, kNavalGenerals);
    const Band band = meet(kNaval, battle);

    const std::int64_t troops = atRisk(defender.Troops, band.targetLoss);
    // The dead are limited by the troops at risk and by 50 for each point of attack: with 10,000
    // at risk and an attack of 30, the draw runs from 1 to 1,500. With fewer than two at risk
    // nobody dies.
    const std::int64_t killed =
        troops < 2 ? 0 : take(battle.defender.Troops, draw(1, std::min(troops, 50 * battle.attack)));
    loseVessels(battle.defender.Ships, atRisk(defender.Ships, band.defenderLoss));
    loseVessels(battle.attacker.Ships, atRisk(attacker.Ships, band.attackerLoss));
    // Success at sea is not enough; if no troops were killed, the attack counts as failed.
    battle.won = succeeds(battle) && killed >= 1;
    return battle;
}

/// Whole fleets. The attacker, far from home, counts a quarter.
Battle WarAttackByUnit::SeaPowerBattle(const CountryBlock& attacker, const CountryBlock& defender)
{
    Battle battle{attacker, defender};
    // A fleet strength of 410 attacks with 102.5, rounded to 102, while the defender keeps its
    // full figure.
    battle.attack = std::llrint(0.25F * static_cast<float>(fleetStrength(attacker)));
    battle.defence = fleetStrength(defender);
    const Band band = meet(kFleets, battle);

    for (const auto vessels : {&CountryBlock::Ships, &CountryBlock::Submarines, &CountryBlock::AircraftCarriers}) {
        // A part of zero means no losses, and the test also keeps it from being used as a divisor.
        // A part of 15 gives a limit of 2 for 30 ships and of 0 for 10.
        if (band.attackerLoss) drawLoss(battle.attacker.*vessels, attacker.*vessels / band.attackerLoss);
        if (band.defenderLoss) drawLoss(battle.defender.*vessels, defender.*vessels / band.defenderLoss);
    }
    battle.won = succeeds(battle);
    // Looks at the fleets as the losses left them, so it has to follow the loop.
    battle.blockade = battle.won && blockades(battle.attacker, battle.defender);
    return battle;
}

/// Each submarine that is left can fire ten missiles at the anti-ballistic missiles.
Battle WarAttackByUnit::StealthAttack(const CountryBlock& attacker, const CountryBlock& defender)
{
    Battle battle = fightUnderWater(attacker, defender);
    const std::int64_t submarines = battle.attacker.Submarines;
    // The order of the tests matters: with no submarine left the draw would run from 1 to 0. Three
    // that are left can destroy up to 30 missiles, and unless at least one is destroyed the
    // victory below the surface counts as a failure.
    battle.won =
        battle.won && submarines >= 1 && take(battle.defender.AntiBallisticMissiles, draw(1, 10 * submarines)) >= 1;
    return battle;
}

/// The prize is up to three aircraft carriers, or all of them.
Battle WarAttackByUnit::SubmarinesAttack(const CountryBlock& attacker, const CountryBlock& defender)
{
    Battle battle = fightUnderWater(attacker, defender);
    int& carriers = battle.defender.AircraftCarriers;
    if (battle.won && carriers >= 1) {
        const std::int64_t sunk = draw(0, 3);
        // A drawn 0 stands for all the carriers. If the defender has none, nothing is drawn and
        // the victory stands.
        take(carriers, sunk == 0 ? carriers : sunk);
    }
    return battle;
}
