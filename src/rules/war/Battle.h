#pragma once

#include "state/central/CountryBlocks.h"

#include <algorithm>
#include <cstdint>
#include <span>

struct MissileStrike {
    int warhead = 0;               // 1 conventional, 2 chemical, 3 biological, 5 nuclear
    std::int64_t intercepted = 0;  // by lasers
    std::int64_t flown = 0;        // past the lasers
    std::int64_t stopped = 0;      // by anti-ballistic missiles
    std::int64_t hits = 0;
};

struct Uprising {
    std::int64_t killed = 0;
    std::int64_t leaving = 0;  // are civilians again
    std::int64_t joining = 0;  // were civilians
};

/// How a battle ended. What a side lost is what it had before, less what it has here.
struct Battle {
    CountryBlock attacker;
    CountryBlock defender;
    std::int64_t attack = 0;  // strengths
    std::int64_t defence = 0;
    int chance = 0;  // of success, in percent
    int draw = 0;    // 1 to 101
    bool won = false;
    bool blockade = false;        // the defender has no fleet left to break out with
    int target = 0;               // what an industry raid (1 to 101) or a cyber attack (1 to 14) went for
    std::int64_t levelsLost = 0;  // of the technology that a cyber attack hit
    MissileStrike missiles{};
    Uprising rebels{};
};

/// What all kinds of battle have in common.
namespace warfare {

/// Odds come in bands: which side is the stronger, and how many times.
enum class Stronger { Attacker, Defender, OnlyAttacker, OnlyDefender, Neither };

/// One band, from `ratio` up to the next one of its side. What the losses count, each kind of battle says itself.
struct Band {
    Stronger stronger;
    int ratio;
    int chance;
    int attackerLoss = 0;
    int defenderLoss = 0;
    int targetLoss = 0;
};

/// The band for the battle's two strengths, whose chance it takes. A table without such a band gives no chance and no
/// losses.
Band meet(std::span<const Band> bands, Battle& battle);

/// The part of a count that a band puts at risk: one n-th, or all of a count up to n. Such a small count is left alone
/// where the band says `spareFew(n)`; with 0 nothing is at risk.
std::int64_t atRisk(std::int64_t count, int part);
constexpr int spareFew(int part) { return -part; }

struct GeneralBonus {
    int general;
    int percent;
};

/// Units times their technology, with what their general adds.
std::int64_t strength(std::int64_t units, std::int64_t technology, std::int64_t general,
                      std::span<const GeneralBonus> bonuses);

/// A number from `least` to `most`.
std::int64_t draw(std::int64_t least, std::int64_t most);

/// Takes so many from a count, at most all of it, and tells how many.
template <typename Count>
std::int64_t take(Count& count, std::int64_t loss)
{
    const auto taken = static_cast<Count>(std::min<std::int64_t>(count, loss));
    count -= taken;
    return taken;
}

/// Takes 1 to cap + 1. A cap below `least` takes nothing.
template <typename Count>
std::int64_t drawLoss(Count& count, std::int64_t cap, std::int64_t least = 1)
{
    return cap < least ? 0 : take(count, draw(1, cap + 1));
}

/// The success draw goes to 101, so that a chance of 100 still fails once in 101 battles.
bool succeeds(Battle& battle);

/// A country without ships and submarines is shut in by one that has some.
bool blockades(const CountryBlock& side, const CountryBlock& other);

/// Aircraft that can reach a country without a common border, `perLevel` for each carrier and level of its technology.
std::int64_t carrierCapacity(const CountryBlock& side, int perLevel);

}  // namespace warfare
