#pragma once

#include <algorithm>
#include <limits>
#include <string>
#include <vector>

/// A place on the world map. The map is 960 units wide and 540 high, x grows to the east and y to the south.
struct MapPoint {
    float x = 0;
    float y = 0;

    bool operator==(const MapPoint&) const = default;
};

inline constexpr MapPoint kMapSize{960, 540};

/// The smallest upright rectangle around the points that were added.
struct MapBox {
    float left = std::numeric_limits<float>::max(), top = left;
    float right = std::numeric_limits<float>::lowest(), bottom = right;

    bool empty() const { return left > right; }

    void add(const MapPoint& point)
    {
        left = std::min(left, point.x);
        top = std::min(top, point.y);
        right = std::max(right, point.x);
        bottom = std::max(bottom, point.y);
    }
};

/// Each part from 0 to 1.
struct Colour {
    float red = 0;
    float green = 0;
    float blue = 0;
    float alpha = 0;

    bool operator==(const Colour&) const = default;
};

/// A closed line around land: the last point joins the first.
using MapPolygon = std::vector<MapPoint>;

/// One country on the world map. Its land, its label's place and size stay for the whole game; colours and label text
/// follow who owns it.
struct CountryShape {
    int countryID = 0;
    std::vector<MapPolygon> polygons;  // the largest first, then islands and exclaves

    Colour color;  // of the land
    std::string txtName;
    bool txtLight = false;  // light letters with a dark edge, for dark land
    bool labelled = false;  // a country without a label never gains one
    int txtSize = 10;
    MapPoint txtLocation;  // the middle of the label, or the place on the coast beside which it stands
    MapPoint txtAside;     // in which direction it stands there; (0, 0) for a label in the middle
};
