#pragma once

#include "state/central/GameSetup.h"

/// The places of the five budget shares among the sandbox values: defense, economy, technology, diplomacy and spies.
inline constexpr int kFirstShare = Sandbox::kDefenseShare, kLastShare = Sandbox::kSpiesShare;

/// Gives computer players the shares that go with how aggressive they are, unless the player has chosen any.
void proposeBudgetShares(GameSetup& setup);

/// All five are chosen and make up the whole budget.
bool budgetSharesAddUp(const GameSetup& setup);
