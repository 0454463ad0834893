#pragma once

#include "app/Program.h"
#include "app/tour/Complaints.h"
#include "app/tour/SampleGame.h"

#include <QTest>
#include <gmock/gmock.h>

/// The real program, played with the mouse and the keyboard. Nothing in it may complain.
class Window : public testing::Test {
protected:
    Window();
    ~Window() override;

    static void TearDownTestSuite();

    static ScreenName now() { return Screens::running().current()->name(); }

    /// A screen of a game that has gone on for some months.
    void open(ScreenName screen);

    /// Lets the game go on until it has nothing more to do.
    void rest();

    /// The item in front that shows these words; null when none does.
    QQuickItem* find(const QString& words);
    QPoint middleOf(const QString& words);
    void click(const QString& words);
    void press(Qt::Key key, int times = 1);

    /// A press whose effect nobody waits for.
    void strike(Qt::Key key);

    /// Between two presses there is time to look, but for the next one: it comes so many milliseconds after the last.
    static void hurry(int milliseconds);

    /// What the item with the keyboard on it is called.
    std::string stop();

    Complaints complaints;
    Program program;
    QQuickWindow& window = program.window();

private:
    std::optional<SampleGame> game_;
};
