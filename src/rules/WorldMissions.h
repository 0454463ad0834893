#pragma once

#include "localisation/Node.h"
#include "rules/Units.h"

#include <vector>

/// Undertakings with long odds and great rewards. Each try adds the country's science to the points of the mission.
namespace WorldMissions {

struct Cost {
    int money = 0;  ///< in millions
    int civilians = 0;
    int troops = 0;
};

struct Reward {
    struct Level {
        Technology::Id technology;
        int level;
    };
    struct Forces {
        Units::Kind kind = Units::kTroops;
        int count = 0;
    };

    std::vector<Level> levels;           ///< are set, also from a higher one
    std::vector<Technology::Id> raised;  ///< by `kLevelsRaised`
    Forces forces;
    int civilians = 0;
    int relations = 0;                  ///< levels better with everybody
    int leastMoney = 0, mostMoney = 0;  ///< found once
    int income = 0;                     ///< every month from then on
};

inline constexpr int kLevelsRaised = 10;

struct Mission {
    Node title;
    const char* picture;
    Cost cost;
    int target;                     ///< so many points make it a success for certain
    std::vector<Node> information;  ///< the reward in words
    Reward reward;
};

/// From 1 to `TblWorldMissions::kMissions`.
const Mission& mission(int number);

}  // namespace WorldMissions
