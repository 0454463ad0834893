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

WorldMapItem::WorldMapItem(QQuickItem* parent)
    : QQuickItem(parent),
      item_map(GenerateUIMesh::running()),
      item_painter([this] { QMetaObject::invokeMethod(this, &QQuickItem::update, Qt::QueuedConnection); })
{
    setFlag(ItemHasContents);
    setAcceptedMouseButtons(Qt::LeftButton);
    setAcceptTouchEvents(true);
    connect(this, &WorldMapItem::viewChanged, this, &WorldMapItem::changed);
    connect(this, &WorldMapItem::namesChanged, this, [this] {
        item_namesOld = true;
        changed();
    });
    showOrHide();
}

WorldMapItem::~WorldMapItem()
{
    item_shown = false;
    std::erase(shownItems(), this);
    if (shownItems().empty()) item_map.setActive(false);
}

MapStage WorldMapItem::stage() const
{
    return {static_cast<float>(width()), static_cast<float>(height()), static_cast<float>(item_header)};
}

MapView WorldMapItem::view() const
{
    const MapStage stage = this->stage();
    if (item_tilt <= 0) return flatView(stage, item_map.control());
    const float middle = item_middle > 0 ? static_cast<float>(item_middle) : item_map.middle();
    const MapView tilted = tiltedView(stage, static_cast<float>(item_closer), middle);
    return item_tilt >= 1 ? tilted
                          : between(flatView(stage, item_map.control()), tilted, static_cast<float>(item_tilt));
}

float WorldMapItem::zoom() const
{
    return item_tilt <= 0 && item_map.isShowingCountryLabel() ? item_map.control().zoom() : 0;
}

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
    if (std::exchange(item_shown, shown) == shown) return;
    std::vector<WorldMapItem*>& items = shownItems();
    if (!shown) {
        std::erase(items, this);
        if (items.empty()) item_map.setActive(false);
        return;
    }
    items.push_back(this);
    item_map.onChange = [] {
        for (WorldMapItem* item : shownItems()) item->changed();
    };
    item_map.setActive(true);
    changed();
}

void WorldMapItem::geometryChange(const QRectF& now, const QRectF& before)
{
    QQuickItem::geometryChange(now, before);
    item_namesOld = true;
    changed();
}

void WorldMapItem::changed()
{
    if (!item_shown) return;
    item_map.setOpen(std::ranges::any_of(shownItems(), [](const WorldMapItem* item) { return item->item_tilt <= 0; }));
    polish();
    update();
}

void WorldMapItem::updatePolish()
{
    if (item_tilt > 0 || width() <= 0 || item_newNames.valid()) return;
    if (std::exchange(item_namesOld, false) || item_namesVersion != item_map.version()) drawNames();
}

void WorldMapItem::drawNames()
{
    item_namesVersion = item_map.version();
    const auto draw = [this, names = item_names, countries = item_map.countries(), font = item_fontFamily,
                       pixels = static_cast<float>(item_pixelsPerUnit), scale = stage().scale()]() mutable {
        names.update(countries, item_map.sea(), font, pixels, scale);
        const auto take = [this] {
            item_names = item_newNames.get();
            changed();
        };
        QMetaObject::invokeMethod(this, take, Qt::QueuedConnection);
        return names;
    };
    item_newNames = std::async(std::launch::async, draw);
}

void WorldMapItem::mousePressEvent(QMouseEvent* event)
{
    event->setAccepted(item_tilt <= 0);
    item_mouse = event->position();
}

void WorldMapItem::mouseMoveEvent(QMouseEvent* event)
{
    const MapPoint from = inFrame(item_mouse), to = inFrame(event->position());
    item_mouse = event->position();
    item_map.drag({to.x - from.x, to.y - from.y});
}

void WorldMapItem::wheelEvent(QWheelEvent* event)
{
    constexpr float kNotch = 120;
    if (item_tilt > 0) {
        event->ignore();
        return;
    }
    item_map.turnWheel(static_cast<float>(event->angleDelta().y()) / kNotch, inFrame(event->position()));
}

void WorldMapItem::touchEvent(QTouchEvent* event)
{
    std::vector<Finger> fingers;
    for (const QEventPoint& point : event->points()) {
        if (point.state() == QEventPoint::Released) continue;
        const auto known = std::ranges::find(item_fingers, point.id(), &Finger::id);
        const QPointF before = known == item_fingers.end() ? point.position() : known->place;
        fingers.push_back({point.id(), point.position(), point.position() - before});
    }
    item_fingers = fingers;
    event->setAccepted(item_tilt <= 0);
    if (item_tilt > 0 || fingers.size() > 2) return;

    for (const Finger& finger : fingers) {
        const MapPoint from = inFrame(finger.place - finger.movement), to = inFrame(finger.place);
        const auto count = static_cast<float>(fingers.size());  // together they move the map as far as they move
        item_map.drag({(to.x - from.x) / count, (to.y - from.y) / count});
    }
    if (fingers.size() != 2) return;
    const auto touch = [this](const Finger& finger) {
        const auto pixels = [this](QPointF place) {
            return MapPoint{static_cast<float>(place.x() * item_pixelsPerUnit),
                            static_cast<float>(place.y() * item_pixelsPerUnit)};
        };
        return ControlMap::Touch{pixels(finger.place), pixels(finger.movement)};
    };
    const MapPoint between = inFrame((fingers[0].place + fingers[1].place) / 2);
    for (const Finger& finger : fingers)
        if (!finger.movement.isNull()) item_map.pinch(touch(fingers[0]), touch(fingers[1]), between);
}

QSGNode* WorldMapItem::updatePaintNode(QSGNode* old, UpdatePaintNodeData*)
{
    if (width() <= 0 || height() <= 0 || item_map.countries().empty()) {
        delete old;
        return nullptr;
    }
    const MapSection section{view(), boundingRect(), stage().height, static_cast<float>(item_pixelsPerUnit), zoom()};
    if (hasGraphicsCard(window())) {
        auto* node = old ? static_cast<MapNode*>(old) : new MapNode(window());
        node->show(item_map, item_names, section);
        return node;
    }
    auto* node = old ? static_cast<PaintedMapNode*>(old) : new PaintedMapNode(window());
    node->show(item_map, item_names, section, item_painter);
    return node;
}
