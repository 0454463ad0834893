#pragma once

#include "map/CountryShape.h"

#include <cstdint>
#include <vector>

/// Fills a polygon with triangles: three indexes of its points for each. The polygon may run either way round. One that
/// crosses itself gets the triangles found until then, never an endless search.
std::vector<std::uint32_t> triangulate(const MapPolygon& polygon);

/// The polygon with a hole cut into it, as one line that runs to the hole, around it and back.
MapPolygon withHole(const MapPolygon& polygon, const MapPolygon& hole);

/// Above 0 for polygons that run clockwise on the screen.
float area(const MapPolygon& polygon);

/// Whether a place lies in one of the polygons.
bool isInside(const std::vector<MapPolygon>& polygons, const MapPoint& place);
