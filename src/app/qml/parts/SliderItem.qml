import QtQuick
import Corvanth

/// Draws a Slider: a bar, with a knob where the player may move it.
Stop {
    id: slider
    property var widget
    readonly property real share: widget && widget.high > widget.low ? (widget.value - widget.low) / (widget.high - widget.low) : 0

    function setAt(x) {
        const along = Math.max(0, Math.min(1, x / width))
        widget.change(widget.low + (Game.mirrored ? 1 - along : along) * (widget.high - widget.low))
    }

    visible: widget && widget.visible
    implicitHeight: widget && widget.adjustable ? 56 : 14
    readonly property bool types: !tells  // Left and Right are its own
    tells: !widget || !widget.adjustable
    spoken: tells ? "" : Theme.labelled(widget.spoken, Math.round(widget.value).toString())
    Accessible.role: Accessible.Slider
    Keys.onLeftPressed: widget.change(widget.value - (widget.high - widget.low) / 20 * (Game.mirrored ? -1 : 1))
    Keys.onRightPressed: widget.change(widget.value + (widget.high - widget.low) / 20 * (Game.mirrored ? -1 : 1))

    Bar {
        anchors.verticalCenter: parent.verticalCenter
        width: parent.width
        share: slider.share
        colour: Theme.accent
    }
    Rectangle {
        visible: slider.widget && slider.widget.adjustable
        width: 32
        height: 32
        radius: 16
        color: Theme.text
        anchors.verticalCenter: parent.verticalCenter
        x: (Game.mirrored ? 1 - slider.share : slider.share) * (parent.width - width)
    }
    MouseArea {
        anchors.fill: parent
        enabled: slider.widget && slider.widget.adjustable
        preventStealing: true
        onPositionChanged: mouse => slider.setAt(mouse.x)
        onPressed: mouse => slider.setAt(mouse.x)
    }
}
