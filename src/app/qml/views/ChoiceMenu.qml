import QtQuick
import Corvanth

/// Choices in two columns, filled row by row. Up to five stand in one.
Stage {
    id: view

    ChoiceGrid {
        rows: view.screen.choices
        columns: rows.count > 5 ? 2 : 1
        anchors.fill: parent
        widthOfOne: columns === 1 ? 640 : 0
    }
}
