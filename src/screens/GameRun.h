#pragma once

#include "screens/ScreenShotManager.h"
#include "screens/Screens.h"
#include "screens/TroubleWatch.h"

/// One run of the game, from loading on. Whoever has it gives it its frames: the program, the tour or a test.
class GameRun {
public:
    GameRun();
    ~GameRun();

    Scene scene;
    Screens screens;

private:
    ScreenShotManager screenshots_;
    TroubleWatch troubleWatch_;
};
