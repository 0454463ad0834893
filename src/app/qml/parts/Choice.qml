import QtQuick
import Corvanth

/// One option of many, a country among countries, or a form row that shows what was chosen and opens a menu.
Touch {
    id: choice
    property var row
    property bool opens: false  // a form row
    readonly property bool flag: picture.flag

    visible: row !== null && row !== undefined
    chosen: row ? row.chosen && !opens : false
    claim: chosen && possible ? 3 : 0
    possible: row ? row.possible : false
    name: row ? row.spoken || Theme.listed([row.text, row.detail, row.count || ""]) : ""
    implicitHeight: Math.max(opens ? 80 : 72, content.implicitHeight + 16)

    Pressable {
        raised: choice.possible
        pressed: choice.pressed
        resting: choice.chosen ? Theme.lift : choice.possible ? Theme.card : Theme.well
        border.width: choice.chosen ? 3 : 0
        border.color: Theme.accent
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
            size: choice.opens ? Theme.bodySize : 21
            shrinks: true
            bold: choice.chosen || (choice.row ? choice.row.strong : false)
            color: !choice.possible ? Theme.faint
                 : choice.opens && choice.row.tone === Theme.softTone ? Theme.soft : Theme.text
        }
        // Parts that few choices have are made only for those.
        Loader {
            width: parent.width
            active: choice.row ? choice.row.detail !== "" : false
            visible: active
            sourceComponent: SecondLine {
                row: choice.row
                possible: choice.possible
                size: Theme.labelSize
            }
        }
        Loader {
            width: parent.width
            active: choice.row ? choice.row.share >= 0 : false
            visible: active
            sourceComponent: Bar {
                height: 6
                share: choice.row ? choice.row.share : 0
                colour: Theme.soft
            }
        }
    }
    Loader {
        id: end
        anchors.right: parent.right
        anchors.rightMargin: 12
        anchors.verticalCenter: parent.verticalCenter
        sourceComponent: choice.opens && choice.possible ? arrow : choice.row && choice.row.count > 0 ? count : null
        Component {
            id: arrow
            Icon {
                width: 24
                name: "chevron-right"
                colour: Theme.faint
            }
        }
        Component {
            id: count
            Count { value: choice.row ? choice.row.count : 0 }
        }
    }
}
