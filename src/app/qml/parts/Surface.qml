import QtQuick
import Corvanth

/// A raised surface: lighter than what is below it, with light along its upper edge.
Rounded {
    id: surface
    property bool raised: true

    color: Theme.card

    Rectangle {
        visible: surface.raised
        x: surface.radius
        width: surface.width - 2 * surface.radius
        height: Theme.hairline
        color: Theme.edge
    }
}
