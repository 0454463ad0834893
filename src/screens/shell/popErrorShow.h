#pragma once

#include "actions/Refusal.h"
#include "screens/Screen.h"

/// Tells the player that something cannot be done, or in a few cases that it has been done, and then goes to
/// `returnTo`.
void showError(const Refusal& refusal, ScreenName returnTo);

/// The same with a message of its own, ready for the screen.
void showNotice(const std::string& message, ScreenName returnTo);

/// Tells under its name that something has been done which the player would not see otherwise.
void showDone(const std::string& what, const std::string& message, ScreenName returnTo);

/// A message after which the game ends.
void showLastNotice(const std::string& message);

/// The message of a code in the player's language; empty for a code that there is not.
std::string errorMessage(const Refusal& refusal);
