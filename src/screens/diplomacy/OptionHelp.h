#pragma once

#include "platform/ScreenNames.h"

#include <optional>
#include <string>

/// What an option does, in the player's language and ready for the screen.
struct OptionHelp {
    std::string title;
    std::string picture;
    std::string message;
};

/// The help to an option of a menu, or to a whole screen with `option` 0. Some options explain themselves.
std::optional<OptionHelp> optionHelp(ScreenName screen, int option);
