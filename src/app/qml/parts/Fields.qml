import QtQuick
import Corvanth

/// The fields of a form or pop-up. Enter confirms them, or leads to the next one that still lacks its words.
Grid {
    id: fields
    property var widgets: []
    property bool first: false  // they take the keyboard also when they are filled in
    signal confirmed()

    function goOnFrom(index) {
        for (let next = index + 1; next < widgets.length; ++next) {
            const field = widgets[next]
            if (field.visible && field.text === "" && field.kind !== Theme.numberKind) return repeater.itemAt(next).take()
        }
        confirmed()
    }

    columns: widgets.length > 4 ? 2 : 1
    columnSpacing: 16
    rowSpacing: columns > 1 ? 8 : 16
    visible: widgets.length > 0

    Repeater {
        id: repeater
        model: fields.widgets
        FieldItem {
            required property var modelData
            required property int index
            width: (fields.width - fields.columnSpacing * (fields.columns - 1)) / fields.columns
            widget: modelData
            claim: fields.first || widget?.text === "" ? 4 : 0
            onAccepted: fields.goOnFrom(index)
        }
    }
}
