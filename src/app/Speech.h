#pragma once

#include "platform/Machine.h"

/// Speaks with the voices of the system.
std::unique_ptr<ScreenReader> screenReader();
