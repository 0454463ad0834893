import QtQuick
import Corvanth

/// A row of a list or table. It shows what the row has: pictures, name and second line, figures below the name or in the
/// columns of a table, how two countries stand, and its own button at the end.
Touch {
    id: line
    property var row
    readonly property bool opens: row ? row.opens : false  // a touch on it leads on
    property var columnWidths: []     // of a table; without them figures stand below the name
    property var columnLabels: []     // for the screen reader
    property int figureSize: Theme.bodySize
    property bool last: false
    signal acted()  // its own button was touched
    signal picturePicked()
    signal tilePicked()
    readonly property bool table: columnWidths.length > 0
    readonly property var figures: row ? row.figures : []

    possible: row ? row.possible : false
    spoken: row ? row.spoken || [row.text, row.detail, row.relationText].concat(figures.map((f, i) => [f.label || (columnLabels[i] ?? ""), f.value].filter(part => part !== "").join(": "))).filter(part => part !== "").join(", ") : ""
    ringRadius: 14
    implicitHeight: Math.max(row && (row.detail !== "" || row.tile !== "") ? 88 : 72, words.implicitHeight + 24)

    Rectangle {
        anchors.fill: parent
        anchors.leftMargin: -8
        anchors.rightMargin: -8
        radius: 14
        color: Theme.lift
        visible: line.pressed && line.opens || (line.row ? line.row.chosen : false)
    }
    Rectangle {
        id: patch
        anchors.left: parent.left
        anchors.verticalCenter: parent.verticalCenter
        width: visible ? 24 : 0
        height: 24
        radius: 6
        visible: line.row ? line.row.colour !== "" : false
        color: visible ? line.row.colour : "transparent"
    }
    Picture {
        id: picture
        anchors.left: patch.right
        anchors.leftMargin: patch.visible ? 16 : 0
        anchors.verticalCenter: parent.verticalCenter
        name: line.row ? line.row.picture : ""
        width: !visible ? 0 : flag || line.row.detail === "" && line.row.tile === "" ? 56 : 64
        height: flag ? 42 : width
        possible: line.possible
    }
    Picture {
        id: tile
        anchors.left: picture.right
        anchors.leftMargin: visible ? 16 : 0
        anchors.verticalCenter: parent.verticalCenter
        name: line.row ? line.row.tile : ""
        width: !visible ? 0 : flag ? 56 : portrait ? picture.width : 58
        height: flag ? 42 : width
    }
    Touch {
        anchors.fill: picture
        visible: line.row ? line.row.pictureOpens : false
        spoken: line.row ? line.row.pictureSpoken : ""
        onClicked: line.picturePicked()
    }
    Touch {
        anchors.fill: tile
        visible: line.row ? line.row.tileOpens : false
        spoken: line.row ? line.row.tileSpoken : ""
        onClicked: line.tilePicked()
    }
    Icon {
        id: icon
        anchors.left: tile.right
        anchors.leftMargin: visible ? 12 : 0
        anchors.verticalCenter: parent.verticalCenter
        name: line.row ? line.row.icon : ""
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
            text: line.row ? line.row.text : ""
            font.bold: line.row ? line.row.strong || line.row.detail !== "" : false
            maximumLineCount: 3
            shrinks: true
            color: line.possible ? Theme.text : Theme.faint
        }
        // Parts that few rows have are made only for those.
        Loader {
            width: parent.width
            active: line.row ? line.row.detail !== "" : false
            visible: active
            sourceComponent: SecondLine { row: line.row }
        }
        Loader {
            width: parent.width
            active: line.row ? line.row.share >= 0 : false
            visible: active
            sourceComponent: Bar {
                height: 6
                share: line.row ? line.row.share : 0
            }
        }
        Grid {
            id: figureGrid
            visible: !line.table && line.figures.length > 0
            topPadding: 8
            width: parent.width
            columns: Math.min(words.width < 640 ? 3 : 4, line.figures.length)
            rowSpacing: 8
            columnSpacing: 8
            Repeater {
                model: line.table ? 0 : line.figures.length
                Column {
                    required property int index
                    readonly property var figure: line.figures[index] ?? null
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
            model: line.table ? line.columnWidths.length : 0
            Column {
                required property int index
                readonly property var figure: line.figures[index] ?? null
                width: line.columnWidths[index]
                anchors.verticalCenter: parent.verticalCenter
                spacing: 6
                Words {
                    width: parent.width
                    text: parent.figure ? parent.figure.value : ""
                    font.bold: true
                    wrapMode: Text.WordWrap
                    font.pixelSize: line.figureSize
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
        Loader {
            active: line.row ? line.row.relation > 0 && line.width > 620 : false
            visible: active
            sourceComponent: RelationMeter { level: line.row ? line.row.relation : 0 }
            anchors.verticalCenter: parent.verticalCenter
        }
        Words {
            visible: text !== ""
            width: Math.min(220, line.width * 0.3)
            text: line.row ? line.row.relationText : ""
            color: line.pressed ? Theme.text : Theme.relationColour(line.row ? line.row.relation : 0)
            anchors.verticalCenter: parent.verticalCenter
        }
        Rectangle {
            visible: line.row ? line.row.light > 0 : false
            width: 32
            height: 32
            radius: 16
            color: Theme.lights[line.row ? line.row.light : 0]
            border.color: Theme.text
            border.width: 3
            anchors.verticalCenter: parent.verticalCenter
        }
        Loader {
            active: line.row ? line.row.count > 0 : false
            visible: active
            sourceComponent: Count { value: line.row ? line.row.count : 0 }
            anchors.verticalCenter: parent.verticalCenter
        }
        Loader {
            id: action
            active: line.row ? line.row.action !== "" : false
            visible: active
            sourceComponent: RowAction {
                row: line.row
                onClicked: line.acted()
            }
            anchors.verticalCenter: parent.verticalCenter
        }
        Icon {
            name: line.opens && line.possible && !action.active ? "chevron-right" : ""
            anchors.verticalCenter: parent.verticalCenter
        }
    }
    Rectangle {
        visible: !line.last
        anchors.bottom: parent.bottom
        anchors.left: words.left
        anchors.right: parent.right
        height: 1
        color: Theme.line
    }
}
