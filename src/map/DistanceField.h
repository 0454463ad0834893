#pragma once

#include "map/LandEdges.h"

#include <cstdint>

/// How far the places of the map lie from land, on a grid of points: below 0 inland, in map units, up to a limit both
/// ways. Whatever glows around a shape takes its strength from here.
struct DistanceField {
    static constexpr int kPerUnit = 2;   // points
    static constexpr float kInland = 2;  // the limits
    static constexpr float kAtSea = 14;

    MapPoint corner;  // of the first point
    int width = 0;
    int height = 0;
    std::vector<std::uint8_t> values;  // row after row, from 0 at the limit inland to 255 at that at sea

    /// The distance at any place, between the points of the grid.
    float at(MapPoint place) const;
};

/// Around closed lines, over all places that they reach.
DistanceField distanceField(const std::vector<MapLine>& lines);
