import QtQuick
import Corvanth

/// The line below a row. In a small window a unit is less than a pixel, and would get lost.
Rectangle {
    anchors.bottom: parent.bottom
    width: parent.width
    height: Theme.hairline
    color: Theme.line
}
