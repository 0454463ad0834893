#pragma once

/// The values of `typeOfGamePlaying`.
namespace GameType {
enum : int { kSinglePlayer = 1, kHotSeat, kOnline };
}

/// The levels that are more than a number from 1, easy, to 5, impossible.
namespace DifficultyLevel {
enum : int { kEqualStart = 6, kSandbox, kZombies };
}

/// `IsPlayer` of the country that turned first, in games that mark it: it does nothing but fight.
inline constexpr int kFirstZombie = 999;
