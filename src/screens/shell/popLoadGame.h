#pragma once

/// Takes the saved game in place of the present one. False, and nothing changes, when none is saved.
bool loadSavedGame();
