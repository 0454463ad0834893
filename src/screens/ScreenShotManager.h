#pragma once

#include "platform/Scene.h"

/// The key C writes what is seen to a numbered file, in the folder that the setting CORVANTH_SCREENSHOTS names. Without
/// one it does nothing. Text fields keep the key to themselves.
class ScreenShotManager : public Component {
    void everyFrame(double seconds) override;
};
