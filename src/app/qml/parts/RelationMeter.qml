import QtQuick
import Corvanth

/// Ten bars, filled from war to alliance.
Item {
    id: meter
    property int level: 0
    property bool large: false
    readonly property color colour: Theme.relationColour(level)

    width: bars.width / Theme.grain
    height: bars.height / Theme.grain
    visible: level > 0

    // Measured as in `Rounded`, but all at once: a list has many.
    Row {
        id: bars
        transformOrigin: Item.TopLeft
        scale: 1 / Theme.grain
        spacing: Theme.inGrains(3)
        Several {
            count: 10
            Rectangle {
                property int index
                width: Theme.inGrains(meter.large ? 20 : 10)
                height: Theme.inGrains(meter.large ? 24 : 20)
                radius: 3 * Theme.grain
                color: index < meter.level ? meter.colour : Theme.track
            }
        }
    }
}
