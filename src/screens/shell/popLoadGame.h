#pragma once

/// Goes into the saved game from outside a game. Asks first when that would replace a running one.
void enterSavedGame();
