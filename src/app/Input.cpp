#include "app/Input.h"

#include "app/GameView.h"
#include "app/PressArea.h"

#include <QGuiApplication>
#include <QKeyEvent>
#include <QLineF>
#include <QQuickItem>
#include <QQuickWindow>
#include <QStyleHints>
#include <algorithm>

namespace {

std::optional<Key> gameKey(int qtKey)
{
    switch (qtKey) {
    case Qt::Key_Escape:
    case Qt::Key_Back: return Key::Escape;
    case Qt::Key_F1: return Key::F1;
    case Qt::Key_A: return Key::A;
    case Qt::Key_C: return Key::C;
    case Qt::Key_H: return Key::H;
    case Qt::Key_S: return Key::S;
    case Qt::Key_Plus: return Key::Plus;
    case Qt::Key_Minus: return Key::Minus;
    default: return {};
    }
}

}  // namespace

Input::Input(QQuickWindow& window, GameView& game) : window_(window), game_(game) { window.installEventFilter(this); }

bool Input::eventFilter(QObject*, QEvent* event)
{
    switch (event->type()) {
    case QEvent::KeyPress: game_.catchUp(); return press(*static_cast<QKeyEvent*>(event));
    case QEvent::KeyRelease: release(*static_cast<QKeyEvent*>(event)); return false;
    case QEvent::FocusOut:  // the release will go to another window
        for (const auto& [place, key] : std::exchange(held_, {})) Scene::running().keys.release(key);
        return false;
    case QEvent::Wheel: game_.catchUp(); return false;
    case QEvent::MouseButtonPress:
    case QEvent::TouchBegin: {
        game_.catchUp();
        const auto& pointer = *static_cast<QPointerEvent*>(event);
        dropsPointer_ = comesTooLate({pointer.timestamp(), pointer.points().first().scenePosition()});
        return dropsPointer_;
    }
    case QEvent::MouseButtonDblClick: return dropsPointer_;
    case QEvent::TouchUpdate: follow(*static_cast<QTouchEvent*>(event)); return dropsPointer_;
    case QEvent::TouchEnd: follow(*static_cast<QTouchEvent*>(event)); [[fallthrough]];
    case QEvent::MouseButtonRelease: game_.catchUp(); return std::exchange(dropsPointer_, false);
    default: return false;
    }
}

/// A finger presses also while another rests on the edge of the screen, but two that both hold something pinch the map.
void Input::follow(const QTouchEvent& touch)
{
    if (touch.touchPointStates() & QEventPoint::Pressed) game_.beginPresses();
    const auto holds = [&touch](const QEventPoint& finger) { return touch.exclusiveGrabber(finger) != nullptr; };
    if (std::ranges::count_if(touch.points(), holds) > 1) game_.takePress("map");
}

/// True when the key is used up. What moves or writes goes on while it is held.
bool Input::press(const QKeyEvent& event)
{
    const bool typing = window_.activeFocusItem() && window_.activeFocusItem()->property("types").toBool();
    const bool repeated = isRepeated(event);
    if (confirms(event.key()) && !(typing && event.key() == Qt::Key_Space)) {
        return comesTooLate({event.timestamp(), {}}) || repeated;  // it notes the time of both
    }
    last_ = {};  // who has done something else in between has seen where
    const std::optional<Key> key = gameKey(event.key());
    if (!key || (typing && key != Key::Escape)) return false;
    const bool zooms = key == Key::Plus || key == Key::Minus;  // for as long as it is held
    if (event.isAutoRepeat() || (repeated && !zooms)) return true;
    held_.emplace(event.nativeScanCode(), *key);
    Scene::running().keys.press(*key);
    game_.answer();
    return true;
}

void Input::release(const QKeyEvent& event)
{
    if (event.isAutoRepeat()) return;
    wentUp_ = event.nativeScanCode();
    wentUpAt_ = event.timestamp();
    const auto [first, end] = held_.equal_range(wentUp_);
    for (auto one = first; one != end; ++one) Scene::running().keys.release(one->second);
    held_.erase(first, end);
}

/// Not each repetition of a held key is marked as one. The others look like a finger that lets go and presses again,
/// but sooner than any finger can.
bool Input::isRepeated(const QKeyEvent& press) const
{
    constexpr quint64 kQuickestFinger = 20;  // milliseconds
    return press.isAutoRepeat() ||
           (press.nativeScanCode() == wentUp_ && press.timestamp() - wentUpAt_ < kQuickestFinger);
}

/// However often or long it is pressed: it stays too late until there was time to look.
bool Input::comesTooLate(Press press)
{
    constexpr double kSamePlace = 24;  // pixels; a finger is not exact
    const auto before = std::exchange(last_, press);
    const auto interval = static_cast<quint64>(QGuiApplication::styleHints()->mouseDoubleClickInterval());
    const bool atOnce = before && press.milliseconds - before->milliseconds < interval;
    const bool again =
        atOnce && (press.place && before->place ? QLineF(*before->place, *press.place).length() < kSamePlace
                                                : press.place.has_value() == before->place.has_value());
    if (!again) game_.beginPresses();
    return game_.pressesAreLate();
}
