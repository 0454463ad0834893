import QtQuick
import Corvanth

/// The second line of a row. Caution brings its sign.
Words {
    id: line
    property var row
    property bool possible: true
    readonly property bool warns: row?.tone === Theme.cautionTone

    leftPadding: warns && !Game.mirrored ? 28 : 0
    rightPadding: warns && Game.mirrored ? 28 : 0
    room: width - (warns ? 28 : 0)
    text: row?.detail ?? ""
    size: Theme.secondSize
    shrinks: true
    color: possible ? Theme.toneColour(row?.tone ?? 0, Theme.soft) : Theme.faint

    Optional {
        when: line.warns
        Icon {
            anchors.left: parent.left
            anchors.verticalCenter: parent.verticalCenter
            name: "alert-triangle"
            width: 20
            colour: Theme.caution
        }
    }
}
