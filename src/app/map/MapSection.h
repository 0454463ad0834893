#pragma once

#include "map/MapView.h"

#include <QRectF>

/// What is to be seen of the map.
struct MapSection {
    MapView view;
    QRectF window;     // the part of the window that it fills, in its units
    float height = 0;  // of the whole window, for the sea's shading
    float pixels = 1;  // for each unit
    float zoom = 0;    // for names; 0 without names

    bool operator==(const MapSection&) const = default;
};
