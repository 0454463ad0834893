#pragma once

#include "platform/ScreenNames.h"

/// Says that a message is on its way, and leads back to the list or lobby from which it was written.
void showMessageSent(ScreenName returnTo);
