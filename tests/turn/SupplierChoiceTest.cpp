/*
 * Checks which country the random supplier choice names for a buyer and a weapon type. The tests
 * set the buyer's technology and how the other countries stand to it, feed one roll and compare
 * the returned id, which may also be the black market or 0. Where the buyer can make the weapon
 * itself, no roll is fed and its own id comes back.
 */
#include "turn/SupplierChoice.h"

#include "rules/Weapons.h"
#include "world/WorldTest.h"

namespace {

constexpr int kBrazil = 22, kCzechRepublic = 44, kFrance = 58, kGreece = 64, kRussia = 133, kUSA = 172;

class SupplierChoice : public WorldTest {
protected:
    SupplierChoice() { buyer.PlayerID = 1; }

    /// Nobody but these is well enough disposed.
    void relationsAre(int all, std::initializer_list<std::pair<int, int>> others = {})
    {
        relations.fill(all);
        for (const auto& [country, level] : others) relations[country] = level;
    }

    int supplier(int type, int roll)
    {
        draw({roll});
        return Map::selectRandomWeaponSupplier(type, buyer, relations);
    }

    CountryBlock buyer{};
    // The const covers the handle but not the elements, so the tests can still rewrite the row.
    const IntArray relations = newCountryRow();
};

TEST_F(SupplierChoice, OwnIndustryFirst)
{
    relationsAre(10);
    buyer.TechAPCs = 4;
    EXPECT_EQ(Map::selectRandomWeaponSupplier(Weapons::kAPCs, buyer, relations), 1);
    buyer.TechRobots = 1;
    buyer.TechRobotics = 24;
    EXPECT_EQ(supplier(Weapons::kRobots, 900), kUSA);
}

TEST_F(SupplierChoice, TheDrawnCountryThenTheFirstThatSells)
{
    relationsAre(5);
    // Rolls are split into ranges by country: 250 is still the United States, 251 already Russia.
    EXPECT_EQ(supplier(Weapons::kAPCs, 250), kUSA);
    EXPECT_EQ(supplier(Weapons::kAPCs, 251), kRussia);
    EXPECT_EQ(supplier(Weapons::kAPCs, 880), kUSA) << "Denmark sells no APCs";
    EXPECT_EQ(supplier(Weapons::kUAVs, 891), kGreece);
    EXPECT_EQ(supplier(Weapons::kAPCs, 700), kCzechRepublic);
    relations[11] = 1005;
    EXPECT_EQ(supplier(Weapons::kAPCs, 700), kUSA) << "the Czech Republic sells only while Bahrain is independent";

    // Level 0 is too low for anybody to sell, so roll 300, which names Russia further down, has to
    // end at France.
    relationsAre(0, {{kFrance, 50}});
    EXPECT_EQ(supplier(Weapons::kAPCs, 300), kFrance);
}

TEST_F(SupplierChoice, WhoHasTechnologyMustBeLiked)
{
    buyer.TechAPCs = 1;
    relationsAre(6);
    // A buyer with some technology of its own needs level 7 for APCs; at 6 the black market steps
    // in.
    EXPECT_EQ(supplier(Weapons::kAPCs, 300), Weapons::kBlackMarket);
    relationsAre(7);
    EXPECT_EQ(supplier(Weapons::kAPCs, 300), kRussia);
    relationsAre(9);
    // Ballistic missiles ask for more: 9 is not enough, 10 is.
    EXPECT_EQ(supplier(Weapons::kBallisticMissiles, 1), Weapons::kBlackMarket);
    relationsAre(9, {{kBrazil, 10}});
    EXPECT_EQ(supplier(Weapons::kBallisticMissiles, 1), kBrazil);
}

TEST_F(SupplierChoice, NobodySellsSomeThings)
{
    relationsAre(10);
    for (const int type : {0, 1, 14, 15}) EXPECT_EQ(supplier(type, 500), 0) << type;
    // 1005 means owned by country 5, and owned countries sell nothing.
    relationsAre(1005);
    EXPECT_EQ(supplier(Weapons::kUAVs, 500), 0);
}

}  // namespace
