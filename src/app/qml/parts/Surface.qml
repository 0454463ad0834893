import QtQuick
import Corvanth

/// A raised surface: lighter than what is below it, with light along its upper edge.
Rectangle {
    id: surface
    property bool raised: true

    color: Theme.card
    radius: 14

    Rectangle {
        visible: surface.raised && surface.border.width < 2
        x: surface.radius
        width: surface.width - 2 * surface.radius
        height: Theme.hairline
        color: Theme.edge
    }
}
