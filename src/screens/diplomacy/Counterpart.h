#pragma once

#include <string>

class StageScreen;

/// Whom the tour and the tests deal with.
inline constexpr int kExampleTarget = 151;

/// The country that a screen is about, in the column: its outline, its leader, and how the player stands to it.
void showCounterpart(StageScreen& screen, int player, int country);

/// The level that a relations value shows on the meter; 0 for a country that is owned or out of play.
int meterLevel(int relation);

/// Who leads a country: zombies, where they have taken it.
std::string leaderPicture(int country);
