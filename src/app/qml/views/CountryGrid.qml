import QtQuick
import Corvanth

/// Flags and names in columns.
Stage {
    id: view

    ChoiceGrid {
        rows: view.changing ? null : view.screen.choices
        columnsFor: () => Theme.narrow ? 2 : Theme.wide ? 4 : 3
        anchors.fill: parent
    }
}
