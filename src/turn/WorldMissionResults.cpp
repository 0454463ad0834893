#include "actions/WorldOpinion.h"
#include "rules/WorldMissions.h"
#include "state/CV_Handler.h"
#include "state/Functions.h"
#include "turn/CountryEvents.h"
#include "turn/Roll.h"

namespace {

/// Returns the money that was found. What pays every month is left to the income, which looks at the mission's status.
int grant(const WorldMissions::Reward& reward, int playerID, CountryBlock& country)
{
    for (const auto& [technology, level] : reward.levels) country.*Technology::kAll[technology].level = level;
    for (const Technology::Id technology : reward.raised) {
        Technology::advance(country, technology, WorldMissions::kLevelsRaised);
    }
    Units::kAll[reward.forces.kind].add(country, reward.forces.count);
    country.Civilians += reward.civilians;
    if (reward.relations > 0) Diplomacy::quickImproveRelations(playerID, reward.relations);
    const int money = reward.mostMoney > 0 ? Functions::generateNum(reward.mostMoney, reward.leastMoney) : 0;
    country.Money += money;
    return money;
}

}  // namespace

News::GeneralNews News::getMissionResults(int playerID)
{
    CV_Handler& game = *CV_Handler::Instance;
    const int number = game.missionSelected;
    const WorldMissions::Mission& mission = WorldMissions::mission(number);
    GeneralNews news{Event::kMissionFailed + number, 0};
    if (game.missionCompleted[number] >= roll(mission.target)) {
        game.missionStatus[number] = 1;
        news = {Event::kMissionDone + number, grant(mission.reward, playerID, game.X)};
    }
    game.missionSelected = 0;
    game.updateWorldMissions();
    return news;
}
