#pragma once

#include "state/records/GameRecords.h"
#include "state/records/ProfileRecords.h"

#include <string>

/// The achievements, world missions and saved scenarios at hand. Numbered ones are arrays that start at 1.
struct ProfileMirrors {
    int AUser, achievement[TblAchievements::kAchievements + 1];

    int missionPlayerID, missionSelected, missionStatus[TblWorldMissions::kMissions + 1],
        missionCompleted[TblWorldMissions::kMissions + 1];

    int customScenariouID, customScenarioSaveSet[TblCustomScenario::kSlots + 1];
    std::string customScenarioSaveName[TblCustomScenario::kSlots + 1],
        customScenarioSaveData[TblCustomScenario::kSlots + 1];
    int customScenarioChange, customScenarioSet, selectedCustomScenario;
};
