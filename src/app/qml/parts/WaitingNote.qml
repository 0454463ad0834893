import QtQuick
import Corvanth

/// Says that a screen waits for the game server, once that takes long enough to be noticed.
Rounded {
    id: note
    property var widget
    readonly property string text: widget ? widget.text : ""

    width: words.implicitWidth + 2 * Theme.margin
    height: words.implicitHeight + 2 * Theme.gap
    radius: height / 2
    color: Theme.lift
    visible: text !== "" && !patience.running
    onTextChanged: if (text !== "") patience.restart()

    Timer { id: patience; interval: 400 }
    TextItem { id: words; anchors.centerIn: parent; widget: note.widget }
}
