#include "app/map/MapNode.h"

#include "map/MapColours.h"

#include <QQuickWindow>

namespace {

std::vector<MapPoint> corners(MapPoint first, MapPoint last)
{
    return {first, {last.x, first.y}, {first.x, last.y}, last};
}

}  // namespace

MapNode::MapNode(QQuickWindow* window) : node_window(window)
{
    for (MapPiece* piece : {&node_sea, &node_land, &node_glow, &node_edge, &node_own, &node_names}) {
        piece->setFlag(OwnedByParent, false);
        appendChildNode(piece);
    }
}

void MapNode::show(const GenerateUIMesh& map, const MapNames& names, const MapSection& section)
{
    if (std::exchange(node_filled, section.window) != section.window) {
        const auto point = [](QPointF place) {
            return MapPoint{static_cast<float>(place.x()), static_cast<float>(place.y())};
        };
        node_sea.setRectangles(corners(point(section.window.topLeft()), point(section.window.bottomRight())));
    }
    if (std::exchange(node_colours, map.version()) != map.version()) setLand(map);
    if (std::exchange(node_namesNumber, names.number()) != names.number()) {
        node_names.setTexture(node_window->createTextureFromImage(names.picture()));
        node_names.setRectangles(names.vertices());
    }

    const auto place = [&section](MapPiece& piece, float size, const MapView& view) {
        piece.values().scale = section.view.scale();
        piece.values().pixels = section.pixels;
        piece.values().size = size;
        piece.values().setView(view);
    };
    // Sizes in units of the window.
    place(node_sea, section.height, section.view.inverse());
    place(node_land, 0.5f, section.view);
    place(node_glow, 12, section.view);
    place(node_edge, 2.5f, section.view);
    place(node_own, 0.25f, section.view);
    place(node_names, section.zoom, section.view);
    node_sea.markDirty(DirtyMaterial);  // one is enough: all pieces are drawn anew
}

void MapNode::setLand(const GenerateUIMesh& map)
{
    if (!node_sea.hasTexture()) {
        node_sea.setTexture(textureOf(map.sea()));
        node_sea.values().setField(map.sea());
    }
    node_land.setTriangles(map.land().mesh().vertices, map.land().mesh().indices);

    MapMesh own = map.ownLand(), edge;
    for (const MapLine& line : map.ownBorders()) {
        own.addLine(line, map.ownColour());  // which makes its edges soft
        edge.addLine(line, SetColorBasedOnHex("#FFF8E6"));
    }
    node_own.setTriangles(own.vertices, own.indices);
    node_edge.setTriangles(edge.vertices, edge.indices);

    const DistanceField& glow = map.ownGlow();
    if (glow.values.empty()) {
        node_glow.setRectangles(std::vector<MapPoint>{});
        return;
    }
    const MapPoint last{glow.corner.x + static_cast<float>(glow.width) / DistanceField::kPerUnit,
                        glow.corner.y + static_cast<float>(glow.height) / DistanceField::kPerUnit};
    node_glow.setRectangles(corners(glow.corner, last));
    node_glow.setTexture(textureOf(glow));
    node_glow.values().setField(glow);
}

QSGTexture* MapNode::textureOf(const DistanceField& field) const
{
    const QImage image(field.values.data(), field.width, field.height, field.width, QImage::Format_Grayscale8);
    return node_window->createTextureFromImage(image.copy());  // read later, when the field may have changed
}
