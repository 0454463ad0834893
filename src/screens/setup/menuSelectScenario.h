#pragma once

/// The game begins with this scenario. Whose country it gives away has to choose another one.
void selectedScenario(int gameScenario);
