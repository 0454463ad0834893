#pragma once

#include "map/DistanceField.h"

/// A country's name on the map. It keeps its size in the window while the map grows beneath it.
struct MapLabel {
    MapPoint place;  // on the map
    MapPoint aside;  // how far from there the label's middle is, in the window
    float width = 0;
    float height = 0;
    int weight = 0;  // of two that touch, the lighter one waits until there is room

    float shownFrom = 0;   // zoom
    float onLandFrom = 0;  // the zoom from which the whole name stands on land
};

/// Sets `shownFrom` and `onLandFrom`. `scale` is the size of a map unit in the window at zoom 1.
void placeLabels(std::vector<MapLabel>& labels, const DistanceField& sea, float scale);
