import QtQuick
import Corvanth

/// One text to read.
Stage {
    id: view

    Flickable {
        id: page
        anchors.fill: parent
        contentHeight: words.height + 2 * Theme.margin
        boundsBehavior: Flickable.StopAtBounds

        Column {
            id: words
            x: Game.mirrored ? parent.width - width - Theme.margin : Theme.margin
            y: Theme.margin
            width: Math.min(760, parent.width - 2 * Theme.margin)
            spacing: 12
            Repeater {
                model: view.screen.paragraphs
                Words {
                    required property var row
                    readonly property bool heading: row[0] ? row[0].strong : false
                    width: parent.width
                    text: row[0] ? row[0].text : ""
                    font.bold: heading
                    font.pixelSize: heading ? Theme.headingSize : Theme.bodySize
                    topPadding: heading ? 16 : 0
                    lineHeight: 1.15
                    Accessible.role: Accessible.Paragraph
                    Accessible.name: text
                }
            }
        }
        Connections {
            target: view.screen.paragraphs
            function onToTopChanged() { page.contentY = 0 }
        }
    }
    ScrollHandle {
        view: page
        anchors.right: parent.right
        anchors.rightMargin: -12
        nameAt: () => ""
    }
}
