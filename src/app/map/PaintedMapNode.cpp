/*
 * Shows the map as an image painted by the processor on a thread of its own. The node asks the
 * painter for the current section in each call of show and gets the latest finished picture, which
 * may belong to an earlier section; it then places that picture where it fits the current view.
 * One mutex guards the request and the result, and a newer request replaces one not yet begun.
 */
#include "app/map/PaintedMapNode.h"

#include <QQuickWindow>
#include <cmath>

MapPainter::~MapPainter()
{
    if (!thread_) return;
    {
        const std::lock_guard lock(mutex_);
        // Set under the lock, so that the worker cannot miss it between testing its condition and
        // going to sleep.
        ends_ = true;
    }
    wanted_.notify_one();
    // A picture being painted is finished first, since the worker still uses the members.
    thread_->wait();
}

MapPainter::Picture MapPainter::paint(std::shared_ptr<const MapScenery> scenery, const MapSection& section)
{
    const std::lock_guard lock(mutex_);
    // Asking again for the same thing starts no work, even while it is still being painted.
    if (scenery == lastScenery_ && section == section_) return latest_;
    lastScenery_ = scenery;
    section_ = section;
    if (!thread_) {
        latest_ = {paintMap(*scenery, section), section, 1};
        thread_.reset(QThread::create([this] { work(); }));
        thread_->start();
        return latest_;
    }
    scenery_ = std::move(scenery);
    wanted_.notify_one();
    return latest_;
}

void MapPainter::work()
{
    std::unique_lock lock(mutex_);
    while (true) {
        wanted_.wait(lock, [this] { return ends_ || scenery_; });
        if (ends_) return;
        // Taking the scenery marks the request as begun; a new one can arrive during the painting.
        const auto scenery = std::exchange(scenery_, nullptr);
        const MapSection section = section_;
        // Unlocked while painting, so that paint() returns at once with the picture before.
        lock.unlock();
        QImage image = paintMap(*scenery, section);
        lock.lock();
        latest_ = {std::move(image), section, latest_.number + 1};
        // Unlocked again, so that the callback may call paint() without a deadlock.
        lock.unlock();
        painted_();
        lock.lock();
    }
}

PaintedMapNode::PaintedMapNode(QQuickWindow* window)
    : window_(window), sea_(window->createRectangleNode()), picture_(window->createImageNode())
{
    sea_->setColor(QColor(0x13, 0x39, 0x46));
    picture_->setOwnsTexture(true);
    appendChildNode(sea_);
    appendChildNode(picture_);
}

void PaintedMapNode::show(const GenerateUIMesh& map, const MapNames& names, const MapSection& section,
                          MapPainter& painter)
{
    const std::pair version{map.version(), names.number()};
    // An unchanged scenery stays the same object, by which the painter recognises a repeated
    // request.
    if (std::exchange(sceneryVersion_, version) != version) scenery_ = sceneryOf(map, names);

    // Somewhat more than the window shows, so that there is something to see while the map moves.
    MapSection wanted = section;
    // A flat window 800 wide gets 100 more on each side.
    const qreal margin = section.view.isFlat() ? std::ceil(section.window.width() / 8) : 0;
    wanted.window.adjust(-margin, -margin, margin, margin);
    const MapPainter::Picture latest = painter.paint(scenery_, wanted);
    if (std::exchange(number_, latest.number) != latest.number)
        picture_->setTexture(window_->createTextureFromImage(latest.image, QQuickWindow::TextureIsOpaque));

    const MapSection& painted = latest.section;
    const auto moved = [&](QPointF corner) {
        const MapPoint place = painted.view.onMap({static_cast<float>(corner.x()), static_cast<float>(corner.y())});
        const MapPoint now = section.view.inWindow(place);
        return QPointF(now.x, now.y);
    };
    // Between flat views a rectangle stays a rectangle, so moving two corners is enough. A tilted
    // picture stays where it was painted.
    const bool moves = painted != wanted && painted.view.isFlat() && section.view.isFlat();
    picture_->setRect(moves ? QRectF(moved(painted.window.topLeft()), moved(painted.window.bottomRight()))
                            : painted.window);
    picture_->setFiltering(moves ? QSGTexture::Linear : QSGTexture::Nearest);
    sea_->setRect(section.window);
}
