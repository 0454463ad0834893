import QtQuick
import Corvanth

/// The world map with the player's figures above it. Nothing else covers the map but the leader and the pass-turn button.
Item {
    id: view
    property var screen

    readonly property bool mapLiesOpen: true  // it leans back into the picture of a waiting panel
    readonly property bool twoLines: Theme.windowWidth < 1200
    readonly property bool inOneLine: screen.figures.revision >= 0 && screen.figures.count > 0 && screen.figures.row(0).detail === ""

    anchors.fill: parent

    WorldMap {
        anchors.fill: parent
        header: bar.height
        pixelsPerUnit: Theme.pixelsPerUnit
        fontFamily: Game.fontFamily
    }

    Rectangle {
        id: bar
        width: parent.width
        height: Theme.headerHeight
        color: Theme.column
        Rectangle {
            anchors.bottom: parent.bottom
            width: parent.width
            height: 1
            color: Theme.line
        }
    }
    Shadow {
        anchors.fill: leader
        radius: 26
    }
    MenuPortrait {
        id: leader
        anchors.left: parent.left
        anchors.leftMargin: Theme.margin
        y: 12
        width: 118
        height: 118
        frame: 3
        widget: view.screen.menu
    }
    TextItem {
        id: country
        anchors.left: leader.right
        anchors.leftMargin: 22
        anchors.right: view.twoLines ? date.left : figures.left
        anchors.rightMargin: Theme.margin
        y: 8
        height: 40
        widget: view.screen.country
        font.pixelSize: 28
        font.bold: true
        wrapMode: Text.NoWrap
        fontSizeMode: Text.HorizontalFit
        minimumPixelSize: 18
        verticalAlignment: Text.AlignVCenter
        Accessible.role: Accessible.Heading
    }
    TextItem {
        id: date
        anchors.left: view.twoLines ? undefined : country.left
        anchors.right: view.twoLines ? parent.right : undefined
        anchors.rightMargin: 32
        y: view.twoLines ? 16 : 49
        widget: view.screen.date
        font.pixelSize: Theme.secondSize
        color: Theme.soft
    }
    Grid {
        id: figures
        readonly property real room: parent.width - leader.width - Theme.margin - 22 - 32
        anchors.right: view.twoLines ? undefined : parent.right
        anchors.left: view.twoLines ? leader.right : undefined
        anchors.leftMargin: 22
        anchors.rightMargin: 32
        y: view.twoLines ? 62 : (bar.height - height) / 2 - 2
        columns: view.inOneLine && !view.twoLines ? 2 : 4
        columnSpacing: view.twoLines ? Math.max(16, Math.min(44, (room - words) / 3)) : 44
        readonly property real words: children.length > 3 ? children[0].width + children[1].width + children[2].width + children[3].width : 0
        Repeater {
            model: view.screen.figures
            Column {
                id: figure
                required property var row
                readonly property var entry: row[0]
                Accessible.role: Accessible.StaticText
                Accessible.name: entry ? entry.text + (entry.detail === "" ? "" : ": " + entry.detail) : ""
                Words {
                    text: figure.entry ? figure.entry.text : ""
                    height: view.inOneLine ? 34 : implicitHeight
                    verticalAlignment: Text.AlignVCenter
                    wrapMode: Text.NoWrap
                    font.pixelSize: view.inOneLine ? (view.twoLines ? Theme.labelSize : Theme.secondSize) : Theme.labelSize
                    font.bold: view.inOneLine
                    color: view.inOneLine ? value.color : Theme.soft
                }
                Words {
                    id: value
                    visible: text !== ""
                    text: figure.entry ? figure.entry.detail : ""
                    wrapMode: Text.NoWrap
                    font.pixelSize: view.twoLines ? Theme.bodySize : Theme.headingSize
                    font.bold: true
                    color: Theme.toneColour(figure.entry ? figure.entry.tone : 0, Theme.text)
                }
            }
        }
    }

    // The ocean is empty there, whatever the reading direction.
    Shadow {
        anchors.fill: pass
        radius: 14
    }
    ButtonItem {
        id: pass
        x: 28
        y: parent.height - height - 28
        width: 240
        implicitHeight: 80
        widget: view.screen.pass
    }
}
