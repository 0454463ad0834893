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

CV_Handler& game = *CV_Handler::Instance;

int baseCountry() { return PassTurnFunctions::baseCountry(game.X); }

/// Where a country owns others, the people beyond those it started with and has added count as conquered.
double earnings(int owned, std::int64_t people, std::int64_t added)
{
    const double perCivilian = Economy::CalcCivilianMoney(baseCountry(), game.gameScenario);
    if (owned == 1) return perCivilian * people;

    const std::int64_t home = Map::CountryBaseCivilians(baseCountry()) + added;
    const std::int64_t conquered = people > home ? people - home : people;
    return perCivilian * home + game.ConqueredMoneyPerCivX * conquered / 100 * (250 - owned);
}

/// What the people at home and in conquered countries earn. How many of them are conquered is only estimated.
double earnings()
{
    const CountryBlock& owner = game.X;
    const int owned = Map::CountryOwnedX(owner.PlayerID);
    if (owned == 1) return earnings(owned, owner.Civilians + owner.Reserves, 0);

    const double thousands = owner.Civilians > 1000 ? owner.Civilians / 1000 : 1;
    const auto grown = wholePart<std::int64_t>(growthPerThousand() * thousands * owner.TurnPass);
    const std::int64_t added = grown + owner.Reserves;
    return earnings(owned, owner.Civilians + added, added);
}

Income incomeFrom(double earned)
{
    const CountryBlock& X = game.X;
    const auto people = static_cast<std::int64_t>(std::clamp<double>(earned, 0, CountryBlock::kMostMoney));
    return {people, Economy::CalcExtraMoney(people, X.TechEducation, X.TechBanks),
            Economy::TotalBudgetX(people, X.TechEducation, X.TechBanks, X.PlayerID, game.relationsX.ID)};
}

}  // namespace

double growthPerThousand() { return (game.X.TechAgriculture / 10.0 + Map::CountryBaseBirthRate(baseCountry())) / 12.0; }

std::int64_t monthlyGrowth()
{
    const std::int64_t thousands = game.X.Civilians / 1000;
    return wholePart<std::int64_t>(growthPerThousand() * thousands);
}

Income monthlyIncome()
{
    Income income = incomeFrom(earnings());
    int missions = 0;
    for (int number = 1; number <= TblWorldMissions::kMissions; ++number) {
        if (game.missionStatus[number] == 1) missions += WorldMissions::mission(number).reward.income;
    }
    income.domestic += missions;
    income.total += missions;
    return income;
}

Income estimatedIncome(int country)
{
    game.getPlayingCountryDataX(country);
    game.getPlayerRelationDataX(country);
    game.getSandboxInformation();
    PassTurnFunctions::defineGameSettings();
    return incomeFrom(earnings(Map::CountryOwnedX(country), game.X.Civilians, monthlyGrowth() * game.X.TurnPass));
}
