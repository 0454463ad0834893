/*
 * Works out a country's monthly income from its own people and from trade. Education and banks
 * raise the domestic part, which is capped; trade follows the smaller of two economies and their
 * relations, and can cost money. `TotalBudgetX` adds up both parts over all countries, while
 * `CalcTradeProfits` gives them one country at a time, so the two must keep to the same formula.
 * The remaining functions choose texts and pictures for levels of trade and for economy news.
 */
#include "rules/Economy.h"

#include "localisation/Text.h"
#include "rules/Weapons.h"
#include "rules/WholePart.h"
#include "state/RelationsValue.h"
#include "state/central/CountryBlocks.h"
#include "world/Map.h"
#include "world/WorldData.h"

#include <algorithm>
#include <array>
#include <cmath>

namespace {

constexpr int kTurkey = 166;
constexpr int kOttomanEmpire = 11;  // a scenario
constexpr double kOttomanMoney = 0.00034;

/// Halves of the trade with a partner, by the level of relations.
constexpr std::array<int, 11> kTradeHalves{0, -6, -4, -2, 0, 1, 2, 3, 4, 5, 6};

/// Halves go to the even neighbour.
int money(float amount) { return wholePart<int>(std::nearbyint(amount)); }

/// Each month every country adds up its trade with all others, so this is counted in whole halves.
int trade(std::int64_t partnerSize, std::int64_t ownSize, int relations)
{
    // A value outside the levels, such as that of an owned country, means no trade. The check also
    // keeps the index inside the table.
    if (relations < RelationsValue::kWar || relations > RelationsValue::kAlliance) return 0;
    // Sizes are in hundreds, so 6 halves make 3 percent of the smaller side: sizes 800 and 1200 in
    // an alliance give 4800 halves, which is 2400.
    const std::int64_t halves = std::min(partnerSize, ownSize) * kTradeHalves[relations];
    // Rounds an exact half to the even neighbour, as `money` does: 5 halves give 2, 7 give 4 and
    // -3 give -2. The shift keeps the sign, so costs round by the same rule.
    return static_cast<int>((halves + (halves >> 1 & 1)) >> 1);
}

/// Hundreds of the money that a country is rated at.
const ByCountry<int>& partnerSizes()
{
    // Filled at the first call and kept for the whole run, so a later change of the base money
    // would not show here.
    static const ByCountry<int> sizes = [] {
        ByCountry<int> made{};
        for (int id = 1; id <= kCountries; ++id) made[id] = Economy::MonthlyBudgetMoney(id) / 100;
        return made;
    }();
    return sizes;
}

}  // namespace

double Economy::CalcCivilianMoney(int CountryID, int gameScenario)
{
    if (CountryID == kTurkey && gameScenario == kOttomanEmpire) return kOttomanMoney;
    return worldData().start[isCountry(CountryID) ? CountryID : 0].moneyPerCivilian;
}

int Economy::MonthlyBudgetMoney(int CountryID) { return Map::CountryBaseMoney(CountryID); }

int Economy::CalcExtraMoney(std::int64_t CivlianMoney, int Education, int Banks)
{
    constexpr float kBanksPercent = 10;
    // Education counts as percent from 2 upward, and only a value of exactly 1 counts as having
    // banks. With education 20 and banks, 1000 becomes 1300.
    const float percent = (Education > 1 ? static_cast<float>(Education) : 0) + (Banks == 1 ? kBanksPercent : 0);
    // A float holds whole numbers exactly up to 16,777,216; another type would change the results
    // for larger incomes.
    const auto all = static_cast<float>(CivlianMoney);
    return std::min(money(all + all * percent / 100), CountryBlock::kMostMoney);
}

int Economy::CalcTradeProfits(std::int64_t CivlianMoney, int Education, int Banks, int PlayerIDX, int countryID,
                              int Relations)
{
    // The own country is told by its id, so `Relations` is ignored for it.
    if (countryID == PlayerIDX) return CalcExtraMoney(CivlianMoney, Education, Banks);
    return trade(MonthlyBudgetMoney(countryID) / 100, CivlianMoney / 100, Relations);
}

int Economy::TotalBudgetX(std::int64_t CivlianMoney, int Education, int Banks, int PlayerIDX, const IntArray& relations)
{
    const ByCountry<int>& sizes = partnerSizes();
    int total = CalcExtraMoney(CivlianMoney, Education, Banks);
    for (int partner = 1; partner <= kCountries; ++partner) {
        // The own country is already in `total` as domestic income and would otherwise be asked
        // for trade with itself.
        if (partner != PlayerIDX) total += trade(sizes[partner], CivlianMoney / 100, relations[partner]);
    }
    // Trade with enemies can cost more than the people earn, hence the floor.
    return std::max(money(static_cast<float>(total)), 0);
}

std::string Economy::EconomyTradeLevelText(int Relations)
{
    // In order of level, starting with war. The numbers of the texts do not rise with the level,
    // so they cannot be computed from it.
    constexpr std::array kLevels{Node::GAMEDETX565, Node::GAMEDETX564, Node::GAMEDETX563, Node::GAMEDETX556,
                                 Node::GAMEDETX557, Node::GAMEDETX558, Node::GAMEDETX559, Node::GAMEDETX560,
                                 Node::GAMEDETX561, Node::GAMEDETX562};
    if (Relations >= RelationsValue::kWar && Relations <= RelationsValue::kAlliance)
        return text(kLevels[Relations - 1]);
    if (Relations == RelationsValue::kIndependent) return text(Node::GAMEDETX65);
    const int owner = RelationsValue::ownerOf(Relations);
    return owner > 0 ? words({Node::GAMEDETX286, Map::CountryText(owner)}) : text(Node::GAMEDETX373);
}

std::string Economy::economyNewsTypeImageSprite(int newsType, int newsExtraType)
{
    // The type is checked before it serves as an index. A weapon number that is not valid goes on
    // to the technology lookup, and without a match there the general icon is used.
    if (newsType == Technology::InTheNews::kWeapons && Weapons::isWeaponType(newsExtraType)) {
        return Units::kAll[newsExtraType].picture;
    }
    const auto technology = Technology::fromTheNews(newsType, newsExtraType);
    return technology ? Technology::kAll[*technology].picture : "icon_economy";
}
