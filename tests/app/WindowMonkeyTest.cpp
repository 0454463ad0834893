/*
 * Throws seeded random input at the running program from one starting screen after another and
 * checks that nothing hidden reacts to it. playFrom() opens a screen and repeats one cycle: watch
 * the views, do a step, draw one short frame, check the keyboard and the complaints. The handler
 * that watchWhatActs() connects runs in the middle of the input, so step() sets inSight_ and
 * clickQuickly() empties actors_ before they send any. The first failed expectation ends the
 * round, and play() prints the steps kept by note().
 */
#include "Window.h"

#include "app/Items.h"
#include "app/ScreenView.h"
#include "localisation/Language.h"
#include "platform/Machine.h"

#include <array>
#include <deque>
#include <iostream>
#include <random>
#include <set>
#include <sstream>

namespace {

// Repeated entries are weights: Return has three of the twenty places and so comes in 15 of 100
// presses, Tab and Down in 10.
constexpr std::array kKeys{Qt::Key_Return, Qt::Key_Return,  Qt::Key_Return, Qt::Key_Space,    Qt::Key_Tab,
                           Qt::Key_Tab,    Qt::Key_Backtab, Qt::Key_Up,     Qt::Key_Down,     Qt::Key_Down,
                           Qt::Key_Left,   Qt::Key_Right,   Qt::Key_PageUp, Qt::Key_PageDown, Qt::Key_Home,
                           Qt::Key_End,    Qt::Key_Escape,  Qt::Key_A,      Qt::Key_1,        Qt::Key_Plus};
constexpr std::array kSizes{QSize(1280, 720), QSize(1024, 768), QSize(640, 400), QSize(1800, 720), QSize(700, 900)};

/// Plays in the window without a plan: real keys, clicks, drags and new sizes, also while the views still move.
class WindowMonkey : public Window {
protected:
    /// Starts from every second screen. CORVANTH_WINDOW_MONKEY="seed steps" plays another round, so many steps from
    /// each.
    void play(int half)
    {
        unsigned seed = 7;
        int steps = 10;
        // "3 50" means seed 3 and fifty steps from each screen. A seed alone leaves the ten steps
        // as they are.
        if (const char* other = std::getenv("CORVANTH_WINDOW_MONKEY")) std::istringstream(other) >> seed >> steps;
        chance_.seed(seed);
        for (int screen = 1 + half; screen < static_cast<int>(ScreenName::Count) && !HasFailure(); screen += 2) {
            playFrom(static_cast<ScreenName>(screen), steps);
        }
        if (!HasFailure()) return;
        std::cerr << "The last steps of seed " << seed << ":\n";
        for (const std::string& step : lastSteps_) std::cerr << "  " << step << '\n';
    }

private:
    void playFrom(ScreenName screen, int steps)
    {
        // Stands before open() because note() writes down the screen and the stop that are about
        // to be left.
        note("jumps");
        if (below(8) == 0) Language::Instance().SetLangugae(1 + below(2));  // turns the layout round, or back
        machine().reader->setOn(below(3) == 0);
        open(screen);
        for (int i = 0; i < steps && !HasFailure(); ++i) {
            watchWhatActs();
            step();
            program.view.frame(0.05);
            if (below(4) == 0) QCoreApplication::processEvents();
            // deleteLater() waits for a running event loop, which this test has not, so the
            // deletions are carried out here before the checks.
            QCoreApplication::sendPostedEvents(nullptr, QEvent::DeferredDelete);
            expectKeyboardInFront();
            EXPECT_EQ(complaints.take().join('\n').toStdString(), "");
        }
    }

    // From 0 to end - 1; end must not be 0. The plain remainder gives the same choices with each
    // standard library, which a std distribution does not promise.
    int below(std::size_t end) { return static_cast<int>(chance_() % end); }

    void note(const std::string& what)
    {
        lastSteps_.push_back(std::string(toString(now())) + " on \"" + stop().substr(0, 40) + "\": " + what);
        if (lastSteps_.size() > 20) lastSteps_.pop_front();
    }

    void step()
    {
        // Of forty numbers 0 to 24 press a key, 25 to 34 click once, 35 and 36 three times, 37 and
        // 38 drag, 39 resizes.
        const int what = below(40);
        if (what < 25) {
            const Qt::Key key = kKeys[below(kKeys.size())];
            note("key " + QKeySequence(key).toString().toStdString());
            QQuickItem* const before = window.activeFocusItem();
            // Judged before the press, since the key may move the keyboard or scroll. No item, or
            // one that is no stop, counts as in sight.
            inSight_ = !before || !isStop(*before) || isInSight(*before);
            strike(key);
            inSight_ = true;
        } else if (what < 37) {
            const QPoint place = somePlace();
            note("click at " + std::to_string(place.x()) + ", " + std::to_string(place.y()));
            what < 35 ? QTest::mouseClick(&window, Qt::LeftButton, {}, place) : clickQuickly(place);
        } else if (what < 39) {
            note("drag");
            QTest::mousePress(&window, Qt::LeftButton, {}, somePlace());
            QTest::mouseMove(&window, somePlace());
            if (below(2) == 0) strike(Qt::Key_Escape);
            QTest::mouseRelease(&window, Qt::LeftButton, {}, somePlace());
        } else {
            note("new size");
            window.resize(kSizes[below(kSizes.size())]);
            QCoreApplication::processEvents();
        }
    }

    void clickQuickly(QPoint place)
    {
        lastSteps_.back() += " three times";
        actors_.clear();
        for (int clicks = 0; clicks < 3; ++clicks) {
            if (clicks > 0) hurry(200);
            QTest::mouseClick(&window, Qt::LeftButton, {}, place);
        }
        // Several clicks on one view leave one entry, so two entries mean two screens.
        EXPECT_LE(actors_.size(), 1u) << "a click that was meant for the screen before landed on the next one";
    }

    /// Mostly on something that can be touched.
    QPoint somePlace()
    {
        const QList<QQuickItem*> stops = program.front() ? stopsOf(*program.front()) : QList<QQuickItem*>();
        const QRect all(1, 1, window.width() - 2, window.height() - 2);
        if (!stops.isEmpty() && below(4) != 0) {
            const QPoint middle = placeIn(*window.contentItem(), *stops[below(stops.size())]).center().toPoint();
            if (all.contains(middle)) return middle;
        }
        // Drawn in a statement of its own: C++ does not fix the order in which arguments are
        // evaluated, and x and y could change places under the same seed.
        const int x = below(all.width());
        return all.topLeft() + QPoint(x, below(all.height()));
    }

    void watchWhatActs()
    {
        for (QObject* object : {program.view.stage(), program.view.popup()}) {
            auto* const view = qobject_cast<ScreenView*>(object);
            if (!view || !watched_.insert(view).second) continue;
            // With the view as context the connection ends when the view is deleted.
            QObject::connect(view, &ScreenView::aboutToAct, view, [this, view] {
                actors_.insert(view);
                EXPECT_EQ(&view->screen(), Screens::running().current()) << "a screen that is not in front acts";
                EXPECT_TRUE(inSight_ || window.activeFocusItem()->property("types").toBool())
                    << "what is out of sight acts";
            });
        }
    }

    void expectKeyboardInFront()
    {
        const QQuickItem* const item = window.activeFocusItem();
        if (!item || !item->property("stop").isValid()) return;
        EXPECT_TRUE(program.front() && program.front()->isAncestorOf(item)) << "the keyboard stays on a hidden view";
    }

    std::mt19937 chance_;
    std::deque<std::string> lastSteps_;
    std::set<ScreenView*> watched_, actors_;
    bool inSight_ = true;  // the item that gets the key
};

}  // namespace

TEST_F(WindowMonkey, FindsNothingUnseenThatActsOnOneHalf) { play(0); }

TEST_F(WindowMonkey, FindsNothingUnseenThatActsOnTheOther) { play(1); }
