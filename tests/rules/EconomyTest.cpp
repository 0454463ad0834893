/*
 * Checks how a country's monthly income is put together from its own money, its trade and its
 * wars, and how these are labelled. The tests go from the domestic part to the trade with one
 * partner and then to the sum over the countries, which reads relations loaded into the game
 * beforehand.
 */
#include "rules/Economy.h"

#include "localisation/Text.h"
#include "world/WorldTest.h"

namespace {

class EconomyTest : public WorldTest {};

TEST_F(EconomyTest, EducationAndBanksRaiseTheDomesticIncome)
{
    // A level of education adds one percent, except that level 1 adds nothing, and a bank adds a
    // tenth: 12345 + 370.35 + 1234.5 = 13949.85, which rounds to 13950.
    const struct {
        std::int64_t civilianMoney;
        int education, banks, income;
    } cases[] = {{12345, 3, 1, 13950}, {12345, 3, 0, 12715}, {12345, 1, 0, 12345}, {12345, 1, 1, 13580},
                 {80, 11, 0, 89},      {80, 11, 1, 97},      {0, 9, 1, 0}};
    for (const auto& c : cases) {
        EXPECT_EQ(Economy::CalcExtraMoney(c.civilianMoney, c.education, c.banks), c.income);
        // With the country as its own partner the result is the domestic income; with another
        // partner it is the trade alone.
        EXPECT_EQ(Economy::CalcTradeProfits(c.civilianMoney, c.education, c.banks, 5, 5, 100), c.income);
    }
}

TEST_F(EconomyTest, TradeGoesByRelationsAndTheSmallerPartner)
{
    const int partner = 180;
    // The profits below are built on this 3, so the test stops here if the partner's budget
    // changes.
    ASSERT_EQ(Economy::MonthlyBudgetMoney(partner) / 100, 3);
    // Each level above 4 brings half of 3, with halves rounded to the even number: level 5 gives
    // 1.5, so 2, and level 7 gives 4.5, so 4. Below 4 each level costs a full 3.
    const struct {
        int relations, profit;
    } cases[] = {{1, -9}, {2, -6}, {3, -3}, {4, 0},  {5, 2},   {6, 3},
                 {7, 4},  {8, 6},  {9, 8},  {10, 9}, {100, 0}, {1005, 0}};
    for (const auto& c : cases) {
        EXPECT_EQ(Economy::CalcTradeProfits(100'000, 1, 0, 1, partner, c.relations), c.profit) << c.relations;
    }
    // 199 / 100 is 1, smaller than the partner's 3, and level 10 trebles it.
    EXPECT_EQ(Economy::CalcTradeProfits(199, 1, 0, 1, partner, 10), 3) << "a country that small trades little";
    EXPECT_EQ(Economy::CalcTradeProfits(99, 1, 0, 1, partner, 10), 0);
}

TEST_F(EconomyTest, AllTradeAddsToTheIncomeOrEatsItUp)
{
    for (int id = 2; id <= kCountries; ++id) relation(1, id) = 4;
    relation(1, 180) = 9;
    game.getPlayerRelationDataX(1);
    EXPECT_EQ(Economy::TotalBudgetX(1000, 1, 0, 1, game.relationsX.ID), 1008);

    for (int id = 2; id <= kCountries; ++id) relation(1, id) = RelationsValue::kWar;
    // The relations must be loaded again after each change, because the sum works on this copy.
    game.getPlayerRelationDataX(1);
    EXPECT_EQ(Economy::TotalBudgetX(1000, 1, 0, 1, game.relationsX.ID), 0);
}

TEST_F(EconomyTest, MoneyPerCivilian)
{
    // Compared exactly, so even a reordering of the arithmetic may show here.
    EXPECT_EQ(Economy::CalcCivilianMoney(166, 1), 0.000085);
    EXPECT_EQ(Economy::CalcCivilianMoney(166, 11), 0.00034);
    EXPECT_EQ(Economy::CalcCivilianMoney(10000, 11), 0.0005) << "an equal start";
}

TEST_F(EconomyTest, LabelsAndPictures)
{
    EXPECT_EQ(Economy::EconomyTradeLevelText(4), text(Node::GAMEDETX556));
    EXPECT_EQ(Economy::EconomyTradeLevelText(5), "Little trade");
    EXPECT_EQ(Economy::EconomyTradeLevelText(6), "Some trade");
    EXPECT_EQ(Economy::EconomyTradeLevelText(10), text(Node::GAMEDETX562));
    EXPECT_EQ(Economy::EconomyTradeLevelText(1001), "Controlled by Afghanistan");
    EXPECT_EQ(Economy::EconomyTradeLevelText(1000), text(Node::GAMEDETX373));
    EXPECT_EQ(Economy::economyNewsTypeImageSprite(1, 14), "t_safebank");
    EXPECT_EQ(Economy::economyNewsTypeImageSprite(2, 14), "u_aircraftcarriers");
    EXPECT_EQ(Economy::economyNewsTypeImageSprite(3, 23), "t_aircraftcarriers");
    // Numbers just past a type's last picture, such as 15 for type 1 and 24 for type 3, get the
    // common icon.
    for (const auto& [type, extra] : {std::pair{1, 9}, {2, 1}, {1, 15}, {3, 24}, {0, 2}, {4, 2}, {3, -1}}) {
        EXPECT_EQ(Economy::economyNewsTypeImageSprite(type, extra), "icon_economy");
    }
}

}  // namespace
