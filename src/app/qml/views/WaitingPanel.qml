import QtQuick
import Corvanth

/// The tilted map with the player's country lit, and how far the work has come.
Item {
    id: view
    property var screen

    anchors.fill: parent

    TiltedMap { anchors.fill: parent }
    Column {
        anchors.horizontalCenter: parent.horizontalCenter
        y: Math.min(parent.height * 0.8, parent.height - height - Theme.margin)
        width: Math.min(760, parent.width - 2 * Theme.margin)
        spacing: 20
        TextItem {
            width: parent.width
            widget: view.screen.title
            horizontalAlignment: Text.AlignHCenter
            size: Theme.titleSize
            bold: true
        }
        Bar {
            width: parent.width
            share: view.screen.progress.value / view.screen.progress.high
            colour: Theme.accent
            opacity: share < 1 ? 1 : 0  // a pop-up may follow
        }
        TextItem {
            width: parent.width
            widget: view.screen.detail
            horizontalAlignment: Text.AlignHCenter
            size: Theme.secondSize
            plain: Theme.soft
        }
    }
}
