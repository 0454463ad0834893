#include "map/MapMesh.h"

#include "map/MapColours.h"
#include "map/Triangles.h"

#include <algorithm>
#include <cmath>

namespace {

/// The direction to the right of the way from one point to the next, one unit long.
MapPoint right(const MapPoint& from, const MapPoint& to)
{
    const float x = to.x - from.x, y = to.y - from.y, length = std::hypot(x, y);
    return length > 0 ? MapPoint{-y / length, x / length} : MapPoint{};
}

/// Where the edges of a line meet when it turns at a corner. Sharp corners are cut off.
MapPoint corner(const MapPoint& before, const MapPoint& after)
{
    constexpr float kLeast = 0.25f;  // so that no corner sticks out by more than twice the width
    const MapPoint sum{before.x + after.x, before.y + after.y};
    const float square = sum.x * sum.x + sum.y * sum.y;
    if (square < 0.01f) return after;
    const float stretch = 2 / std::max(square, 4 * kLeast);
    return {sum.x * stretch, sum.y * stretch};
}

}  // namespace

Colour borderOf(const MapLine& line)
{
    constexpr float kLarge = 5;  // map units across
    Colour colour = SetColorBasedOnHex("#123340");
    if (line.closed) colour.alpha = std::clamp(std::sqrt(std::abs(area(line.points))) / kLarge, 0.3f, 1.0f);
    return colour;
}

void MapMesh::addLand(const MapPolygon& polygon, const std::vector<std::uint32_t>& triangles, const Colour& colour)
{
    const auto first = static_cast<std::uint32_t>(vertices.size());
    for (const MapPoint& point : polygon) vertices.push_back({.x = point.x, .y = point.y, .colour = bytesOf(colour)});
    for (const std::uint32_t index : triangles) indices.push_back(first + index);
}

void MapMesh::addLine(const MapLine& line, const Colour& colour)
{
    const std::size_t count = line.points.size();
    if (count < 2) return;
    const auto first = static_cast<std::uint32_t>(vertices.size());
    const auto step = [&](std::size_t i) { return right(line.points[i % count], line.points[(i + 1) % count]); };
    for (std::size_t i = 0; i < count; ++i) {
        const bool starts = !line.closed && i == 0, ends = !line.closed && i + 1 == count;
        const MapPoint out = starts ? step(0) : ends ? step(i - 1) : corner(step(i + count - 1), step(i));
        const MapPoint& at = line.points[i];
        vertices.push_back({at.x, at.y, out.x, out.y, 1, bytesOf(colour)});
        vertices.push_back({at.x, at.y, -out.x, -out.y, -1, bytesOf(colour)});
    }
    for (std::uint32_t i = 0; i + (line.closed ? 0 : 1) < count; ++i) {
        const auto here = first + 2 * i, next = first + 2 * static_cast<std::uint32_t>((i + 1) % count);
        indices.insert(indices.end(), {here, here + 1, next, next, here + 1, next + 1});
    }
}

LandMesh::LandMesh(const std::vector<CountryShape>& countries, const LandEdges& edges)
{
    const auto vertices = [this] { return static_cast<std::uint32_t>(mesh_.vertices.size()); };
    const auto indices = [this] { return static_cast<std::uint32_t>(mesh_.indices.size()); };
    for (const CountryShape& country : countries) {
        Range& land = countries_.at(country.countryID);
        land.firstVertex = vertices();
        land.firstIndex = indices();
        for (const MapPolygon& polygon : country.polygons) mesh_.addLand(polygon, triangulate(polygon), country.color);
        land.endVertex = vertices();
        land.endIndex = indices();
        for (const MapLine& line : edges.bordersOf(country.countryID)) mesh_.addLine(line, borderOf(line));
    }
}

void LandMesh::recolour(const std::vector<CountryShape>& countries)
{
    for (const CountryShape& country : countries) {
        const Range& land = countries_.at(country.countryID);
        const auto colour = bytesOf(country.color);
        for (auto vertex = land.firstVertex; vertex < land.endVertex; ++vertex) mesh_.vertices[vertex].colour = colour;
    }
}

MapMesh LandMesh::joined(const std::function<bool(int countryID)>& inside, const Colour& colour) const
{
    MapMesh joined;
    for (int id = 1; id <= kCountries; ++id) {
        if (!inside(id)) continue;
        const Range& land = countries_.at(id);
        const auto first = static_cast<std::uint32_t>(joined.vertices.size());
        for (auto vertex = land.firstVertex; vertex < land.endVertex; ++vertex) {
            joined.vertices.push_back(mesh_.vertices[vertex]);
            joined.vertices.back().colour = bytesOf(colour);
        }
        for (auto index = land.firstIndex; index < land.endIndex; ++index)
            joined.indices.push_back(mesh_.indices[index] - land.firstVertex + first);
    }
    return joined;
}
