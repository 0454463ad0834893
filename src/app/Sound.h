#pragma once

#include "platform/Machine.h"

/// Plays what the player hears.
std::unique_ptr<SoundOutput> soundOutput();
