#pragma once

/// Sets right what may have come apart in the game in memory: the player's forces come home from all borders and
/// overseas, blockades are lifted, any two countries see their relations alike, and borders are marked anew. False
/// without a game.
bool repairGame();
