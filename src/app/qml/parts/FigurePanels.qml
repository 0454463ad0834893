import QtQuick
import Corvanth

/// Stocks or forces in columns, all of one size.
Grid {
    id: grid
    property var rows
    readonly property real tallest: Theme.most(children, panel => panel.implicitHeight)

    spacing: Theme.gap
    visible: rows.visible && rows.count > 0

    Repeater {
        model: grid.rows
        FigurePanel {
            required property var model
            row: model.row[0]
            width: (grid.width - grid.spacing * (grid.columns - 1)) / grid.columns
            height: grid.tallest
        }
    }
}
