import QtQuick
import Corvanth

/// A button that is only an icon: back, reload, pages, close.
Touch {
    id: button
    property var widget
    property string icon: widget ? widget.icon : ""
    property bool surface: true

    width: 56
    height: 56
    claim: icon === "arrow-left" ? -1 : 0
    visible: !widget || widget.visible
    possible: !widget || widget.possible
    name: widget ? widget.spoken : ""
    onClicked: if (widget) widget.click()

    Surface {
        anchors.fill: parent
        visible: button.surface || button.pressed
        color: !button.possible ? Theme.card : button.pressed ? Theme.track : Theme.lift
    }
    Icon {
        anchors.centerIn: parent
        name: button.icon
        colour: button.possible ? Theme.text : Theme.faint
    }
}
