import QtQuick
import Corvanth

/// Large tiles for play, four in a row; what is needed now and then stands in the column.
Stage {
    id: view
    menuRows: true

    readonly property var tiles: screen.choices
    readonly property int lines: Math.max(3, Math.ceil(tiles.count / 4))

    Page {
        anchors.fill: parent
        rows: view.tiles

        Grid {
            id: grid
            // All pictures stand at one height, and so do the first lines below them.
            readonly property real tallestWords: Theme.most(children, tile => tile.wordsHeight ?? 0)
            readonly property real filled: 88 + 16 + tallestWords
            width: parent.width
            columns: 4
            spacing: 16
            Repeater {
                model: view.tiles
                Touch {
                    id: tile
                    required property var row
                    required property int index
                    readonly property var entry: row[0]
                    readonly property real wordsHeight: words.height
                    width: (grid.width - 3 * grid.spacing) / 4
                    height: Math.max(grid.filled + 24, (view.height - 2 * Theme.margin - 16 * (view.lines - 1)) / view.lines)
                    name: entry ? entry.spoken || Theme.listed([entry.text, entry.count || ""]) : ""
                    possible: entry ? entry.possible : false
                    ringRadius: 18
                    onClicked: view.tiles.pick(index)
                    Pressable {
                        radius: 18
                        pressed: tile.pressed
                    }
                    Picture {
                        id: picture
                        anchors.horizontalCenter: parent.horizontalCenter
                        y: (tile.height - grid.filled) / 2 + 4
                        width: 88
                        height: 88
                        name: tile.entry ? tile.entry.picture : ""
                        possible: tile.possible
                    }
                    Words {
                        id: words
                        x: 6
                        y: picture.y + picture.height + 16
                        width: parent.width - 12
                        shrinks: true
                        horizontalAlignment: Text.AlignHCenter
                        text: tile.entry ? tile.entry.text : ""
                        size: Theme.narrow ? 21 : 23
                        bold: tile.entry ? tile.entry.strong : false
                        color: tile.possible ? Theme.text : Theme.faint
                    }
                    Optional {
                        when: tile.entry?.count > 0
                        Count {
                            anchors.right: parent.right
                            anchors.top: parent.top
                            anchors.margins: 12
                            value: tile.entry?.count ?? 0
                        }
                    }
                }
            }
        }
    }
}
