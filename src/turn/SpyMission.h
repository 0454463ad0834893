#pragma once

#include "rules/Spy.h"

/// The spies of the country in the X block do their work in that of the Y block. What comes of it is stored and
/// reported, also where it concerns others: a third country that is framed, an alliance after rigged elections, the end
/// of a country without its leader. `amount` is then the country that was framed; only one whose relations with the
/// target are worse than `framedBelow` can be.
Spy::Outcome sendSpies(int mission, int framedBelow);
