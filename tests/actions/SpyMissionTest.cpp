#include "actions/SpyMission.h"

#include "actions/SpyNews.h"
#include "turn/TurnTest.h"

namespace {

class SpyMissionTest : public TurnTest {};

TEST_F(SpyMissionTest, NewsIsReadBackByHowTheMissionEnded)
{
    game.addSpyNews(3, 4, 1, 3, "120,45,60,30,7,12,9");
    game.addSpyNews(3, 4, 12, 40, "500,20,3,1000,0");
    game.addSpyNews(3, 4, 5, 21, "\"15\"");
    EXPECT_EQ(readSpyNews(1)->amount, 45);
    EXPECT_EQ(readSpyNews(1)->spyHitTechType, 7);
    EXPECT_EQ(readSpyNews(2)->TroopsLostY, 500);
    EXPECT_EQ(readSpyNews(2)->RebelsJoin, 1000);
    EXPECT_EQ(readSpyNews(3)->amount, 15);
    EXPECT_FALSE(readSpyNews(4));
}

}  // namespace
