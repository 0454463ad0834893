/*
 * Checks which neighbours a border row marks once countries own one another, and that redrawing
 * the marks leaves the forces in the row alone. The helper builds a row of relations, has
 * fixBordersData derive the marks from it and lists the marked ids in ascending order.
 */
#include "world/Borders.h"

#include "state/records/GameRecords.h"

#include <gmock/gmock.h>

#include <map>

namespace {

/// Whom the row marks when the countries of `owners` are owned.
std::vector<int> marks(int country, const std::map<int, int>& owners = {})
{
    const IntArray relations = newCountryRow();
    relations.fill(7);
    // 1000 plus the owner's id is how a relation says that a country is owned.
    for (const auto& [owned, owner] : owners) relations[owned] = 1000 + owner;
    const IntArray row = Borders::fixBordersData(country, relations, IntArray(kCountrySlots * TblBorders::kGroup));
    std::vector<int> marked;
    for (int other = 0; other <= kCountries; ++other) {
        if (row[other * TblBorders::kGroup] == 1) marked.push_back(other);
    }
    return marked;
}

}  // namespace

using testing::ElementsAre;

TEST(Borders, FollowWhoOwnsWhom)
{
    constexpr int kAfghanistan = 1, kAlgeria = 3, kChina = 34, kIran = 75, kJapan = 81, kNorthKorea = 118,
                  kSouthKorea = 149, kVietnam = 177;
    EXPECT_THAT(marks(kJapan), ElementsAre());
    EXPECT_THAT(marks(151), ElementsAre(58, 108, 130)) << "Spain";
    EXPECT_THAT(marks(108), ElementsAre(3, 102)) << "Morocco";
    // Iran gains the neighbours of Afghanistan and Afghanistan itself, but is not listed as its
    // own neighbour.
    EXPECT_THAT(marks(kIran, {{kAfghanistan, kIran}}), ElementsAre(1, 6, 9, 34, 76, 122, 159, 166, 167, 174));
    EXPECT_THAT(marks(kAlgeria, {{kAfghanistan, kAlgeria}}),
                ElementsAre(1, 34, 75, 93, 100, 102, 108, 116, 122, 159, 165, 167, 174));
    EXPECT_THAT(marks(kJapan, {{kSouthKorea, kJapan}}), ElementsAre(118, 149));
    // Owning South Korea brings North Korea as a neighbour, and because China owns that one, China
    // is marked as well.
    EXPECT_THAT(marks(kJapan, {{kSouthKorea, kJapan}, {kNorthKorea, kChina}}), ElementsAre(34, 118, 149));

    // Afghanistan leads up to 50 and on to 60. Vietnam leads to 20, whose owner 10 has a lower id
    // and is left out.
    const auto chain = marks(kChina, {{kAfghanistan, 50}, {50, 60}, {kVietnam, 20}, {20, 10}});
    EXPECT_THAT(chain, testing::IsSupersetOf({50, 60, 20}));
    EXPECT_THAT(chain, testing::Not(testing::Contains(10))) << "owners of owners count only toward higher ids";
}

TEST(Borders, ForcesStayAndAConquestAddsNeighbours)
{
    const IntArray row(kCountrySlots * TblBorders::kGroup);
    row[58 * 6] = 1;
    row[58 * 6 + 1] = 20000;
    const IntArray after = Borders::BordersOwnershipUpdate(130, 0, row);
    EXPECT_EQ(after[58 * 6 + 1], 20000);
    EXPECT_EQ(after[151 * 6], 1) << "Portugal's neighbour";
    EXPECT_EQ(row[151 * 6], 0) << "the given row stays as it was";

    const IntArray relations = newCountryRow();
    EXPECT_EQ(Borders::fixBordersData(81, relations, row)[58 * 6 + 1], 20000);
    // Japan has no border with France, so the mark is cleared while the 20,000 troops stay in
    // their slot.
    EXPECT_EQ(Borders::fixBordersData(81, relations, row)[58 * 6], 0);
}
