#pragma once

#include "state/records/GameRecords.h"
#include "state/records/ProfileRecords.h"

/// The achievements, world missions and the custom scenario at hand. Numbered ones are arrays that start at 1.
struct ProfileMirrors {
    int AUser, achievement[TblAchievements::kAchievements + 1];

    int missionPlayerID, missionSelected, missionStatus[TblWorldMissions::kMissions + 1],
        missionCompleted[TblWorldMissions::kMissions + 1];

    int customScenarioChange;  ///< 1 while the edited scenario is as it was saved or loaded
    int customScenarioSet;     ///< 1 once one was saved or loaded for this game
};
