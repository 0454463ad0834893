#pragma once

/// Carries out a war operation of the computer player's country in the X slots and reports it. Only the first one
/// against a target makes the news of the month. Afterwards the X slots hold the country as it is then.
void WarOperationSent(int targetCountry, int selectedMission, int borderAction = 0);
