#pragma once

#include "map/GenerateUIMesh.h"
#include "map/MapView.h"

#include <QColor>
#include <QImage>
#include <QSGGeometryNode>
#include <QSGMaterial>
#include <QSGTexture>
#include <cstdint>
#include <memory>

/// What the shaders of the map are told, in the order in which common.glsl has it.
struct MapValues {
    float scale = 1;
    float pixels = 1;
    float size = 1;
    float view[16] = {};
    float field[4] = {};
    float limits[2] = {};

    void setView(const MapView& to);
    void setField(const DistanceField& distances);
};

/// One piece of the map: its triangles, which reach the graphics card once, and the values that place them in each
/// frame.
class MapPiece : public QSGGeometryNode {
public:
    enum class Kind { Sea, Land, Glow, Names };

    explicit MapPiece(Kind kind);

    /// Rectangles, each of four corners: upper left, upper right, lower left, lower right.
    template <class Vertex>
    void setRectangles(const std::vector<Vertex>& corners)
    {
        std::vector<std::uint32_t> indices;
        for (std::uint32_t first = 0; first < corners.size(); first += 4)
            indices.insert(indices.end(), {first, first + 1, first + 2, first + 2, first + 1, first + 3});
        setTriangles(corners, indices);
    }
    /// Vertices of floats, each as long as the kind of the piece has them; see the shaders.
    template <class Vertex>
    void setTriangles(const std::vector<Vertex>& vertices, const std::vector<std::uint32_t>& indices)
    {
        setTriangles(vertices.data(), vertices.size(), sizeof(Vertex), indices);
    }
    void setTexture(QSGTexture* texture);  // and owns it
    bool hasTexture();
    MapValues& values();

private:
    void setTriangles(const void* vertices, std::size_t count, std::size_t size,
                      const std::vector<std::uint32_t>& indices);

    Kind kind_;
};

/// A corner of a name's picture.
struct NameVertex {
    float x, y;                // the name's place on the map
    float cornerX, cornerY;    // from there, in pixels
    float pictureX, pictureY;  // in the picture of all names, from 0 to 1
    float from, to;            // seen at these zooms
};
