#include "rules/Economy.h"

#include "localisation/Text.h"
#include "state/CV_Handler.h"
#include "state/RelationsValue.h"
#include "world/Map.h"
#include "world/WorldData.h"

#include <algorithm>
#include <array>
#include <cmath>
#include <limits>

namespace {

constexpr int kTurkey = 166;
constexpr int kOttomanEmpire = 11;  // a scenario
constexpr double kOttomanMoney = 0.00034;

/// Halves of the trade with a partner, by the level of relations.
constexpr std::array<int, 11> kTradeHalves{0, -6, -4, -2, 0, 1, 2, 3, 4, 5, 6};

/// Halves go to the even neighbour.
int money(float amount)
{
    using Limits = std::numeric_limits<int>;
    return static_cast<int>(std::clamp<double>(std::nearbyint(amount), Limits::min(), Limits::max()));
}

/// Each month every country adds up its trade with all others, so this is counted in whole halves.
int trade(std::int64_t partnerSize, std::int64_t ownSize, int relations)
{
    if (relations < RelationsValue::kWar || relations > RelationsValue::kAlliance) return 0;
    const std::int64_t halves = std::min(partnerSize, ownSize) * kTradeHalves[relations];
    return static_cast<int>((halves + (halves >> 1 & 1)) >> 1);
}

/// Hundreds of the money that a country is rated at.
const ByCountry<int>& partnerSizes()
{
    static const ByCountry<int> sizes = [] {
        ByCountry<int> made{};
        for (int id = 1; id <= kCountries; ++id) made[id] = Economy::MonthlyBudgetMoney(id) / 100;
        return made;
    }();
    return sizes;
}

int totalBudget(const IntArray& relations, std::int64_t civilianMoney, int education, int banks, int country)
{
    const ByCountry<int>& sizes = partnerSizes();
    int total = Economy::CalcExtraMoney(civilianMoney, education, banks);
    for (int partner = 1; partner <= kCountries; ++partner) {
        if (partner != country) total += trade(sizes[partner], civilianMoney / 100, relations[partner]);
    }
    return std::max(money(static_cast<float>(total)), 0);
}

}  // namespace

double Economy::CalcCivilianMoney(int CountryID, int gameScenario)
{
    if (CountryID == kTurkey && gameScenario == kOttomanEmpire) return kOttomanMoney;
    return worldData().start[CountryID >= 1 && CountryID <= kCountries ? CountryID : 0].moneyPerCivilian;
}

int Economy::MonthlyBudgetMoney(int CountryID) { return Map::CountryBaseMoney(CountryID); }

int Economy::CalcExtraMoney(std::int64_t CivlianMoney, int Education, int Banks)
{
    const auto all = static_cast<float>(CivlianMoney);
    const auto percent = static_cast<float>(std::max<std::int64_t>(CivlianMoney, 0) / 100);
    const int income = money(Education > 1 ? percent * static_cast<float>(Education) + all : all);
    return Banks == 1 ? money(percent * 10 + static_cast<float>(income)) : income;
}

int Economy::CalcTradeProfits(std::int64_t CivlianMoney, int Education, int Banks, int PlayerIDX, int countryID,
                              int Relations)
{
    if (countryID == PlayerIDX) return CalcExtraMoney(CivlianMoney, Education, Banks);
    return trade(MonthlyBudgetMoney(countryID) / 100, CivlianMoney / 100, Relations);
}

int Economy::TotalBudgetX(std::int64_t CivlianMoney, int Education, int Banks, int PlayerIDX)
{
    return totalBudget(CV_Handler::Instance->relationsX.ID, CivlianMoney, Education, Banks, PlayerIDX);
}

int Economy::TotalBudgetY(std::int64_t CivlianMoney, int Education, int Banks, int PlayerIDX)
{
    return totalBudget(CV_Handler::Instance->relationsY.ID, CivlianMoney, Education, Banks, PlayerIDX);
}

std::string Economy::EconomyTradeLevelText(int Relations)
{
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
    using Names = std::array<const char*, 24>;
    static constexpr Names kTechnologies{
        "",           "t_education", "t_science",          "t_industry",    "t_army_upkeep",
        "t_welfare",  "t_banks",     "t_militaryindustry", "t_agriculture", "",
        "t_blackout", "t_gasmasks",  "t_nuclearshelter",   "t_uzbekguards", "t_safebank"};
    static constexpr Names kUnits{"",
                                  "",
                                  "u_apcs",
                                  "u_tanks",
                                  "u_robots",
                                  "u_artillery",
                                  "u_antiair",
                                  "u_helicopters",
                                  "u_uavs",
                                  "u_jets",
                                  "u_ships",
                                  "u_submarines",
                                  "u_ballistic",
                                  "u_antiballistic",
                                  "u_aircraftcarriers"};
    static constexpr Names kMilitaryTechnologies{"",
                                                 "t_troops",
                                                 "t_tanks",
                                                 "t_artillery",
                                                 "t_antiair",
                                                 "t_jets",
                                                 "t_helicopters",
                                                 "t_ships",
                                                 "t_submarines",
                                                 "t_ballistic",
                                                 "t_antiballistic",
                                                 "t_spy",
                                                 "t_antispy",
                                                 "t_atom",
                                                 "t_biological",
                                                 "t_chemical",
                                                 "t_apcs",
                                                 "t_robots",
                                                 "t__robotics",
                                                 "t__space",
                                                 "t_energy",
                                                 "t__sea_invasion",
                                                 "t_uavs",
                                                 "t_aircraftcarriers"};
    static constexpr std::array kKinds{&kTechnologies, &kUnits, &kMilitaryTechnologies};

    const bool known = newsType >= 1 && newsType <= static_cast<int>(kKinds.size()) && newsExtraType >= 1 &&
                       newsExtraType < static_cast<int>(Names().size());
    const char* name = known ? (*kKinds[newsType - 1])[newsExtraType] : nullptr;
    return name && *name ? name : "icon_economy";
}
