#pragma once

#include "platform/Machine.h"

class QQuickWindow;

/// The machine as the player has it: heard, seen and connected.
Machine qtMachine(QQuickWindow& window);
