/*
 * Damages a new game in several ways at once and checks that one call to repairGame makes borders,
 * landings, blockades and relations agree again. The damage is done directly in the stored rows,
 * and the checks read the same rows.
 */
#include "world/RepairGame.h"

#include "NewGame.h"
#include "state/RelationsValue.h"

#include <gtest/gtest.h>

using namespace RelationsValue;

TEST(RepairGame, SetsRightWhatHasComeApart)
{
    constexpr int kFrance = 58, kGermany = 62, kItaly = 79, kSpain = 151, kPortugal = 130;
    CV_Handler& game = newGame({.country = kFrance});
    const Database& db = *game.db;
    // Returns a reference into the row, so the same helper does the damage and reads the result.
    const auto relation = [&db](int of, int to) -> int& { return db.getRelationsDataID(of)->RelationsCountryData[to]; };
    const auto border = [&db](int to, int what) -> int& {
        return db.getBorderDataByPlayerID(kFrance)->BorderData[to * 6 + what];
    };
    const std::int64_t troops = game.X.Troops;

    border(kSpain, 1) = 100;
    border(kItaly, 1) = 50;
    border(kGermany, 0) = 0;
    db.getInvadeData(kFrance)->InvadeData[kPortugal] = 1;
    db.getBlockadeData()->BlockadeData[kItaly] = 1;
    relation(kFrance, kItaly) = kWar;
    relation(kItaly, kFrance) = kCeaseFire;
    relation(kPortugal, kPortugal) = kOwned + kSpain;
    relation(kSpain, kPortugal) = kOwned + kSpain;
    relation(kPortugal, kGermany) = kPeace;
    relation(kItaly, kGermany) = kOwned + kSpain;
    relation(kGermany, kItaly) = kPeace;

    ASSERT_TRUE(repairGame());
    // The 100 men from the Spanish border and the 50 from the Italian one come home.
    EXPECT_EQ(game.X.Troops, troops + 150);
    EXPECT_EQ(border(kSpain, 1), 0);
    EXPECT_EQ(border(kGermany, 0), 1);
    EXPECT_EQ(db.getInvadeData(kFrance)->InvadeData[kPortugal], 0);
    EXPECT_EQ(db.getBlockadeData()->BlockadeData[kItaly], 0);
    // The two sides disagreed, one saying war and the other cease-fire, and the cease-fire wins.
    EXPECT_EQ(relation(kFrance, kItaly), kCeaseFire);
    EXPECT_EQ(relation(kItaly, kFrance), kCeaseFire);
    EXPECT_EQ(relation(kGermany, kPortugal), kOwned + kSpain) << "everyone knows who owns Portugal";
    EXPECT_EQ(relation(kPortugal, kGermany), kPeace) << "and Portugal itself stays fit to be freed";

    EXPECT_EQ(relation(kItaly, kGermany), kPeace) << "Germany itself says that nobody owns it";

    // With the players' data gone there is nothing to repair, which the result reports as false.
    game.db->emptyPlayersData();
    EXPECT_FALSE(repairGame());
}
