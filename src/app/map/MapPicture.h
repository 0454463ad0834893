#pragma once

#include "app/map/MapNames.h"

#include <QImage>
#include <QThread>
#include <condition_variable>
#include <functional>
#include <memory>
#include <mutex>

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

/// What a picture shows.
struct MapSection {
    MapView view;
    QRectF window;     // the part of the window, in its units
    float pixels = 1;  // for each unit
    float height = 0;  // of the whole window, for the sea's shading
    float zoom = 0;    // for names; 0 without names

    bool operator==(const MapSection&) const = default;
};

/// The map without a graphics card.
QImage paintMap(const MapScenery& scenery, const MapSection& section);

/// Paints the map beside the game, always the section that was asked for last.
class MapPainter {
public:
    struct Picture {
        QImage image;
        MapSection section;
        int number = 0;  // grows with each picture
    };

    /// `painted` is called on the painter's own thread.
    explicit MapPainter(std::function<void()> painted) : painter_painted(std::move(painted)) {}
    ~MapPainter();

    /// Asks for a picture and returns the latest one. The very first is painted before this returns.
    Picture paint(std::shared_ptr<const MapScenery> scenery, const MapSection& section);

private:
    void work();

    std::function<void()> painter_painted;
    std::unique_ptr<QThread> painter_thread;
    std::mutex painter_mutex;
    std::condition_variable painter_wanted;
    std::shared_ptr<const MapScenery> painter_scenery;  // null: nothing new to paint
    std::shared_ptr<const MapScenery> painter_lastScenery;
    MapSection painter_section;
    Picture painter_latest;
    bool painter_ends = false;
};
