import QtQuick
import Corvanth

/// What one side lost: the figure at the edge of its row, and a bar that grows outwards from the middle.
Item {
    id: part
    property var figure
    property bool atEnd: false
    property real most: 0  // the share that fills the room; 0 for no bar
    readonly property bool none: !figure || figure.value === "0"

    x: Theme.fromStart(atEnd ? parent.width - width : 0, width, parent.width)
    anchors.verticalCenter: parent.verticalCenter
    height: value.height

    Words {
        id: value
        width: parent.width
        text: part.figure ? part.figure.value : ""
        bold: !part.none
        oneLine: true
        horizontalAlignment: part.atEnd ? Text.AlignRight : Text.AlignLeft
        color: Theme.toneColour(part.figure ? part.figure.tone : 0, part.none ? Theme.faint : Theme.text)
    }
    Rounded {
        readonly property real free: part.width - value.contentWidth - 12
        visible: !part.none && part.figure.share > 0 && part.most > 0 && free >= 8
        x: Theme.fromStart(part.atEnd ? 0 : part.width - width, width, part.width)
        anchors.verticalCenter: parent.verticalCenter
        width: visible && part.figure ? Math.max(8, free * part.figure.share / part.most) : 0
        height: 8
        radius: 4
        color: Theme.bad
    }
}
