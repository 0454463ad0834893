#pragma once

/// Tells how a drone's flight over the target ended and, if it came back, lists the forces on the target's borders.
/// The way back leads to the spy center.
void showDroneView(int target, bool succeeded);
