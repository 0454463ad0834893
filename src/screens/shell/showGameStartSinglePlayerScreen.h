#pragma once

/// Leaves the old game and goes on to the choices for a new one.
void chooseNewSinglePlayerGame();
