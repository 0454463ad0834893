import QtQuick
import Corvanth

/// A row of a list or table. It shows what the row has: pictures, name and second line, figures below the name or in the
/// columns of a table, how two countries stand, and its own button at the end.
Touch {
    id: line
    property var rows  // the list, and the row's number in it
    property int number: 0
    property var row
    property var columnWidths: []  // of a table; without them figures stand below the name
    property var columnLabels: []
    property int figureSize: Theme.bodySize
    property real actionWidth: 0  // the same in all rows of a list
    property real endWidth: 0     // kept free for buttons or arrows, so that what is before them stands in a column
    readonly property bool opens: row ? row.opens : false  // a touch on it leads on
    readonly property bool table: columnWidths.length > 0
    readonly property var figures: row ? row.figures : []

    function labelOf(column) { return figures[column]?.label || (columnLabels[column] ?? "") }

    possible: row ? row.possible : false
    chosen: row ? row.chosen : false
    answers: opens || action.active
    claim: chosen && opens && possible ? 1 : 0
    name: !row ? "" : row.spoken || Theme.listed([row.text, row.detail, row.relationText, row.count || ""]
        .concat(figures.map((figure, i) => Theme.labelled(labelOf(i), figure.value)), row.action))
    implicitHeight: Math.max(row && (row.detail !== "" || row.tile !== "") ? 88 : 72, words.implicitHeight + 24, ends.implicitHeight + 12)
    // Its own button may spend money, so Enter only leads there.
    onClicked: opens ? rows.pick(number) : action.item.forceActiveFocus()

    // A list places a row as soon as it is made. One that grew only later would make it jump, and never find its end.
    Component.onCompleted: if (figuresBelow.item) {
        ends.forceLayout()
        const cells = figuresBelow.item.children
        for (let n = 0; n < figures.length; ++n) cells[n].forceLayout()
        figuresBelow.item.forceLayout()
        words.forceLayout()
    }

    Rectangle {
        anchors.fill: parent
        anchors.leftMargin: -8
        anchors.rightMargin: -8
        radius: 14
        color: Theme.lift
        visible: line.pressed && line.opens || line.chosen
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
    Loader {
        anchors.fill: picture
        active: line.row ? line.row.pictureOpens : false
        sourceComponent: Touch {
            name: line.row ? line.row.pictureSpoken : ""
            onClicked: line.rows.pickPicture(line.number)
        }
    }
    Loader {
        anchors.fill: tile
        active: line.row ? line.row.tileOpens : false
        sourceComponent: Touch {
            name: line.row ? line.row.tileSpoken : ""
            onClicked: line.rows.pickTile(line.number)
        }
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
            visible: text !== ""
            bold: line.row ? line.row.strong || line.row.detail !== "" : false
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
        Loader {
            id: figuresBelow
            width: parent.width
            active: !line.table && line.figures.length > 0
            visible: active
            sourceComponent: Grid {
                id: grid
                readonly property real widest: Math.max(120, Theme.most(line.figures, (figure, i) => Math.max(
                    Game.widestWord(line.labelOf(i), Theme.labelSize, false), Game.widestWord(figure.value, Theme.labelSize, true))))
                topPadding: 8
                columns: Math.max(1, Math.min(words.width < 640 ? 3 : 4, line.figures.length, Math.floor((words.width + 8) / (widest + 8))))
                spacing: 8
                Repeater {
                    model: line.figures.length
                    Column {
                        required property int index
                        readonly property var figure: line.figures[index] ?? null
                        width: (words.width - 8 * (grid.columns - 1)) / grid.columns
                        Words {
                            width: parent.width
                            text: line.labelOf(parent.index)
                            size: Theme.labelSize
                            color: Theme.soft
                            visible: text !== ""
                        }
                        Words {
                            width: parent.width
                            text: parent.figure ? parent.figure.value : ""
                            size: Theme.secondSize
                            bold: true
                            oneLine: true
                            color: Theme.toneColour(parent.figure ? parent.figure.tone : 0, Theme.text)
                        }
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
                width: line.columnWidths[index] ?? 0
                anchors.verticalCenter: parent.verticalCenter
                spacing: 6
                Words {
                    width: parent.width
                    text: parent.figure ? parent.figure.value : ""
                    bold: true
                    shrinks: true
                    size: line.figureSize
                    horizontalAlignment: parent.figure && parent.figure.share >= 0 ? Text.AlignLeft : Text.AlignRight
                    color: parent.figure ? Theme.toneColour(parent.figure.tone, Theme.text) : Theme.text
                }
                Loader {
                    readonly property real share: parent.figure ? parent.figure.share : -1
                    width: parent.width
                    active: share >= 0
                    visible: active
                    sourceComponent: Bar {
                        height: 6
                        share: parent ? parent.share : 0
                        colour: share >= 1 ? Theme.good : Theme.soft
                    }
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
            shrinks: true
            color: line.pressed && line.opens ? Theme.text : Theme.relationColour(line.row ? line.row.relation : 0)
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
        Item {
            width: Math.max(line.endWidth, action.active ? action.width : arrow.visible ? arrow.width : 0)
            height: action.active ? action.height : arrow.height
            anchors.verticalCenter: parent.verticalCenter
            Loader {
                id: action
                active: line.row ? line.row.action !== "" : false
                sourceComponent: RowAction {
                    row: line.row
                    width: Math.max(line.actionWidth, line.endWidth > 0 ? 0 : implicitWidth)
                    onClicked: line.rows.act(line.number)
                }
            }
            Icon {
                id: arrow
                anchors.right: parent.right
                name: line.opens && line.possible && !action.active ? "chevron-right" : ""
            }
        }
    }
    Line {
        visible: line.number < (line.rows?.count ?? 0) - 1
        anchors.left: words.left
        anchors.right: parent.right
    }
}
