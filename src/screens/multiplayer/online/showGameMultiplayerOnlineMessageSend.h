#pragma once

#include "platform/ScreenNames.h"

/// Lets the player write to another of the world at hand, who leads `country`. After a message was sent, `returnTo`
/// has its flag `updateData` set.
void writeMessageTo(int playerID, int country, ScreenName returnTo);
