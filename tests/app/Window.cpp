/*
 * Gives tests the real window and works it as a player would, by clicks and keys. The constructor
 * resets the shared game state and the devices, and the destructor expects that no complaint was
 * collected. open(), click() and press() end with rest(), which draws frames until the scene is
 * still and lays the items out, so find() and middleOf() see where things have ended up. Key times
 * are counted up by hand.
 */
#include "Window.h"

#include "app/Items.h"
#include "platform/Machine.h"
#include "state/CV_Handler.h"
#include "state/Database.h"
#include "state/SaveManager.h"

#include <QGuiApplication>
#include <QKeyEvent>

Window::Window()
{
    QTest::lastMouseTimestamp += QTest::mouseDoubleClickInterval;  // the first press of a run has time before it too
    SaveManager::PlayerSettings() = {.sound = false};
    CV_Handler::Instance->reset();
    SaveManager::dropDraft();
    CV_Handler::Instance->db->emptyPlayersData();
    machine().sound = std::make_unique<SoundOutput>();
    machine().web = std::make_unique<Web>();
    machine().reader = std::make_unique<ScreenReader>();
    machine().device = std::make_unique<Device>();
    window.show();
    EXPECT_TRUE(QTest::qWaitForWindowActive(&window));
    rest();
}

Window::~Window() { EXPECT_EQ(complaints.take().join('\n').toStdString(), ""); }

void Window::TearDownTestSuite()
{
    EXPECT_EQ(machine().device->system(), Device().system()) << "it still asks a window that is gone";
}

void Window::open(ScreenName screen)
{
    if (!game_) game_.emplace();
    game_->open(screen);
    rest();
}

void Window::rest()
{
    // 200 frames of 0.016 seconds are 3.2 seconds of the scene's time; an animation without end
    // must not hang the test.
    constexpr int kMostFrames = 200;
    int frames = 0;
    do {
        program.view.frame(0.016);
    } while (Scene::running().secondsOfRest() == 0 && ++frames < kMostFrames);
    QMetaObject::invokeMethod(&window, "settle");
    layOut(*window.contentItem());
}

QQuickItem* Window::find(const QString& words)
{
    QQuickItem* found = nullptr;
    forEachVisible(*program.front(), [&](QQuickItem& item) {
        // Soft hyphens are taken out, so a test names the words without them. Of several matches
        // the last one visited wins.
        const bool shows =
            item.inherits("QQuickText") && item.property("text").toString().remove(QChar::SoftHyphen) == words;
        if (shows && isInSight(item)) found = &item;
    });
    return found;
}

QPoint Window::middleOf(const QString& words)
{
    const QQuickItem* item = find(words);
    EXPECT_TRUE(item) << '"' << words.toStdString() << "\" is not on " << toString(now());
    // A failed EXPECT lets the test go on, so there must still be some point to click.
    return item ? placeIn(*window.contentItem(), *item).center().toPoint() : QPoint(1, 1);
}

void Window::click(const QString& words)
{
    QTest::mouseClick(&window, Qt::LeftButton, {}, middleOf(words));
    rest();
}

void Window::press(Qt::Key key, int times)
{
    while (times-- > 0) {
        strike(key);
        rest();
    }
}

void Window::strike(Qt::Key key)
{
    // The toolkit's own key presses go by the real clock, and so faster than any finger.
    constexpr int kPressed = 40;  // milliseconds
    const char letter = QTest::keyToAscii(key);
    for (const QEvent::Type type : {QEvent::KeyPress, QEvent::KeyRelease}) {
        // A press at 1000 is released at 1040, and the next key comes a whole double-click
        // interval after that, so two strikes are not taken for a quick pair.
        if (type == QEvent::KeyRelease) QTest::lastMouseTimestamp += kPressed;
        QKeyEvent event(type, key, Qt::NoModifier, letter ? QString(QChar::fromLatin1(letter)) : QString());
        event.setTimestamp(QTest::lastMouseTimestamp);
        QCoreApplication::sendEvent(&window, &event);
        QCoreApplication::processEvents();
    }
    QTest::lastMouseTimestamp += QTest::mouseDoubleClickInterval;
}

// Takes back the interval that strike() has added: after hurry(100) the next press comes 100
// milliseconds after the last release.
void Window::hurry(int milliseconds) { QTest::lastMouseTimestamp += milliseconds - QTest::mouseDoubleClickInterval; }

std::string Window::stop()
{
    return window.activeFocusItem() ? spokenOf(*window.activeFocusItem()).remove(QChar::SoftHyphen).toStdString() : "";
}

int main(int argc, char** argv)
{
    QGuiApplication application(argc, argv);
    testing::InitGoogleTest(&argc, argv);
    return RUN_ALL_TESTS();
}
