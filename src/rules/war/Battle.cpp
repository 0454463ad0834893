/*
 * Holds the arithmetic that the battles share: strengths, the band they lead to, the units at risk
 * and the draw for success. A battle computes both strengths, calls `meet`, which stores the
 * chance, and then `succeeds`, which reads it.
 */
#include "rules/war/Battle.h"

#include "platform/Random.h"

#include <algorithm>
#include <cmath>
#include <cstdlib>

namespace warfare {

// The last matching band wins, so a table must list each side's bands by rising ratio. Strengths
// of 700 and 200 give ratio 3. Equal strengths count as the defender's advantage.
Band meet(std::span<const Band> bands, Battle& battle)
{
    const auto [weaker, stronger] = std::minmax(battle.attack, battle.defence);
    Band found{.stronger = Stronger::Neither, .ratio = 0, .chance = 0};
    if (weaker >= 1) {
        found.stronger = battle.attack > battle.defence ? Stronger::Attacker : Stronger::Defender;
        found.ratio = static_cast<int>(std::min<std::int64_t>(stronger / weaker, 1000));  // no table goes further
    } else if (stronger >= 1) {
        found.stronger = battle.attack >= 1 ? Stronger::OnlyAttacker : Stronger::OnlyDefender;
    }
    const int ratio = found.ratio;
    for (const Band& band : bands) {
        if (band.stronger == found.stronger && band.ratio <= ratio) found = band;
    }
    battle.chance = found.chance;
    return found;
}

// With a part of 7, 100 units give 14 and 5 give all 5. With `spareFew(25)`, 100 give 4 and 5 give
// none.
std::int64_t atRisk(std::int64_t count, int part)
{
    if (part == 0 || count < 1) return 0;
    if (count <= std::abs(part)) return part > 0 ? count : 0;
    return count / std::abs(part);
}

std::int64_t strength(std::int64_t units, std::int64_t technology, std::int64_t general,
                      std::span<const GeneralBonus> bonuses)
{
    if (units < 1 || technology < 1) return 0;
    const std::int64_t plain = units * technology;
    const auto bonus = std::ranges::find(bonuses, general, &GeneralBonus::general);
    // Divides first, so only full hundreds earn a bonus: 250 with 10 percent becomes 270.
    return bonus == bonuses.end() ? plain : plain + plain / 100 * bonus->percent;
}

std::int64_t draw(std::int64_t least, std::int64_t most) { return Random::source().range(least, most + 1); }

bool succeeds(Battle& battle)
{
    battle.draw = static_cast<int>(draw(1, 101));
    return battle.draw <= battle.chance;
}

bool blockades(const CountryBlock& side, const CountryBlock& other)
{
    const auto hasFleet = [](const CountryBlock& country) { return country.Ships >= 1 || country.Submarines >= 1; };
    return hasFleet(side) && !hasFleet(other);
}

std::int64_t carrierCapacity(const CountryBlock& side, int perLevel)
{
    if (side.AircraftCarriers < 1 || side.TechAircraftCarriers < 1) return 0;
    return std::int64_t{side.AircraftCarriers} * side.TechAircraftCarriers * perLevel;
}

}  // namespace warfare
