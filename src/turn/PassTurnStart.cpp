/*
 * Takes one country through its month on a working copy that the helpers change by reference.
 * Calls that get only the country's number work on the stored data, so the copy is stored before
 * them and read again after them. Without that, the final store in run() would overwrite their
 * results with old values.
 */
#include "turn/PassTurnStart.h"

#include "actions/Losing.h"
#include "actions/MilitaryAid.h"
#include "actions/SetRelation.h"
#include "actions/WarOperation.h"
#include "state/CV_Handler.h"
#include "state/Database.h"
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

void collapse(CountryBlock& country)
{
    // After this, run() finds no civilians in its copy and so leaves out the rest of the month for
    // the country.
    country.Civilians = 0;
    storeCountry(country);
    Losing::updateLosing(country.PlayerID, kCollapsed);
}

void report(int country, News::GeneralNews news)
{
    // A code of 0 or less stands for no news.
    if (news.code > 0) game.addGeneralNews(country, news.code, news.amount);
}

/// Only a country in play can win anything.
void endWorldMission(CountryBlock& country, bool inPlay)
{
    const RowOf<TblWorldMissions> missions = game.db->getWorldMissionsByID(country.PlayerID);
    if (!missions || missions->missionSelected < 1) return;
    if (inPlay) report(country.PlayerID, News::getMissionResults(country, *missions));
    // Cleared also for a country that cannot win, so that a chosen mission is judged once at most
    // and does not linger into the next month.
    missions->missionSelected = 0;
}

/// The army of a computer player fights rebels who are too many.
void fightRebels(CountryBlock& country)
{
    const int id = country.PlayerID;
    // True for rolls of 701 to 1000, so in 3 months out of 10. The limit for rebels is a tenth of
    // the civilians, divided first and thus rounded down: 1,999 civilians give 19 * 10 = 190.
    const bool fights = roll(1000) > 700;
    if (fights && !PassTurnFunctions::verifyHumanPlayer(id) && country.Rebels > country.Civilians / 100 * 10 &&
        country.Troops >= 20000) {
        // The operation gets only the number of the country. Its losses land in the stored data
        // and have to be read back, or the copy would undo them.
        storeCountry(country);
        War::sendOperation(id, {.mission = WarOperationCode::kRebelsAttack, .target = id}, War::Leader::Computer);
        country = storedCountry(id);
    }
}

void earn(CountryBlock& country)
{
    const int unlimited = game.custom[Sandbox::kUnlimitedMoney];
    if (unlimited == Sandbox::kForEverybody ||
        (unlimited == Sandbox::kForPeople && PassTurnFunctions::verifyHumanPlayer(country.PlayerID))) {
        country.Money = CountryBlock::kMostMoney;
        return;
    }
    game.getPlayerRelationDataX(country.PlayerID);
    // Added in 64 bits, so that a large treasury and a large income cannot overflow before the
    // clamp. A loss greater than the treasury leaves 0, not a debt.
    const std::int64_t money = std::int64_t{country.Money} + monthlyIncome(country, game.relationsX.ID).total;
    country.Money = static_cast<int>(std::clamp<std::int64_t>(money, 0, CountryBlock::kMostMoney));
}

void nothingBelowZero(CountryBlock& country)
{
    // Compares each count with a zero of its own type, since std::max needs both arguments alike
    // and the fields need not share one type.
    const auto limit = [](auto&... counts) { ((counts = std::max(counts, std::decay_t<decltype(counts)>{0})), ...); };
    limit(country.Civilians, country.Rebels, country.Reserves, country.Troops, country.APCs, country.Tanks,
          country.Robots, country.AntiAir, country.Artillery, country.Jets, country.Helicopters, country.UAVs,
          country.Ships, country.Submarines, country.AircraftCarriers, country.BallisticMissiles,
          country.AntiBallisticMissiles);
}

bool isZombie(const CountryBlock& country)
{
    if (country.Difficulty != DifficultyLevel::kZombies) return false;
    game.getZombiesData();
    return Map::checkZombie(country.PlayerID);
}

void playComputer(CountryBlock& country)
{
    const int id = country.PlayerID;
    ComputerBudget budget = splitMoney(country.Money, Map::CountriesAtWar(id));
    buyTechnology(country, budget);
    // Technology is bought on the copy, while negotiate() gets only the number, hence the store
    // and the reload. The weapons bought last stay in the copy until run() stores it.
    storeCountry(country);
    negotiate(id, budget);
    country = storedCountry(id);
    buyWeapons(country, budget);
}

void livingCountry(CountryBlock& country)
{
    const int id = country.PlayerID;
    // The roll lets this happen in one month out of five, and only with rebels above about 80
    // percent of the civilians. The return skips growth, income and spending.
    if (roll(100) > 80 && country.Rebels > country.Civilians / 100 * 80 && country.Rebels > 0) {
        return collapse(country);
    }
    constexpr int kManyRebels = 100'000;
    // Rebels from 1 to 99,999 bring neither kind of event.
    if (country.Rebels >= kManyRebels) report(id, News::getRandomRebelsAction(country));
    if (country.Rebels == 0) report(id, News::getRandomEventAction(country));
    fightRebels(country);

    country.Civilians += monthlyGrowth(country);
    earn(country);
    // Comes after events, fighting and growth, which may have pushed counts down, and before the
    // store, so that no negative count of these is saved.
    nothingBelowZero(country);
    storeCountry(country);

    MilitaryAid::militaryAidCheck(id);
    country = storedCountry(id);
    if (PassTurnFunctions::verifyHumanPlayer(id)) {
        alliesGoingToWar(id);
    } else if (!isZombie(country)) {
        playComputer(country);
    }
}

}  // namespace

void PassTurnStart::run(int id)
{
    CountryBlock country = storedCountry(id);
    // The relation of a country to itself serves as its status: below kIndependent it is out of
    // play even if it is still marked active.
    const bool inPlay = game.CheckActivePlayer[id] == 1 && relationOf(id, id) >= kIndependent;
    if (country.Civilians > 0 && !inPlay) collapse(country);

    const bool alive = inPlay && country.Civilians > 0;
    endWorldMission(country, alive);
    if (alive && country.IsPlayer != kFirstZombie) livingCountry(country);
    // Counted for dead countries too. The store below also saves the weapons that playComputer()
    // left in the copy.
    ++country.TurnPass;
    storeCountry(country);
}
