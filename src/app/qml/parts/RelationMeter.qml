import QtQuick
import Corvanth

/// Ten bars, filled from war to alliance.
Row {
    id: meter
    property int level: 0
    property bool large: false
    readonly property color colour: Theme.relationColour(level)

    spacing: 3
    visible: level > 0
    Several {
        count: 10
        Rectangle {
            property int index
            width: meter.large ? 20 : 10
            height: meter.large ? 24 : 20
            radius: 3
            color: index < meter.level ? meter.colour : Theme.track
        }
    }
}
