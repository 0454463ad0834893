#pragma once

#include "platform/ScreenNames.h"

#include <functional>

/// The player touched an option of the menu `opener`: `select` carries it out. In help mode a pop-up explains the
/// option first, and its Choose button then carries it out.
///
/// An information button gives no more than its screen: the pop-up always comes, and there is nothing to choose.
void openOptionInformation(ScreenName opener, int option = 0, std::function<void(int option)> select = {});

/// For an option that cannot be undone: the pop-up always comes, and asks for yes or no.
void confirmOption(ScreenName opener, int option, std::function<void(int option)> select);
