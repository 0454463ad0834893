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
    kEndOfMissions,
};

/// How a mission ends, as it is stored: a success, and behind it the failure.
enum ResultCode {
    kForcesKnown = 1,
    kForcesUnknown,
    kEconomyKnown,
    kEconomyUnknown,
    kTechnologyKnown,
    kTechnologyUnknown,
    kJetsDestroyed,
    kNoJetsDestroyed,
    kWarheadsSabotaged,
    kNoWarheadsSabotaged,
    kTreasuryDestroyed,
    kTreasuryUnharmed,
    kMoneyStolen,
    kNoMoneyStolen,
    kDesertions,
    kNoDesertions,
    kFramed,
    kNobodyFramed,
    kMissilesDestroyed,
    kNoMissilesDestroyed,
    kLeaderKilled,
    kLeaderSurvived,
    kSatelliteInOrbit,
    kSatelliteLost,
    kUnrest = 26,
    kNoUnrest,
    kDroneBack = 30,
    kDroneLost,
    kElectionsRigged,
    kElectionsNotRigged,
    kRebelsDisarmed,
    kRebelsNotDisarmed,
    kComputersHit,
    kComputersUnharmed,
    kSpiesTraced,
    kSpiesNotTraced,
    kRevolution,
    kNoRevolution,
};

/// What came of a mission.
struct Report {
    int attackerID = 0;
    int defenderID = 0;
    int mission = 0;
    int SpyIndex = 0;         // one of `ResultCode`
    std::int64_t amount = 0;  // destroyed, taken or lost; once a country is framed, which one
    int spyHitTechType = 0;   // of the warheads or technologies that a mission can hit, from 1
    std::int64_t TroopsLostY = 0;
    int APCsLostY = 0, TanksLostY = 0;
    std::int64_t RebelsJoin = 0, RebelsLeaving = 0;  // were civilians, and are again
};

/// The mission counts as a success all the same.
constexpr bool foundNoRebels(const Report& report) { return report.SpyIndex == kRebelsDisarmed && report.amount == 0; }

/// What is left to the caller: who the third country is that a mission frames, the alliance after rigged elections, and
/// taking a country out of play whose leader is dead.
struct Outcome : Report {
    CountryBlock X;  // who sent the spies, after it paid
    CountryBlock Y;
    int TechEspionageXSuccessRate = 0;  // what the gap in technology adds to the chance or takes from it
    int CompareSpyTech = 0;             // levels of that gap, at least 1
    int chance = 0;                     // in percent; may lie outside 0 to 100
    int LostType = 0;                   // how Y left play, as relations have it
};

/// Sends spies from X against Y. The flights of satellites and drones need no luck here and only cost their price.
Outcome SpyOP(int missionType, int totalPrice, const CountryBlock& X, const CountryBlock& Y);

/// A satellite always sees the forces of Y.
Outcome launchSatellite(const CountryBlock& X, const CountryBlock& Y);

/// A drone flies over the borders of Y, whose anti-air may drive it off or shoot it down.
Outcome flyDrone(const CountryBlock& X, const CountryBlock& Y);

/// Agents are always at hand; a flight takes its equipment and its price.
bool isAvailable(int missionType, const CountryBlock& country);

/// In millions; 0 for no mission.
int price(int missionType);

std::string CheckSpyMissionText(int selectedMission);

/// Names of pictures: of a mission, and of how one ended; the latter is empty for a number that no mission ends with.
std::string CheckSpyMissionImage(int selectedMission);
std::string CheckSpyImage(int SpyImage);

}  // namespace Spy
