#include "turn/Income.h"

#include "rules/Economy.h"
#include "rules/WholePart.h"
#include "rules/WorldMissions.h"
#include "state/CV_Handler.h"
#include "turn/PassTurnFunctions.h"
#include "world/CountryQueries.h"
#include "world/Map.h"

#include <algorithm>

namespace {

const CV_Handler& game = *CV_Handler::Instance;

int baseCountry() { return PassTurnFunctions::baseCountry(game.X); }

/// What the people at home and in conquered countries earn. How many of them are conquered is only estimated.
double earnings()
{
    const CountryBlock& owner = game.X;
    const double perCivilian = Economy::CalcCivilianMoney(baseCountry(), game.gameScenario);
    const int owned = Map::CountryOwned(owner.PlayerID, 2);
    if (owned == 1) return perCivilian * (owner.Civilians + owner.Reserves);

    const double thousands = owner.Civilians > 1000 ? owner.Civilians / 1000 : 1;
    const auto grown = wholePart<std::int64_t>(growthPerThousand() * thousands * owner.TurnPass);
    const std::int64_t added = grown + owner.Reserves;
    const std::int64_t home = Map::CountryBaseCivilians(baseCountry()) + added;
    const std::int64_t total = owner.Civilians + added;
    const std::int64_t conquered = total > home ? total - home : total;
    return perCivilian * home + game.ConqueredMoneyPerCivX * conquered / 100 * (250 - owned);
}

}  // namespace

double growthPerThousand() { return (game.X.TechAgriculture / 10.0 + Map::CountryBaseBirthRate(baseCountry())) / 12.0; }

Income monthlyIncome()
{
    const CountryBlock& X = game.X;
    const auto people = static_cast<std::int64_t>(std::clamp<double>(earnings(), 0, CountryBlock::kMostMoney));
    Income income{people, Economy::CalcExtraMoney(people, X.TechEducation, X.TechBanks),
                  std::max(Economy::TotalBudgetX(people, X.TechEducation, X.TechBanks, X.PlayerID), 0)};
    int missions = 0;
    for (int number = 1; number <= TblWorldMissions::kMissions; ++number) {
        if (game.missionStatus[number] == 1) missions += WorldMissions::mission(number).reward.income;
    }
    income.domestic += missions;
    income.total += missions;
    return income;
}
