#include "app/map/WorldMapItem.h"

#include "map/MapColours.h"

#include <QQuickWindow>
#include <QSGImageNode>
#include <QSGRectangleNode>
#include <QSGRendererInterface>
#include <algorithm>
#include <cmath>

namespace {

constexpr float kGlowReach = 12;  // units
constexpr float kOwnEdge = 2.5f;
constexpr float kSoftEdge = 0.5f;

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

QColor toQt(const Colour& colour) { return QColor::fromRgbF(colour.red, colour.green, colour.blue); }

QImage toQt(const DistanceField& field)
{
    return QImage(field.values.data(), field.width, field.height, field.width, QImage::Format_Grayscale8);
}

/// The map as the graphics card draws it.
struct MapNode : QSGNode {
    MapPiece sea{MapPiece::Kind::Sea};
    MapPiece land{MapPiece::Kind::Land};
    MapPiece glow{MapPiece::Kind::Glow};
    MapPiece edge{MapPiece::Kind::Land};  // around the player's land, which covers its inner half
    MapPiece own{MapPiece::Kind::Land};
    MapPiece names{MapPiece::Kind::Names};

    QSizeF size;
    int colours = 0;
    int namesNumber = 0;

    MapNode()
    {
        for (MapPiece* piece : {&sea, &land, &glow, &edge, &own, &names}) {
            piece->setFlag(OwnedByParent, false);
            appendChildNode(piece);
        }
    }
    ~MapNode() override { removeAllChildNodes(); }
};

/// The map as painted by the processor. While the painter is at work, the picture before is moved to where it belongs.
struct PictureNode : QSGNode {
    QSGRectangleNode* const sea;
    QSGImageNode* const picture;
    int number = 0;

    explicit PictureNode(QQuickWindow* window) : sea(window->createRectangleNode()), picture(window->createImageNode())
    {
        sea->setColor(QColor(0x13, 0x39, 0x46));
        picture->setOwnsTexture(true);
        appendChildNode(sea);
        appendChildNode(picture);
    }

    void show(const MapPainter::Picture& painted, const MapSection& wanted, const QRectF& item, QQuickWindow* window)
    {
        sea->setRect(item);
        if (std::exchange(number, painted.number) != painted.number)
            picture->setTexture(window->createTextureFromImage(painted.image, QQuickWindow::TextureIsOpaque));
        const MapSection& section = painted.section;
        const auto moved = [&](QPointF corner) {
            const MapPoint place = section.view.onMap({static_cast<float>(corner.x()), static_cast<float>(corner.y())});
            const MapPoint now = wanted.view.inWindow(place);
            return QPointF(now.x, now.y);
        };
        const bool moves = section != wanted && section.view.isFlat() && wanted.view.isFlat();
        picture->setRect(moves ? QRectF(moved(section.window.topLeft()), moved(section.window.bottomRight()))
                               : section.window);
        picture->setFiltering(moves ? QSGTexture::Linear : QSGTexture::Nearest);
    }
};

std::vector<MapPoint> corners(MapPoint first, MapPoint last)
{
    return {first, {last.x, first.y}, {first.x, last.y}, last};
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
    const MapView tilted = tiltedView(stage, static_cast<float>(item_closer), item_map.middle());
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
    if (std::exchange(item_namesOld, false) || item_namesVersion != item_map.colourVersion()) drawNames();
}

void WorldMapItem::drawNames()
{
    item_namesVersion = item_map.colourVersion();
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
    return hasGraphicsCard(window()) ? drawPieces(old) : drawPicture(old);
}

QSGNode* WorldMapItem::drawPieces(QSGNode* old)
{
    auto* node = static_cast<MapNode*>(old);
    if (!node) {
        node = new MapNode;
        node->sea.setTexture(window()->createTextureFromImage(toQt(item_map.sea())));
    }
    if (node->size != size()) {
        node->size = size();
        node->sea.setRectangles(corners({}, {stage().width, stage().height}));
    }
    if (std::exchange(node->colours, item_map.colourVersion()) != item_map.colourVersion()) {
        const MapMesh& land = item_map.land().mesh();
        node->land.setTriangles(land.vertices, land.indices);
        MapMesh own = item_map.ownLand();
        MapMesh edge;
        for (const MapLine& line : item_map.ownBorders()) {
            edge.addLine(line, SetColorBasedOnHex("#FFF8E6"));
            own.addLine(line, item_map.ownColour());  // for soft edges
        }
        node->edge.setTriangles(edge.vertices, edge.indices);
        node->own.setTriangles(own.vertices, own.indices);
        const DistanceField& glow = item_map.ownGlow();
        if (glow.values.empty()) {
            node->glow.setRectangles(std::vector<MapPoint>{});
        } else {
            node->glow.setTexture(window()->createTextureFromImage(toQt(glow)));
            const MapPoint last{glow.corner.x + static_cast<float>(glow.width) / DistanceField::kPerUnit,
                                glow.corner.y + static_cast<float>(glow.height) / DistanceField::kPerUnit};
            node->glow.setRectangles(corners(glow.corner, last));
            node->glow.values().setField(glow);
        }
    }
    if (std::exchange(node->namesNumber, item_names.number()) != item_names.number()) {
        node->names.setTexture(window()->createTextureFromImage(item_names.picture()));
        node->names.setRectangles(item_names.vertices());
    }

    const MapView view = this->view();
    for (MapPiece* piece : {&node->sea, &node->land, &node->glow, &node->edge, &node->own, &node->names}) {
        MapValues& values = piece->values();
        values.scale = view.scale();
        values.pixels = static_cast<float>(item_pixelsPerUnit);
        values.setView(piece == &node->sea ? view.inverse() : view);
    }
    node->sea.values().setField(item_map.sea());
    node->sea.values().size = stage().height;
    node->land.values().size = 0.5f;
    node->glow.values().size = kGlowReach;
    node->edge.values().size = kOwnEdge;
    node->own.values().size = kSoftEdge / 2;
    node->names.values().size = zoom();
    node->sea.markDirty(QSGNode::DirtyMaterial);  // one is enough: all pieces are drawn anew
    return node;
}

std::shared_ptr<const MapScenery> WorldMapItem::scenery() const
{
    auto scenery = std::make_shared<MapScenery>();
    for (const CountryShape& country : item_map.countries())
        scenery->lands.push_back(
            {toQt(country.color), country.polygons, item_map.edges().bordersOf(country.countryID)});
    scenery->sea = item_map.sea();
    scenery->glow = item_map.ownGlow();
    scenery->ownBorders = item_map.ownBorders();
    scenery->ownColour = toQt(item_map.ownColour());
    scenery->names = item_names.picture();
    scenery->namePlaces = item_names.all();
    return scenery;
}

QSGNode* WorldMapItem::drawPicture(QSGNode* old)
{
    auto* node = static_cast<PictureNode*>(old);
    if (!node) node = new PictureNode(window());
    const std::pair version{item_map.colourVersion(), item_names.number()};
    if (std::exchange(item_sceneryVersion, version) != version) item_scenery = scenery();

    // Somewhat more than the window shows, so that there is something to see while the map moves.
    const qreal margin = item_tilt > 0 ? 0 : std::ceil(width() / 8);
    const MapSection wanted{view(), boundingRect().adjusted(-margin, -margin, margin, margin),
                            static_cast<float>(item_pixelsPerUnit), stage().height, zoom()};
    node->show(item_painter.paint(item_scenery, wanted), wanted, boundingRect(), window());
    return node;
}
