import QtQuick
import Corvanth

/// The world seen from the south. It fades into the night towards the horizon and under words: at the reading edge when
/// `shaded`, else at the foot.
Item {
    id: map
    property bool shaded: false

    WorldMap {
        anchors.fill: parent
        tilt: 1
        closer: map.shaded ? 1.5 : 1
        middle: !map.shaded ? 0 : Game.mirrored ? 630 : 454  // Europe, Africa and Asia beside the words
        pixelsPerUnit: Theme.pixelsPerUnit
        fontFamily: Game.fontFamily
    }
    Rectangle {
        anchors.fill: parent
        gradient: Gradient {
            GradientStop { position: 0.08; color: Theme.night }
            GradientStop { position: 0.16; color: "#B80D1D24" }
            GradientStop { position: 0.5; color: "#1A0D1D24" }
            GradientStop { position: 0.7; color: map.shaded ? "#000D1D24" : "#330D1D24" }
            GradientStop { position: 0.9; color: map.shaded ? "#000D1D24" : Theme.night }
        }
    }
    Rectangle {
        visible: map.shaded
        anchors.fill: parent
        rotation: Game.mirrored ? 180 : 0
        gradient: Gradient {
            orientation: Gradient.Horizontal
            GradientStop { position: 0; color: "#F20D1D24" }
            GradientStop { position: 0.34; color: "#D90D1D24" }
            GradientStop { position: 0.62; color: "#000D1D24" }
        }
    }
}
