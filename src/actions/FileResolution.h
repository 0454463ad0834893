#pragma once

#include "actions/Refusal.h"
#include "rules/UnitedNations.h"

#include <optional>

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

/// What a person pays, in millions.
constexpr int priceOf(const ResolutionRequest& request) { return UnitedNations::kFee + request.bribe.pool; }

std::optional<Refusal> whyNotRequest(const ResolutionRequest& request);

/// A person files a resolution and scores for it. Gives its id.
int sendUNRequest(const ResolutionRequest& request);

/// Only the target of a resolution that would harm it can pay voters against it, and only once.
std::optional<Refusal> whyNotCounterBribe(int country, int resolutionID, int pool);

/// The target pays the whole pool now.
void counterBribe(int resolutionID, const UnitedNations::Bribe& bribe);
