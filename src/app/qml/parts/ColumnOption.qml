import QtQuick
import Corvanth

/// A filter or neighbouring screen in the side column.
Touch {
    id: option
    property var row
    readonly property real countRoom: count.item ? count.item.width + 8 : 0

    chosen: row ? row.chosen : false
    implicitHeight: Math.max(56, words.implicitHeight + 12)
    possible: row ? row.possible : false
    name: row ? row.spoken || Theme.listed([row.text, row.count || ""]) : ""

    Rounded {
        anchors.fill: parent
        color: Theme.lift
        visible: option.chosen || option.pressed
    }
    Rounded {
        anchors.left: parent.left
        anchors.verticalCenter: parent.verticalCenter
        width: 5
        height: 28
        radius: 2
        color: Theme.accent
        visible: option.chosen
    }
    Icon {
        id: icon
        anchors.left: parent.left
        anchors.leftMargin: 18
        anchors.verticalCenter: parent.verticalCenter
        name: option.row && Theme.fits(words.text, option.width - 68 - option.countRoom, true) ? option.row.icon : ""
        colour: option.chosen ? Theme.text : Theme.soft
    }
    Words {
        id: words
        anchors.left: parent.left
        anchors.leftMargin: icon.visible ? 60 : 16
        anchors.verticalCenter: parent.verticalCenter
        width: option.width - anchors.leftMargin - 8 - option.countRoom
        text: option.row ? option.row.text : ""
        size: 21
        shrinks: true
        bold: option.chosen
        color: option.possible ? Theme.text : Theme.faint
    }
    Optional {
        id: count
        when: option.row?.count > 0
        Count {
            anchors.right: parent.right
            anchors.rightMargin: 8
            anchors.verticalCenter: parent.verticalCenter
            value: option.row?.count ?? 0
        }
    }
}
