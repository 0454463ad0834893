#pragma once

#include "rules/UnitedNations.h"

/// What a country asks of the United Nations.
struct ResolutionRequest {
    int sender = 0;
    int type = 0;    ///< one of `UnitedNations::Type`
    int target = 0;  ///< of a resolution that frees a country: 1000 and its id
    UnitedNations::Bribe bribe;
};

/// The sender pays `price`, a target that is to be harmed sets money aside against it, and the resolution waits for its
/// vote. Gives its id.
int fileResolution(const ResolutionRequest& request, int price);
