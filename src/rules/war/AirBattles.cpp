/*
 * Fights the battles in which aircraft attack: bombing raids, drone swarms, helicopter hunts and
 * jets against jets. Each battle works on copies of both countries, sets the two strengths, lets
 * `meet` find the band with its chance and losses, and lets `succeeds` draw against that chance.
 * `meet` has to come first, because the draw is compared with the chance it stores. The parameters
 * keep the numbers from before the battle, while the copies in `battle` shrink.
 */
#include "rules/WholePart.h"
#include "rules/war/Generals.h"
#include "rules/war/WarAttackByUnit.h"
#include "state/WarOperationCode.h"

#include <algorithm>
#include <array>
#include <cmath>
#include <utility>

using namespace Generals;
using namespace warfare;
using namespace WarOperationCode;
using enum Stronger;

namespace {

// Percent that a general adds to the strength of the anti-air. A general who is not in a table
// adds nothing.
constexpr auto kAirDefenceGenerals =
    std::to_array<GeneralBonus>({{kBrandt, 3}, {kDiallo, 3}, {kMwangi, 5}, {kFerrante, 5}});
// Bombers have one table for each kind of target, so the same general can be worth 10 percent
// against forces and nothing against cities, as `kBrandt` is.
constexpr auto kBombersOnForces =
    std::to_array<GeneralBonus>({{kBrandt, 10}, {kDiallo, 10}, {kCastell, 3}, {kRourke, 5}});
constexpr auto kBombersOnIndustry =
    std::to_array<GeneralBonus>({{kDiallo, 5}, {kThuy, 10}, {kCastell, 3}, {kRourke, 5}});
constexpr auto kBombersOnCities = std::to_array<GeneralBonus>({{kDiallo, 5}, {kCastell, 3}, {kRourke, 5}});
constexpr auto kBombersOnWeapons =
    std::to_array<GeneralBonus>({{kDiallo, 5}, {kCastell, 3}, {kMensah, 10}, {kRourke, 10}});
constexpr auto kDroneGenerals = std::to_array<GeneralBonus>({{kBatbayar, 10}, {kSantoro, 3}});
constexpr auto kHelicopterGenerals =
    std::to_array<GeneralBonus>({{kOkoro, 10}, {kLindqvist, 10}, {kKeola, 10}, {kFerrante, 3}});
constexpr auto kJetGenerals = std::to_array<GeneralBonus>({{kMwangi, 10}, {kCastell, 10}, {kDiallo, 5}, {kRourke, 5}});

// Losses: the attacker's jets, the defender's anti-air.
constexpr auto kBombing = std::to_array<Band>({
    {Attacker, 1, 50, 5, 7},
    {Attacker, 2, 75, 12, 4},
    {Attacker, 3, 90, 25, 3},
    {Defender, 1, 40, 4, 12},
    {Defender, 2, 30, 3, 16},
    {Defender, 3, 20, 2, 21},
    {OnlyAttacker, 0, 100, 0, 3},
});

// Losses: the attacker's drones.
constexpr auto kDrones = std::to_array<Band>({
    {Attacker, 1, 50, 5},
    {Attacker, 2, 75, 9},
    {Attacker, 3, 90, 12},
    {Defender, 1, 40, 4},
    {Defender, 2, 30, 3},
    {Defender, 3, 20, 2},
    {OnlyAttacker, 0, 100},
});

// Losses: the attacker's helicopters.
constexpr auto kHelicopters = std::to_array<Band>({
    {Attacker, 1, 50, 4},
    {Attacker, 2, 75, 12},
    {Attacker, 3, 90, 25},
    {Defender, 1, 40, 4},
    {Defender, 2, 20, 3},
    {Defender, 3, 10, 2},
    {Defender, 4, 0, 1},
    {OnlyAttacker, 0, 100},
});

// Losses: the jets of both.
constexpr auto kJetsAgainstJets = std::to_array<Band>({
    {Attacker, 1, 40, 7, 7},
    {Attacker, 2, 75, 12, 5},
    {Attacker, 3, 100, 18, 4},
    {Defender, 1, 30, 6, 8},
    {Defender, 2, 10, 5, 15},
    {Defender, 3, 0, 3, spareFew(25)},
    {OnlyAttacker, 0, 100},
});

// From this size on the anti-air is thinned out. Drones meet it at full strength in countries up
// to about a hundred times larger.
constexpr int kLargeForAircraft = 101'000, kLargeForDrones = 10'001'000;  // km²

/// Large countries are harder to cover.
std::int64_t airDefence(const CountryBlock& side, int landMass, int largeFrom)
{
    const std::int64_t full = strength(side.AntiAir, side.TechAntiAir, side.Generals, kAirDefenceGenerals);
    if (landMass < largeFrom) return full;
    // The fourth root of the thousands of km². At 101,000 km² it is about 3.17, so the defence
    // drops at once to less than a third; at 10,001,000 km² it is about 10.
    const auto thinning = static_cast<float>(std::pow(landMass / 1000, 0.25));
    // Rounds down, so a strength of 3 divided by 3.17 becomes 0, and `meet` then finds only the
    // attacker with any strength.
    return wholePart<std::int64_t>(static_cast<double>(full) / thinning);
}

// Raids on weapon programmes, and any other code, take the last table.
std::span<const GeneralBonus> bomberGenerals(int WarActionDo)
{
    switch (WarActionDo) {
    case kBombForces: return kBombersOnForces;
    case kBombIndustry: return kBombersOnIndustry;
    case kBombCities: return kBombersOnCities;
    default: return kBombersOnWeapons;
    }
}

// Troops are at risk by the strength of the raid, vehicles by the number of jets: 100 jets destroy
// 1 to 201 APCs and 1 to 101 tanks, as far as there are so many. Must run before the raid's own
// losses are taken, since it counts the jets in `battle`. A last single unit is spared.
std::int64_t bombForces(Battle& battle)
{
    CountryBlock& target = battle.defender;
    const std::int64_t jets = battle.attacker.Jets;
    std::int64_t destroyed = 0;
    if (target.Troops >= 2) destroyed += drawLoss(target.Troops, 8 * battle.attack);
    if (target.APCs >= 2) destroyed += drawLoss(target.APCs, 2 * jets);
    if (target.Tanks >= 2) destroyed += drawLoss(target.Tanks, jets);
    return destroyed;
}

/// The draw names the industry, the arms industry or the banks. Where there is none, the first that exists is hit.
std::int64_t bombIndustry(Battle& battle)
{
    CountryBlock& target = battle.defender;
    // Of 101 draws, 33 name the industry, 27 the arms industry and 41 the banks. The draw is kept
    // as it fell, even when something else is hit.
    battle.target = static_cast<int>(draw(1, 101));
    const std::array exists{target.TechIndustry >= 2, target.TechMilitaryIndustry >= 2, target.TechBanks >= 1};
    std::size_t hit = battle.target <= 33 ? 0 : battle.target <= 60 ? 1 : 2;
    // With no banks, a draw of 70 falls back to the industry if that has level 2 or more. If
    // nothing exists, `hit` becomes 3 and the raid destroys nothing.
    if (!exists[hit]) hit = static_cast<std::size_t>(std::ranges::find(exists, true) - exists.begin());
    switch (hit) {
    // Costs 1 to 11 levels, but no more than there are. Banks lose all their levels at once.
    case 0: return drawLoss(target.TechIndustry, std::min(target.TechIndustry, 10));
    case 1: return drawLoss(target.TechMilitaryIndustry, std::min(target.TechMilitaryIndustry, 10));
    case 2: return std::exchange(target.TechBanks, 0);
    default: return 0;
    }
}

// Wipes out one programme in a raid, the first that exists in the order nuclear, biological,
// chemical, and returns the level it had.
std::int64_t bombWeaponProgrammes(CountryBlock& target)
{
    for (int* programme : {&target.TechNuclearWarHead, &target.TechBiologicalWarHead, &target.TechChemicalWarHead}) {
        if (*programme >= 1) return std::exchange(*programme, 0);
    }
    return 0;
}

}  // namespace

Battle WarAttackByUnit::BombingRaid(int WarActionDo, int TargetCountryLandMass, const CountryBlock& attacker,
                                    const CountryBlock& defender)
{
    Battle battle{attacker, defender};
    battle.attack = strength(attacker.Jets, attacker.TechJets, attacker.Generals, bomberGenerals(WarActionDo));
    battle.defence = airDefence(defender, TargetCountryLandMass, kLargeForAircraft);
    const Band band = meet(kBombing, battle);

    std::int64_t destroyed = 0;
    // A chance of 0 cannot succeed, since the lowest draw is 1.
    if (succeeds(battle)) {
        if (WarActionDo == kBombForces) destroyed = bombForces(battle);
        if (WarActionDo == kBombIndustry) destroyed = bombIndustry(battle);
        // Up to 100 civilians for each jet, and one more. The product is taken in 64 bits, as it
        // may not fit an `int`.
        if (WarActionDo == kBombCities)
            destroyed = drawLoss(battle.defender.Civilians, std::int64_t{100} * attacker.Jets);
        if (WarActionDo == kBombWeaponProgrammes) destroyed = bombWeaponProgrammes(battle.defender);
    }
    // Jets are lost whether the raid succeeded or not, but only to a defender with anti-air. With
    // 100 jets and a part of 5, the cap is 20 and 1 to 21 are lost.
    if (defender.AntiAir >= 1) drawLoss(battle.attacker.Jets, atRisk(attacker.Jets, band.attackerLoss));
    // The band only decides whether anti-air is lost at all; how much depends on the jets that
    // survived the line above. With a least of 0, one gun falls even when no jet is left.
    if (atRisk(defender.AntiAir, band.defenderLoss) >= 1) {
        const std::int64_t antiAir = drawLoss(battle.defender.AntiAir, battle.attacker.Jets, 0);
        if (WarActionDo == kBombForces) destroyed += antiAir;
    }
    // The draw is checked again because a failed raid on forces can still have destroyed anti-air,
    // which does not make it a win.
    battle.won = battle.draw <= battle.chance && destroyed >= 1;
    return battle;
}

Battle WarAttackByUnit::SwarmOfAttackDrones(int TargetCountryLandMass, const CountryBlock& attacker,
                                            const CountryBlock& defender)
{
    // Drones can only destroy troops and APCs. The anti-air shoots some of them down but loses
    // nothing itself.
    Battle battle{attacker, defender};
    battle.attack = strength(attacker.UAVs, attacker.TechUAVs, attacker.Generals, kDroneGenerals);
    battle.defence = airDefence(defender, TargetCountryLandMass, kLargeForDrones);
    const Band band = meet(kDrones, battle);

    std::int64_t destroyed = 0;
    if (succeeds(battle)) {
        if (defender.Troops >= 2) destroyed += drawLoss(battle.defender.Troops, 2 * battle.attack);
        if (defender.APCs >= 2) destroyed += drawLoss(battle.defender.APCs, attacker.UAVs);
    }
    if (defender.AntiAir >= 1) drawLoss(battle.attacker.UAVs, atRisk(attacker.UAVs, band.attackerLoss));
    battle.won = destroyed >= 1;
    return battle;
}

Battle WarAttackByUnit::SeekAndDestroy(int TargetCountryLandMass, const CountryBlock& attacker,
                                       const CountryBlock& defender)
{
    Battle battle{attacker, defender};
    battle.attack = strength(attacker.Helicopters, attacker.TechHelicopters, attacker.Generals, kHelicopterGenerals);
    battle.defence = airDefence(defender, TargetCountryLandMass, kLargeForAircraft);
    const Band band = meet(kHelicopters, battle);

    const bool success = succeeds(battle);
    // No more helicopters are at risk than there are anti-air guns: of 100 with a part of 4, 25
    // would be, but 5 guns lower the cap to 5, and 1 to 6 are lost. A cap of 1 from the band costs
    // nothing.
    std::int64_t cap = atRisk(attacker.Helicopters, band.attackerLoss);
    if (cap >= 2) {
        if (defender.AntiAir >= 1) cap = std::min<std::int64_t>(cap, defender.AntiAir);
        drawLoss(battle.attacker.Helicopters, cap);
    }
    // Only the helicopters that came through do damage, so their losses must be taken first. If
    // none is left, a good draw still wins nothing.
    const std::int64_t left = battle.attacker.Helicopters;
    std::int64_t destroyed = 0;
    if (success && left >= 1) {
        CountryBlock& target = battle.defender;
        if (target.APCs >= 2) destroyed += drawLoss(target.APCs, 2 * left);
        if (target.Tanks >= 2) destroyed += drawLoss(target.Tanks, 2 * left);
        if (target.Artillery >= 2) destroyed += drawLoss(target.Artillery, left);
        if (target.Robots >= 2) destroyed += drawLoss(target.Robots, left);
    }
    battle.won = destroyed >= 1;
    return battle;
}

Battle WarAttackByUnit::Blackjack(const CountryBlock& attacker, const CountryBlock& defender)
{
    // Land mass plays no part here, as jets meet jets and no anti-air is involved. Both sides lose
    // jets whatever the draw, though a cap of 1 costs none. The prize is the defender's ballistic
    // missiles, and without any of them there is no victory.
    Battle battle{attacker, defender};
    battle.attack = strength(attacker.Jets, attacker.TechJets, attacker.Generals, kJetGenerals);
    battle.defence = strength(defender.Jets, defender.TechJets, defender.Generals, kJetGenerals);
    const Band band = meet(kJetsAgainstJets, battle);

    drawLoss(battle.attacker.Jets, atRisk(attacker.Jets, band.attackerLoss), 2);
    drawLoss(battle.defender.Jets, atRisk(defender.Jets, band.defenderLoss), 2);
    if (succeeds(battle)) {
        int& missiles = battle.defender.BallisticMissiles;
        // Fifty for each full hundred, so 250 missiles lose 100. Up to 100 missiles lose 10, or
        // all if there are fewer.
        battle.won = take(missiles, missiles > 100 ? missiles / 100 * 50 : 10) >= 1;
    }
    return battle;
}
