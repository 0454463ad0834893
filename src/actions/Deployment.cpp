/*
 * Moves forces between home and the borders. `moveForces` carries out one chosen mission, while
 * `deployForces` spreads a whole army by rule: first to enemies across a land border, then
 * overseas, and last home from where there is no front. Its helpers share the slots X, `bordersX`,
 * `relationsX` and `InvadeCountryIDX`, which it loads before them. The country and its borders are
 * stored together at the end, as units pass from one to the other.
 */
#include "actions/Deployment.h"

#include "actions/SetRelation.h"
#include "rules/Units.h"
#include "state/CV_Handler.h"
#include "state/Database.h"
#include "state/RelationsValue.h"
#include "state/WarOperationCode.h"
#include "world/BorderForces.h"
#include "world/CountryQueries.h"

#include <algorithm>
#include <limits>

using namespace RelationsValue;

namespace {

CV_Handler& game = *CV_Handler::Instance;

constexpr std::int64_t kMostOnBorder = std::numeric_limits<int>::max();

struct Forces {
    std::int64_t troops = 0, APCs = 0, tanks = 0, artillery = 0, robots = 0;

    template <class Change>
    Forces each(Change change) const
    {
        return {change(troops), change(APCs), change(tanks), change(artillery), change(robots)};
    }
};

void addToBorder(int neighbour, const Forces& forces)
{
    const auto add = [=](const IntArray& units, std::int64_t count) {
        // Added in 64 bits and then capped: a border with 2,147,483,000 that gets 1,000 more ends
        // at 2,147,483,647 instead of overflowing.
        units[neighbour] = static_cast<int>(std::min(units[neighbour] + count, kMostOnBorder));
    };
    add(game.bordersX.BTroopsCountry, forces.troops);
    add(game.bordersX.BAPCCountry, forces.APCs);
    add(game.bordersX.BTanksCountry, forces.tanks);
    add(game.bordersX.BArtilleryCountry, forces.artillery);
    add(game.bordersX.BRobotsCountry, forces.robots);
}

void leaveHome(const Forces& forces)
{
    game.X.Troops -= forces.troops;
    game.X.APCs -= static_cast<int>(forces.APCs);
    game.X.Tanks -= static_cast<int>(forces.tanks);
    game.X.Artillery -= static_cast<int>(forces.artillery);
    game.X.Robots -= static_cast<int>(forces.robots);
}

/// What stays at home. A smaller army than the least one named sends everybody.
Forces homeGuard(std::int64_t activeDutyTroops, int enemies)
{
    constexpr struct {
        std::int64_t activeDutyAbove, activeDutyUpTo;
        Forces least;
    } kGuards[] = {{-1, 99999, {}},
                   {100000, 250000, {25000, 250, 100, 100}},
                   {250000, 500000, {50000, 500, 250, 250}},
                   {500000, 750000, {75000, 750, 500, 500}},
                   {1000000, std::numeric_limits<std::int64_t>::max(), {100000, 1000, 750, 750}}};

    const auto share = [=](std::int64_t count) {
        count = std::max<std::int64_t>(count, 0);
        // With one enemy 40 percent stay, reckoned in whole hundreds: 1,050 give 10 * 40 = 400.
        // With more, home keeps a part as if it were one front: of 90,000 and three enemies 30,000
        // stay, and each border gets 20,000.
        return enemies > 1 ? count / enemies : count / 100 * 40;
    };
    // Robots are left out and so count 0, which means that none of them stay at home.
    const Forces shares = Forces{game.X.Troops, game.X.APCs, game.X.Tanks, game.X.Artillery}.each(share);
    for (const auto& guard : kGuards) {
        // The first row names no troops, so 25,000 is the test there. With 80,000 on active duty,
        // one enemy and 60,000 at home, the share of 24,000 is too small, and the empty guard lets
        // everybody go.
        const std::int64_t few = std::max<std::int64_t>(guard.least.troops, 25000);
        if (activeDutyTroops > guard.activeDutyAbove && activeDutyTroops <= guard.activeDutyUpTo &&
            shares.troops < few) {
            return guard.least;
        }
    }
    return shares;
}

/// Equal parts to the borders with all enemies. What cannot be divided is lost on the way.
void sendToBorders(std::int64_t activeDutyTroops, int enemies)
{
    const Forces guard = homeGuard(activeDutyTroops, enemies);
    // Also turns a negative count into 0, which comes up when the guard is larger than what is at
    // home. Up to 100 of a kind are not worth sending.
    const auto worthIt = [](std::int64_t count) { return count > 100 ? count : 0; };
    const Forces sent = Forces{game.X.Troops - guard.troops, game.X.APCs - guard.APCs, game.X.Tanks - guard.tanks,
                               game.X.Artillery - guard.artillery, game.X.Robots}
                            .each(worthIt);
    leaveHome(sent);
    // 1,000 tanks against three enemies make 333 for each; the odd one has already left home.
    const Forces part = sent.each([=](std::int64_t count) { return count / enemies; });
    for (int other = 1; other <= kCountries; ++other) {
        // Has to pick just as many countries as `enemies` counts, or the parts would not add up to
        // what left home.
        if (game.relationsX.ID[other] == kWar && game.bordersX.BorderCountryID[other] == 1) addToBorder(other, part);
    }
}

/// Fewer troops at home send nobody overseas.
std::int64_t leastForLanding(std::int64_t activeDutyTroops)
{
    if (activeDutyTroops < 100000) return 30000;
    // Exactly 100,000 sets no minimum, and neither do 750,001 to 1,000,000 below; `homeGuard` has
    // no row for these numbers either.
    if (activeDutyTroops == 100000) return 0;
    if (activeDutyTroops <= 250000) return 50000;
    if (activeDutyTroops <= 500000) return 100000;
    if (activeDutyTroops <= 750000) return 200000;
    return activeDutyTroops <= 1000000 ? 0 : 300000;
}

/// The same force to every landing without a land border. Two countries that land at the same place send none.
bool sendOverseas(std::int64_t activeDutyTroops)
{
    const int level = game.X.TechSeaInvasionOption;
    const auto landsAt = [](int other) {
        return game.relationsX.ID[other] == kWar && game.InvadeCountryIDX[other] == 1 &&
               game.bordersX.BorderCountryID[other] != 1;
    };
    // Searched from the end; 0 means that there is no landing at all. Otherwise this is the
    // country loaded into the second slot for the check on a landing in return.
    int lastLanding = kCountries;
    while (lastLanding > 0 && !landsAt(lastLanding)) --lastLanding;
    if (level < 1 || lastLanding == 0 || game.X.Troops < leastForLanding(activeDutyTroops)) return false;
    game.getSeaInvadeDataY(lastLanding);
    if (Map::PreventCounterSeaInvasion() > 0) return false;

    const auto ships = [level](Units::Kind kind) {
        // No more than stands at home and no more than this level has room for; a negative stock
        // counts as 0.
        return std::clamp<std::int64_t>(Units::kAll[kind].count(game.X), 0, Units::landingRoom(kind, level));
    };
    // Robots are not named, so they stay 0 and do not sail.
    const Forces force{ships(Units::kTroops), ships(Units::kAPCs), ships(Units::kTanks), ships(Units::kArtillery)};
    leaveHome(force);
    for (int other = 1; other <= kCountries; ++other) {
        if (landsAt(other)) addToBorder(other, force);
    }
    return true;
}

void comeHome(int country, int neighbour)
{
    const auto fetch = [=](auto& home, const IntArray& border) {
        // Added before the border is cleared, or the units would be gone.
        home += border[neighbour];
        border[neighbour] = 0;
    };
    fetch(game.X.Troops, game.bordersX.BTroopsCountry);
    fetch(game.X.APCs, game.bordersX.BAPCCountry);
    fetch(game.X.Tanks, game.bordersX.BTanksCountry);
    fetch(game.X.Artillery, game.bordersX.BArtilleryCountry);
    fetch(game.X.Robots, game.bordersX.BRobotsCountry);
    game.addWarNews(country, neighbour, WarOperationCode::kAllBack, 1, 0, LongArray(2));
}

/// Whether there is a war to fight: across a border, which may be marked on the other side alone, or ashore.
bool isFront(int country, int other)
{
    // In the other country's row each neighbour has a group of `kGroup` numbers, the first of
    // which marks the border. That row comes from the database, as `bordersX` holds only this
    // country's own.
    return game.relationsX.ID[other] <= kWar &&
           (game.bordersX.BorderCountryID[other] == 1 || game.InvadeCountryIDX[other] != 0 ||
            game.db->getBorderDataByPlayerID(other)->BorderData[country * TblBorders::kGroup] == 1);
}

/// From everywhere but the fronts. False when nobody is there.
bool bringHome(int country)
{
    bool anybody = false;
    for (int other = 1; other <= kCountries; ++other) {
        if (!hasForcesAt(game.bordersX, other) || isFront(country, other)) continue;
        comeHome(country, other);
        anybody = true;
    }
    return anybody;
}

}  // namespace

// The reckoning gives back home and borders as a pair, and both are stored, since what leaves one
// is meant to turn up at the other. Calling off a landing is a separate step, as that mark is kept
// in another table.
void moveForces(int country, int mission, int target)
{
    game.getPlayingCountryDataX(country);
    game.getBordersData(country);
    const Borders::ForceMove move = Borders::updateBordersForces(mission, target, game.X, game.bordersX.BorderData);
    game.X = move.home;
    game.updatePlayerCountryDataX();
    game.updateBordersDataAfterWar(country, move.borders);
    if (mission == WarOperationCode::kEndSeaInvasion) setSeaInvasion(country, target, false);
}

bool hasForcesAt(const BorderSlot& borders, int neighbour)
{
    return borders.BTroopsCountry[neighbour] > 0 || borders.BTanksCountry[neighbour] > 0 ||
           borders.BArtilleryCountry[neighbour] > 0 || borders.BAPCCountry[neighbour] > 0 ||
           borders.BRobotsCountry[neighbour] > 0;
}

void setSeaInvasion(int country, int target, bool goesOn)
{
    game.getSeaInvadeDataX(country);
    // Kept as 1 or 0, and 1 is what `sendOverseas` looks for.
    game.InvadeCountryIDX[target] = goesOn;
    game.updateSeaInvadeDataX();
}

void endLandingsInPeace(int country)
{
    const RowOf<TblSeaInvade> landings = game.db->getInvadeData(country);
    // A country without a row has no landings, and the test ends the loop at once.
    for (int other = 1; landings && other <= kCountries; ++other) {
        // A reference into the row itself, so clearing it needs no store.
        int& landing = landings->InvadeData[other];
        if (landing != 0 && relationOf(country, other) > kWar) landing = 0;
    }
}

void deployForces(int country, std::int64_t activeDutyTroops)
{
    game.getPlayingCountryDataX(country);
    game.getPlayerRelationDataX(country);
    game.getBordersData(country);
    game.getSeaInvadeDataX(country);

    // Needs the slots loaded above. It is also the divisor in `sendToBorders`, which is therefore
    // skipped at 0.
    const int neighbours = Map::CountriesAtWarWithBorderX();
    if (neighbours > 0) sendToBorders(activeDutyTroops, neighbours);
    // Comes after the land borders, so only those still at home can sail.
    const bool sailed = sendOverseas(activeDutyTroops);
    // Comes last, so that whoever returns is not sent off again in the same call.
    const bool cameHome = bringHome(country);
    // Stores only if something may have moved. One enemy across a land border is enough for that,
    // even when too few were at home to go.
    if (neighbours == 0 && !sailed && !cameHome) return;
    game.updatePlayerCountryDataX();
    game.updateBordersDataX();
}

bool hasForcesAway(int country)
{
    // Counting is quicker than searching: it takes several numbers at a time, and mostly there is nothing to find.
    const auto any = [](const IntArray& units) {
        return std::count_if(units.begin(), units.end(), [](int number) { return number > 0; }) > 0;
    };
    // Replaces what `bordersX` held, so this must not be called between the loading and the
    // storing of another country's borders.
    game.getBordersData(country);
    const BorderSlot& borders = game.bordersX;
    return any(borders.BTroopsCountry) || any(borders.BTanksCountry) || any(borders.BArtilleryCountry) ||
           any(borders.BAPCCountry) || any(borders.BRobotsCountry);
}
