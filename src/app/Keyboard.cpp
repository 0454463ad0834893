#include "app/Keyboard.h"

#include "app/PressArea.h"
#include "platform/Machine.h"

#include <QKeyEvent>
#include <QQuickWindow>
#include <algorithm>
#include <cmath>

namespace {

constexpr double kLine = 80;    // units that an arrow scrolls where there is no stop to go to
constexpr double kPage = 0.85;  // of what is in sight

bool isInList(const QQuickItem& stop)
{
    const auto scroller = Scroller::around(stop);
    return scroller && scroller->isList();
}

QList<QQuickItem*> stopsOutsideLists(QQuickItem& view)
{
    QList<QQuickItem*> stops = stopsOf(view);
    stops.removeIf([](const QQuickItem* stop) { return isInList(*stop); });
    return stops;
}

/// The stop with the lowest cost; those without one do not count.
QQuickItem* cheapest(const QList<QQuickItem*>& stops, const std::function<std::optional<double>(QQuickItem&)>& costOf)
{
    QQuickItem* best = nullptr;
    double lowest = 0;
    for (QQuickItem* stop : stops) {
        const std::optional<double> cost = costOf(*stop);
        if (!cost || (best && *cost >= lowest)) continue;
        best = stop;
        lowest = *cost;
    }
    return best;
}

/// Turned and flipped so that the direction points to the right.
QRectF facing(QRectF place, QPoint direction)
{
    if (direction.y() != 0) place = {place.y(), place.x(), place.height(), place.width()};
    if (direction.x() + direction.y() < 0) place.moveLeft(-place.right());
    return place;
}

/// What lies nearest in a direction, straight ahead rather than aside. The buttons in a row lie beside its middle.
QQuickItem* neighbour(QQuickItem& within, const QQuickItem& from, QPoint direction)
{
    constexpr double kAside = 3, kOffCentre = 0.1;  // against a unit ahead
    const QRectF here = facing(placeIn(within, from), direction);
    return cheapest(stopsOf(within), [&](QQuickItem& stop) -> std::optional<double> {
        const QRectF there = facing(placeIn(within, stop), direction);
        if (from.isAncestorOf(&stop) || stop.isAncestorOf(&from)) {
            const double ahead = there.center().x() - here.center().x();
            return direction.x() != 0 && ahead > 0 ? std::optional(-1 / (1 + ahead)) : std::nullopt;
        }
        const double ahead = there.left() - here.right();
        const double aside = std::max({0.0, there.top() - here.bottom(), here.top() - there.bottom()});
        const auto scroller = Scroller::around(stop);
        const bool scrolledAway = !isInSight(stop) && !(scroller && scroller->item().isAncestorOf(&from));
        // The end of a list does not lead over into the column beside it.
        if (ahead < -1 || scrolledAway ||
            (direction.y() != 0 && aside > 0 && !within.inherits("QQuickFlickable") && scroller))
            return {};
        return std::max(0.0, ahead) + kAside * aside + kOffCentre * std::abs(there.center().y() - here.center().y());
    });
}

bool isOnStage(const QQuickItem& view, const QQuickItem& stop)
{
    const auto* const stage = view.property("area").value<QQuickItem*>();
    return stage && stage->isAncestorOf(&stop);
}

/// Who listens comes to all that is on the stage in its order, also where several things stand beside each other. After
/// the foot of the column comes the first of it.
QQuickItem* nextHeard(const QQuickItem& view, const QQuickItem& from, int direction)
{
    auto* const stage = view.property("area").value<QQuickItem*>();
    if (!stage || !machine().reader->on()) return nullptr;
    QList<QQuickItem*> stops = stopsOf(*stage);
    stops.removeIf([](const QQuickItem* stop) { return rowOf(stop); });
    const qsizetype here = stops.indexOf(&from);
    return here < 0 && stage->isAncestorOf(&from) ? nullptr : stops.value(here + direction);
}

QPoint directionOf(int key)
{
    switch (key) {
    case Qt::Key_Left: return {-1, 0};
    case Qt::Key_Right: return {1, 0};
    case Qt::Key_Up: return {0, -1};
    case Qt::Key_Down: return {0, 1};
    default: return {};
    }
}

bool isAmong(int key, std::initializer_list<Qt::Key> keys) { return std::ranges::find(keys, key) != keys.end(); }

}  // namespace

void Keyboard::itemChange(ItemChange change, const ItemChangeData& data)
{
    if (change == ItemSceneChange && data.window) {
        data.window->installEventFilter(this);
        connect(data.window, &QQuickWindow::activeFocusItemChanged, this, &Keyboard::ringedChanged);
    }
    QQuickItem::itemChange(change, data);
}

QQuickItem* Keyboard::stop() const
{
    QQuickItem* const item = view_ && window() ? window()->activeFocusItem() : nullptr;
    return item && view_->isAncestorOf(item) && isStop(*item) ? item : nullptr;
}

void Keyboard::leave()
{
    leftBefore_ = std::exchange(left_, {.screen = screen_});
    QQuickItem* const here = stop();
    const bool isDoneAtOnce = here && here->property("claim").toInt() < 0;  // no place to begin on when it comes back
    if (!here || !placed_ || isDoneAtOnce) return;
    if (isInList(*here)) {
        left_.row = spokenOf(*here);
        left_.y = placeIn(*view_, *here).y();
    } else {
        left_.number = stopsOutsideLists(*view_).indexOf(here);
    }
}

void Keyboard::arrive(QQuickItem* view, const QString& screen)
{
    view_ = view;
    screen_ = screen;
    placed_ = false;
    if (!view) return standOn(nullptr);
    layOut(*view);
    // A question starts anew each time.
    const bool back = leftBefore_.screen == screen && !view->property("asks").toBool();
    QQuickItem* const known = back && inUse_ ? stopAt(leftBefore_) : nullptr;
    placed_ = known;
    standOn(known ? known : firstStop());
    voice_.greet(*view, stop(), back);
}

void Keyboard::follow()
{
    if (!view_) return;
    if (const auto list = stop() ? Scroller::around(*stop()) : std::nullopt; list && list->takeNewStart()) {
        layOut(*view_);
        standOn(stopsOf(list->item()).value(0));
    }
    if (!stop() && inUse_) {
        layOut(*view_);
        standOn(firstStop());
    }
    voice_.tellChanges(*view_, stop());
}

QQuickItem* Keyboard::stopAt(const Place& place) const
{
    if (place.row.isEmpty()) return stopsOutsideLists(*view_).value(place.number);
    return cheapest(stopsOf(*view_), [&](QQuickItem& stop) -> std::optional<double> {
        if (spokenOf(stop) != place.row) return {};
        return std::abs(placeIn(*view_, stop).y() - place.y);
    });
}

/// The one with the strongest claim; among equals the first on the stage, else the first of all.
QQuickItem* Keyboard::firstStop() const
{
    if (inUse_ && !placed_) {
        for (const Scroller& list : Scroller::in(*view_)) {
            if (list.isList()) QMetaObject::invokeMethod(&list.item(), "showChosen");
        }
        layOut(*view_);
    }
    return cheapest(stopsOf(*view_), [&](QQuickItem& stop) -> std::optional<double> {
        const int claim = stop.property("claim").toInt();
        if (isInList(stop) ? !isInSight(stop) : onlyTells(stop)) return {};
        return -2 * claim - isOnStage(*view_, stop);
    });
}

/// The one that the keyboard stands in, else the largest.
std::optional<Scroller> Keyboard::scroller() const
{
    if (const auto around = stop() ? Scroller::around(*stop()) : std::nullopt) return around;
    const std::vector<Scroller> all = Scroller::in(*view_);
    if (all.empty()) return {};
    return std::ranges::max(all, {}, [](const Scroller& one) { return one.item().width() * one.item().height(); });
}

void Keyboard::setInUse(bool inUse)
{
    if (std::exchange(inUse_, inUse) != inUse) emit ringedChanged();
}

void Keyboard::standOn(QQuickItem* stop)
{
    (stop ? stop : this)->forceActiveFocus();
    if (const auto around = stop && inUse_ ? Scroller::around(*stop) : std::nullopt) around->bringIntoSight(*stop);
    emit ringedChanged();
}

void Keyboard::moveTo(QQuickItem* stop)
{
    if (!stop) return;
    placed_ = true;
    standOn(stop);
    voice_.name(*stop);
}

/// A view may move it as well: to what is touched, to the next field, to the button of a row.
void Keyboard::followFocusLater()
{
    const auto follow = [this, before = QPointer(stop()), screen = screen_] {
        if (screen_ != screen || !stop() || stop() == before) return;
        placed_ = true;
        standOn(stop());
        voice_.tellChanges(*view_, stop());  // to name it again would cut off what else has changed
    };
    QMetaObject::invokeMethod(this, follow, Qt::QueuedConnection);
}

bool Keyboard::eventFilter(QObject*, QEvent* event)
{
    if (event->type() == QEvent::MouseButtonPress || event->type() == QEvent::TouchBegin) {
        setInUse(false);
        placed_ = true;
        followFocusLater();
    }
    return event->type() == QEvent::KeyPress && press(*static_cast<QKeyEvent*>(event));
}

/// True when the key is used up.
bool Keyboard::press(const QKeyEvent& event)
{
    if (!view_) return true;
    const int key = event.key();
    const bool tabs = isAmong(key, {Qt::Key_Tab, Qt::Key_Backtab});
    const bool pages = isAmong(key, {Qt::Key_PageUp, Qt::Key_PageDown, Qt::Key_Home, Qt::Key_End});
    QQuickItem* const here = stop();
    const bool typing = here && here->property("types").toBool();
    placed_ = placed_ || typing;
    if (!confirms(key) && !tabs && !pages && directionOf(key).isNull()) return false;
    if (typing && isAmong(key, {Qt::Key_Space, Qt::Key_Left, Qt::Key_Right, Qt::Key_Home, Qt::Key_End})) {
        return false;
    }
    const bool wasInUse = inUse_;
    setInUse(true);
    if (!here || (!wasInUse && !placed_ && firstStop() != here)) {
        moveTo(firstStop());
        if (!pages) return true;
    }
    if (confirms(key)) {
        // Without the ring the player can mean only what stands out by itself.
        if (isInSight(*here) && (wasInUse || typing || here->property("claim").toInt() > 0)) {
            followFocusLater();
            return false;
        }
        moveTo(here);
    } else if (tabs) {
        tab(key == Qt::Key_Backtab || event.modifiers() & Qt::ShiftModifier ? -1 : 1);
    } else if (pages) {
        page(isAmong(key, {Qt::Key_PageUp, Qt::Key_Home}) ? -1 : 1, isAmong(key, {Qt::Key_Home, Qt::Key_End}));
    } else {
        arrow(directionOf(key));
    }
    return true;
}

void Keyboard::tab(int direction)
{
    const QList<QQuickItem*> stops = stopsOf(*view_);
    moveTo(stops.at((stops.indexOf(stop()) + direction + stops.size()) % stops.size()));
}

void Keyboard::arrow(QPoint direction)
{
    const QQuickItem& from = *stop();
    QQuickItem* const heard = direction.y() != 0 ? nextHeard(*view_, from, direction.y()) : nullptr;
    if (heard && isOnStage(*view_, from)) return moveTo(heard);
    const auto scroller = direction.y() != 0 ? this->scroller() : std::nullopt;
    if (scroller && scroller->item().isAncestorOf(&from)) {
        if (QQuickItem* next = neighbour(scroller->item(), from, direction)) return moveTo(next);
        if (scroller->scrollBy(direction.y() * kLine) != 0) return;
    } else if (scroller && stopsOf(scroller->item()).isEmpty()) {  // a text to read
        if (scroller->scrollBy(direction.y() * kLine) != 0) return;
    }
    if (!stop()) return;
    QQuickItem* const next = neighbour(*view_, from, direction);
    moveTo(next ? next : heard);
}

void Keyboard::page(int direction, bool toEnd)
{
    const auto scroller = this->scroller();
    if (!scroller) return;
    QQuickItem& frame = scroller->item();
    if (toEnd) {
        scroller->scrollToEnd(direction);
        QList<QQuickItem*> stops = stopsOf(frame);
        stops.removeIf([](const QQuickItem* stop) { return !isInSight(*stop); });
        return moveTo(stops.value(direction > 0 ? stops.size() - 1 : 0));
    }
    QPointF aim = stop() && frame.isAncestorOf(stop()) ? placeIn(frame, *stop()).center() : QPointF();
    // What the list cannot scroll any more, the keyboard goes.
    const double wanted = direction * kPage * frame.height();
    aim.ry() += wanted - scroller->scrollBy(wanted);
    moveTo(cheapest(stopsOf(frame), [&](QQuickItem& stop) -> std::optional<double> {
        const QRectF place = placeIn(frame, stop);
        if (!isInSight(stop) || place.height() > frame.height()) return {};
        constexpr double kAside = 0.25;  // the right line counts more than the right column
        return kAside * std::abs(place.center().x() - aim.x()) + std::abs(place.center().y() - aim.y());
    }));
}
