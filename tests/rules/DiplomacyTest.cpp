#include "rules/Diplomacy.h"

#include "localisation/Text.h"
#include "world/WorldTest.h"

#include <vector>

namespace {

constexpr int kX = 1, kY = 2;

class DiplomacyTest : public WorldTest {
protected:
    void loadRows()
    {
        game.getPlayerRelationDataX(kX);
        game.getPlayerRelationDataT(kX);
        game.getPlayerRelationDataY(kY);
        game.getBlockadeData();
    }
};

TEST_F(DiplomacyTest, ActionsOfAPlayer)
{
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
        loadRows();
        if (c.roll > 0) draw({c.roll});
        const Diplomacy::Outcome outcome =
            Diplomacy::PlayerUpdateDiplomacy(kX, 10'000, 80, 700, kY, 50, c.action, false, 1);
        EXPECT_EQ(outcome.MoneyX, c.money);
        EXPECT_EQ(outcome.MoneyY, 50);
        EXPECT_EQ(outcome.ScoreX, c.score);
        EXPECT_EQ(outcome.updateDB, 1);
        EXPECT_EQ(relation(kX, kY), c.level) << "nothing is stored yet";
        game.updatePlayerDiplomacyX(RelationsFrom::Data);
        game.updatePlayerDiplomacyY(RelationsFrom::Data);
        EXPECT_EQ(relation(kX, kY), c.levelAfter);
        EXPECT_EQ(relation(kY, kX), c.levelAfter);
    }
}

TEST_F(DiplomacyTest, AGiftWinsByItsSizeAndLuck)
{
    const struct {
        int amount, level, roll, wins;
    } cases[] = {{249, 8, 900, 0},  {249, 8, 901, 1},  {250, 8, 801, 1},  {999, 8, 901, 0},    {999, 8, 900, 1},
                 {999, 7, 901, 2},  {1000, 7, 701, 2}, {1000, 7, 700, 1}, {2999, 8, 901, 0},   {3000, 5, 150, 3},
                 {3000, 5, 151, 2}, {3000, 5, 501, 0}, {3000, 7, 100, 0}, {90'000, 8, 500, 1}, {3000, 9, 200, 0}};
    for (const auto& c : cases) {
        SCOPED_TRACE(testing::Message() << c.amount << " at " << c.level << ", roll " << c.roll);
        setBoth(kX, kY, c.level);
        loadRows();
        draw({c.roll, c.roll});
        const Diplomacy::Outcome outcome =
            Diplomacy::PlayerUpdateDiplomacy(kX, 100'000, 0, c.amount, kY, 50, Diplomacy::kSendMoney, false, 1);
        EXPECT_EQ(outcome.MoneyX, 100'000 - c.amount);
        EXPECT_EQ(outcome.MoneyY, 50 + c.amount);
        EXPECT_EQ(outcome.ScoreX, 25 * c.wins);
        EXPECT_EQ(game.relationsY.Data[kX], c.level + c.wins);

        loadRows();
        Diplomacy::RelationsUpdate(kX, 0, kY, 0, Diplomacy::kSendMoney, 1, 0, 0, c.amount, false, 2);
        EXPECT_EQ(game.relationsT.Data[kY], c.level + std::max(c.wins, 1)) << "a computer player's gift always wins";
    }
}

TEST_F(DiplomacyTest, GiftsToTheRichestAddNothing)
{
    constexpr int kMost = CountryBlock::kMostMoney;
    loadRows();
    int money = 5;
    for (int gift = 0; gift < 3; ++gift) {
        money =
            Diplomacy::PlayerUpdateDiplomacy(kX, kMost, 0, kMost, kY, money, Diplomacy::kSendMoney, false, 1).MoneyY;
        EXPECT_EQ(money, kMost);
    }
}

TEST_F(DiplomacyTest, AHumanAnswersLater)
{
    setBoth(kX, kY, 1);
    loadRows();
    draw({1001});
    const auto ceaseFire = Diplomacy::PlayerUpdateDiplomacy(kX, 9000, 80, 0, kY, 0, 1, true, 3);
    EXPECT_EQ(ceaseFire.opCeaseFireData, Diplomacy::kAsked);
    EXPECT_EQ(ceaseFire.ScoreX, 80);
    EXPECT_EQ(game.relationsY.Data[kX], 1);

    const auto peace = Diplomacy::PlayerUpdateDiplomacy(kX, 9000, 80, 0, kY, 0, 5, true, 3);
    EXPECT_EQ(peace.MoneyX, 4000);
    EXPECT_EQ(peace.ScoreX, 155);
    EXPECT_EQ(game.relationsY.Data[kX], 1);

    Diplomacy::RelationsUpdate(kX, 0, kY, 0, 5, 0, 1, 0, 0, true, 1);
    EXPECT_EQ(game.relationsX.Data[kY], 1) << "turned down";
    Diplomacy::RelationsUpdate(kX, 0, kY, 0, 5, 0, 0, 0, 0, true, 1);
    EXPECT_EQ(game.relationsX.Data[kY], 9);
    EXPECT_EQ(game.relationsY.Data[kX], 9);
}

TEST_F(DiplomacyTest, ACeaseFireEndsTheBlockadesOfBoth)
{
    setBoth(kX, kY, 1);
    const IntArray blockades = game.db->getBlockadeData()->BlockadeData;
    blockades[kX] = blockades[kY] = blockades[3] = 1;
    loadRows();
    draw({661});
    Diplomacy::PlayerUpdateDiplomacy(kX, 9000, 0, 0, kY, 0, 1, false, 1);
    game.updateBlockadeDataX();
    const IntArray after = game.db->getBlockadeData()->BlockadeData;
    EXPECT_EQ(after[kX] + after[kY], 0);
    EXPECT_EQ(after[3], 1);
}

TEST_F(DiplomacyTest, AWarThatIsOnIsNotDeclaredAgain)
{
    setBoth(kX, kY, 1);
    loadRows();
    EXPECT_EQ(Diplomacy::PlayerUpdateDiplomacy(kX, 0, 0, 0, kY, 0, 2, false, 1).updateDB, 0);
}

TEST_F(DiplomacyTest, TheWorldThinksWorseOfAnAttacker)
{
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
    EXPECT_EQ(game.relationsX.ID[180], 4);
}

TEST_F(DiplomacyTest, TheWorldThinksBetterOfACountry)
{
    const struct {
        int by, level, after;
    } cases[] = {{3, 1, 4}, {3, 6, 9}, {3, 8, 10}, {5, 1, 6}, {5, 5, 10}, {10, 1, 1}, {10, 2, 10}, {4, 2, 2}};
    setStatus(4, 1003);
    relation(4, 1) = 8;
    for (const auto& c : cases) {
        relation(1, 2) = 7;
        relation(2, 1) = c.level;
        Diplomacy::quickImproveRelations(1, c.by);
        EXPECT_EQ(relation(2, 1), c.after) << c.by << " from " << c.level;
        EXPECT_EQ(relation(1, 2), c.after == c.level ? 7 : c.after);
        EXPECT_EQ(relation(1, 4), 1003);
    }
}

TEST_F(DiplomacyTest, SetsHowTwoCountriesStand)
{
    Diplomacy::quickUpdateRelations(5, 6, 2);
    EXPECT_EQ(relation(5, 6), 2);
    EXPECT_EQ(relation(6, 5), 2);
    Diplomacy::quickUpdateRelations(5, 5, 2);
    EXPECT_EQ(relation(5, 5), 100);
    setStatus(7, 1008);
    Diplomacy::quickUpdateRelations(7, 5, 2);
    EXPECT_EQ(relation(5, 7), 1008);
}

TEST_F(DiplomacyTest, Labels)
{
    EXPECT_EQ(Diplomacy::DiplomacyLevelText(1), "At war");
    EXPECT_EQ(Diplomacy::DiplomacyLevelText(1002), "Controlled by Albania");
    EXPECT_EQ(Diplomacy::DiplomacyLevelText(10001), "Leader assassinated");
    EXPECT_EQ(Diplomacy::DiplomacyLevelText(10002), "No relations");
    EXPECT_EQ(Diplomacy::DiplomacyLevelText(10003), "Country collapsed");
    EXPECT_EQ(Diplomacy::DiplomacyTypeText(10), text(Node::GAMEUPDATE1548));
    EXPECT_EQ(Diplomacy::DiplomacyTypeText(1002), "Territories of");
    EXPECT_EQ(Diplomacy::DiplomacyTypeText(11), "Relation type");
}

}  // namespace
