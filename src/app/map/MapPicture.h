#pragma once

#include "app/map/MapNames.h"
#include "app/map/MapSection.h"

#include <QColor>
#include <QImage>
#include <memory>

/// All that a picture of the map needs, apart from the running game, which goes on meanwhile.
struct MapScenery {
    struct Land {
        QColor colour;
        std::vector<MapPolygon> polygons;
        std::vector<MapLine> borders;
    };

    std::vector<Land> lands;  // in drawing order
    DistanceField sea;
    DistanceField glow;  // around the player's land
    std::vector<MapLine> ownBorders;
    QColor ownColour;
    QImage names;
    std::vector<MapNames::Name> namePlaces;
};

std::shared_ptr<const MapScenery> sceneryOf(const GenerateUIMesh& map, const MapNames& names);

/// The map without a graphics card.
QImage paintMap(const MapScenery& scenery, const MapSection& section);
