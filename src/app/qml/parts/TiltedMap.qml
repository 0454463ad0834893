import QtQuick
import Corvanth

/// The world seen from the south, fading into the night towards the horizon and, when shaded, under words at the reading
/// edge.
Item {
    id: map
    property bool shaded: false

    Rectangle {
        anchors.fill: parent
        gradient: Gradient {
            GradientStop { position: 0.08; color: Theme.night }
            GradientStop { position: 0.5; color: "#17414F" }
            GradientStop { position: 1; color: Theme.night }
        }
    }
    Rectangle {
        visible: map.shaded
        anchors.fill: parent
        rotation: Game.mirrored ? 180 : 0
        gradient: Gradient {
            orientation: Gradient.Horizontal
            GradientStop { position: 0; color: Theme.night }
            GradientStop { position: 0.45; color: "#000D1D24" }
        }
    }
}
