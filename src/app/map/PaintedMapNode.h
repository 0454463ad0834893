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
    explicit MapPainter(std::function<void()> painted) : painted_(std::move(painted)) {}
    ~MapPainter();

    /// Asks for a picture and returns the latest one. The very first is painted before this returns.
    Picture paint(std::shared_ptr<const MapScenery> scenery, const MapSection& section);

private:
    void work();

    std::function<void()> painted_;
    std::unique_ptr<QThread> thread_;
    std::mutex mutex_;
    std::condition_variable wanted_;
    std::shared_ptr<const MapScenery> scenery_;  // null: nothing new to paint
    std::shared_ptr<const MapScenery> lastScenery_;
    MapSection section_;
    Picture latest_;
    bool ends_ = false;
};

/// The map as painted by the processor. While the painter is at work, the picture before is moved to where it belongs.
class PaintedMapNode : public QSGNode {
public:
    explicit PaintedMapNode(QQuickWindow* window);

    void show(const GenerateUIMesh& map, const MapNames& names, const MapSection& section, MapPainter& painter);

private:
    QQuickWindow* const window_;
    QSGRectangleNode* const sea_;
    QSGImageNode* const picture_;
    int number_ = 0;
    std::shared_ptr<const MapScenery> scenery_;
    std::pair<int, int> sceneryVersion_;  // the map's and the names'
};
