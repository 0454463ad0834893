#pragma once

#include "state/SharedArray.h"

/// The game in play and the choices for a new one.
struct GameSetup {
    int typeOfGamePlaying, actualTurnNumber, initiateTurn, turnPassStep, updateLostCountryMark, gameScenario,
        GameEndStatus, GameEndType, playingCountryID, attackWindow, stopSeaInvasion;

    // Numbered choices are arrays that start at 1: custom[7] is unlimited money.
    int selectedCountryDone, selectedDifficultyDone, difficultySelectedMin, difficultySelectedMax, custom[16],
        sandBoxID, playersJoined, AIPlayersSelect, playerIDSelect;
    IntArray sandBoxData;
};
