import QtQuick
import Corvanth

/// A small row with a line below it, for what is needed now and then.
Touch {
    id: item
    property var row
    property bool last: false

    implicitHeight: Math.max(56, words.implicitHeight + 12)
    possible: row ? row.possible : false
    name: row ? row.spoken || row.text : ""

    Rounded {
        anchors.fill: parent
        color: Theme.lift
        visible: item.pressed
    }
    Icon {
        id: icon
        anchors.left: parent.left
        anchors.verticalCenter: parent.verticalCenter
        width: 26
        name: item.row && Theme.fits(words.text, item.width - 40, false) ? item.row.icon : ""
        colour: Theme.soft
    }
    Words {
        id: words
        anchors.left: parent.left
        anchors.leftMargin: icon.visible ? 40 : 0
        anchors.verticalCenter: parent.verticalCenter
        width: item.width - anchors.leftMargin
        text: item.row ? item.row.text : ""
        size: Theme.secondSize
        shrinks: true
        color: item.possible ? Theme.text : Theme.faint
    }
    Line { visible: !item.last }
}
