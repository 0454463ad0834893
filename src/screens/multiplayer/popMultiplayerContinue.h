#pragma once

// The two ways into a game of several people. Both ask first when another game is under way.
void chooseHotSeat();
void chooseOnline();
