#pragma once

#include "screens/SaveWatch.h"
#include "screens/ScreenShotManager.h"
#include "screens/Screens.h"

/// One run of the game, from loading on. Whoever has it gives it its frames: the program, the tour or a test.
class GameRun {
public:
    GameRun();
    ~GameRun();

    Scene scene;
    Screens screens;

private:
    ScreenShotManager screenshots_;
    SaveWatch saveWatch_;
};
