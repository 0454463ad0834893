#include "turn/PassTurnStart.h"

#include "actions/Losing.h"
#include "actions/MilitaryAid.h"
#include "actions/WarOperation.h"
#include "state/CV_Handler.h"
#include "state/GameKinds.h"
#include "state/RelationsValue.h"
#include "state/WarOperationCode.h"
#include "turn/ComputerPlayer.h"
#include "turn/CountryEvents.h"
#include "turn/Income.h"
#include "turn/PassTurnFunctions.h"
#include "turn/Roll.h"
#include "world/CountryQueries.h"

#include <algorithm>

using namespace RelationsValue;

namespace {

CV_Handler& game = *CV_Handler::Instance;

void collapse(int country)
{
    game.X.Civilians = 0;
    game.updatePlayerCountryDataX();
    Losing::updateLosing(country, kCollapsed);
}

/// A country that is not in play, yet has people.
bool hasLostItsPlace(int country)
{
    const bool ownRelation = game.X.PlayerID == country && game.relationsX.ID[country] < kIndependent;
    return game.X.Civilians > 0 && (game.CheckActivePlayer[country] == 0 || ownRelation);
}

void report(int country, News::GeneralNews news)
{
    if (news.code > 0) game.addGeneralNews(country, news.code, news.amount);
}

/// Only a country in play can win anything.
void endWorldMission(int country, bool inPlay)
{
    game.getWorldMissionsByID(country);
    if (game.missionSelected < 1) return;
    if (inPlay && game.missionSelected <= TblWorldMissions::kMissions) {
        return report(country, News::getMissionResults(country));
    }
    game.missionSelected = 0;
    game.updateWorldMissions();
}

/// The army of a computer player fights rebels who are too many.
void fightRebels(int country)
{
    const bool fights = roll(1000) > 700;
    if (fights && game.relationsX.ID[country] == kIndependent && !PassTurnFunctions::verifyHumanPlayer(country) &&
        game.X.Rebels > game.X.Civilians / 100 * 10 && game.X.Troops >= 20000) {
        const std::int64_t power = game.attackerPower;  // all month it plans with the forces it began with
        game.updatePlayerCountryDataX();
        War::sendOperation(country, {.mission = WarOperationCode::kRebelsAttack, .target = country},
                           War::Leader::Computer);
        game.getPlayingCountryDataX(country);
        game.attackerPower = power;
    }
}

void earn(int country)
{
    const int unlimited = game.custom[Sandbox::kUnlimitedMoney];
    if (unlimited == Sandbox::kForEverybody ||
        (unlimited == Sandbox::kForPeople && PassTurnFunctions::verifyHumanPlayer(country))) {
        game.X.Money = CountryBlock::kMostMoney;
        return;
    }
    const std::int64_t money = std::int64_t{game.X.Money} + monthlyIncome(game.X, game.relationsX.ID).total;
    game.X.Money = static_cast<int>(std::clamp<std::int64_t>(money, 0, CountryBlock::kMostMoney));
}

void nothingBelowZero(CountryBlock& country)
{
    const auto limit = [](auto&... counts) { ((counts = std::max(counts, std::decay_t<decltype(counts)>{0})), ...); };
    limit(country.Civilians, country.Rebels, country.Reserves, country.Troops, country.APCs, country.Tanks,
          country.Robots, country.AntiAir, country.Artillery, country.Jets, country.Helicopters, country.UAVs,
          country.Ships, country.Submarines, country.AircraftCarriers, country.BallisticMissiles,
          country.AntiBallisticMissiles);
}

void playComputer(int country)
{
    ComputerBudget budget = splitMoney();
    buyTechnology(budget);
    negotiate(budget);
    game.getPlayingCountryDataX(country);
    buyWeapons(budget);
}

void livingCountry(int country)
{
    if (roll(100) > 80 && game.X.Rebels > game.X.Civilians / 100 * 80 && game.X.Rebels > 0) {
        return collapse(country);
    }
    constexpr int kManyRebels = 100'000;
    if (game.X.Rebels >= kManyRebels) report(country, News::getRandomRebelsAction(game.X));
    if (game.X.Rebels == 0) report(country, News::getRandomEventAction(game.X));
    fightRebels(country);

    game.X.Civilians += monthlyGrowth(game.X);
    game.getPlayerRelationDataX(country);
    earn(country);
    nothingBelowZero(game.X);
    game.updatePlayerCountryDataX();

    MilitaryAid::militaryAidCheck(country);
    game.getPlayingCountryDataX(country);
    game.getZombiesData();
    game.getPlayerRelationDataX(country);
    if (PassTurnFunctions::verifyHumanPlayer(country)) {
        alliesGoingToWar();
    } else if (!Map::checkZombie(country)) {
        playComputer(country);
    }
}

}  // namespace

void PassTurnStart::run(int country)
{
    game.getPlayingCountryDataX(country);
    game.getPlayerRelationDataX(country);
    if (hasLostItsPlace(country)) collapse(country);

    const bool alive = game.CheckActivePlayer[country] == 1 && game.X.Civilians > 0;
    endWorldMission(country, alive);
    if (alive && game.X.IsPlayer != kFirstZombie) livingCountry(country);
    ++game.X.TurnPass;
    game.updatePlayerCountryDataX();
}
