/*
 * Works out from the rows of finished games what has been achieved, and keeps no state of its own.
 * A constant table holds the goals: progress counts the rows that meet one of them, while next
 * walks through the rows in the order given and stops at the first goal that is met but not yet
 * earned.
 */
#include "screens/news/Achievements.h"

#include "localisation/Text.h"
#include "state/GameKinds.h"

namespace {

/// Either the world so many times, or one game that was won in a special way.
struct Achievement {
    int conquests = 0;
    int difficulty = 0;
    int land = 0;
};
// The index is the achievement's number, which starts at 1, so entry 0 stays empty. Each of the
// others sets exactly one field, and the functions below tell the kinds apart by which one is not
// 0.
constexpr Achievement kAchievements[Achievements::kCount + 1] = {
    {},
    {.conquests = 1},
    {.conquests = 3},
    {.conquests = 5},
    {.conquests = 10},
    {.difficulty = DifficultyLevel::kZombies},
    {.land = Achievements::kMarkedLand},
    {.difficulty = DifficultyLevel::kImpossible},
    {.conquests = 25},
};

bool isConquest(const TblHighScore& game) { return game.HSOwnCountries >= Achievements::kWorld; }

bool isSpecial(const TblHighScore& game, const Achievement& achievement)
{
    // Goals that count conquests are ruled out here, since their difficulty of 0 could otherwise
    // match a row with HSDifficulty 0.
    return game.HSScore == Ending::kWon && achievement.conquests == 0 &&
           (achievement.land > 0 ? game.HSTotalLand == achievement.land : game.HSDifficulty == achievement.difficulty);
}

}  // namespace

std::string Achievements::name(int achievement) { return text(Family::achievementName, achievement); }

std::string Achievements::description(int achievement) { return text(Family::achievementGoal, achievement); }

bool Achievements::holdsEnding(const TblHighScore& game)
{
    const bool marked = game.HSTotalLand == kMarkedLand || game.HSDifficulty == DifficultyLevel::kZombies ||
                        game.HSDifficulty == DifficultyLevel::kImpossible;
    return marked && (game.HSScore == Ending::kWon || game.HSScore == Ending::kLost);
}

Achievements::Progress Achievements::progress(int achievement, const RowsOf<TblHighScore>& scores)
{
    const Achievement& wanted = kAchievements[achievement];
    // A special game has conquests 0 and needs one row, hence the minimum of 1.
    Progress progress{0, std::max(wanted.conquests, 1)};
    for (const auto& game : scores)
        progress.done += wanted.conquests > 0 ? isConquest(*game) : isSpecial(*game, wanted);
    // Twelve conquests towards a goal of 10 show as 10 of 10.
    progress.done = std::min(progress.done, progress.needed);
    return progress;
}

int Achievements::next(const RowsOf<TblHighScore>& scores, const int* earned)
{
    int conquests = 0;
    for (const auto& game : scores) {
        conquests += isConquest(*game);
        for (int number = 1; number <= kCount; ++number) {
            const Achievement& wanted = kAchievements[number];
            // The count includes this row. With goal 1 already earned, the third conquest met in
            // the walk returns achievement 2, which needs 3. Within a row the lowest number wins.
            const bool conquered = wanted.conquests > 0 && isConquest(*game) && conquests >= wanted.conquests;
            if (earned[number] == 0 && (conquered || isSpecial(*game, wanted))) return number;
        }
    }
    return 0;
}
