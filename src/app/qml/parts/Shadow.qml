import QtQuick

/// A soft shadow below what floats, made of plain rectangles so that every renderer can draw it.
Item {
    id: shadow
    property real radius: 24

    anchors.fill: parent
    anchors.topMargin: 8
    anchors.bottomMargin: -8

    Repeater {
        model: 8
        Rectangle {
            required property int index
            anchors.fill: parent
            anchors.margins: 3 * (index - 6)
            radius: Math.max(0, shadow.radius - 3 * (index - 6))
            color: "#12000000"
        }
    }
}
