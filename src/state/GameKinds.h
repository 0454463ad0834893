#pragma once

/// The values of `typeOfGamePlaying`.
namespace GameType {
enum : int { kSinglePlayer = 1, kHotSeat, kOnline };
}

/// The values of `Difficulty`.
namespace DifficultyLevel {
enum : int { kEasy = 1, kNormal, kHard, kVeryHard, kImpossible, kEqualStart, kSandbox, kZombies };
}

/// The values of `GameEndStatus`.
namespace Ending {
enum : int { kGoesOn, kLost, kWon };
}

/// `gameScenario` of the one that a player put together.
inline constexpr int kCustomScenario = 100;

/// `gameScenario` of the one that is won by ridding the world of nuclear weapons.
inline constexpr int kNuclearScenario = 28;

/// `IsPlayer` of the country that turned first, in games that mark it: it does nothing but fight.
inline constexpr int kFirstZombie = 999;
