#pragma once

#include "state/SharedArray.h"

/// The game in play and the choices for a new one.
struct GameSetup {
    int typeOfGamePlaying, actualTurnNumber, initiateTurn, gameScenario, GameEndStatus, GameEndType, playingCountryID,
        stopSeaInvasion;

    // Numbered choices are arrays that start at 1: custom[7] is unlimited money.
    int selectedCountryDone, selectedDifficultyDone, custom[16], sandBoxID, playersJoined, AIPlayersSelect,
        playerIDSelect;
    IntArray sandBoxData;
};
