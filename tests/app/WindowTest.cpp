#include "app/Program.h"
#include "platform/Machine.h"

#include <QDir>
#include <QGuiApplication>
#include <QQuickItem>
#include <QTest>
#include <gtest/gtest.h>

namespace {

QDir pictures;

/// The item that shows these words; the last one lies on top.
QQuickItem* find(QQuickItem& item, const QString& words)
{
    if (!item.isVisible() || item.opacity() == 0) return nullptr;
    QQuickItem* found = nullptr;
    const QString text = item.property("text").toString().remove(QChar::SoftHyphen);
    if (text == words && item.width() > 0) found = &item;
    for (QQuickItem* child : item.childItems()) {
        if (QQuickItem* inside = find(*child, words)) found = inside;
    }
    return found;
}

/// The real program, played with the mouse and the keyboard.
class Window : public testing::Test {
protected:
    static void TearDownTestSuite()
    {
        EXPECT_EQ(machine().device->system(), Device().system()) << "it still asks a window that is gone";
    }

    Window()
    {
        program.view.frame(0);
        program.window().show();
        program.view.run();
    }

    bool see(const QString& words)
    {
        const bool seen = QTest::qWaitFor([&] { return find(*program.window().contentItem(), words); }, 20'000);
        EXPECT_TRUE(seen) << '"' << words.toStdString() << "\" is not there";
        return seen;
    }

    void click(const QString& words)
    {
        if (!see(words)) return;
        QTest::qWait(250);  // a screen that fades in moves a little
        program.window().grabWindow().save(
            pictures.filePath(QString("%1-%2.png").arg(++clicks, 2, 10, QChar('0')).arg(words)));
        const QQuickItem* item = find(*program.window().contentItem(), words);
        ASSERT_TRUE(item);
        const QPointF middle = item->mapToScene({item->width() / 2, item->height() / 2});
        QTest::mouseClick(&program.window(), Qt::LeftButton, {}, middle.toPoint());
    }

    Program program;
    int clicks = 0;
};

}  // namespace

TEST_F(Window, LeadsANewPlayerFromTheFirstStartIntoTheSecondMonth)
{
    for (const char* words : {"English", "Single player", "Start game", "Choose country", "Argentina",
                              "Choose difficulty", "Hard", "Start game", "Close", "Pass turn", "All countries"}) {
        click(words);
    }
    QTest::keyClick(&program.window(), Qt::Key_Escape);
    click("Main screen");
    click("Close");
    see("Argentina");
    see("Date 2/2031");
}

int main(int argc, char** argv)
{
    QGuiApplication application(argc, argv);
    testing::InitGoogleTest(&argc, argv);
    pictures = QDir(argc > 1 ? argv[1] : "pictures");
    pictures.mkpath(".");
    return RUN_ALL_TESTS();
}
