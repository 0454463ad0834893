#include "app/Input.h"

#include "app/GameView.h"

#include <QGuiApplication>
#include <QKeyEvent>
#include <QLineF>
#include <QQuickItem>
#include <QQuickWindow>
#include <QStyleHints>
#include <optional>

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
    case QEvent::TouchBegin:
        game_.catchUp();
        dropsPointer_ = comesTooLate(*static_cast<QPointerEvent*>(event));
        return dropsPointer_;
    case QEvent::MouseButtonDblClick:
    case QEvent::TouchUpdate: return dropsPointer_;
    case QEvent::MouseButtonRelease:
    case QEvent::TouchEnd: game_.catchUp(); return std::exchange(dropsPointer_, false);
    default: return false;
    }
}

bool Input::press(const QKeyEvent& event)
{
    const std::optional<Key> key = gameKey(event.key());
    const bool typing = window_.activeFocusItem() && window_.activeFocusItem()->property("types").toBool();
    if (!key || (typing && key != Key::Escape)) return false;
    if (event.isAutoRepeat()) return true;
    held_.emplace(event.nativeScanCode(), *key);
    Scene::running().keys.press(*key);
    game_.answer();
    return true;
}

void Input::release(const QKeyEvent& event)
{
    if (event.isAutoRepeat()) return;
    const auto [first, end] = held_.equal_range(event.nativeScanCode());
    for (auto one = first; one != end; ++one) Scene::running().keys.release(one->second);
    held_.erase(first, end);
}

bool Input::comesTooLate(const QPointerEvent& press)
{
    constexpr double kSamePlace = 24;  // pixels; a finger is not exact
    const Press now{press.timestamp(), press.points().first().scenePosition(), game_.showing()};
    const Press before = std::exchange(last_, now);
    const auto interval = static_cast<quint64>(QGuiApplication::styleHints()->mouseDoubleClickInterval());
    return before.showing >= 0 && before.showing != now.showing && now.milliseconds - before.milliseconds < interval &&
           QLineF(before.place, now.place).length() < kSamePlace;
}
