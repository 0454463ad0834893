import QtQuick
import Corvanth

/// Large tiles for play, four in a row; what is needed now and then stands in the column.
Stage {
    id: view
    menuRows: true

    readonly property var tiles: screen.choices
    readonly property int lines: Math.max(1, Math.ceil(tiles.count / 4))

    Flickable {
        anchors.fill: parent
        anchors.margins: Theme.margin
        contentHeight: grid.height
        boundsBehavior: Flickable.StopAtBounds

        Grid {
            id: grid
            columns: 4
            spacing: 16
            Repeater {
                model: view.tiles
                Touch {
                    id: tile
                    required property var row
                    required property int index
                    readonly property var entry: row[0]
                    width: (view.area.width - 2 * Theme.margin - 48) / 4
                    height: Math.max(196, (view.height - 2 * Theme.margin - 16 * (view.lines - 1)) / view.lines)
                    spoken: entry ? entry.spoken || entry.text : ""
                    possible: entry ? entry.possible : false
                    ringRadius: 18
                    onClicked: view.tiles.pick(index)
                    Surface {
                        anchors.fill: parent
                        radius: 18
                        color: tile.pressed ? Theme.lift : Theme.card
                    }
                    Column {
                        anchors.centerIn: parent
                        width: parent.width - 16
                        spacing: 24
                        Picture {
                            anchors.horizontalCenter: parent.horizontalCenter
                            width: 88
                            height: 88
                            name: tile.entry ? tile.entry.picture : ""
                            possible: tile.possible
                        }
                        Words {
                            width: parent.width
                            shrinks: true
                            horizontalAlignment: Text.AlignHCenter
                            text: tile.entry ? tile.entry.text : ""
                            size: 23
                            font.bold: tile.entry ? tile.entry.strong : false
                            color: tile.possible ? Theme.text : Theme.faint
                        }
                    }
                    Count {
                        anchors.right: parent.right
                        anchors.top: parent.top
                        anchors.margins: 12
                        value: tile.entry ? tile.entry.count : 0
                    }
                }
            }
        }
    }
}
