/*
 * Plays a whole war as a chain of battles in which each one starts with what the last left over.
 * In every round the attacker strikes first and the weakened defender strikes back. A single land
 * battle then decides the war, and the difference in losses or a broken army gives the grade.
 */
#include "rules/war/WarAttackByUnit.h"
#include "state/WarOperationCode.h"

#include <algorithm>
#include <array>

using namespace WarAttackByUnit;

namespace {

constexpr std::int64_t kTroopsOfBrokenArmy = 10'000;
constexpr std::int64_t kReservesOfBrokenArmy = 100'000;  // with more the country can go on

/// Grade 1 for no more losses than the other side, one more for each of these that the difference passes.
constexpr std::array<std::int64_t, 8> kExcessLosses{0, 5'000, 10'000, 20'000, 35'000, 50'000, 75'000, 100'000};

// Grades run from 1 to 9. An excess of 12,000 passes 0, 5,000 and 10,000 and gives 4.
int gradeLosses(std::int64_t excess)
{
    return 1 + static_cast<int>(std::ranges::count_if(kExcessLosses, [=](auto limit) { return excess > limit; }));
}

int gradeBrokenArmy(const CountryBlock& side)
{
    return side.Reserves <= kReservesOfBrokenArmy ? FullScaleWar::kArmyBroken : 0;
}

}  // namespace

FullScaleWar WarAttackByUnit::FullScaleAttack(int AttackerCountryLandMass, int TargetCountryLandMass,
                                              const CountryBlock& attacker, const CountryBlock& defender,
                                              bool seaInvasion)
{
    FullScaleWar war{attacker, defender};
    CountryBlock& x = war.attacker;
    CountryBlock& y = war.defender;
    // Anti-air and helicopters stay out of a sea invasion, and jets go only as far as the carriers
    // can take them. With 40 jets and room for 30, 10 stay at home.
    if (seaInvasion) {
        x.AntiAir = x.Helicopters = 0;
        x.Jets = static_cast<int>(std::min<std::int64_t>(x.Jets, warfare::carrierCapacity(x, 10)));
    }
    // Counted before the battles, while the difference is not yet mixed with losses.
    const int jetsLeftAtHome = attacker.Jets - x.Jets;

    // Each battle gets the land mass of the country under attack, and its result replaces both
    // sides before the answer is fought.
    const auto exchange = [&](auto battle) {
        const auto attack = [&battle](int landMass, CountryBlock& from, CountryBlock& to) {
            const Battle after = battle(landMass, from, to);
            from = after.attacker;
            to = after.defender;
        };
        attack(TargetCountryLandMass, x, y);
        attack(AttackerCountryLandMass, y, x);
    };
    using Side = const CountryBlock&;
    exchange([](int land, Side from, Side to) { return BombingRaid(WarOperationCode::kBombForces, land, from, to); });
    exchange(SeekAndDestroy);
    exchange([](int, Side from, Side to) { return ArtilleryBarrage(from, to); });
    exchange([](int, Side from, Side to) { return SubmarinesAttack(from, to); });
    exchange([](int, Side from, Side to) { return NavalAttack(from, to); });
    war.attackerBlockaded = warfare::blockades(y, x);
    war.defenderBlockaded = warfare::blockades(x, y);

    const Battle onLand = LandPowerBattle(x, y);
    x = onLand.attacker;
    y = onLand.defender;
    war.won = onLand.won && x.Troops >= 1;  // tanks alone hold no ground

    // What stayed at home comes back untouched; the jets that flew return less their losses.
    if (seaInvasion) {
        x.AntiAir = attacker.AntiAir;
        x.Helicopters = attacker.Helicopters;
        x.Jets += jetsLeftAtHome;
    }

    // Positive when the defender lost more soldiers than the attacker.
    const std::int64_t excess = (defender.soldiers() - y.soldiers()) - (attacker.soldiers() - x.soldiers());
    if (war.won) {
        war.grade = y.Troops <= kTroopsOfBrokenArmy ? gradeBrokenArmy(y) : gradeLosses(excess);
    } else if (!onLand.won && y.Troops >= 1) {  // who wins the battle never falls by it
        // A defender's victory is graded with the sign turned round. A sea invasion that ends with
        // a broken force gets no grade here, as the attacker's country is not overrun by it.
        if (x.Troops > kTroopsOfBrokenArmy) {
            war.grade = gradeLosses(-excess);
        } else if (!seaInvasion) {
            war.grade = gradeBrokenArmy(x);
        }
    }
    return war;
}
