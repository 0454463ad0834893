#pragma once

#include "actions/Refusal.h"

#include <optional>

std::optional<Refusal> whyNotVote(int country, int resolutionID);

/// The millions that a person's country would get for this vote, one of `VoteType`.
int bribeOnOffer(int country, int resolutionID, int voteType);

/// A person votes, and then all countries that the computer leads. The resolution is decided, and carried out if it has
/// passed. Gives whether it has.
bool sendVote(int country, int resolutionID, int voteType);
