/*
 * Checks whether a country can take on a world mission, and starts it. Starting takes the price
 * from the country in X and stores it before the missions of that country are loaded, changed and
 * stored in turn.
 */
#include "actions/StartWorldMission.h"

#include "actions/SetRelation.h"
#include "rules/WorldMissions.h"
#include "state/CV_Handler.h"

#include <cassert>

namespace {

CV_Handler& game = *CV_Handler::Instance;

}  // namespace

std::optional<Refusal> whyNotStartWorldMission(int country, int number)
{
    if (!isIndependent(country)) return ErrorMessageCode::OwnCountryIsOut;
    game.getPlayingCountryDataX(country);
    game.getWorldMissionsByID(country);
    // The range is tested first, because the number is then used as an index into missionStatus.
    if (number < 1 || number > TblWorldMissions::kMissions || game.missionStatus[number] != 0) {
        return ErrorMessageCode::NoMissionChosen;
    }
    const WorldMissions::Cost& cost = WorldMissions::mission(number).cost;
    if (game.X.Money < cost.money || game.X.Civilians < cost.civilians || game.X.Troops < cost.troops) {
        return ErrorMessageCode::TooWeakForWorldMission;
    }
    if (game.missionSelected > 0) return ErrorMessageCode::WorldMissionUnderWay;
    return std::nullopt;
}

int startWorldMission(int country, int number)
{
    assert(!whyNotStartWorldMission(country, number));
    // With NDEBUG defined the assert disappears together with the loading that its check does, so
    // X is loaded here.
    game.getPlayingCountryDataX(country);
    const WorldMissions::Cost& cost = WorldMissions::mission(number).cost;
    game.X.Money -= cost.money;
    game.X.Civilians -= cost.civilians;
    game.X.Troops -= cost.troops;
    game.updatePlayerCountryDataX();

    game.getWorldMissionsByID(country);
    if (game.missionPlayerID != country) {  // a game that was saved without missions
        game.addWorldMissions(country);
        game.getWorldMissionsByID(country);
    }
    game.missionSelected = number;
    // Points add up: 3 from before and a science of 5 make 8.
    game.missionCompleted[number] += game.X.TechScience;
    game.updateWorldMissions();
    return game.missionCompleted[number];
}
