import QtQuick
import Corvanth

/// One option of many, a country among countries, or a form row that shows what was chosen and opens a menu.
Touch {
    id: choice
    property var row
    property bool opens: false  // a form row
    readonly property real indent: row?.picture ? 82 : row?.icon ? 62 : 20

    visible: row !== null && row !== undefined
    chosen: row ? row.chosen && !opens : false
    claim: row?.atOnce ? -1 : chosen && possible ? 3 : 0
    possible: row ? row.possible : false
    name: row ? row.spoken || Theme.listed([row.text, row.detail, row.count || ""]) : ""
    implicitHeight: Math.max(opens ? 80 : 72, content.implicitHeight + 16)

    Pressable {
        raised: choice.possible && !choice.chosen
        pressed: choice.pressed
        resting: choice.chosen ? Theme.lift : choice.possible ? Theme.card : Theme.well
        border.width: choice.chosen ? Theme.inGrains(3) : 0
        border.color: Theme.accent
    }
    Optional {
        when: choice.row ? choice.row.picture !== "" : false
        Picture {
            anchors.left: parent.left
            anchors.leftMargin: 14
            anchors.verticalCenter: parent.verticalCenter
            name: choice.row?.picture ?? ""
            width: flag ? 56 : 52
            height: flag ? 42 : 52
            possible: choice.possible
        }
    }
    Optional {
        when: choice.row ? choice.row.icon !== "" && choice.row.picture === "" : false
        Icon {
            anchors.left: parent.left
            anchors.leftMargin: 20
            anchors.verticalCenter: parent.verticalCenter
            name: choice.row?.icon ?? ""
            colour: choice.possible ? Theme.soft : Theme.faint
        }
    }
    Column {
        id: content
        anchors.left: parent.left
        anchors.leftMargin: choice.indent
        anchors.verticalCenter: parent.verticalCenter
        width: choice.width - choice.indent - 24 - ((arrow.item ?? count.item)?.width ?? 0)
        spacing: 2
        Words {
            width: content.width
            text: choice.row?.text ?? ""
            size: choice.opens ? Theme.bodySize : 21
            shrinks: true
            bold: choice.chosen || (choice.row?.strong ?? false)
            color: !choice.possible ? Theme.faint
                 : choice.opens && choice.row.tone === Theme.softTone ? Theme.soft : Theme.text
        }
        Optional {
            when: choice.row ? choice.row.detail !== "" : false
            SecondLine {
                width: content.width
                row: choice.row
                possible: choice.possible
                size: Theme.labelSize
            }
        }
        Optional {
            when: choice.row?.share >= 0
            Bar {
                width: content.width
                height: 6
                share: choice.row?.share ?? 0
                colour: Theme.soft
            }
        }
    }
    Optional {
        id: arrow
        when: choice.opens && choice.possible
        Icon {
            anchors.right: parent.right
            anchors.rightMargin: 12
            anchors.verticalCenter: parent.verticalCenter
            width: 24
            name: "chevron-right"
            colour: Theme.faint
        }
    }
    Optional {
        id: count
        when: !(choice.opens && choice.possible) && choice.row?.count > 0
        Count {
            anchors.right: parent.right
            anchors.rightMargin: 12
            anchors.verticalCenter: parent.verticalCenter
            value: choice.row?.count ?? 0
        }
    }
}
