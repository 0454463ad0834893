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
    Page {
        id: side
        readonly property bool tight: view.screen.entries.count > 5
        anchors.left: parent.left
        anchors.leftMargin: 40
        y: Math.max(0, (view.height - height) / 2 + (height + 24 < view.height ? 12 : 0))
        width: 400 + 2 * Theme.margin
        height: Math.min(view.height, contentHeight)
        rows: view.screen.entries
        padding: 12
        spacing: 12

        TextItem {
            widget: view.screen.title
            width: parent.width
            size: side.tight ? 60 : Theme.nameSize
            bold: true
            shrinks: true
            bottomPadding: side.tight ? 4 : 28
            Accessible.role: Accessible.Heading
        }
        TextItem {
            width: parent.width
            widget: view.screen.subtitle
            size: Theme.headingSize
            bold: true
            bottomPadding: 8
        }
        Repeater {
            model: view.screen.entries
            PlainButton {
                required property var row
                required property int index
                readonly property var entry: row[0]
                width: 400
                least: side.tight ? 64 : 72
                centred: false
                text: entry ? entry.text : ""
                icon: entry ? entry.icon : ""
                look: entry && entry.chosen ? Theme.mainLook : 0
                possible: entry ? entry.possible : false
                name: entry ? entry.spoken || entry.text : ""
                onClicked: view.screen.entries.pick(index)
            }
        }
        TextItem {
            topPadding: 8
            width: parent.width
            widget: view.screen.version
            size: Theme.labelSize
            plain: Theme.soft
        }
    }
    Surface {
        visible: view.screen.totals.text !== "" && view.screen.totals.visible
        anchors.right: parent.right
        anchors.top: parent.top
        anchors.margins: Theme.margin
        width: totals.width + 40
        height: totals.implicitHeight + 32
        radius: 18
        color: Theme.column
        TextItem {
            id: totals
            x: 20
            y: 16
            width: 300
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
                readonly property bool on: row[0] ? row[0].chosen : false
                name: row[0] ? row[0].spoken : ""
                onClicked: view.screen.links.pick(index)
                Surface {
                    anchors.fill: parent
                    raised: false
                    color: link.on ? Theme.accent : link.pressed ? Theme.lift : "#B30D1D24"
                }
                Icon {
                    anchors.centerIn: parent
                    name: link.row[0] ? link.row[0].icon : ""
                    colour: link.on ? Theme.accentText : Theme.text
                }
            }
        }
    }
}
