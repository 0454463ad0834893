#pragma once

#include "app/map/MapNames.h"
#include "app/map/MapPiece.h"
#include "app/map/MapSection.h"

class QQuickWindow;

/// The map as a graphics card draws it. All land goes to the card when the map changes; a new section changes a few
/// numbers only.
class MapNode : public QSGNode {
public:
    explicit MapNode(QQuickWindow* window);
    ~MapNode() override { removeAllChildNodes(); }

    void show(const GenerateUIMesh& map, const MapNames& names, const MapSection& section);

private:
    void setLand(const GenerateUIMesh& map);
    QSGTexture* textureOf(const DistanceField& field) const;

    QQuickWindow* const node_window;
    MapPiece node_sea{MapPiece::Kind::Sea};
    MapPiece node_land{MapPiece::Kind::Land};
    MapPiece node_glow{MapPiece::Kind::Glow};  // around the player's land
    MapPiece node_edge{MapPiece::Kind::Land};  // the same; the land covers its inner half
    MapPiece node_own{MapPiece::Kind::Land};
    MapPiece node_names{MapPiece::Kind::Names};
    QRectF node_filled;
    int node_colours = 0;
    int node_namesNumber = 0;
};
