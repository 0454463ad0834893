import QtQuick
import Corvanth

/// Choices in columns. Those beside each other are as high as the highest.
Item {
    id: grid
    property var rows
    property var columnsFor: count => 2
    readonly property real widthOfOne: 640

    Rows {
        id: list
        anchors.fill: parent
        topMargin: Theme.margin
        bottomMargin: Theme.margin
        spacing: Theme.gap
        model: {
            if (grid.rows) grid.rows.columns = grid.columnsFor(grid.rows.count)  // before the first item is made
            return grid.rows
        }

        delegate: Item {
            id: line
            required property var row
            required property int index
            readonly property int columns: row ? row.length : 0
            width: list.width
            height: Math.max(72, cells.implicitHeight)

            Columns {
                id: cells
                mirrored: Game.mirrored
                x: Theme.fromStart(Theme.margin, width, line.width)
                width: Math.min(line.width - 2 * Theme.margin, line.columns === 1 ? grid.widthOfOne : line.width)
                columns: line.columns
                spacing: line.columns === 2 ? 16 : Theme.gap
                Several {
                    count: line.columns
                    Choice {
                        property int index
                        row: line.row[index]
                        width: (cells.width - cells.spacing * (line.columns - 1)) / line.columns
                        onClicked: grid.rows.pick(line.index * line.columns + index)
                    }
                }
            }
        }
    }
    ScrollHandle {
        view: list
        nameAt: index => grid.rows?.row(index * grid.rows.columns)?.text ?? ""
    }
}
