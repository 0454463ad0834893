import QtQuick
import Corvanth

/// Rows that show what was chosen and open a menu, beside each other.
Columns {
    id: form
    property var rows

    mirrored: Game.mirrored
    visible: rows ? rows.visible && rows.count > 0 : false

    Repeater {
        model: form.rows
        Choice {
            required property var model
            required property int index
            row: model.row[0]
            opens: true
            onClicked: form.rows.pick(index)
        }
    }
}
