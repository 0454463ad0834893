/*
 * Proposes and checks the budget shares. Both functions view them as one span of setup.custom, so
 * their places must lie side by side.
 */
#include "setup/BudgetShares.h"

#include <algorithm>
#include <numeric>
#include <span>

namespace {

constexpr int kShares = kLastShare - kFirstShare + 1;

/// In percent, by aggressiveness from 1 on.
constexpr int kProposed[][kShares] = {
    {15, 25, 25, 30, 5},  {25, 20, 25, 23, 7}, {30, 20, 20, 15, 15},
    {35, 20, 20, 10, 15}, {35, 20, 20, 7, 18}, {45, 15, 15, 5, 20},
};

}  // namespace

void proposeBudgetShares(GameSetup& setup)
{
    const std::span shares(setup.custom + kFirstShare, kShares);
    const int aggressiveness = setup.custom[Sandbox::kAggressiveness];
    // Level 1 takes the first row and 6 the last; other levels change nothing.
    if (aggressiveness < 1 || aggressiveness > std::ssize(kProposed)) return;
    if (std::ranges::any_of(shares, [](int share) { return share != 0; })) return;
    std::ranges::copy(kProposed[aggressiveness - 1], shares.begin());
}

bool budgetSharesAddUp(const GameSetup& setup)
{
    const std::span shares(setup.custom + kFirstShare, kShares);
    // The sum alone is not enough: 50, 50, 0, 0, 0 fails because 0 means not chosen.
    return std::ranges::find(shares, 0) == shares.end() && std::accumulate(shares.begin(), shares.end(), 0) == 100;
}
