#pragma once

#include "state/central/CountryBlocks.h"

#include <cstdint>
#include <string>

/// The missions of a country's spies.
namespace Spy {

enum Mission {
    kMilitaryIntelligence = 1,
    kEconomicIntelligence,
    kTechnologyIntelligence,
    kDestroyJets,
    kSabotageWarheads,
    kDestroyTreasury,
    kStealMoney,
    kCauseDissension,
    kFrameCountry,
    kDestroyMissiles,
    kAssassinateLeader,
    kEncourageRevolution,
    kInciteUnrest,
    kLaunchSatellite,
    kFlyDrone,
    kRigElections,
    kInfiltrateRebels,
    kCyberAttack,
};

/// What is left to the caller: who the third country is that a mission frames, the alliance after rigged elections, and
/// taking a country out of play whose leader is dead.
struct Outcome {
    CountryBlock X;  // who sent the spies, after it paid
    CountryBlock Y;
    int TechEspionageXSuccessRate = 0;  // what the gap in technology adds to the chance or takes from it
    int CompareSpyTech = 0;             // levels of that gap, at least 1
    int chance = 0;                     // in percent; may lie outside 0 to 100
    std::int64_t amount = 0;            // destroyed, taken, lost
    int SpyIndex = 0;                   // how it ended: a number for success and one for failure of each mission
    int spyHitTechType = 0;             // of the warheads or technologies that a mission can hit, from 1
    int LostType = 0;                   // how Y left play, as relations have it
    std::int64_t TroopsLostY = 0;
    int APCsLostY = 0, TanksLostY = 0;
    std::int64_t RebelsJoin = 0, RebelsLeaving = 0;  // were civilians, and are again
};

/// Sends spies from X against Y. The flights of satellites and drones need no luck here and only cost their price.
Outcome SpyOP(int missionType, int totalPrice, const CountryBlock& X, const CountryBlock& Y);

/// In millions; 0 for no mission.
int price(int missionType);

std::string CheckSpyMissionText(int selectedMission);

/// Names of pictures: of a mission, and of how one ended; the latter is empty for a number that no mission ends with.
std::string CheckSpyMissionImage(int selectedMission);
std::string CheckSpyImage(int SpyImage);

}  // namespace Spy
