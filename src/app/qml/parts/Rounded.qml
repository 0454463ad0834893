import QtQuick
import Corvanth

/// A rectangle with round corners. Without a graphics card the toolkit puts it together from pieces, and lines show
/// between them unless all cover whole pixels: there it is measured in pixels, and so is its border.
Item {
    id: rounded
    property alias color: face.color
    property alias border: face.border
    property real radius: 14

    Rectangle {
        id: face
        transformOrigin: Item.TopLeft
        scale: 1 / Theme.grain
        width: Theme.inGrains(rounded.width)
        height: Theme.inGrains(rounded.height)
        radius: rounded.radius * Theme.grain
    }
}
