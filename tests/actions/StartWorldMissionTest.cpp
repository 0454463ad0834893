/*
 * Starts a world mission for one buyer and checks its conditions, its cost and the points it
 * returns. whyNotStartWorldMission judges, startWorldMission pays and notes the mission as running
 * in the stored record, and that record then bars another start.
 */
#include "actions/StartWorldMission.h"

#include "actions/BuyerTest.h"

namespace {

class StartWorldMissionTest : public BuyerTest {};

TEST_F(StartWorldMissionTest, TakesItsCostAndAddsScienceToItsPoints)
{
    give({.Money = 60, .Civilians = 5000, .Troops = 900});
    EXPECT_EQ(whyNotStartWorldMission(kBuyer, 2), ErrorMessageCode::TooWeakForWorldMission);
    EXPECT_TRUE(whyNotStartWorldMission(kBuyer, 13));

    give({.Money = 60, .Civilians = 1000, .Troops = 1000, .TechScience = 12});
    // The 12 levels of science come on top of 1 point, and exactly 1000 troops and 1000 civilians
    // are enough and are used up.
    EXPECT_EQ(startWorldMission(kBuyer, 2), 13);
    EXPECT_EQ(buyer().Money, 10);
    EXPECT_EQ(buyer().Civilians + buyer().Troops, 0);
    EXPECT_EQ(whyNotStartWorldMission(kBuyer, 9), ErrorMessageCode::WorldMissionUnderWay);

    TblWorldMissions& stored = *game.db->getWorldMissionsByID(kBuyer);
    EXPECT_EQ(stored.missionSelected, 2);
    // The running mission must be cleared first, or it would be the reason for the refusals below
    // and hide that mission 9 has been won.
    stored.missionSelected = 0;
    stored.missionStatus[9] = 1;
    EXPECT_TRUE(whyNotStartWorldMission(kBuyer, 9)) << "it is won only once";
    EXPECT_FALSE(whyNotStartWorldMission(kBuyer, 3));
}

}  // namespace
