import QtQuick
import Corvanth

/// The surface of a button or choice. It takes its pressed colour at once and gives it back softly.
Surface {
    id: face
    property bool pressed
    property color resting: Theme.card
    property color underFinger: Theme.lift
    property real depth: pressed ? 1 : 0

    anchors.fill: parent
    color: depth === 0 ? resting : Qt.tint(resting, Qt.alpha(underFinger, depth))

    Behavior on depth {
        id: release
        enabled: release.targetValue === 0
        NumberAnimation { duration: Theme.press }
    }
}
