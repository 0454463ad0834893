/*
 * Keeps the map as six pieces in the scene graph and sends to the graphics card only what has
 * changed. show() compares the window, the version of the map and the number of the names with
 * those of its last call, and rebuilds the sea's rectangle, the land or the names accordingly. The
 * scale, sizes and view of the pieces are set on every call, which is all that moving the map
 * needs.
 */
#include "app/map/MapNode.h"

#include "map/MapColours.h"

#include <QQuickWindow>

namespace {

std::vector<MapPoint> corners(MapPoint first, MapPoint last)
{
    return {first, {last.x, first.y}, {first.x, last.y}, last};
}

}  // namespace

MapNode::MapNode(QQuickWindow* window) : window_(window)
{
    // The order is that of drawing: the glow lies over all land, the edge over the glow, and the
    // player's own land covers the inner half of the edge.
    for (MapPiece* piece : {&sea_, &land_, &glow_, &edge_, &own_, &names_}) {
        // The pieces are members, so the scene graph must not delete them.
        piece->setFlag(OwnedByParent, false);
        appendChildNode(piece);
    }
}

void MapNode::show(const GenerateUIMesh& map, const MapNames& names, const MapSection& section)
{
    if (std::exchange(filled_, section.window) != section.window) {
        const auto point = [](QPointF place) {
            return MapPoint{static_cast<float>(place.x()), static_cast<float>(place.y())};
        };
        sea_.setRectangles(corners(point(section.window.topLeft()), point(section.window.bottomRight())));
    }
    if (std::exchange(colours_, map.version()) != map.version()) setLand(map);
    if (std::exchange(namesNumber_, names.number()) != names.number()) {
        names_.setTexture(window_->createTextureFromImage(names.picture()));
        names_.setRectangles(names.vertices());
    }

    // The sea's rectangle is given in the window and needs the inverse view to find its place on
    // the map; the other pieces are given on the map.
    const auto place = [&section](MapPiece& piece, float size, const MapView& view) {
        piece.values().scale = section.view.scale();
        piece.values().pixels = section.pixels;
        piece.values().size = size;
        piece.values().setView(view);
    };
    // Sizes in units of the window.
    place(sea_, section.height, section.view.inverse());
    place(land_, 0.5f, section.view);
    place(glow_, 12, section.view);
    place(edge_, 2.5f, section.view);
    place(own_, 0.25f, section.view);
    place(names_, section.zoom, section.view);
    sea_.markDirty(DirtyMaterial);  // one is enough: all pieces are drawn anew
}

void MapNode::setLand(const GenerateUIMesh& map)
{
    // Uploaded once only, as a new version of the map brings no other sea.
    if (!sea_.hasTexture()) {
        sea_.setTexture(textureOf(map.sea()));
        sea_.values().setField(map.sea());
    }
    land_.setTriangles(map.land().mesh().vertices, map.land().mesh().indices);

    MapMesh own = map.ownLand(), edge;
    for (const MapLine& line : map.ownBorders()) {
        own.addLine(line, map.ownColour());  // which makes its edges soft
        edge.addLine(line, SetColorBasedOnHex("#FFF8E6"));
    }
    own_.setTriangles(own.vertices, own.indices);
    edge_.setTriangles(edge.vertices, edge.indices);

    const DistanceField& glow = map.ownGlow();
    if (glow.values.empty()) {
        // Without a glow its rectangle has to go, or the one of an earlier map would stay in
        // sight.
        glow_.setRectangles(std::vector<MapPoint>{});
        return;
    }
    const MapPoint last{glow.corner.x + static_cast<float>(glow.width) / DistanceField::kPerUnit,
                        glow.corner.y + static_cast<float>(glow.height) / DistanceField::kPerUnit};
    glow_.setRectangles(corners(glow.corner, last));
    glow_.setTexture(textureOf(glow));
    glow_.values().setField(glow);
}

QSGTexture* MapNode::textureOf(const DistanceField& field) const
{
    // One byte for each pixel. The length of a row is given because QImage otherwise expects rows
    // padded to four bytes.
    const QImage image(field.values.data(), field.width, field.height, field.width, QImage::Format_Grayscale8);
    return window_->createTextureFromImage(image.copy());  // read later, when the field may have changed
}
