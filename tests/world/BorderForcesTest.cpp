/*
 * Moves troops and weapons between a country's home and its border rows and checks both ends of
 * each move. updateBordersForces takes an operation number, a neighbour, the home country and the
 * row, and returns a new home and a new row, leaving the given row as it was. returnForcesFromWar
 * puts the survivors of a battle back into a row.
 */
#include "world/BorderForces.h"

#include "state/records/GameRecords.h"

#include <gmock/gmock.h>

namespace {

using testing::ElementsAre;
using testing::ElementsAreArray;

constexpr int kNeighbour = 5;

/// Troops, tanks, artillery, APCs and robots, as a border row has them.
using Forces = std::array<std::int64_t, 5>;

CountryBlock army(const Forces& forces)
{
    CountryBlock country{};
    country.Troops = forces[0];
    country.Tanks = static_cast<int>(forces[1]);
    country.Artillery = static_cast<int>(forces[2]);
    country.APCs = static_cast<int>(forces[3]);
    country.Robots = static_cast<int>(forces[4]);
    return country;
}

IntArray borders(const Forces& forces, int mark = 1)
{
    // A row has six slots for each country, the mark first and then the five kinds.
    IntArray row(kCountrySlots * TblBorders::kGroup);
    row[kNeighbour * 6] = mark;
    for (int kind = 0; kind < 5; ++kind) row[kNeighbour * 6 + 1 + kind] = static_cast<int>(forces[kind]);
    return row;
}

Forces onBorder(const IntArray& row)
{
    Forces forces{};
    for (int kind = 0; kind < 5; ++kind) forces[kind] = row[kNeighbour * 6 + 1 + kind];
    return forces;
}

Forces atHome(const CountryBlock& home) { return {home.Troops, home.Tanks, home.Artillery, home.APCs, home.Robots}; }

TEST(BorderForces, MovesBetweenHomeAndABorder)
{
    // Border slots are ints, so this is the most that one can hold; what does not fit stays at
    // home.
    constexpr std::int64_t kFull = std::numeric_limits<int>::max();
    const struct {
        const char* what;
        // Sending forces out needs the mark, but 107 brings them home even from a border whose
        // mark is 0.
        int move, mark;
        // A tenth is rounded down to a multiple of ten, so 123,456 troops send 12,340 and 350 APCs
        // send 30. Operation 128 sends nine times that amount, which is why 199 APCs send 90 and
        // not 179. A small group goes whole, as the 99 tanks do, but on the way back 900 troops do
        // not move at all.
        Forces home, border, homeAfter, borderAfter;
    } cases[] = {
        {"a tenth",
         124,
         1,
         {123456, 99, 1001, 350, 205},
         {5000, 250, 99, 101, 1000},
         {111116, 0, 901, 320, 185},
         {17340, 349, 199, 131, 1020}},
        {"most", 128, 1, {101, 200, 99, 199, 1000}, {}, {11, 20, 0, 109, 100}, {90, 180, 99, 90, 900}},
        {"a tenth back", 132, 1, {}, {5000, 250, 99, 101, 1000}, {500, 20, 99, 10, 100}, {4500, 230, 0, 91, 900}},
        {"a guard stays", 132, 1, {}, {900, 50, 100, 150, 20}, {0, 50, 100, 10, 20}, {900, 0, 0, 140, 0}},
        {"all that can go",
         101,
         1,
         {1'500'000'000, 1, 2, 3, 4},
         {},
         {500'000'001, 0, 0, 0, 0},
         {999'999'999, 1, 2, 3, 4}},
        {"20,000", 102, 1, {20'000, 1, 2, 3, 4}, {}, {0, 1, 2, 3, 4}, {20'000, 0, 0, 0, 0}},
        {"not that many", 102, 1, {19'999, 1, 2, 3, 4}, {}, {19'999, 1, 2, 3, 4}, {}},
        {"no border there", 101, 0, {500, 1, 2, 3, 4}, {}, {500, 1, 2, 3, 4}, {}},
        {"home from where there is none", 107, 0, {1, 1, 1, 1, 1}, {500, 1, 2, 3, 4}, {501, 2, 3, 4, 5}, {}},
        {"a border that is nearly full",
         101,
         1,
         {500, 0, 0, 0, 0},
         {kFull - 100, 0, 0, 0, 0},
         {400, 0, 0, 0, 0},
         {kFull, 0, 0, 0, 0}},
        {"another operation", 129, 1, {500, 1, 2, 3, 4}, {1, 1, 1, 1, 1}, {500, 1, 2, 3, 4}, {1, 1, 1, 1, 1}},
    };
    for (const auto& c : cases) {
        SCOPED_TRACE(c.what);
        const auto moved = Borders::updateBordersForces(c.move, kNeighbour, army(c.home), borders(c.border, c.mark));
        EXPECT_THAT(atHome(moved.home), ElementsAreArray(c.homeAfter));
        EXPECT_THAT(onBorder(moved.borders), ElementsAreArray(c.borderAfter));
        // Moving forces must not open or close a border, even when the last of them leave.
        EXPECT_EQ(moved.borders[kNeighbour * 6], c.mark);
    }
}

TEST(BorderForces, ComeHomeFromEverywhere)
{
    IntArray row = borders({500, 1, 2, 3, 4});
    // This border has troops but no mark, and they must come home too: 500 + 70 = 570.
    row[180 * 6 + 1] = 70;
    const auto moved = Borders::updateBordersForces(Borders::kAllHome, 0, army({}), row);
    EXPECT_THAT(atHome(moved.home), ElementsAre(570, 1, 2, 3, 4));
    EXPECT_THAT(onBorder(moved.borders), ElementsAre(0, 0, 0, 0, 0));
    EXPECT_EQ(row[180 * 6 + 1], 70) << "the given row stays as it was";
}

TEST(BorderForces, SurvivorsTakeThePlaceOfWhoFought)
{
    const IntArray row = borders({500, 500, 500, 500, 500});
    const CountryBlock left = army({7000, 22, 44, 11, 33});
    // The survivors replace what the slots held and are not added to it, so 500 troops become 7000
    // and not 7500.
    EXPECT_THAT(onBorder(Borders::returnForcesFromWar(kNeighbour, left, row)), ElementsAre(7000, 22, 44, 11, 33));
    // 181 is past the last country, so nothing changes.
    EXPECT_THAT(onBorder(Borders::returnForcesFromWar(181, left, row)), ElementsAre(500, 500, 500, 500, 500));
}

}  // namespace
