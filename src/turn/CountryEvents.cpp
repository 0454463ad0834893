/*
 * Draws one random blow by rebels, or one stroke of luck, and applies it to the country at once.
 * The two public functions roll for the kind of event and hand over to a helper, which checks that
 * the country qualifies, draws the amount, changes the block and returns the news code with that
 * amount. A helper whose condition fails changes nothing and returns code 0. Tables of units,
 * losses and news codes share one order, so a single index serves them all.
 */
#include "turn/CountryEvents.h"

#include "turn/Roll.h"

#include <algorithm>

namespace {

using namespace News::Event;
using News::GeneralNews;

/// The units that events hit, in the order of the news codes.
constexpr int CountryBlock::*kUnits[] = {&CountryBlock::APCs,
                                         &CountryBlock::Tanks,
                                         &CountryBlock::Artillery,
                                         &CountryBlock::AntiAir,
                                         &CountryBlock::Jets,
                                         &CountryBlock::Helicopters,
                                         &CountryBlock::Ships,
                                         &CountryBlock::Submarines,
                                         &CountryBlock::BallisticMissiles,
                                         &CountryBlock::AntiBallisticMissiles};

/// How rebels hit a kind of unit.
struct RebelStrike {
    int safeUpTo;          // fewer are never found
    int perHundredRebels;  // the highest loss
    int mostOfMany;        // from this loss on it is drawn again, up to here when the country has so many
    int mostOfFew;         // and up to here otherwise
};

// Stands apart from the table because troops are counted in a wider type than the int members in
// kUnits; strike is a template for the same reason.
constexpr RebelStrike kStrikeTroops{100, 3, 20000, 1000};
constexpr RebelStrike kStrikes[] = {{100, 2, 300, 100}, {100, 2, 250, 100}, {100, 2, 250, 100}, {100, 2, 200, 75},
                                    {50, 1, 12, 12},    {50, 1, 12, 12},    {10, 1, 6, 6},      {10, 1, 4, 4},
                                    {100, 2, 100, 100}, {100, 2, 100, 100}};

// With 30,000 rebels the first draw for tanks goes up to 300 * 2 = 600. A draw of 400 reaches the
// limit of 250 and is drawn again, up to 250 if there are that many tanks and up to 100 if not. A
// draw of 200 against 150 tanks is drawn again up to 150.
template <class Count>
GeneralNews strike(Count& count, const RebelStrike& how, std::int64_t rebels, int code)
{
    if (count <= how.safeUpTo) return {};
    int lost = roll(static_cast<int>(std::min<std::int64_t>(rebels / 100 * how.perHundredRebels, 1'000'000'000)));
    if (lost >= how.mostOfMany) {
        lost = roll(count >= how.mostOfMany ? how.mostOfMany : how.mostOfFew);
    } else if (lost > count) {
        lost = roll(static_cast<int>(count));
    }
    // Still needed after a second draw: 500 troops can meet a draw of up to 1000, and the count
    // must not fall below zero.
    lost = static_cast<int>(std::min<std::int64_t>(lost, count));
    count -= lost;
    return {code, lost};
}

// With 5000 in hand and 3 hundredths the find is at most 3 * 50 = 150; with 100 or less it is at
// most 3. From 10,000 on nothing is found.
GeneralNews findMoney(CountryBlock& country, int hundredths, int code)
{
    if (country.Money > 9999) return {};
    const int found = roll(country.Money > 100 ? hundredths * (country.Money / 100) : hundredths);
    country.Money += found;
    return {code, found};
}

GeneralNews loseMoney(CountryBlock& country, int hundredths, int code)
{
    // Having more than the smallest draw can take keeps the money above zero.
    if (country.Money <= hundredths) return {};
    const int lost = roll(country.Money > 100 ? hundredths * (country.Money / 100) : hundredths);
    country.Money -= lost;
    return {code, lost};
}

GeneralNews recruit(CountryBlock& country)
{
    if (country.Troops > 500000) return {};
    const int recruits = roll(10000);
    country.Troops += recruits;
    return {kRecruits, recruits};
}

GeneralNews desert(CountryBlock& country)
{
    if (country.Troops <= 10000) return {};
    // A draw within a draw makes small numbers far more likely than large ones.
    const int deserters = country.Troops > 100000 ? roll(roll(1000)) : roll(100);
    country.Troops -= deserters;
    country.Civilians += deserters;
    return {kDeserters, deserters};
}

GeneralNews loseTroops(CountryBlock& country)
{
    if (country.Troops <= 50) return {};
    const int lost = roll(roll(country.Troops > 100000 ? 1000 : 50));
    country.Troops -= lost;
    return {kTroopsLost, lost};
}

GeneralNews gainUnits(CountryBlock& country)
{
    const int many = roll(100), some = roll(10), few = roll(3);
    const int gains[] = {many, many, many, some, some, some, few, few, some, some};
    // Ten equal bands: a roll of 37 gives kind 3, anti-air, whose news code is 1040 + 1 + 3 =
    // 1044.
    const int kind = (roll(100) - 1) / 10;
    int& units = country.*kUnits[kind];
    if (units == 0) return {};
    units += gains[kind];
    return {kUnitsGained + 1 + kind, gains[kind]};
}

/// A country is never left without the unit.
GeneralNews loseUnits(CountryBlock& country)
{
    // Each entry is the highest loss that can be drawn for its kind, so whoever has more keeps at
    // least one. The table must change together with the draws below.
    constexpr int kMost[] = {100, 100, 100, 25, 10, 10, 3, 3, 25, 25};
    const int many = roll(100), quarter = roll(25), some = roll(10), few = roll(3);
    const int losses[] = {many, many, many, quarter, some, some, few, few, quarter, quarter};
    const int kind = (roll(100) - 1) / 10;
    int& units = country.*kUnits[kind];
    if (units <= kMost[kind]) return {};
    units -= losses[kind];
    return {kUnitsLost + 1 + kind, losses[kind]};
}

}  // namespace

GeneralNews News::getRandomRebelsAction(CountryBlock& country)
{
    const int kind = roll(11);
    if (kind == 1) return strike(country.Troops, kStrikeTroops, country.Rebels, kRebelsDestroyed);
    // Kind 1 was troops, so the tables start at kind 2: kind 3 reads index 1, tanks, and reports
    // 1063 + 2 = 1065.
    return strike(country.*kUnits[kind - 2], kStrikes[kind - 2], country.Rebels, kRebelsDestroyed + kind - 1);
}

GeneralNews News::getRandomEventAction(CountryBlock& country)
{
    if (roll(100) < 50) return {};
    const int event = roll(100);
    if (event <= 15) return findMoney(country, 3, kSomeMoneyFound);
    if (event <= 30) return loseMoney(country, 3, kSomeMoneyLost);
    if (event <= 45) return findMoney(country, 5, kMoreMoneyFound);
    if (event <= 55) return loseMoney(country, 5, kMoreMoneyLost);
    if (event <= 70) return recruit(country);
    if (event <= 80) return desert(country);
    if (event <= 90) return loseTroops(country);
    return event <= 95 ? gainUnits(country) : loseUnits(country);
}
