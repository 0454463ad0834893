#pragma once

#include "platform/Keys.h"

#include <QObject>
#include <QPointF>
#include <map>

class GameView;
class QKeyEvent;
class QPointerEvent;
class QQuickWindow;

/// Sees all that the player does before the views do: it wakes the game, hands it its keys, and keeps the second half
/// of a double click from the screen that the first half opened.
class Input : public QObject {
public:
    Input(QQuickWindow& window, GameView& game);

protected:
    bool eventFilter(QObject* watched, QEvent* event) override;

private:
    bool press(const QKeyEvent& event);
    void release(const QKeyEvent& event);
    bool comesTooLate(const QPointerEvent& press);

    struct Press {
        quint64 milliseconds = 0;
        QPointF place;
        int showing = -1;
    };

    QQuickWindow& window_;
    GameView& game_;
    std::multimap<quint32, Key> held_;  // by the key's place on the keyboard: its sign changes with Shift
    Press last_;
    bool dropsPointer_ = false;
};
