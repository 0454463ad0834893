import QtQuick
import Corvanth

/// Draws a Button.
PlainButton {
    property var widget
    visible: widget && widget.visible && (widget.text !== "" || widget.icon !== "")
    text: widget ? widget.text : ""
    icon: widget ? widget.icon : ""
    look: widget ? widget.look : 0
    possible: !widget || widget.possible
    name: widget ? widget.spoken : ""
    onClicked: widget.click()
}
