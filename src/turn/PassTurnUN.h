#pragma once

/// The United Nations during a turn.
namespace PassTurnUN {

/// A computer player may ask for a resolution. With country 1 the old ones come a month closer to their end.
void run(int country);

}  // namespace PassTurnUN
