import QtQuick
import Corvanth

/// A stock or force: its figure over its name.
Rectangle {
    id: panel
    property var row
    readonly property bool none: row ? row.text === "0" || row.text === "" : true

    implicitHeight: Math.max(picture.visible ? 104 : 80, words.implicitHeight + 24)
    radius: 14
    color: Theme.well
    Accessible.role: Accessible.StaticText
    Accessible.name: row ? row.spoken || row.detail + ": " + row.text : ""

    Picture {
        id: picture
        anchors.left: parent.left
        anchors.leftMargin: 12
        anchors.verticalCenter: parent.verticalCenter
        width: 58
        height: 58
        name: panel.row ? panel.row.picture : ""
        possible: !panel.none
    }
    Column {
        id: words
        anchors.left: parent.left
        anchors.leftMargin: picture.visible ? 82 : 16
        anchors.right: parent.right
        anchors.rightMargin: 8
        anchors.verticalCenter: parent.verticalCenter
        Words {
            width: parent.width
            text: panel.row ? panel.row.text : ""
            font.pixelSize: Theme.headingSize
            font.bold: true
            wrapMode: Text.NoWrap
            fontSizeMode: Text.HorizontalFit
            minimumPixelSize: 18
            color: panel.none ? Theme.faint : Theme.text
        }
        Words {
            width: parent.width
            text: panel.row ? panel.row.detail : ""
            font.pixelSize: Theme.labelSize
            color: Theme.soft
        }
    }
}
