#include "actions/WorldOpinion.h"
#include "state/CV_Handler.h"
#include "turn/CountryEvents.h"
#include "turn/Roll.h"

namespace {

/// By mission: so many points make it a success for certain.
constexpr int kCertainFrom[] = {0,     7500, 200000, 1000000, 1000000, 1000000, 15000,
                                10000, 5000, 1000,   100000,  500000,  250000};

constexpr int kFailed = 100000;
constexpr int kSucceeded = 200000;

/// What the country wins. Levels are set, also from a higher one. Missions 10 and 11 pay every month from now on: the
/// income looks at their status.
int reward(int mission, int playerID, CountryBlock& country)
{
    switch (mission) {
    case 1:
        country.TechScience = 80;
        country.TechCounterEspionage = 90;
        break;
    case 2:
        country.TechRobots = 90;
        country.TechRobotics = 25;
        country.TechSpace = 15;
        country.AntiBallisticMissiles += 100000;
        break;
    case 3:
        country.TechSpace = 15;
        country.TechBiologicalWarHead = 35;
        country.TechChemicalWarHead = 25;
        Diplomacy::quickImproveRelations(playerID, 5);
        break;
    case 4:
        country.Civilians += 100'000'000;
        country.Troops += 10'000'000;
        country.TechTroops = 90;
        Diplomacy::quickImproveRelations(playerID, 10);
        break;
    case 5:
        country.TechEnergy = 3;
        country.TechEducation = 999;
        country.TechMilitaryIndustry = 999;
        break;
    case 6:
        country.TechIndustry = 90;
        country.TechJets = 90;
        country.BallisticMissiles += 100000;
        break;
    case 7:
        country.TechAgriculture = 999;
        country.Civilians += 50'000'000;
        break;
    case 8:
        for (int CountryBlock::*level :
             {&CountryBlock::TechEducation, &CountryBlock::TechAgriculture, &CountryBlock::TechScience,
              &CountryBlock::TechIndustry, &CountryBlock::TechEspionage, &CountryBlock::TechCounterEspionage,
              &CountryBlock::TechRobotics}) {
            country.*level += 10;
        }
        break;
    case 9: {
        const int money = Functions::generateNum(50000, 100);
        country.Money += money;
        return money;
    }
    case 10: Diplomacy::quickImproveRelations(playerID, 3); break;
    case 11:
        country.TechEspionage = 90;
        country.TechSeaInvasionOption = 90;
        break;
    case 12:
        country.TechRobotics = 25;
        country.TechRobots = 90;
        country.Robots += 100000;
        break;
    }
    return 0;
}

}  // namespace

News::GeneralNews News::getMissionResults(int playerID)
{
    CV_Handler& game = *CV_Handler::Instance;
    const int mission = game.missionSelected;
    GeneralNews news{kFailed + mission, 0};
    if (game.missionCompleted[mission] >= roll(kCertainFrom[mission])) {
        game.missionStatus[mission] = 1;
        news = {kSucceeded + mission, reward(mission, playerID, game.X)};
    }
    game.missionSelected = 0;
    game.updateWorldMissions();
    return news;
}
