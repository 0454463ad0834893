import QtQuick
import Corvanth

/// The tilted map, the game's name, and large buttons at the reading edge.
Item {
    id: view
    property var screen

    anchors.fill: parent

    TiltedMap {
        anchors.fill: parent
        shaded: true
    }
    Column {
        id: side
        anchors.left: parent.left
        anchors.leftMargin: 64
        anchors.verticalCenter: parent.verticalCenter
        anchors.verticalCenterOffset: 12
        width: 400
        spacing: 12

        Words {
            text: view.screen.title.text
            width: Math.max(parent.width, implicitWidth)
            wrapMode: Text.NoWrap
            font.pixelSize: side.tight ? 60 : Theme.nameSize
            font.bold: true
            bottomPadding: side.tight ? 4 : 28
            Accessible.role: Accessible.Heading
            Accessible.name: text
        }
        readonly property bool tight: view.screen.entries.count > 5
        TextItem {
            width: parent.width
            widget: view.screen.subtitle
            font.pixelSize: Theme.headingSize
            font.bold: true
            bottomPadding: 8
        }
        Repeater {
            model: view.screen.entries
            PlainButton {
                required property var row
                required property int index
                readonly property var entry: row[0]
                width: side.width
                implicitHeight: side.tight ? 64 : 72
                centred: false
                text: entry ? entry.text : ""
                icon: entry ? entry.icon : ""
                look: entry && entry.chosen ? 1 : 0
                possible: entry ? entry.possible : false
                spoken: entry ? entry.spoken || entry.text : ""
                onClicked: view.screen.entries.pick(index)
            }
        }
        TextItem {
            topPadding: 8
            widget: view.screen.version
            font.pixelSize: Theme.labelSize
            color: Theme.soft
        }
    }
    Surface {
        visible: view.screen.totals.text !== "" && view.screen.totals.visible
        anchors.right: parent.right
        anchors.top: parent.top
        anchors.margins: Theme.margin
        width: Math.min(360, totals.implicitWidth + 40)
        height: totals.implicitHeight + 32
        radius: 18
        color: Theme.column
        TextItem {
            id: totals
            anchors.fill: parent
            anchors.margins: 16
            widget: view.screen.totals
        }
    }
    Row {
        anchors.right: parent.right
        anchors.bottom: parent.bottom
        anchors.margins: 28
        spacing: 12
        Repeater {
            model: view.screen.links
            Touch {
                id: link
                required property var row
                required property int index
                width: 56
                height: 56
                spoken: row[0] ? row[0].spoken : ""
                onClicked: view.screen.links.pick(index)
                Surface {
                    anchors.fill: parent
                    raised: false
                    color: link.pressed ? Theme.lift : "#B30D1D24"
                }
                Icon {
                    anchors.centerIn: parent
                    name: link.row[0] ? link.row[0].icon : ""
                }
            }
        }
    }
}
