/*
 * Builds small QML scenes from a table, has faultsOf() judge each one and compares its complaints
 * with the table. An entry names either words that the complaint has to contain or, for a sound
 * scene, an empty string.
 */
#include "app/tour/Judge.h"

#include "app/Fonts.h"

#include <QQmlComponent>
#include <QQmlEngine>
#include <QQuickItem>
#include <gmock/gmock.h>

TEST(Judge, FindsEachKindOfFaultAndNoneInASoundText)
{
    struct Case {
        const char* items;
        const char* fault;
    };
    loadFonts();
    QQmlEngine engine;
    // The widths are pixels, for the 22 pixel font set below. A width of 150 less a right padding
    // of 60 leaves 90, so "Afghanistan" breaks there just as it does in the plain case of 90.
    for (const Case& c : {
             Case{R"(T { text: "Two lines of words"; width: 110 } T { text: "Below"; y: 60 })", ""},
             Case{R"(Rectangle { width: 60; height: 40; T { text: "Much too long" } })", "leaves its box"},
             Case{R"(Rectangle { width: 90; height: 40; T { text: "One line too many"; width: 90 } })",
                  "leaves its box"},
             Case{R"(T { text: "Brazil" } T { text: "Date"; x: 30; y: 6 })", R"("Brazil" overlaps "Date")"},
             Case{R"(T { text: "Sign" } T { text: "Beside it"; leftPadding: 60; width: 200 })", ""},
             Case{R"(T { text: "Afghanistan"; width: 150; rightPadding: 60 })", "breaks inside a word"},
             Case{R"(T { text: "In one line"; width: 90; property real room: 200 })", "wraps where it has room"},
             Case{R"(T { text: "A long title"; width: 70; maximumLineCount: 1; elide: Text.ElideRight })", "is cut"},
             Case{R"(T { text: "Afghanistan"; width: 90 })", "breaks inside a word"},
             Case{R"(T { text: "\u1200" })", "U+1200"},
         }) {
        const QString items = QString(c.items).replace(
            "T {", R"(Text { font.family: "Noto Sans"; font.pixelSize: 22; wrapMode: Text.Wrap; )");
        QQmlComponent component(&engine);
        component.setData(("import QtQuick\nItem { width: 400; height: 300; " + items + "}").toUtf8(),
                          QUrl("qrc:/Case.qml"));
        const std::unique_ptr<QObject> view(component.create());
        ASSERT_TRUE(view) << component.errorString().toStdString();
        const std::string faults = faultsOf(*qobject_cast<QQuickItem*>(view.get())).join('\n').toStdString();
        // Every string contains the empty one, so HasSubstr alone would pass a sound scene that
        // has complaints; this line demands that there be none.
        EXPECT_EQ(faults.empty(), *c.fault == 0) << c.items << '\n' << faults;
        EXPECT_THAT(faults, testing::HasSubstr(c.fault)) << c.items;
    }
}
