#include "app/map/PaintedMapNode.h"

#include <QQuickWindow>
#include <cmath>

MapPainter::~MapPainter()
{
    if (!painter_thread) return;
    {
        const std::lock_guard lock(painter_mutex);
        painter_ends = true;
    }
    painter_wanted.notify_one();
    painter_thread->wait();
}

MapPainter::Picture MapPainter::paint(std::shared_ptr<const MapScenery> scenery, const MapSection& section)
{
    const std::lock_guard lock(painter_mutex);
    if (scenery == painter_lastScenery && section == painter_section) return painter_latest;
    painter_lastScenery = scenery;
    painter_section = section;
    if (!painter_thread) {
        painter_latest = {paintMap(*scenery, section), section, 1};
        painter_thread.reset(QThread::create([this] { work(); }));
        painter_thread->start();
        return painter_latest;
    }
    painter_scenery = std::move(scenery);
    painter_wanted.notify_one();
    return painter_latest;
}

void MapPainter::work()
{
    std::unique_lock lock(painter_mutex);
    while (true) {
        painter_wanted.wait(lock, [this] { return painter_ends || painter_scenery; });
        if (painter_ends) return;
        const auto scenery = std::exchange(painter_scenery, nullptr);
        const MapSection section = painter_section;
        lock.unlock();
        QImage image = paintMap(*scenery, section);
        lock.lock();
        painter_latest = {std::move(image), section, painter_latest.number + 1};
        lock.unlock();
        painter_painted();
        lock.lock();
    }
}

PaintedMapNode::PaintedMapNode(QQuickWindow* window)
    : node_window(window), node_sea(window->createRectangleNode()), node_picture(window->createImageNode())
{
    node_sea->setColor(QColor(0x13, 0x39, 0x46));
    node_picture->setOwnsTexture(true);
    appendChildNode(node_sea);
    appendChildNode(node_picture);
}

void PaintedMapNode::show(const GenerateUIMesh& map, const MapNames& names, const MapSection& section,
                          MapPainter& painter)
{
    const std::pair version{map.version(), names.number()};
    if (std::exchange(node_sceneryVersion, version) != version) node_scenery = sceneryOf(map, names);

    // Somewhat more than the window shows, so that there is something to see while the map moves.
    MapSection wanted = section;
    const qreal margin = section.view.isFlat() ? std::ceil(section.window.width() / 8) : 0;
    wanted.window.adjust(-margin, -margin, margin, margin);
    const MapPainter::Picture latest = painter.paint(node_scenery, wanted);
    if (std::exchange(node_number, latest.number) != latest.number)
        node_picture->setTexture(node_window->createTextureFromImage(latest.image, QQuickWindow::TextureIsOpaque));

    const MapSection& painted = latest.section;
    const auto moved = [&](QPointF corner) {
        const MapPoint place = painted.view.onMap({static_cast<float>(corner.x()), static_cast<float>(corner.y())});
        const MapPoint now = section.view.inWindow(place);
        return QPointF(now.x, now.y);
    };
    const bool moves = painted != wanted && painted.view.isFlat() && section.view.isFlat();
    node_picture->setRect(moves ? QRectF(moved(painted.window.topLeft()), moved(painted.window.bottomRight()))
                                : painted.window);
    node_picture->setFiltering(moves ? QSGTexture::Linear : QSGTexture::Nearest);
    node_sea->setRect(section.window);
}
