import QtQuick
import Corvanth

/// The second line of a row. Caution brings its sign.
Row {
    id: line
    property var row
    property bool possible: true
    property int size: Theme.secondSize

    spacing: 8
    Icon {
        id: sign
        name: line.row && line.row.tone === Theme.cautionTone ? "alert-triangle" : ""
        width: 20
        colour: Theme.caution
        anchors.verticalCenter: parent.verticalCenter
    }
    Words {
        width: parent.width - (sign.visible ? 28 : 0)
        text: line.row ? line.row.detail : ""
        size: line.size
        shrinks: true
        color: !line.possible ? Theme.faint : Theme.toneColour(line.row ? line.row.tone : 0, Theme.soft)
    }
}
