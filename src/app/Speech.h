#pragma once

#include "platform/Machine.h"

#include <chrono>

/// Speaks with the voices of a Linux desktop; a phone's own reader finds the names of the items. `patience` is how long
/// it may take until somebody is told that there is none.
std::unique_ptr<ScreenReader> screenReader(std::chrono::seconds patience = std::chrono::seconds(10));
