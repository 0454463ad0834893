/*
 * Paints the silhouette of one country, scaled to fit the item and centred in it. paint() takes
 * the country's polygons, drops those far from the first, fits the rest by their common box and
 * fills them in a colour between the ground and the land. A change of either property asks for a
 * new painting.
 */
#include "app/map/CountryOutlineItem.h"

#include "map/GameMapDraw.h"
#include "map/Outlines.h"
#include "state/RelationsValue.h"

#include <QPainter>
#include <algorithm>

namespace {

constexpr float kStrength = 0.26f;

/// The largest polygon and those near it. Lands on the other side of an ocean would leave no room for the rest.
std::vector<QPolygonF> heartland(const std::vector<MapPolygon>& polygons)
{
    constexpr qreal kNear = 0.6;  // of the larger side of what is there already
    std::vector<QPolygonF> near;
    QRectF box;
    for (const MapPolygon& points : polygons) {
        QPolygonF polygon;
        for (const MapPoint& point : points) polygon.append(QPointF(point.x, point.y));
        const qreal reach = kNear * std::max(box.width(), box.height());
        // The first polygon is always taken, so the list has to begin with the largest. Each one
        // taken widens the box and the reach: a box of 100 by 40 reaches 60 to every side.
        if (!near.empty() && !box.adjusted(-reach, -reach, reach, reach).intersects(polygon.boundingRect())) continue;
        box |= polygon.boundingRect();
        near.push_back(polygon);
    }
    return near;
}

}  // namespace

CountryOutlineItem::CountryOutlineItem(QQuickItem* parent) : QQuickPaintedItem(parent)
{
    setAntialiasing(true);
    connect(this, &CountryOutlineItem::looksChanged, this, [this] { update(); });
}

void CountryOutlineItem::paint(QPainter* painter)
{
    if (!isCountry(country_)) return;
    const std::vector<QPolygonF> polygons = heartland(usualOutlines()[country_]);
    QRectF box;
    for (const QPolygonF& polygon : polygons) box |= polygon.boundingRect();
    const qreal scale = std::min(width() / box.width(), height() / box.height());
    painter->translate(width() / 2, height() / 2);
    painter->scale(scale, scale);
    // Acts on the points first: the box is centred on zero, then scaled, then moved to the middle
    // of the item.
    painter->translate(-box.center());

    const Colour land = GameMapDraw::landColour(country_, RelationsValue::kIndependent, 0);
    const auto mixed = [](qreal under, float over) { return under + (over - under) * kStrength; };
    painter->setPen(Qt::NoPen);
    painter->setBrush(QColor::fromRgbF(mixed(ground_.redF(), land.red), mixed(ground_.greenF(), land.green),
                                       mixed(ground_.blueF(), land.blue)));
    for (const QPolygonF& polygon : polygons) painter->drawPolygon(polygon);
}
