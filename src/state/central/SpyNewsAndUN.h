#pragma once

#include "state/SharedArray.h"

#include <cstdint>
#include <string>

/// A spy news row read back, a resolution and a vote.
struct SpyNewsAndUN {
    int SpyID, PrimarySPlayerID, TargetSPlayerID, SpyOP, SpyOPData, SpyTurnNumber, SpyData2, SpyHitTechType;
    std::string SpyArray;
    std::int64_t TroopsLostY;  // in a revolution, as the next four
    int APCsLostY, TanksLostY, RebelsJoin, RebelsLeaving;

    int resolutionID, unSenderID, unTargetID, resolutionType, resolutionStatus, resolutionYes, resolutionNo,
        resolutionAbstain, resolutionSenderBribe, resolutionSenderBribeCiv, resolutionTargetBribe,
        resolutionTargetBribeCiv, resolutionTurnsLeft, voteID, vResolutionID, vCountryID, voteType, vBribeGot,
        vBribeGotFromCountryID, resolutionIDGet, countryIDGet;
};
