import QtQuick
import Corvanth

/// One option of many, a country among countries, or a form row that shows what was chosen and opens a menu.
Touch {
    id: choice
    property var row
    property bool opens: false  // a form row
    readonly property bool chosen: row ? row.chosen && !opens : false
    readonly property bool flag: picture.flag

    visible: row !== null && row !== undefined
    possible: row ? row.possible : false
    spoken: row ? row.spoken || row.text + (row.detail === "" ? "" : ", " + row.detail) : ""
    implicitHeight: Math.max(opens ? 80 : 72, content.implicitHeight + 24)

    Surface {
        anchors.fill: parent
        raised: choice.possible
        color: choice.chosen || choice.pressed ? Theme.lift : choice.possible ? Theme.card : Theme.well
        border.width: choice.chosen ? 3 : 0
        border.color: Theme.accent
        Behavior on color {
            enabled: !choice.pressed
            ColorAnimation { duration: Theme.press }
        }
    }
    Picture {
        id: picture
        anchors.left: parent.left
        anchors.leftMargin: 14
        anchors.verticalCenter: parent.verticalCenter
        name: choice.row ? choice.row.picture : ""
        width: flag ? 56 : 52
        height: flag ? 42 : 52
        possible: choice.possible
    }
    Icon {
        id: icon
        anchors.left: parent.left
        anchors.leftMargin: 20
        anchors.verticalCenter: parent.verticalCenter
        name: choice.row && !picture.visible ? choice.row.icon : ""
        colour: choice.possible ? Theme.soft : Theme.faint
    }
    Column {
        id: content
        anchors.left: parent.left
        anchors.leftMargin: picture.visible ? 82 : icon.visible ? 62 : 20
        anchors.right: end.left
        anchors.rightMargin: 12
        anchors.verticalCenter: parent.verticalCenter
        spacing: 2
        Words {
            width: parent.width
            text: choice.row ? choice.row.text : ""
            font.pixelSize: choice.opens ? Theme.bodySize : 21
            font.bold: choice.chosen || (choice.row ? choice.row.strong : false)
            color: !choice.possible ? Theme.faint
                 : choice.opens && choice.row.tone === 1 ? Theme.soft : Theme.text
        }
        Row {
            width: parent.width
            spacing: 8
            visible: choice.row ? choice.row.detail !== "" : false
            Icon {
                id: sign
                name: choice.row && choice.row.tone === 5 ? "alert-triangle" : ""
                width: 20
                colour: Theme.caution
                anchors.verticalCenter: parent.verticalCenter
            }
            Words {
                width: parent.width - (sign.visible ? 28 : 0)
                text: choice.row ? choice.row.detail : ""
                font.pixelSize: Theme.labelSize
                color: choice.possible ? Theme.toneColour(choice.row ? choice.row.tone : 0, Theme.soft) : Theme.faint
            }
        }
        Bar {
            visible: choice.row ? choice.row.share >= 0 : false
            width: parent.width
            height: 6
            share: choice.row ? choice.row.share : 0
            colour: Theme.soft
        }
    }
    Item {
        id: end
        anchors.right: parent.right
        anchors.rightMargin: 12
        anchors.verticalCenter: parent.verticalCenter
        width: arrow.visible ? 24 : count.width
        height: 32
        Icon {
            id: arrow
            anchors.centerIn: parent
            width: 24
            name: choice.opens && choice.possible ? "chevron-right" : ""
            colour: Theme.faint
        }
        Count {
            id: count
            anchors.verticalCenter: parent.verticalCenter
            value: choice.row ? choice.row.count : 0
        }
    }
}
