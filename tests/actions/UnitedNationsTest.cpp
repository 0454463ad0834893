#include "actions/ApplyResolution.h"
#include "world/WorldTest.h"

namespace {

class UnitedNationsTest : public WorldTest {};

TEST_F(UnitedNationsTest, APassedResolutionChangesRelationsWithTheTarget)
{
    struct Case {
        int type, before, after;
    };
    for (const Case& c : {Case{2, 3, 2}, Case{2, 9, 9}, Case{2, 1, 1}, Case{3, 1, 2}, Case{3, 7, 7}, Case{4, 5, 3},
                          Case{4, 3, 1}, Case{4, 7, 7}, Case{7, 9, 4}, Case{7, 10, 10}, Case{5, 5, 5}}) {
        SCOPED_TRACE(testing::Message() << "type " << c.type << " at " << c.before);
        for (const int other : {1, 2, 180}) setBoth(50, other, c.before);
        unRelationsUpdate(50, c.type);
        for (const int other : {1, 2, 180}) {
            EXPECT_EQ(relation(50, other), c.after);
            EXPECT_EQ(relation(other, 50), c.after);
        }
    }
}

TEST_F(UnitedNationsTest, OwnedCountriesHaveNoSay)
{
    setStatus(2, 1009);
    relation(2, 50) = 5;
    unRelationsUpdate(50, 4);
    EXPECT_EQ(relation(2, 50), 5);
    EXPECT_EQ(relation(50, 2), 1009);
}

}  // namespace
