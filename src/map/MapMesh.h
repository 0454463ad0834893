#pragma once

#include "map/LandEdges.h"
#include "state/SharedArray.h"

#include <array>
#include <cstdint>

/// A corner of the map's triangles, as a graphics card takes it. Land is filled as it stands. Lines keep their width at
/// every zoom: the card moves each corner of a line by its width along (`outX`, `outY`).
struct MapVertex {
    float x = 0;
    float y = 0;
    float outX = 0;
    float outY = 0;
    float side = 0;                        // from one edge of the line, -1, to the other, 1; 0 in land
    std::array<std::uint8_t, 4> colour{};  // red, green, blue, alpha
};

/// The colour of a border or coast. Small islands have a faint one, or there would be nothing else to see of them.
Colour borderOf(const MapLine& line);

struct MapMesh {
    std::vector<MapVertex> vertices;
    std::vector<std::uint32_t> indices;  // three for each triangle, later ones over earlier ones

    void addLand(const MapPolygon& polygon, const std::vector<std::uint32_t>& triangles, const Colour& colour);
    void addLine(const MapLine& line, const Colour& colour);
};

/// All countries in drawing order, each with its borders. Built once; a new owner changes colours only.
class LandMesh {
public:
    LandMesh(const std::vector<CountryShape>& countries, const LandEdges& edges);

    const MapMesh& mesh() const { return mesh_; }
    void recolour(const std::vector<CountryShape>& countries);

    /// One shape of all countries that are `inside`, without borders between them.
    MapMesh joined(const std::function<bool(int countryID)>& inside, const Colour& colour) const;

private:
    /// A stretch of the mesh; each end is the first place beyond it.
    struct Range {
        std::uint32_t firstVertex = 0, endVertex = 0;
        std::uint32_t firstIndex = 0, endIndex = 0;
    };

    MapMesh mesh_;
    std::array<Range, kCountrySlots> countries_;  // their land without borders, by id
};
