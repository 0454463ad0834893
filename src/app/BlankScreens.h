#pragma once

#include "screens/Screen.h"

#include <memory>
#include <vector>

/// A screen of each common kind, in the order in which a player comes to them, with a dummy row in each list. A view
/// cannot be without a screen, and with these it can be made before the player comes to it. They are never shown.
std::vector<std::unique_ptr<Screen>> blankScreens();
