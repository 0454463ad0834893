import QtQuick
import Corvanth

/// Draws the words of a Text.
Words {
    property var widget
    text: widget ? widget.text : ""
    visible: text !== "" && widget.visible
    color: widget && widget.tone > 0 ? Theme.toneColour(widget.tone, Theme.text) : Theme.text
    Accessible.role: Accessible.StaticText
    Accessible.name: widget ? widget.spoken : ""
}
