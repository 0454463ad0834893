#pragma once

#include "platform/ScreenNames.h"
#include "platform/Widgets.h"
#include "state/records/OnlineRecords.h"

/// A world in a list: its id, what sets it apart, and its rules as figures, before which come the list's `own`.
Row worldRow(const WorldOptions& world, std::vector<Figure> own);

/// All the rules of the world at hand, below its seats. `own` are the figures that the screen puts before them.
Row worldInformation(std::vector<Figure> own);

/// The figures of a world whose game has begun: how many play it, and how far they have come.
std::vector<Figure> gameFigures();

/// Who has a seat in the world at hand, with the leader of the seat's country. Another player's opens the profile.
Row seatedPlayer(int seat, ScreenName returnTo);

/// The dot beside a result, by one of `SeatStatus`.
Light lightOf(int status);
