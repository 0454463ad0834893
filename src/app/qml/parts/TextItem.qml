import QtQuick
import Corvanth

/// Draws the words of a Text.
Reading {
    property var widget
    property color plain: Theme.text  // without a tone

    text: widget ? widget.text : ""
    spoken: widget ? widget.spoken : ""
    visible: text !== "" && widget.visible
    color: Theme.toneColour(widget ? widget.tone : 0, plain)
}
