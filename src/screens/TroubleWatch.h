#pragma once

#include "platform/Scene.h"

/// Tells the player of a save that failed, whoever asked for it, and of speech that nobody hears, and then leads back
/// to the screen that was up.
class TroubleWatch : public Component {
    void everyFrame(double seconds) override;
    bool busy() const override;

    /// Some screens save when they are shown. That they fail again on the way back is no news, and would trap the
    /// player.
    int quietFrames_ = 0;
};

/// Where the game may not begin, because it runs already or its file is out of reach: says why, and then ends it.
void tellIfSavingIsBarred();
