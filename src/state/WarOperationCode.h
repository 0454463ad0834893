#pragma once

/// The numbers of the war operations, as they are stored.
namespace WarOperationCode {

enum : int {
    kMissiles = 5,
    kChemicalMissiles = 6,
    kBiologicalMissiles = 7,
    kNuclearMissiles = 9,
    kMissilesOnTroops = 10,

    kLandWar = 100,  // fought at the end of the month
    kAllToBorder = 101,
    kSomeToBorder = 102,  // 20,000 troops
    kBombForces = 103,
    kBombIndustry = 104,
    kBombCities = 105,
    kBombWeaponProgrammes = 106,
    kAllBack = 107,
    kArtilleryBarrage = 108,
    kSeekAndDestroy = 109,
    kNavalAttack = 110,
    kDeepSeaRaid = 111,
    kAirSuperiority = 112,
    kCyberAttack = 113,

    kRebelsAttack = 120,  // on the rebels at home
    kStealthAttack = 121,
    kSeaPowerBattle = 122,
    kCommandoAttack = 123,
    kTenthToBorder = 124,
    kQuarterToBorder = 125,
    kHalfToBorder = 126,
    kThreeQuartersToBorder = 127,
    kNineTenthsToBorder = 128,
    kSeaInvasion = 129,
    kHurricane = 130,
    kEndSeaInvasion = 131,
    kTenthBack = 132,
    kQuarterBack = 133,
    kHalfBack = 134,
    kThreeQuartersBack = 135,
    kAllBackFromEverywhere = 136,

    kSwarmOfDrones = 140,
};

/// A battle of whole armies, across a border or from the sea.
constexpr bool isFullScale(int operation) { return operation == kLandWar || operation == kSeaInvasion; }

}  // namespace WarOperationCode
