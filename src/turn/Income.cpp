/*
 * Works out what a country earns in a month, in one chain: people are turned into earnings, these
 * are limited to a valid sum, and then education, banks and trade are added. The exact path also
 * counts reserves and won missions, while the estimate for spies leaves both out. Both paths rely
 * on the game settings for the value of conquered people.
 */
#include "turn/Income.h"

#include "rules/Economy.h"
#include "rules/WholePart.h"
#include "rules/WorldMissions.h"
#include "state/CV_Handler.h"
#include "state/Database.h"
#include "turn/PassTurnFunctions.h"
#include "world/CountryQueries.h"
#include "world/Map.h"

#include <algorithm>

namespace {

CV_Handler& game = *CV_Handler::Instance;

/// Where a country owns others, the people beyond those it started with and has added count as conquered.
double earnings(const CountryBlock& country, int owned, std::int64_t people, std::int64_t added)
{
    const int base = PassTurnFunctions::baseCountry(country);
    const double perCivilian = Economy::CalcCivilianMoney(base, game.gameScenario);
    if (owned == 1) return perCivilian * people;

    const std::int64_t home = Map::CountryBaseCivilians(base) + added;
    const std::int64_t conquered = people > home ? people - home : people;
    // The more countries are owned, the less each conquered person brings: with 50 owned the rate
    // is multiplied by 200 / 100, with 150 by 100 / 100.
    return perCivilian * home + game.ConqueredMoneyPerCivX * conquered / 100 * (250 - owned);
}

/// What the people at home and in conquered countries earn. How many of them are conquered is only estimated.
double earnings(const CountryBlock& country, int owned)
{
    if (owned == 1) return earnings(country, owned, country.Civilians + country.Reserves, 0);

    const double thousands = country.Civilians > 1000 ? country.Civilians / 1000 : 1;
    // Applies today's growth to all months played: 2 per thousand on 5,000 thousands over 10
    // months makes 100,000.
    const auto grown = wholePart<std::int64_t>(growthPerThousand(country) * thousands * country.TurnPass);
    const std::int64_t added = grown + country.Reserves;
    // What was added is in the people and in the home count alike, so it cancels out: with 10
    // million at the start and 14 million civilians now, 4 million count as conquered.
    return earnings(country, owned, country.Civilians + added, added);
}

Income incomeFrom(double earned, const CountryBlock& country, const IntArray& relations)
{
    // Limited before the cast, so that losses become 0 and huge earnings still fit.
    const auto people = static_cast<std::int64_t>(std::clamp<double>(earned, 0, CountryBlock::kMostMoney));
    return {people, Economy::CalcExtraMoney(people, country.TechEducation, country.TechBanks),
            Economy::TotalBudgetX(people, country.TechEducation, country.TechBanks, country.PlayerID, relations)};
}

/// What the missions that it has won pay for good.
int missionIncome(int country)
{
    const RowOf<TblWorldMissions> row = game.db->getWorldMissionsByID(country);
    int income = 0;
    for (int number = 1; row && number <= TblWorldMissions::kMissions; ++number) {
        if (row->missionStatus[number] == 1) income += WorldMissions::mission(number).reward.income;
    }
    return income;
}

}  // namespace

// The sum is for a year and is divided by twelve months: agriculture at 50 with a birth rate of 19
// gives (5 + 19) / 12 = 2.
double growthPerThousand(const CountryBlock& country)
{
    return (country.TechAgriculture / 10.0 + Map::CountryBaseBirthRate(PassTurnFunctions::baseCountry(country))) / 12.0;
}

std::int64_t monthlyGrowth(const CountryBlock& country)
{
    const std::int64_t thousands = country.Civilians / 1000;
    return wholePart<std::int64_t>(growthPerThousand(country) * thousands);
}

Income monthlyIncome(const CountryBlock& country, const IntArray& relations)
{
    const int owned = Map::CountryOwned(country.PlayerID, relations);
    Income income = incomeFrom(earnings(country, owned), country, relations);
    const int missions = missionIncome(country.PlayerID);
    // Added to both sums, so that trade, their difference, stays the same, and added after the
    // banks, which therefore do not multiply it.
    income.domestic += missions;
    income.total += missions;
    return income;
}

Income estimatedIncome(int id)
{
    const CountryBlock country = storedCountry(id);
    // Overwrites the relations in the X slot and the settings for the difficulty; a caller that
    // needs its own must load them again.
    game.getPlayerRelationDataX(id);
    game.getSandboxInformation();
    PassTurnFunctions::defineGameSettings(country.Difficulty);
    const IntArray& relations = game.relationsX.ID;
    const std::int64_t added = monthlyGrowth(country) * country.TurnPass;
    return incomeFrom(earnings(country, Map::CountryOwned(id, relations), country.Civilians, added), country,
                      relations);
}
