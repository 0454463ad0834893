import QtQuick
import Corvanth

/// Choices in two columns, filled row by row. Up to five stand in one.
Stage {
    id: view

    ChoiceGrid {
        anchors.fill: parent
        rows: view.changing ? null : view.screen.choices
        columnsFor: count => count > 5 ? 2 : 1
    }
}
