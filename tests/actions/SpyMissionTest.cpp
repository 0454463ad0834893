/*
 * Sends spies from France and checks refusals, outcomes and the news they leave.
 * whyNotSendSpyMission judges a mission without charging for it, sendSpyMission rolls, changes the
 * stored countries and relations and returns a report, and readSpyNews turns a stored item back
 * into such a report. Rolls come from draw where a test needs a certain outcome.
 */
#include "actions/SpyMission.h"

#include "actions/SpyNews.h"
#include "turn/TurnTest.h"

namespace {

class SpyMissionTest : public TurnTest {
protected:
    // 700 is too little for framing a country but enough for the cheaper missions, which the order
    // of refusals relies on.
    SpyMissionTest()
    {
        change(kFrance, [](CountryBlock& france) {
            france.Money = 700;
            france.TechEspionage = 200;  // what is tried works
        });
    }
};

TEST_F(SpyMissionTest, NewsIsReadBackByHowTheMissionEnded)
{
    // The same list of numbers is read differently depending on how the mission ended: here the
    // second is the amount and the fifth the technology hit, while in the next item the first is
    // the troops lost and the fourth the rebels who join.
    game.addSpyNews(3, 4, 1, 3, "120,45,60,30,7,12,9");
    game.addSpyNews(3, 4, 12, 40, "500,20,3,1000,0");
    // Some items carry their number in quotation marks, which must be taken off before it is read.
    game.addSpyNews(3, 4, 5, 21, "\"15\"");
    EXPECT_EQ(readSpyNews(1)->amount, 45);
    EXPECT_EQ(readSpyNews(1)->spyHitTechType, 7);
    EXPECT_EQ(readSpyNews(2)->TroopsLostY, 500);
    EXPECT_EQ(readSpyNews(2)->RebelsJoin, 1000);
    EXPECT_EQ(readSpyNews(3)->amount, 15);
    // There are three items, so asking for a fourth gives an empty result and not a failure.
    EXPECT_FALSE(readSpyNews(4));
}

TEST_F(SpyMissionTest, RefusalsComeInTheirOrder)
{
    using enum ErrorMessageCode;
    using namespace Spy;
    // One country carries all three protections, so each mission shows which of them stops it;
    // destroying jets is stopped by none.
    change(kSpain, [](CountryBlock& spain) { spain.TechBlackout = spain.TechUzbekGuards = spain.TechSafeBank = 1; });
    setStatus(kChad, 1000 + kItaly);
    // This mission marks Italy as already hit for the table below. It costs 10.
    sendSpyMission({kFrance, kEconomicIntelligence, kItaly});
    // The table fixes which reason wins when several hold. With neither mission nor target the
    // mission is named first, and a drone sent to Italy lacks the drone before it matters that
    // Italy was hit. Infiltrating rebels ignores the target, so 0 and a territory code both pass.
    const struct {
        int mission, target;
        std::optional<Refusal> refusal;
    } cases[] = {{0, 0, NoMissionChosen},
                 {kRigElections, 0, NoTargetChosen},
                 {kDestroyJets, kFrance, NoTargetChosen},
                 {kDestroyJets, kChad, NoTargetChosen},
                 {kDestroyJets, 1000 + kSpain, NoTargetChosen},
                 {kFrameCountry, kSpain, NotEnoughMoney},
                 {kFlyDrone, kSpain, ProtectedByBlackout},
                 {kLaunchSatellite, kSpain, ProtectedByBlackout},
                 {kAssassinateLeader, kSpain, ProtectedByGuards},
                 {kStealMoney, kSpain, ProtectedBySafeBank},
                 {kFlyDrone, kItaly, NoDrone},
                 {kLaunchSatellite, kItaly, TargetAlreadyHit},
                 {kDestroyJets, kSpain, {}},
                 {kInfiltrateRebels, 0, {}},
                 {kInfiltrateRebels, 1000 + kSpain, {}}};
    for (const auto& c : cases) {
        EXPECT_EQ(whyNotSendSpyMission({kFrance, c.mission, c.target}), c.refusal) << c.mission << " at " << c.target;
    }
    // 700 less the 10 of the one mission sent: the refusals have cost nothing.
    EXPECT_EQ(storedCountry(kFrance).Money, 690);
}

TEST_F(SpyMissionTest, ADroneDependsOnTheAntiAirItMeets)
{
    // Drones at 5 against anti-air at 2 come back at a roll of 50 and are shot down at 51. At 3
    // against 3 even a 1 is too much, but with 22 generals a 5 still gets through. Without
    // anti-air guns the level of 9 means nothing. The last case fails without losing the drone.
    const struct {
        int drones, antiAirLevel, antiAir, general, roll;
        bool back, shotDown;
    } cases[] = {{5, 2, 9, 0, 50, true, false}, {5, 2, 9, 0, 51, false, true}, {2, 5, 9, 0, 10, true, false},
                 {3, 3, 9, 0, 1, false, true},  {3, 3, 9, 22, 5, true, false}, {0, 9, 0, 0, 100, true, false},
                 {1, 0, 9, 0, 31, false, false}};
    for (const auto& c : cases) {
        SCOPED_TRACE(testing::Message() << c.drones << " against " << c.antiAirLevel << ", roll " << c.roll);
        // The drone is given back each time, since the flight before may have lost it.
        change(kFrance, [&](CountryBlock& own) { own.UAVs = 1, own.TechUAVs = c.drones, own.Generals = c.general; });
        change(kSpain, [&](CountryBlock& other) { other.AntiAir = c.antiAir, other.TechAntiAir = c.antiAirLevel; });
        ASSERT_FALSE(whyNotSendSpyMission({kFrance, Spy::kFlyDrone, kSpain})) << "it may fly again and again";
        draw({c.roll});
        EXPECT_EQ(sendSpyMission({kFrance, Spy::kFlyDrone, kSpain}).SpyIndex == Spy::kDroneBack, c.back);
        EXPECT_EQ(storedCountry(kFrance).UAVs, c.shotDown ? 0 : 1);
    }
    // Seven flights cost 7 and bring a score of 7, and none of them leaves an item in the news.
    EXPECT_EQ(storedCountry(kFrance).Money, 693);
    EXPECT_EQ(storedCountry(kFrance).Score, 7);
    EXPECT_EQ(game.db->countSpyNews(), 0);
}

TEST_F(SpyMissionTest, WhatFollowsFromAMissionIsStored)
{
    // Thief and victim are both at the upper limit, so the loot must be cut off there and not run
    // past it.
    change(kFrance, [](CountryBlock& france) { france.Money = CountryBlock::kMostMoney, france.Rebels = 500; });
    change(kGermany, [](CountryBlock& germany) { germany.Money = CountryBlock::kMostMoney; });
    sendSpyMission({kFrance, Spy::kStealMoney, kGermany});
    EXPECT_EQ(storedCountry(kFrance).Money, CountryBlock::kMostMoney);

    setBoth(kSpain, kChad, RelationsValue::kAlliance);
    draw({100, 3, 5 * kChad});
    // The amount in the report is the number of the country set against Spain. Its alliance with
    // Spain drops from 10 to 7.
    EXPECT_EQ(sendSpyMission({kFrance, Spy::kFrameCountry, kSpain}).amount, kChad);
    EXPECT_EQ(relation(kChad, kSpain), 7);

    sendSpyMission({kFrance, Spy::kRigElections, kItaly});
    EXPECT_EQ(relation(kItaly, kFrance), RelationsValue::kAlliance);
    sendSpyMission({kFrance, Spy::kAssassinateLeader, kPortugal});
    // The assassination shows in Italy's row as well, so it is a status others see and not a
    // matter between two countries.
    EXPECT_EQ(relation(kItaly, kPortugal), RelationsValue::kLeaderAssassinated);
    // The report names France itself as the defender although Chad was given, and the 500 rebels
    // are used up.
    EXPECT_EQ(sendSpyMission({kFrance, Spy::kInfiltrateRebels, kChad}).defenderID, kFrance);
    EXPECT_EQ(storedCountry(kFrance).Rebels, 0);
    // Theft, framing, election, assassination and infiltration leave one item each.
    EXPECT_EQ(game.db->countSpyNews(), 5);
}

}  // namespace
