/*
 * Walks, lays out and scrolls the tree of items for code that has to know what the player can see
 * and reach. Items tell about themselves through properties such as "stop" and "spoken"; one that
 * lacks them counts as false or empty. Lists and flickables are known by their class names, and
 * Scroller works them through properties and invoked methods. Scrolling lays the rows out at once,
 * so places read afterwards are up to date.
 */
#include "app/Items.h"

#include <QQuickWindow>
#include <algorithm>
#include <cmath>

namespace {

bool isListView(const QQuickItem* item) { return item && item->inherits("QQuickListView"); }

}  // namespace

void forEachVisible(QQuickItem& item, const std::function<void(QQuickItem&)>& visit)
{
    if (!item.isVisible()) return;
    visit(item);
    // The rows are children of the list's content item, not of the list, so it is the parent that
    // is tested below.
    QList<QQuickItem*> children = item.childItems();
    // The rows of a list are made in the order in which they came into sight.
    if (isListView(item.parentItem())) std::ranges::stable_sort(children, {}, &QQuickItem::y);
    for (QQuickItem* child : std::as_const(children)) forEachVisible(*child, visit);
}

void layOut(QQuickItem& view)
{
    if (!view.isVisible()) return;
    view.ensurePolished();  // widths go inwards
    for (QQuickItem* child : view.childItems()) layOut(*child);
    const auto rows = [&view] {
        // The first child of a list is its content item, which holds the rows.
        return isListView(&view) ? view.childItems().first()->childItems() : QList<QQuickItem*>();
    };
    const QList<QQuickItem*> before = rows();
    view.ensurePolished();               // and heights outwards
    // Repeats until a pass makes no new rows and drops none.
    if (rows() != before) layOut(view);  // a list has found room for more
}

bool isStop(const QQuickItem& item) { return item.isVisible() && item.isEnabled() && item.property("stop").toBool(); }

QList<QQuickItem*> stopsOf(QQuickItem& view)
{
    QList<QQuickItem*> stops;
    // An outer stop comes before those inside it, as an item is visited ahead of its children.
    forEachVisible(view, [&](QQuickItem& item) {
        if (isStop(item)) stops.append(&item);
    });
    return stops;
}

bool onlyTells(const QQuickItem& stop) { return stop.property("tells").toBool(); }

QString spokenOf(const QQuickItem& stop) { return stop.property("spoken").toString(); }

const QQuickItem* rowOf(const QQuickItem* stop)
{
    // Starts at the parent, so a stop is not its own row. Null when no stop is around it.
    const QQuickItem* outer = stop ? stop->parentItem() : nullptr;
    while (outer && !isStop(*outer)) outer = outer->parentItem();
    return outer;
}

QRectF placeIn(const QQuickItem& view, const QQuickItem& item)
{
    return item.mapRectToItem(&view, {0, 0, item.width(), item.height()});
}

bool isInSight(const QQuickItem& item)
{
    const auto scroller = Scroller::around(item);
    // Without a scroller around it the item must be in a window, whose whole content is then the
    // frame.
    const QQuickItem& frame = scroller ? scroller->item() : *item.window()->contentItem();
    return item.isVisible() && placeIn(frame, item).intersects({0, 0, frame.width(), frame.height()});
}

std::optional<Scroller> Scroller::around(const QQuickItem& item)
{
    for (QQuickItem* outer = item.parentItem(); outer; outer = outer->parentItem()) {
        if (outer->inherits("QQuickFlickable")) return Scroller(*outer);
    }
    return {};
}

std::vector<Scroller> Scroller::in(QQuickItem& view)
{
    std::vector<Scroller> scrollers;
    forEachVisible(view, [&](QQuickItem& item) {
        if (item.inherits("QQuickFlickable") && Scroller(item).scrolls()) scrollers.push_back(Scroller(item));
    });
    return scrollers;
}

bool Scroller::isList() const { return isListView(item_); }

bool Scroller::scrolls() const
{
    // The 1 keeps rounding from making a page scroll that just fits.
    return number("topMargin") + number("contentHeight") + number("bottomMargin") > item_->height() + 1;
}

bool Scroller::takeNewStart() const
{
    // Reading a true value resets it, so each new start is taken once.
    return item_->property("startsAnew").toBool() && item_->setProperty("startsAnew", false);
}

double Scroller::scrollBy(double units) const
{
    // A flick still under way would go on moving the content afterwards.
    QMetaObject::invokeMethod(item_, "cancelFlick");
    const double before = number("contentY");
    double now = before + units;
    // A list knows its ends only once it has made the rows there.
    for (int round = 0; round < 2; ++round) {
        const double top = number("originY") - number("topMargin");
        // With margins of 10, a content of 500 and a height of 300 the range is -10 to 210. From
        // 150, a wish for 100 ends at 210 and gives back 60.
        const double bottom = number("originY") + number("contentHeight") + number("bottomMargin") - item_->height();
        // Content shorter than the frame puts the bottom above the top, and clamp needs its limits
        // in order.
        now = std::clamp(now, top, std::max(top, bottom));
        item_->setProperty("contentY", now);
        layOut(*item_);
    }
    return std::abs(now - before) < 1 ? 0 : now - before;
}

void Scroller::scrollToEnd(int direction) const
{
    // A list guesses its length from the rows it has made, so it jumps to the end by itself first.
    // The scroll below then takes in the margin.
    if (isList()) QMetaObject::invokeMethod(item_, direction > 0 ? "positionViewAtEnd" : "positionViewAtBeginning");
    // Further than the content reaches; scrollBy() stops at the end.
    scrollBy(direction * (number("contentHeight") + item_->height()));
}

void Scroller::bringIntoSight(const QQuickItem& inside) const
{
    constexpr double kRoom = 24;  // for the ring, and for a glimpse of what follows
    const QRectF place = placeIn(*item_, inside).adjusted(0, -kRoom, 0, kRoom);
    if (place.top() < 0) {
        scrollBy(place.top());
    } else if (place.bottom() > item_->height()) {
        // Something higher than the frame keeps its top in sight: from 280 to 700 in a frame of
        // 300 it moves by 280, not 400.
        scrollBy(std::min(place.top(), place.bottom() - item_->height()));
    }
}
