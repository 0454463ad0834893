#pragma once

#include "app/GameView.h"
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

    GameView view{nullptr};

private:
    std::optional<GameRun> run_;  // outlives the views, which let go of what they show
    QQmlApplicationEngine engine_;
    QQuickWindow* window_ = nullptr;
};
