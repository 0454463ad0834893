#pragma once

/// The values of `typeOfGamePlaying`.
namespace GameType {
enum : int { kSinglePlayer = 1, kHotSeat, kOnline };
}

/// The levels that are more than a number from 1, easy, to 5, impossible.
namespace DifficultyLevel {
enum : int { kEqualStart = 6, kSandbox, kZombies };
}

/// `gameScenario` of the one that a player put together.
inline constexpr int kCustomScenario = 100;

/// `IsPlayer` of the country that turned first, in games that mark it: it does nothing but fight.
inline constexpr int kFirstZombie = 999;
