#pragma once

#include "app/GameView.h"
#include "app/Input.h"
#include "screens/GameRun.h"

#include <QQmlApplicationEngine>
#include <QQuickWindow>
#include <optional>

/// The game with its window, as the program and the tour start it.
class Program {
public:
    Program();
    ~Program();

    QQuickWindow& window() { return *window_; }

    /// The view of the screen that the player can use; null while there is none.
    QQuickItem* front() const;

    GameView view{nullptr};

private:
    /// Has the scripts of the views interpreted. In the machine code that Qt 6.4 makes of them, the garbage collector
    /// now and then takes a number for an address and crashes. It must come before the engine.
    struct Interpreted {
        Interpreted() { qputenv("QV4_FORCE_INTERPRETER", "1"); }
    } interpreted_;
    std::optional<GameRun> run_;  // outlives the views, which let go of what they show
    QQmlApplicationEngine engine_;
    QQuickWindow* window_ = nullptr;
    std::optional<Input> input_;
};
