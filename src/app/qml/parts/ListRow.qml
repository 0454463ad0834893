import QtQuick
import Corvanth

/// A row of a list or table. It shows what the row has: pictures, name and second line, figures below the name or in the
/// columns of a table, how two countries stand, and its own button at the end.
Touch {
    id: item
    property var row
    readonly property bool opens: row ? row.opens : false  // a touch on it leads on
    property var columnWidths: []     // of a table; without them figures stand below the name
    property var columnLabels: []     // for the screen reader
    property int figureSize: Theme.bodySize
    property bool last: false
    signal acted()  // its own button was touched
    readonly property bool table: columnWidths.length > 0
    readonly property var figures: row ? row.figures : []

    possible: row ? row.possible : false
    spoken: row ? row.spoken || [row.text, row.detail, row.relationText].concat(figures.map((f, i) => [f.label || (columnLabels[i] ?? ""), f.value].filter(part => part !== "").join(": "))).filter(part => part !== "").join(", ") : ""
    ringRadius: 14
    implicitHeight: Math.max(row && row.detail !== "" ? 88 : 72, words.implicitHeight + 24)

    Rectangle {
        anchors.fill: parent
        anchors.leftMargin: -8
        anchors.rightMargin: -8
        radius: 14
        color: Theme.lift
        visible: item.pressed && item.opens || (item.row ? item.row.chosen : false)
    }
    Rectangle {
        id: patch
        anchors.left: parent.left
        anchors.verticalCenter: parent.verticalCenter
        width: visible ? 24 : 0
        height: 24
        radius: 6
        visible: item.row ? item.row.colour !== "" : false
        color: visible ? item.row.colour : "transparent"
    }
    Picture {
        id: picture
        anchors.left: patch.right
        anchors.leftMargin: patch.visible ? 16 : 0
        anchors.verticalCenter: parent.verticalCenter
        name: item.row ? item.row.picture : ""
        width: !visible ? 0 : flag || item.row.detail === "" ? 56 : 64
        height: flag ? 42 : width
        possible: item.possible
    }
    Picture {
        id: tile
        anchors.left: picture.right
        anchors.leftMargin: visible ? 16 : 0
        anchors.verticalCenter: parent.verticalCenter
        name: item.row ? item.row.tile : ""
        width: visible ? flag ? 56 : 58 : 0
        height: flag ? 42 : width
    }
    Icon {
        id: icon
        anchors.left: tile.right
        anchors.leftMargin: visible ? 12 : 0
        anchors.verticalCenter: parent.verticalCenter
        name: item.row ? item.row.icon : ""
        width: visible ? 26 : 0
        colour: Theme.soft
    }
    Column {
        id: words
        anchors.left: icon.right
        anchors.leftMargin: icon.x + icon.width > 0 ? 20 : 0
        anchors.right: ends.left
        anchors.rightMargin: ends.width > 0 ? 16 : 0
        anchors.verticalCenter: parent.verticalCenter
        spacing: 2
        Words {
            width: parent.width
            text: item.row ? item.row.text : ""
            font.bold: item.row ? item.row.strong || item.row.detail !== "" : false
            maximumLineCount: 3
            color: item.possible ? Theme.text : Theme.faint
        }
        Row {
            width: parent.width
            spacing: 8
            visible: item.row ? item.row.detail !== "" : false
            Icon {
                id: sign
                name: item.row && item.row.tone === 5 ? "alert-triangle" : ""
                width: 20
                colour: Theme.caution
                anchors.verticalCenter: parent.verticalCenter
            }
            Words {
                width: parent.width - (sign.visible ? 28 : 0)
                text: item.row ? item.row.detail : ""
                font.pixelSize: Theme.secondSize
                color: Theme.toneColour(item.row && item.row.tone ? item.row.tone : 1, Theme.soft)
            }
        }
        Bar {
            visible: item.row ? item.row.share >= 0 : false
            width: parent.width
            height: 6
            share: item.row ? item.row.share : 0
        }
        Grid {
            id: figureGrid
            visible: !item.table && item.figures.length > 0
            topPadding: 8
            width: parent.width
            columns: Math.min(words.width < 640 ? 3 : 4, item.figures.length)
            rowSpacing: 8
            columnSpacing: 8
            Repeater {
                model: item.table ? 0 : item.figures.length
                Column {
                    required property int index
                    readonly property var figure: item.figures[index] ?? null
                    width: (words.width - 8 * (figureGrid.columns - 1)) / figureGrid.columns
                    Words {
                        width: parent.width
                        text: parent.figure ? parent.figure.label : ""
                        font.pixelSize: Theme.labelSize
                        color: Theme.soft
                        visible: text !== ""
                    }
                    Words {
                        width: parent.width
                        text: parent.figure ? parent.figure.value : ""
                        font.pixelSize: Theme.secondSize
                        font.bold: true
                        color: parent.figure ? Theme.toneColour(parent.figure.tone, Theme.text) : Theme.text
                    }
                }
            }
        }
    }
    Row {
        id: ends
        anchors.right: parent.right
        anchors.verticalCenter: parent.verticalCenter
        spacing: 16

        Repeater {
            model: item.table ? item.columnWidths.length : 0
            Column {
                required property int index
                readonly property var figure: item.figures[index] ?? null
                width: item.columnWidths[index]
                anchors.verticalCenter: parent.verticalCenter
                spacing: 6
                Words {
                    width: parent.width
                    text: parent.figure ? parent.figure.value : ""
                    font.bold: true
                    wrapMode: Text.WordWrap
                    font.pixelSize: item.figureSize
                    horizontalAlignment: parent.figure && parent.figure.share >= 0 ? Text.AlignLeft : Text.AlignRight
                    color: parent.figure ? Theme.toneColour(parent.figure.tone, Theme.text) : Theme.text
                }
                Bar {
                    visible: parent.figure ? parent.figure.share >= 0 : false
                    width: parent.width
                    height: 6
                    share: parent.figure ? parent.figure.share : 0
                    colour: share >= 1 ? Theme.good : Theme.soft
                }
            }
        }
        RelationMeter {
            level: item.row ? item.row.relation : 0
            visible: level > 0 && item.width > 620
            anchors.verticalCenter: parent.verticalCenter
        }
        Words {
            visible: text !== ""
            width: Math.min(220, item.width * 0.3)
            text: item.row ? item.row.relationText : ""
            color: item.pressed ? Theme.text : Theme.relatiink(item.row ? item.row.relation : 0)
            anchors.verticalCenter: parent.verticalCenter
        }
        Rectangle {
            visible: item.row ? item.row.light > 0 : false
            width: 32
            height: 32
            radius: 16
            color: Theme.lights[item.row ? item.row.light : 0]
            border.color: Theme.text
            border.width: 3
            anchors.verticalCenter: parent.verticalCenter
        }
        Count {
            value: item.row ? item.row.count : 0
            anchors.verticalCenter: parent.verticalCenter
        }
        Touch {
            id: action
            visible: item.row ? item.row.action !== "" : false
            possible: item.row ? item.row.actionPossible : false
            spoken: item.row ? item.row.action + " " + item.row.text : ""
            width: Math.max(120, label.implicitWidth + 32)
            height: 60
            anchors.verticalCenter: parent.verticalCenter
            onClicked: item.acted()
            Surface {
                anchors.fill: parent
                raised: action.possible
                color: !item.row || !item.row.buys ? action.possible && !action.pressed ? Theme.lift : Theme.well
                     : !action.possible ? Theme.cannotBuy : action.pressed ? Theme.buyPressed : Theme.buy
            }
            Words {
                id: label
                anchors.centerIn: parent
                text: item.row ? item.row.action : ""
                font.bold: true
                color: action.possible ? Theme.text : item.row && item.row.buys ? Theme.cannotBuyText : Theme.faint
            }
        }
        Icon {
            name: item.opens && item.possible && !action.visible ? "chevron-right" : ""
            anchors.verticalCenter: parent.verticalCenter
        }
    }
    Rectangle {
        visible: !item.last
        anchors.bottom: parent.bottom
        anchors.left: words.left
        anchors.right: parent.right
        height: 1
        color: Theme.line
    }
}
