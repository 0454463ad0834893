/*
 * Checks the questions asked about a country: what it owns, whom it can act on, whether it reaches
 * the sea and how far a relation may sink. Most of the answers come from the rows loaded for the
 * playing countries X and Y, so the tests change the stored rows first and load them afterwards.
 */
#include "world/CountryQueries.h"

#include "world/Map.h"
#include "world/WorldTest.h"

namespace {

class CountryQueries : public WorldTest {};

TEST_F(CountryQueries, ARealmIsACountryAndWhatItOwns)
{
    setStatus(30, 1012);
    setStatus(180, 1012);
    game.getPlayerRelationDataX(12);
    game.getPlayerRelationDataY(7);

    // The owner counts as part of its own realm, so 12 with 30 and 180 makes three.
    EXPECT_EQ(Map::CountryOwnedX(12), 3);
    EXPECT_EQ(Map::CountryOwnedX(7), 1);
    EXPECT_EQ(Map::CountryLandMassX(12),
              Map::CountryBaseLand(12) + Map::CountryBaseLand(30) + Map::CountryBaseLand(180));
    EXPECT_EQ(Map::CountryLandMassY(7), Map::CountryBaseLand(7));
    EXPECT_EQ(Map::CountryLandMassX(0), Map::CountryBaseLand(0));
}

TEST_F(CountryQueries, CountsWhomACountryCanActOn)
{
    const struct {
        int country, level, border, landing;
    } neighbours[] = {{5, 1, 1, 1}, {6, 1, 0, 2},   {7, 2, 1, 1},     {8, 3, 0, 0},
                      {9, 4, 0, 0}, {10, 10, 1, 0}, {11, 1005, 1, 0}, {180, 1, 1, 0}};
    // This shares the stored row, so the writes in the loop reach the database before
    // getBordersData loads it.
    const IntArray borders = game.db->getBorderDataByPlayerID(1)->BorderData;
    for (const auto& other : neighbours) {
        relation(1, other.country) = other.level;
        borders[6 * other.country] = other.border;
        game.db->getInvadeData(1)->InvadeData[other.country] = other.landing;
    }
    game.db->getInvadeData(2)->InvadeData[5] = 1;
    game.db->getInvadeData(2)->InvadeData[6] = 1;
    game.getPlayerRelationDataX(1);
    game.getBordersData(1);
    game.getSeaInvadeDataX(1);
    game.getSeaInvadeDataY(2);

    EXPECT_EQ(Map::CountriesAtWarX(), 3);
    EXPECT_EQ(Map::CountriesAlliesX(), 1);
    EXPECT_EQ(Map::CountriesCanSpy(), 6) << "war to slightly hostile";
    EXPECT_EQ(Map::CountriesCanBombX(), 2);
    // An owned neighbour such as 11, with level 1005, still counts as a border.
    EXPECT_EQ(Map::CountriesWithBorderX(), 5);
    EXPECT_EQ(Map::CountriesAtWarWithBorderX(), 2);
    // Countries 5 and 6 count, with landing values 1 and 2; 7 has a landing but is not at war.
    EXPECT_EQ(Map::CountriesAtWarWithSeaInvasionX(), 2);
    EXPECT_EQ(Map::PreventCounterSeaInvasion(), 1);
}

TEST_F(CountryQueries, ALandlockedCountryReachesTheSeaThroughItsOwner)
{
    game.getPlayerRelationDataX(1);
    EXPECT_TRUE(Map::checkIfNoSeaX(44));
    EXPECT_FALSE(Map::checkIfNoSeaX(7));
    EXPECT_FALSE(Map::checkIfNoSeaX(181));
    // Changes the loaded row directly, so no reloading is needed.
    game.relationsX.ID[44] = Map::ConquerCountry(133);
    EXPECT_FALSE(Map::checkIfNoSeaX(44));
    EXPECT_TRUE(Map::checkIfIsland(7));
    EXPECT_FALSE(Map::checkIfIsland(44));
    EXPECT_FALSE(Map::checkIfIsland(0));
}

TEST_F(CountryQueries, RelationsGetWorseOnlySoFar)
{
    const struct {
        int level, by, drops;
    } cases[] = {{1, 3, 0}, {3, 1, 0}, {4, 3, 1}, {5, 1, 1}, {5, 3, 2}, {6, 3, 3}, {9, 2, 2}, {10, 3, 0}, {1005, 3, 0}};
    // The floor is level 3: from 5, a drop of 3 is cut to 2. An alliance at 10 and an owned
    // country do not drop at all.
    for (const auto& c : cases) EXPECT_EQ(Map::checkIfCanDecreaseRelations(c.level, c.by), c.drops) << c.level;
}

}  // namespace
