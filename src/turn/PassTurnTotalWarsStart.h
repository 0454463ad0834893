#pragma once

/// The wars across land borders and from the sea.
namespace PassTurnTotalWarsStart {

/// The country fights each enemy on whose border, or in whose land, it has troops. Two neighbours fight once a month.
void run(int country);

}  // namespace PassTurnTotalWarsStart
