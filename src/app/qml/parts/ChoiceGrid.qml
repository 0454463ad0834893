import QtQuick
import QtQuick.Layouts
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
            height: cells.implicitHeight

            RowLayout {
                id: cells
                x: Theme.fromStart(Theme.margin, width, line.width)
                width: Math.min(line.width - 2 * Theme.margin, line.columns === 1 ? grid.widthOfOne : line.width)
                spacing: line.columns === 2 ? 16 : Theme.gap
                Repeater {
                    model: line.columns
                    Choice {
                        required property int index
                        row: line.row[index]
                        visible: true
                        enabled: Boolean(row)
                        opacity: row ? 1 : 0
                        width: (cells.width - cells.spacing * (line.columns - 1)) / line.columns
                        Layout.fillWidth: true
                        Layout.fillHeight: true
                        Layout.preferredWidth: 1
                        onClicked: grid.rows.pick(line.index * line.columns + index)
                    }
                }
            }
        }
    }
    ScrollHandle {
        view: list
        nameAt: index => grid.rows.row(index * grid.rows.columns)?.text ?? ""
    }
}
