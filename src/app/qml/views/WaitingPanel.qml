import QtQuick
import Corvanth

/// The tilted map with the player's country lit, and how far the work has come.
Item {
    id: view
    property var screen

    anchors.fill: parent

    /// The map that the player has just seen leans back into this picture.
    function leanMap() { map.lean() }

    TiltedMap {
        id: map
        anchors.fill: parent
    }
    Column {
        anchors.horizontalCenter: parent.horizontalCenter
        y: parent.height * 0.8
        width: Math.min(760, parent.width - 2 * Theme.margin)
        spacing: 20
        TextItem {
            width: parent.width
            widget: view.screen.title
            horizontalAlignment: Text.AlignHCenter
            font.pixelSize: Theme.titleSize
            font.bold: true
        }
        SliderItem {
            width: parent.width
            widget: view.screen.progress
            opacity: share < 1 ? 1 : 0  // a pop-up may follow
        }
        TextItem {
            width: parent.width
            widget: view.screen.detail
            horizontalAlignment: Text.AlignHCenter
            font.pixelSize: Theme.secondSize
            color: Theme.soft
        }
    }
}
