/*
 * Decides whether a world mission succeeds and pays out its reward. A failed roll returns at once
 * and changes neither the country nor the missions; a success sets the status to 1 and lets grant
 * alter the country block in place.
 */
#include "actions/WorldOpinion.h"
#include "rules/WorldMissions.h"
#include "state/Functions.h"
#include "turn/CountryEvents.h"
#include "turn/Roll.h"

namespace {

/// Returns the money that was found. What pays every month is left to the income, which looks at the mission's status.
int grant(const WorldMissions::Reward& reward, CountryBlock& country)
{
    // Fixed levels are set before the raises below, so a technology in both lists is raised from
    // its new level.
    for (const auto& [technology, level] : reward.levels) country.*Technology::kAll[technology].level = level;
    for (const Technology::Id technology : reward.raised) {
        Technology::advance(country, technology, WorldMissions::kLevelsRaised);
    }
    Units::kAll[reward.forces.kind].add(country, reward.forces.count);
    country.Civilians += reward.civilians;
    if (reward.relations > 0) Diplomacy::quickImproveRelations(country.PlayerID, reward.relations);
    const int money = reward.mostMoney > 0 ? Functions::generateRandNum(reward.leastMoney, reward.mostMoney) : 0;
    country.Money += money;
    return money;
}

}  // namespace

News::GeneralNews News::getMissionResults(CountryBlock& country, TblWorldMissions& missions)
{
    const int number = missions.missionSelected;
    const WorldMissions::Mission& mission = WorldMissions::mission(number);
    // A tie succeeds: with 40 completed, a roll of 40 passes and 41 fails.
    if (missions.missionCompleted[number] < roll(mission.target)) return {Event::kMissionFailed + number, 0};
    missions.missionStatus[number] = 1;
    return {Event::kMissionDone + number, grant(mission.reward, country)};
}
