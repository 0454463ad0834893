/*
 * Checks what dealings between countries do to their relations, money, score and blockades. Most
 * player actions go in two steps: an outcome is drawn from fed rolls, then price, score and level
 * follow from it, and deal writes the result into the world. The other tests change relations
 * directly and look at both directions, since how one country sees another is stored apart from
 * the reverse. Levels of 1000 and more mark an owned country and must survive these changes.
 */
#include "rules/Diplomacy.h"

#include "actions/Dealings.h"
#include "actions/SetRelation.h"
#include "actions/WorldOpinion.h"
#include "localisation/Text.h"
#include "world/WorldTest.h"

namespace {

constexpr int kX = 1, kY = 2;

using DiplomacyTest = WorldTest;
using namespace Diplomacy;

TEST_F(DiplomacyTest, ActionsOfAPlayer)
{
    // Money starts at 10,000 and the score at 80. A threat costs 500, and its roll decides between
    // 80 - 50 = 30 with a level lost and 80 + 50 = 130 with a level won; the border lies between
    // 500 and 501.
    const struct {
        const char* what;
        int action, level, roll, money, levelAfter, score;
    } cases[] = {
        {"a refused cease fire", 1, 1, 660, 9000, 1, 0},
        {"an accepted one", 1, 1, 661, 9000, 2, 180},
        {"war", 2, 5, 0, 10'000, 1, 80},
        {"a threat that fails", 3, 5, 500, 9500, 4, 30},
        {"a threat that works", 3, 5, 501, 9500, 6, 130},
        {"better relations", 4, 6, 0, 7000, 7, 105},
        {"peace", 5, 7, 0, 5000, 9, 155},
        {"an alliance", 6, 9, 0, 3000, 10, 330},
        {"the end of an alliance", 7, 10, 0, 10'000, 9, 80},
        {"the end of peace", 8, 9, 0, 10'000, 7, 80},
        {"worse relations", 9, 6, 0, 10'000, 5, 80},
        {"no action toward an owned country", 9, 1005, 0, 10'000, 1005, 80},
    };
    for (const auto& c : cases) {
        SCOPED_TRACE(c.what);
        setBoth(kX, kY, c.level);
        // A roll of 0 in the table stands for an action that is settled without a draw.
        if (c.roll > 0) draw({c.roll});
        const auto action = static_cast<Action>(c.action);
        const Outcome outcome = drawOutcome(action, false);
        EXPECT_EQ(10'000 - price(action), c.money);
        EXPECT_EQ(scoreAfter(80, action, outcome), c.score);
        deal(kX, kY, action, outcome);
        EXPECT_EQ(relation(kX, kY), c.levelAfter);
        EXPECT_EQ(relation(kY, kX), c.levelAfter);
    }
}

TEST_F(DiplomacyTest, AGiftWinsByItsSizeAndLuck)
{
    // Each level won is worth 25 points. A gift that would carry the level past 9 wins nothing at
    // all: 999 with a roll of 901 wins two levels from 7, but none from 8. From 3000 on it is the
    // low rolls that win: at level 5, 150 gives three levels, 151 two and 501 none.
    const struct {
        int amount, level, roll, wins;
    } cases[] = {{249, 8, 900, 0},  {249, 8, 901, 1},  {250, 8, 801, 1},  {999, 8, 901, 0},    {999, 8, 900, 1},
                 {999, 7, 901, 2},  {1000, 7, 701, 2}, {1000, 7, 700, 1}, {2999, 8, 901, 0},   {3000, 5, 150, 3},
                 {3000, 5, 151, 2}, {3000, 5, 501, 0}, {3000, 7, 100, 0}, {90'000, 8, 500, 1}, {3000, 9, 200, 0}};
    for (const auto& c : cases) {
        SCOPED_TRACE(testing::Message() << c.amount << " at " << c.level << ", roll " << c.roll);
        draw({c.roll});
        const Outcome outcome = drawGift(c.amount, c.level);
        EXPECT_EQ(scoreAfter(0, kSendMoney, outcome), 25 * c.wins);
        EXPECT_EQ(levelAfter(c.level, kSendMoney, outcome), c.level + c.wins);
    }
}

TEST_F(DiplomacyTest, GiftsToTheRichestAddNothing)
{
    constexpr int kMost = CountryBlock::kMostMoney;
    // The first gift may fill the treasury to the limit; the next two would push it beyond, and
    // the sum must neither pass it nor wrap around.
    for (int gift = 0; gift < 3; ++gift) {
        deal(kX, kY, kSendMoney, {.sendingMoneyAmount = kMost});
        game.getPlayingCountryDataT(kY);
        EXPECT_EQ(game.T.Money, kMost);
    }
}

TEST_F(DiplomacyTest, AHumanAnswersLater)
{
    // With true the answer is left to a human, so no roll is fed. The level waits for that answer,
    // while the score for a peace offer, 80 + 75 = 155, is given at once.
    const Outcome ceaseFire = drawOutcome(kProposeCeaseFire, true);
    EXPECT_EQ(ceaseFire.opCeaseFireData, kCeaseFireProposed);
    EXPECT_EQ(scoreAfter(80, kProposeCeaseFire, ceaseFire), 80);
    EXPECT_EQ(levelAfter(1, kProposeCeaseFire, ceaseFire), 1);

    const Outcome peace = drawOutcome(kSignPeace, true);
    EXPECT_EQ(scoreAfter(80, kSignPeace, peace), 155);
    EXPECT_EQ(levelAfter(7, kSignPeace, peace), 7);
    // For peace 1 is a refusal and 0 consent, whereas a cease fire goes through with 1. The codes
    // cannot be shared between the two actions.
    EXPECT_EQ(levelAfter(7, kSignPeace, {.opCeaseFireData = 1}), 7) << "turned down";
    EXPECT_EQ(levelAfter(7, kSignPeace, {.opCeaseFireData = 0}), 9);
}

TEST_F(DiplomacyTest, ACeaseFireEndsTheBlockadesOfBoth)
{
    setBoth(kX, kY, 1);
    const IntArray blockades = game.db->getBlockadeData()->BlockadeData;
    // Country 3 takes no part in the cease fire, so its blockade has to stay.
    blockades[kX] = blockades[kY] = blockades[3] = 1;
    deal(kX, kY, kProposeCeaseFire, {.opCeaseFireData = 1});
    const IntArray after = game.db->getBlockadeData()->BlockadeData;
    EXPECT_EQ(after[kX] + after[kY], 0);
    EXPECT_EQ(after[3], 1);
}

TEST_F(DiplomacyTest, TheWorldThinksWorseOfAnAttacker)
{
    // The two directions start apart to show that each falls from its own value: 5 to 3 and 9 to
    // 6. The country attacked, the owned one and the country itself keep theirs.
    relation(2, 1) = 5;
    relation(1, 2) = 9;
    setBoth(1, 3, 10);
    setStatus(4, 1003);
    Diplomacy::lowerRelations(1, 3);
    EXPECT_EQ(relation(2, 1), 3);
    EXPECT_EQ(relation(1, 2), 6);
    EXPECT_EQ(relation(1, 3), 10);
    EXPECT_EQ(relation(1, 4), 1003);
    EXPECT_EQ(relation(1, 180), 4);
    EXPECT_EQ(relation(180, 1), 4);
    EXPECT_EQ(relation(1, 1), 100);
}

TEST_F(DiplomacyTest, TheWorldThinksBetterOfACountry)
{
    // Levels stop at 10, so 8 + 3 gives 10. A country at war is lifted by 3 or 5, but not by 10.
    const struct {
        int by, level, after;
    } cases[] = {{3, 1, 4}, {3, 6, 9}, {3, 8, 10}, {5, 1, 6}, {5, 5, 10}, {10, 1, 1}, {10, 2, 10}};
    setStatus(4, 1003);
    relation(4, 1) = 8;
    for (const auto& c : cases) {
        relation(1, 2) = 7;
        relation(2, 1) = c.level;
        Diplomacy::quickImproveRelations(1, c.by);
        EXPECT_EQ(relation(2, 1), c.after) << c.by << " from " << c.level;
        // A new level is copied to the other direction as well, replacing the 7; where nothing
        // improves, the 7 stays.
        EXPECT_EQ(relation(1, 2), c.after == c.level ? 7 : c.after);
        EXPECT_EQ(relation(1, 4), 1003);
    }
}

TEST_F(DiplomacyTest, SetsHowTwoCountriesStand)
{
    setRelation(5, 6, 2);
    EXPECT_EQ(relation(5, 6), 2);
    EXPECT_EQ(relation(6, 5), 2);
    // A country's relation to itself is fixed at 100 and cannot be overwritten.
    setRelation(5, 5, 2);
    EXPECT_EQ(relation(5, 5), 100);
    setStatus(7, 1008);
    setRelation(7, 5, 2);
    EXPECT_EQ(relation(5, 7), 1008);
}

TEST_F(DiplomacyTest, Labels)
{
    EXPECT_EQ(Diplomacy::DiplomacyLevelText(1), "At war");
    // 1000 plus a country's number means owned by that country, here number 2.
    EXPECT_EQ(Diplomacy::DiplomacyLevelText(1002), "Controlled by Albania");
    EXPECT_EQ(Diplomacy::DiplomacyLevelText(10001), "Leader assassinated");
    EXPECT_EQ(Diplomacy::DiplomacyLevelText(10002), "No relations");
    EXPECT_EQ(Diplomacy::DiplomacyLevelText(10003), "Country collapsed");
    EXPECT_EQ(Diplomacy::DiplomacyTypeText(10), text(Node::GAMEUPDATE1548));
    EXPECT_EQ(Diplomacy::DiplomacyTypeText(1002), "Territories of");
    EXPECT_EQ(Diplomacy::DiplomacyTypeText(11), "Relation type");
}

}  // namespace
