#pragma once

#include "state/SharedArray.h"

#include <cstdint>
#include <string>

/// What a country earns. Money is in millions; a civilian earns a country so much a month that all its income starts
/// from `CivlianMoney`, its people times `CalcCivilianMoney`.
namespace Economy {

/// What one civilian brings in a month. An id that is no country gives what all have in an equal start.
double CalcCivilianMoney(int CountryID, int gameScenario);

/// How big a country is as a partner of trade.
int MonthlyBudgetMoney(int CountryID);

/// Income from the own people, more with education and banks. At most what a treasury holds, which leaves room to add
/// what trade and world missions bring.
int CalcExtraMoney(std::int64_t CivlianMoney, int Education, int Banks);

/// What trade with a partner brings at this level of relations, or costs with an enemy. With itself a country has its
/// domestic income.
int CalcTradeProfits(std::int64_t CivlianMoney, int Education, int Banks, int PlayerIDX, int countryID, int Relations);

/// All income of the next turn, by the relations of the country. Never below 0.
int TotalBudgetX(std::int64_t CivlianMoney, int Education, int Banks, int PlayerIDX, const IntArray& relations);

std::string EconomyTradeLevelText(int Relations);

/// The name of the picture beside a piece of economy news.
std::string economyNewsTypeImageSprite(int newsType, int newsExtraType);

}  // namespace Economy
