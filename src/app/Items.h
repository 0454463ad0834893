#pragma once

#include <QQuickItem>
#include <functional>
#include <optional>
#include <vector>

// Questions about the items of a view. A stop is an item on which the keyboard can stand: see `qml/parts/Stop.qml`.

/// Visits an item and all in it that is visible, in reading order.
void forEachVisible(QQuickItem& item, const std::function<void(QQuickItem&)>& visit);

/// Has lists, layouts and texts take their places now, and not only for the next picture.
void layOut(QQuickItem& view);

QList<QQuickItem*> stopsOf(QQuickItem& view);
bool isStop(const QQuickItem& item);

/// A stop that is only there to be read or heard.
bool onlyTells(const QQuickItem& stop);

QString spokenOf(const QQuickItem& stop);

/// The row whose button a stop is, if it is one.
const QQuickItem* rowOf(const QQuickItem* stop);

/// Where an item stands in a view, in units.
QRectF placeIn(const QQuickItem& view, const QQuickItem& item);

/// Whether some of it lies in the window and is not scrolled away.
bool isInSight(const QQuickItem& item);

/// A list or page that scrolls up and down.
class Scroller {
public:
    /// The one that an item lies in.
    static std::optional<Scroller> around(const QQuickItem& item);

    /// Those of a view that have more than they show.
    static std::vector<Scroller> in(QQuickItem& view);

    QQuickItem& item() const { return *item_; }

    /// A list has items only for the rows in sight.
    bool isList() const;
    bool scrolls() const;

    /// A page of which all is in sight does not, and what lies in it is pressed like any button.
    bool takesPulls() const { return item_->property("interactive").toBool(); }

    /// It is still on its way after a swing of the finger or a turn of the wheel.
    bool glides() const { return item_->property("moving").toBool(); }

    /// True, once, when a list has gone back to the top for other rows while the keyboard stood in it.
    bool takeNewStart() const;

    /// Down, or up when negative, as far as there is something. Gives how far that was.
    double scrollBy(double units) const;
    void scrollToEnd(int direction) const;
    void bringIntoSight(const QQuickItem& inside) const;

private:
    explicit Scroller(QQuickItem& item) : item_(&item) {}

    double number(const char* property) const { return item_->property(property).toDouble(); }

    QQuickItem* item_;
};
