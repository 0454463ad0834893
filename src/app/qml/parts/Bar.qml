import QtQuick
import Corvanth

/// How far something has come, from 0 to 1.
Rounded {
    id: bar
    property real share: 0
    property color colour: share >= 1 ? Theme.good : Theme.accent

    height: 14
    radius: height / 2
    color: Theme.track
    Accessible.role: Accessible.ProgressBar
    Accessible.name: Math.round(share * 100) + "%"

    Rounded {
        anchors.left: parent.left
        visible: bar.share > 0
        width: Math.max(height, bar.width * Math.min(1, bar.share))
        height: parent.height
        radius: parent.radius
        color: bar.colour
    }
}
