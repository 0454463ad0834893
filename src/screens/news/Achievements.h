#pragma once

#include "state/SaveData.h"

/// What the player can earn with finished games. Their rows among the high scores say enough, some by a mark.
namespace Achievements {

inline constexpr int kWorld = 179;          // countries held after a conquest of the world, at least
inline constexpr int kMarkedScenario = 24;  // its games have a land that no country has
inline constexpr int kMarkedLand = 7'000'024;

constexpr int kCount = 8;

struct Progress {
    int done = 0;
    int needed = 1;
};

std::string name(int achievement);
std::string description(int achievement);  // what earns it

/// Whether the row has how its game ended, one of `Ending`, in place of the score.
bool holdsEnding(const TblHighScore& game);

Progress progress(int achievement, const RowsOf<TblHighScore>& scores);

/// The next one to be earned, 0 when there is none: the first that the newest game brings, then the one before it.
/// `earned` are the flags by achievement number.
int next(const RowsOf<TblHighScore>& scores, const int* earned);

}  // namespace Achievements
