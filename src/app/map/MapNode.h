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

    QQuickWindow* const window_;
    MapPiece sea_{MapPiece::Kind::Sea};
    MapPiece land_{MapPiece::Kind::Land};
    MapPiece glow_{MapPiece::Kind::Glow};  // around the player's land
    MapPiece edge_{MapPiece::Kind::Land};  // the same; the land covers its inner half
    MapPiece own_{MapPiece::Kind::Land};
    MapPiece names_{MapPiece::Kind::Names};
    QRectF filled_;
    int colours_ = 0;
    int namesNumber_ = 0;
};
