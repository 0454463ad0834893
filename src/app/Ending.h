#pragma once

/// Runs the program until it is to end, be it by the player, by Ctrl-C, `kill` or a logout, and saves the game then, in
/// the middle of a month or before the first. Gives the program's result: 1 when the game could not be saved.
int runToTheEnd();
