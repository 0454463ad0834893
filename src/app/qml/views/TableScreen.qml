import QtQuick
import Corvanth

/// A list with a head that stays on top while the rows scroll.
ListScreen {
    id: table
    readonly property var head: (screen.head.revision, screen.head.row(0))
    readonly property int figures: head ? head.figures.length : 0

    headHeight: 48
    columnWidths: Array(figures).fill(Math.max(84, Math.min(150, (area.width * 0.56 - 16 * figures) / Math.max(1, figures))))

    Item {
        id: bar
        anchors.left: parent.left
        anchors.right: parent.right
        anchors.leftMargin: Theme.margin
        anchors.rightMargin: Theme.margin
        height: 48

        Words {
            anchors.left: parent.left
            anchors.verticalCenter: parent.verticalCenter
            text: table.head ? table.head.text : ""
            font.pixelSize: Theme.labelSize
            color: Theme.soft
        }
        Row {
            anchors.right: parent.right
            anchors.rightMargin: table.head && table.head.action !== "" ? 136 : 0
            anchors.verticalCenter: parent.verticalCenter
            spacing: 16
            Repeater {
                model: table.figures
                Words {
                    required property int index
                    width: table.columnWidths[index]
                    text: table.head.figures[index]?.label ?? ""
                    font.pixelSize: Theme.labelSize
                    color: Theme.soft
                    horizontalAlignment: table.head.figures[index]?.share >= 0 ? Text.AlignLeft : Text.AlignRight
                    maximumLineCount: 2
                }
            }
        }
        Rectangle {
            anchors.bottom: parent.bottom
            x: -Theme.margin
            width: parent.width + 2 * Theme.margin
            height: 1
            color: Theme.line
        }
    }
}
