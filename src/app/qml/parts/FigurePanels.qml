import QtQuick
import Corvanth

/// Stocks or forces in columns, all of one size and shape: where the words of one need the picture's room, all have it above.
Grid {
    id: grid
    property var rows
    readonly property real tallest: Theme.most(children, panel => panel.implicitHeight)
    readonly property bool crowded: Theme.most(children, panel => panel.crowded ? 1 : 0) > 0

    spacing: Theme.gap
    visible: rows.visible && rows.count > 0

    Repeater {
        model: grid.rows
        FigurePanel {
            required property var model
            row: model.row[0]
            pictureAbove: grid.crowded
            width: (grid.width - grid.spacing * (grid.columns - 1)) / grid.columns
            height: grid.tallest
        }
    }
}
