import QtQuick
import Corvanth

/// The leader's portrait that opens the game menu, with the small menu sign.
Touch {
    id: portrait
    property var widget
    property real frame: 0

    visible: widget && widget.visible
    name: widget ? widget.spoken : ""
    ringRadius: width * 0.22
    onClicked: widget.click()

    Rounded {
        visible: portrait.frame > 0
        anchors.fill: parent
        radius: width * 0.22
        color: Theme.text
    }
    Picture {
        anchors.fill: parent
        anchors.margins: portrait.frame
        name: portrait.widget ? portrait.widget.picture : ""
        opacity: portrait.pressed ? 0.8 : 1
    }
    Rounded {
        readonly property real side: portrait.width > 80 ? 38 : 24
        x: (Game.mirrored ? 0 : portrait.width) - side / 2 - (Game.mirrored ? -4 : 4)
        y: portrait.height - side / 2 - 6
        width: side
        height: side
        radius: side / 2
        color: Theme.text
        border.color: Theme.column
        border.width: Theme.inGrains(3)
        Icon {
            anchors.centerIn: parent
            width: parent.side * 0.65
            name: "menu-2"
            colour: Theme.night
        }
    }
}
