#pragma once

/// `resolutionStatus` of a resolution of the United Nations.
namespace ResolutionStatus {
enum : int { kUndecided, kPassed, kFailed };
}

/// `voteType` of a vote on it.
namespace VoteType {
enum : int { kYes = 1, kNo, kAbstain };
}
