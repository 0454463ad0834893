#pragma once

#include "app/map/MapPicture.h"

#include <QSGImageNode>
#include <QSGRectangleNode>
#include <QThread>
#include <condition_variable>
#include <functional>
#include <memory>
#include <mutex>

class QQuickWindow;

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

/// The map as painted by the processor. While the painter is at work, the picture before is moved to where it belongs.
class PaintedMapNode : public QSGNode {
public:
    explicit PaintedMapNode(QQuickWindow* window);

    void show(const GenerateUIMesh& map, const MapNames& names, const MapSection& section, MapPainter& painter);

private:
    QQuickWindow* const node_window;
    QSGRectangleNode* const node_sea;
    QSGImageNode* const node_picture;
    int node_number = 0;
    std::shared_ptr<const MapScenery> node_scenery;
    std::pair<int, int> node_sceneryVersion;  // the map's and the names'
};
