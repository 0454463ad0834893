/*
 * Ties the running game's map to the Qt Quick scene. Changes of the map, the properties or the
 * size end in changed(), which asks for a polish, where names are redrawn if needed, and for a new
 * frame, where a node for the graphics card or a painted one is shown. The items on show share one
 * map, which is active while there is one of them and open while one of those lies flat. Mouse,
 * wheel and touch reach the map only when the item is flat.
 */
#include "app/map/WorldMapItem.h"

#include "app/map/MapNode.h"

#include <QQuickWindow>
#include <QSGRendererInterface>
#include <algorithm>

namespace {

/// All that shows the map now. The map tells them of each change; it lives while there is one.
std::vector<WorldMapItem*>& shownItems()
{
    static std::vector<WorldMapItem*> items;
    return items;
}

bool hasGraphicsCard(const QQuickWindow* window)
{
    return window->rendererInterface()->graphicsApi() != QSGRendererInterface::Software;
}

}  // namespace

// The painter calls back on its own thread, so the update is queued for the item's thread.
WorldMapItem::WorldMapItem(QQuickItem* parent)
    : QQuickItem(parent),
      map_(GenerateUIMesh::running()),
      painter_([this] { QMetaObject::invokeMethod(this, &QQuickItem::update, Qt::QueuedConnection); })
{
    setFlag(ItemHasContents);
    setAcceptedMouseButtons(Qt::LeftButton);
    setAcceptTouchEvents(true);
    connect(this, &WorldMapItem::viewChanged, this, &WorldMapItem::changed);
    connect(this, &WorldMapItem::namesChanged, this, [this] {
        namesOld_ = true;
        changed();
    });
    showOrHide();
}

// The future waits for names still being drawn when it is destroyed, so that task ends before the
// item is gone; a call it has queued is dropped with the object.
WorldMapItem::~WorldMapItem()
{
    shown_ = false;
    std::erase(shownItems(), this);
    if (shownItems().empty()) map_.setActive(false);
}

MapStage WorldMapItem::stage() const
{
    return {static_cast<float>(width()), static_cast<float>(height()), static_cast<float>(header_)};
}

MapView WorldMapItem::view() const
{
    const MapStage stage = this->stage();
    if (tilt_ <= 0) return flatView(stage, map_.control());
    const float middle = middle_ > 0 ? static_cast<float>(middle_) : map_.middle();
    const MapView tilted = tiltedView(stage, static_cast<float>(closer_), middle);
    return tilt_ >= 1 ? tilted : between(flatView(stage, map_.control()), tilted, static_cast<float>(tilt_));
}

float WorldMapItem::zoom() const { return tilt_ <= 0 && map_.isShowingCountryLabel() ? map_.control().zoom() : 0; }

// With the middle at (400, 300) and a scale of 2, the place (500, 300) becomes (50, 0).
MapPoint WorldMapItem::inFrame(QPointF place) const
{
    const MapStage stage = this->stage();
    const QPointF fromMiddle = place - QPointF(stage.middle().x, stage.middle().y);
    return {static_cast<float>(fromMiddle.x()) / stage.scale(), static_cast<float>(fromMiddle.y()) / stage.scale()};
}

void WorldMapItem::itemChange(ItemChange change, const ItemChangeData& data)
{
    if (change == ItemVisibleHasChanged || change == ItemSceneChange) showOrHide();
    QQuickItem::itemChange(change, data);
}

void WorldMapItem::showOrHide()
{
    const bool shown = isVisible() && window();
    // Goes on only when the state changes, so an item is never listed twice.
    if (std::exchange(shown_, shown) == shown) return;
    std::vector<WorldMapItem*>& items = shownItems();
    if (!shown) {
        std::erase(items, this);
        if (items.empty()) map_.setActive(false);
        return;
    }
    items.push_back(this);
    // Goes through the list instead of capturing this item, so it still works when this one is
    // gone and others remain.
    map_.onChange = [] {
        for (WorldMapItem* item : shownItems()) item->changed();
    };
    map_.setActive(true);
    changed();
}

void WorldMapItem::geometryChange(const QRectF& now, const QRectF& before)
{
    QQuickItem::geometryChange(now, before);
    // The names are drawn for the scale of the stage, which follows from the size.
    namesOld_ = true;
    changed();
}

void WorldMapItem::changed()
{
    // Nothing is lost for a hidden item: showOrHide calls this again when it appears.
    if (!shown_) return;
    map_.setOpen(std::ranges::any_of(shownItems(), [](const WorldMapItem* item) { return item->tilt_ <= 0; }));
    polish();
    update();
}

void WorldMapItem::updatePolish()
{
    // A valid future means that names are being drawn, so there is one drawing at a time. This
    // comes before namesOld_ is cleared, so a change in the meantime is remembered, and changed()
    // brings it back here once the names are taken.
    if (tilt_ > 0 || width() <= 0 || newNames_.valid()) return;
    if (std::exchange(namesOld_, false) || namesVersion_ != map_.version()) drawNames();
}

void WorldMapItem::drawNames()
{
    // Noted before the drawing starts, so that a change of the map during it leads to another one.
    namesVersion_ = map_.version();
    const auto draw = [this, names = names_, countries = map_.countries(), font = fontFamily_,
                       pixels = static_cast<float>(pixelsPerUnit_), scale = stage().scale()]() mutable {
        names.update(countries, map_.sea(), font, pixels, scale);
        const auto take = [this] {
            // The call may arrive just before the task has returned; get() then waits for that
            // moment. It also leaves the future invalid, which allows the next drawing.
            names_ = newNames_.get();
            changed();
        };
        QMetaObject::invokeMethod(this, take, Qt::QueuedConnection);
        return names;
    };
    newNames_ = std::async(std::launch::async, draw);
}

void WorldMapItem::mousePressEvent(QMouseEvent* event)
{
    // A press that is not accepted goes on to what lies beneath, and no moves follow for this
    // item.
    event->setAccepted(tilt_ <= 0);
    mouse_ = event->position();
}

void WorldMapItem::mouseMoveEvent(QMouseEvent* event)
{
    const MapPoint from = inFrame(mouse_), to = inFrame(event->position());
    mouse_ = event->position();
    map_.drag({to.x - from.x, to.y - from.y});
}

void WorldMapItem::wheelEvent(QWheelEvent* event)
{
    constexpr float kNotch = 120;
    if (tilt_ > 0) {
        event->ignore();
        return;
    }
    // An angle of 120 is one notch; finer wheels send parts, such as 30 for a quarter.
    map_.turnWheel(static_cast<float>(event->angleDelta().y()) / kNotch, inFrame(event->position()));
}

void WorldMapItem::touchEvent(QTouchEvent* event)
{
    std::vector<Finger> fingers;
    for (const QEventPoint& point : event->points()) {
        if (point.state() == QEventPoint::Released) continue;
        const auto known = std::ranges::find(fingers_, point.id(), &Finger::id);
        // A finger not seen in the event before has not moved yet, so putting it down makes no
        // jump.
        const QPointF before = known == fingers_.end() ? point.position() : known->place;
        fingers.push_back({point.id(), point.position(), point.position() - before});
    }
    // Kept even when the event is not used, so that movement is measured from the latest places
    // when it is again.
    fingers_ = fingers;
    event->setAccepted(tilt_ <= 0);
    if (tilt_ > 0 || fingers.size() > 2) return;

    for (const Finger& finger : fingers) {
        const MapPoint from = inFrame(finger.place - finger.movement), to = inFrame(finger.place);
        const auto count = static_cast<float>(fingers.size());  // together they move the map as far as they move
        // Two fingers that both go 10 to the right add 5 each, which moves the map by 10.
        map_.drag({(to.x - from.x) / count, (to.y - from.y) / count});
    }
    if (fingers.size() != 2) return;
    const auto touch = [this](const Finger& finger) {
        const auto pixels = [this](QPointF place) {
            return MapPoint{static_cast<float>(place.x() * pixelsPerUnit_),
                            static_cast<float>(place.y() * pixelsPerUnit_)};
        };
        return ControlMap::Touch{pixels(finger.place), pixels(finger.movement)};
    };
    const MapPoint between = inFrame((fingers[0].place + fingers[1].place) / 2);
    // Fingers at rest cause no call.
    for (const Finger& finger : fingers)
        if (!finger.movement.isNull()) map_.pinch(touch(fingers[0]), touch(fingers[1]), between);
}

// Qt calls this on the render thread while the item's thread is blocked, so the members can be
// read here without a lock.
QSGNode* WorldMapItem::updatePaintNode(QSGNode* old, UpdatePaintNodeData*)
{
    if (width() <= 0 || height() <= 0 || map_.countries().empty()) {
        delete old;
        return nullptr;
    }
    const MapSection section{view(), boundingRect(), stage().height, static_cast<float>(pixelsPerUnit_), zoom()};
    // The old node is cast by this test alone, which relies on the answer staying the same for as
    // long as the node lives.
    if (hasGraphicsCard(window())) {
        auto* node = old ? static_cast<MapNode*>(old) : new MapNode(window());
        node->show(map_, names_, section);
        return node;
    }
    auto* node = old ? static_cast<PaintedMapNode*>(old) : new PaintedMapNode(window());
    node->show(map_, names_, section, painter_);
    return node;
}
