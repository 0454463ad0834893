#pragma once

#include "platform/Keys.h"

#include <QObject>
#include <QPointF>
#include <map>
#include <optional>

class GameView;
class QKeyEvent;
class QQuickWindow;
class QTouchEvent;

/// Sees all that the player does before the views do: it wakes the game, hands it its keys, and lets through only what
/// is meant. A key that is held down presses once, and who presses again at once has not seen what has changed between.
class Input : public QObject {
public:
    Input(QQuickWindow& window, GameView& game);

protected:
    bool eventFilter(QObject* watched, QEvent* event) override;

private:
    struct Press {
        quint64 milliseconds = 0;
        std::optional<QPointF> place;  // none: a key
    };

    void follow(const QTouchEvent& touch);
    bool press(const QKeyEvent& event);
    void release(const QKeyEvent& event);
    bool isRepeated(const QKeyEvent& press) const;
    bool comesTooLate(Press press);

    QQuickWindow& window_;
    GameView& game_;
    std::multimap<quint32, Key> held_;  // by the key's place on the keyboard: its sign changes with Shift
    quint32 wentUp_ = 0;                // the last key that did, by its place
    quint64 wentUpAt_ = 0;              // milliseconds
    std::optional<Press> last_;
    bool dropsPointer_ = false;
};
