import QtQuick
import Corvanth

/// How many wait there.
Rounded {
    property int value: 0

    visible: value > 0
    width: visible ? Math.max(44, number.implicitWidth + 24) : 0
    height: 32
    radius: 16
    color: Theme.accent
    Words {
        id: number
        anchors.centerIn: parent
        text: parent.value
        size: Theme.labelSize
        bold: true
        color: Theme.accentText
    }
}
