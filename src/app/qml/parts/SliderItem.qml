import QtQuick
import Corvanth

/// Draws a Slider: how far some work has come.
Bar {
    property var widget

    height: 14
    share: widget && widget.high > 0 ? widget.value / widget.high : 0
    colour: Theme.accent
}
