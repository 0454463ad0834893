/*
 * Works out how an army is split between home and the groups of its border row.
 * updateBordersForces turns the operation number into a direction and a percentage with moveOf,
 * and toBorder or toHome then shift the units through transfer, which limits each move.
 * returnForcesFromWar refills one group from the survivors instead. Both work on copies and return
 * them, so the caller's country and row stay as they were.
 */
#include "world/BorderForces.h"

#include "state/WarOperationCode.h"
#include "state/records/GameRecords.h"

#include <algorithm>
#include <limits>

using namespace WarOperationCode;

namespace {

// Entries per country in a border row: 0 is the mark, 1 the troops and 2 to 5 the other units. The
// group of country 7 starts at 7 * kGroup.
constexpr std::size_t kGroup = TblBorders::kGroup;

struct Move {
    enum Direction { kNone, kToBorder, kHome, kAllHome };

    Direction direction = kNone;
    // Applies where moveOf names no percentage; share then returns the count unrounded.
    int percent = 100;
};

Move moveOf(int movementType)
{
    switch (movementType) {
    case kAllToBorder: return {Move::kToBorder};
    case kTenthToBorder: return {Move::kToBorder, 10};
    case kQuarterToBorder: return {Move::kToBorder, 25};
    case kHalfToBorder: return {Move::kToBorder, 50};
    case kThreeQuartersToBorder: return {Move::kToBorder, 75};
    case kNineTenthsToBorder: return {Move::kToBorder, 90};
    case kAllBack:
    case kEndSeaInvasion: return {Move::kHome};
    case kTenthBack: return {Move::kHome, 10};
    case kQuarterBack: return {Move::kHome, 25};
    case kHalfBack: return {Move::kHome, 50};
    case kThreeQuartersBack: return {Move::kHome, 75};
    case kAllBackFromEverywhere:
    case Borders::kAllHome: return {Move::kAllHome};
    default: return {};
    }
}

template <class From, class To>
void transfer(From& from, To& to, std::int64_t amount)
{
    // A negative target counts as 0, or the subtraction would give more room than the type has.
    // The smallest of amount, stock and room moves: 500 asked, 300 there and room for 200 move
    // 200.
    const std::int64_t room = std::numeric_limits<To>::max() - std::max<std::int64_t>(to, 0);
    const auto moved = std::max<std::int64_t>(std::min({amount, std::int64_t{from}, room}), 0);
    from = static_cast<From>(from - moved);
    to = static_cast<To>(to + moved);
}

/// Only whole hundreds are divided; what is no more than `few` goes as one.
std::int64_t share(std::int64_t count, int percent, int few = 100, bool fewGo = true)
{
    if (percent == 100) return count;
    if (count <= few) return fewGo ? count : 0;
    // Dividing first drops the remainder: 25 percent of 1,250 is 12 * 25 = 300.
    return count / 100 * percent;
}

/// Calls with each kind of unit but the troops: at home, then on the border.
template <class Visit>
void units(CountryBlock& home, int* border, Visit visit)
{
    visit(home.Tanks, border[2]);
    visit(home.Artillery, border[3]);
    visit(home.APCs, border[4]);
    visit(home.Robots, border[5]);
}

void toBorder(CountryBlock& home, int* border, int percent)
{
    constexpr std::int64_t kMostTroops = 999'999'999;
    const std::int64_t troops = share(home.Troops, percent);
    transfer(home.Troops, border[1], percent == 100 ? std::min(troops, kMostTroops) : troops);
    units(home, border, [percent](int& atHome, int& there) { transfer(atHome, there, share(atHome, percent)); });
}

/// A few troops stay as a guard when not everybody leaves.
void toHome(CountryBlock& home, int* border, int percent)
{
    // For shares below 100 percent, up to 1,000 troops all stay: 10 percent of 1,000 moves none,
    // of 1,100 moves 110.
    transfer(border[1], home.Troops, share(border[1], percent, 1000, false));
    units(home, border, [percent](int& atHome, int& there) { transfer(there, atHome, share(there, percent)); });
}

}  // namespace

Borders::ForceMove Borders::updateBordersForces(int movementType, int targetCountry, const CountryBlock& home,
                                                const IntArray& borders)
{
    ForceMove result{home, borders.copy(kCountrySlots * kGroup)};
    const auto group = [&result](int country) { return result.borders.begin() + country * kGroup; };
    const Move move = moveOf(movementType);
    // Handled before the target is checked, because coming home from everywhere needs no valid
    // target.
    if (move.direction == Move::kAllHome) {
        for (int country = 0; country <= kCountries; ++country) toHome(result.home, group(country), 100);
    }
    if (targetCountry < 0 || targetCountry > kCountries) return result;

    int* border = group(targetCountry);
    const bool marked = border[0] == 1;
    if (move.direction == Move::kHome) toHome(result.home, border, move.percent);
    if (move.direction == Move::kToBorder && marked) toBorder(result.home, border, move.percent);
    // moveOf has no case for this number. Exactly 20,000 troops at home suffice; with fewer, none
    // go.
    if (movementType == kSomeToBorder && marked && home.Troops >= kSomeTroops)
        transfer(result.home.Troops, border[1], kSomeTroops);
    return result;
}

IntArray Borders::returnForcesFromWar(int enemy, const CountryBlock& survivors, const IntArray& borders)
{
    IntArray row = borders.copy(kCountrySlots * kGroup);
    if (enemy < 0 || enemy > kCountries) return row;
    CountryBlock left = survivors;
    int* border = row.begin() + enemy * kGroup;
    // Starts at entry 1 to keep the mark, and clears the old forces so that transfer adds the
    // survivors to nothing.
    std::fill(border + 1, border + kGroup, 0);
    transfer(left.Troops, border[1], left.Troops);
    units(left, border, [](int& surviving, int& there) { transfer(surviving, there, surviving); });
    return row;
}
