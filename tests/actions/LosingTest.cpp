/*
 * Runs the loss of a country against stored relations, blockades, landings and zombie marks and
 * reads back what has changed. A test prepares that state, calls updateLosing with the country and
 * its new status, and then checks both what must change and neighbouring entries that must not.
 */
#include "actions/Losing.h"

#include "world/WorldTest.h"

namespace {

class Losing : public WorldTest {};

TEST_F(Losing, WhatACountryOwnsSharesItsFate)
{
    struct Case {
        int lostType, ofItsOwn;
    };
    // For 1004 and 10003 the countries owned by country 1 take the same new status. At the plain
    // level 5 they keep 1001, so they stay with their owner.
    for (const Case& c : {Case{1004, 1004}, Case{10003, 10003}, Case{5, 1001}}) {
        SCOPED_TRACE(c.lostType);
        // Set anew for each case, because the case before may have moved these statuses. Country 3
        // has another owner and is the control.
        setStatus(2, 1001);
        setStatus(180, 1001);
        setStatus(3, 1009);
        ::Losing::updateLosing(1, c.lostType);
        for (const int row : {1, 2, 77, 180}) {
            EXPECT_EQ(relation(row, 1), c.lostType);
            EXPECT_EQ(relation(row, 2), c.ofItsOwn);
            EXPECT_EQ(relation(row, 180), c.ofItsOwn);
            EXPECT_EQ(relation(row, 3), 1009);
        }
    }
    EXPECT_TRUE(game.activateBordersFix);
    EXPECT_TRUE(game.updateMapUI);
}

TEST_F(Losing, FreesItsEnemiesOfBlockadesAndLandings)
{
    setBoth(50, 51, RelationsValue::kWar);
    const IntArray blockade = game.db->getBlockadeData()->BlockadeData;
    blockade[50] = blockade[51] = blockade[52] = 1;
    game.db->getInvadeData(51)->InvadeData[50] = 1;
    game.db->getInvadeData(50)->InvadeData[51] = 1;
    game.CheckActivePlayer = newCountryRow();
    game.CheckActivePlayer[50] = 1;

    ::Losing::updateLosing(50, RelationsValue::kFallenInWar);
    const IntArray after = game.db->getBlockadeData()->BlockadeData;
    // Country 51 is at war with the loser, so its blockade entry is cleared; the loser's own entry
    // and that of the uninvolved 52 stay.
    EXPECT_EQ(after[51], 0);
    EXPECT_EQ(after[50], 1);
    EXPECT_EQ(after[52], 1);
    EXPECT_EQ(game.db->getInvadeData(51)->InvadeData[50], 0);
    EXPECT_EQ(game.db->getInvadeData(50)->InvadeData[51], 1);
    EXPECT_EQ(game.CheckActivePlayer[50], 0);
}

TEST_F(Losing, AZombieCountryIsOneNoMore)
{
    game.zombiesID = newCountryRow();
    game.zombiesID[23] = game.zombiesID[24] = 1;
    game.addZombiesData();

    ::Losing::updateLosing(23, 0);
    EXPECT_EQ(game.db->getZombiesData()->ZombiesCountryData[23], 0);
    EXPECT_EQ(game.db->getZombiesData()->ZombiesCountryData[24], 1);
    EXPECT_EQ(relation(1, 23), RelationsValue::kNeutral) << "and is still in play";
}

}  // namespace
