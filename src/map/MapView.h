#pragma once

#include "map/ControlMap.h"

#include <array>

/// Where the places of the map lie in a window, in units of the window. The map lies flat or leans back, so this is a
/// projection: x, y and depth of a place, row by row; x and y are divided by the depth.
struct MapView {
    std::array<float, 9> rows{1, 0, 0, 0, 1, 0, 0, 0, 1};

    bool operator==(const MapView&) const = default;

    MapPoint inWindow(MapPoint place) const;
    MapPoint onMap(MapPoint inWindow) const;
    /// What leads from the window back to the map.
    MapView inverse() const;

    bool isFlat() const { return rows[6] == 0 && rows[7] == 0; }
    /// Units of the window for each map unit, where the depth is 1.
    float scale() const { return rows[0]; }
};

/// The part of a window that the map may fill.
struct MapStage {
    float width = 0;
    float height = 0;
    float top = 0;  // covered by the header

    /// Units of the window for each map unit when the whole world is in sight.
    float scale() const;
    MapPoint middle() const;
};

MapView flatView(const MapStage& stage, const ControlMap& control);

/// The map seen from the south: its upper edge half as wide as its lower one. `closer` enlarges it; `middle` is the
/// place, from west to east, that lies in the middle of the window.
MapView tiltedView(const MapStage& stage, float closer, float middle);

/// A view on the way from one to the other, `part` from 0 to 1.
MapView between(const MapView& from, const MapView& to, float part);
