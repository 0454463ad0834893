import QtQuick
import Corvanth

/// A row of a list or table. It shows what the row has: pictures, name and second line, figures below the name or in the
/// columns of a table, how two countries stand, and its own button at the end.
Touch {
    id: line
    required property var rows  // the list, and the row's number in it
    property int number: 0
    required property var row
    property var columnWidths: []  // of a table; without them figures stand below the name
    property var columnLabels: []
    property int figureSize: Theme.bodySize
    property real actionWidth: 0  // the same in all rows of a list
    property real endWidth: 0     // kept free for buttons or arrows, so that what is before them stands in a column
    readonly property bool table: columnWidths.length > 0
    readonly property var figures: row.figures

    // From the reading edge to the end of each picture, and to the words.
    readonly property real afterPicture: (row.colour ? 40 : 0) + picture.width
    readonly property real afterTile: afterPicture + (tile.item ? 16 + tile.item.width : 0)
    readonly property real indent: afterTile + (row.icon ? 38 : 0) + (afterTile > 0 || row.icon ? 20 : 0)

    function labelOf(column) { return figures[column]?.label || (columnLabels[column] ?? "") }

    possible: row.possible
    chosen: row.chosen
    answers: row.opens || row.action !== ""
    claim: row.begins ? 3 : chosen && row.opens && possible ? 1 : 0
    name: row.spoken || Theme.listed([row.text, row.detail, row.relationText, row.count || ""]
        .concat(figures.map((figure, i) => Theme.labelled(labelOf(i), figure.value)),
                row.buys && !row.actionPossible ? Game.words.notPossible : row.action))
    implicitHeight: Math.max(row.detail || row.tile ? 88 : 72, words.implicitHeight + 24, ends.implicitHeight + 12)
    // Its own button may spend money, so Enter only leads there.
    onClicked: row.opens ? rows.pick(number) : action.item.forceActiveFocus()

    Optional {
        when: line.chosen || line.pressed && line.row.opens
        Rounded {
            x: -8
            width: line.width + 16
            height: line.height
            color: Theme.lift
        }
    }
    // Items are finished from the last to the first. So the words know their width before they are laid out, and the row
    // its height before a list places it: one that grew later would make the list jump, and never find its end.
    Column {
        id: words
        anchors.left: parent.left
        anchors.leftMargin: line.indent
        anchors.verticalCenter: parent.verticalCenter
        width: line.width - line.indent - (ends.width > 0 ? ends.width + 16 : 0)
        spacing: 2
        Words {
            width: words.width
            text: line.row.text
            visible: text !== ""
            bold: line.row.strong || line.row.detail !== ""
            shrinks: true
            color: line.possible ? Theme.text : Theme.faint
        }
        Optional {
            when: line.row.detail !== ""
            SecondLine {
                width: words.width
                row: line.row
            }
        }
        Optional {
            when: line.row.share >= 0
            Bar {
                width: words.width
                height: 6
                share: line.row.share
            }
        }
        Optional {
            when: !line.table && line.figures.length > 0
            Grid {
                id: grid
                readonly property real widest: Math.max(120, Theme.most(line.figures, (figure, i) => Math.max(
                    Game.widestWord(line.labelOf(i), Theme.labelSize, false), Game.widestWord(figure.value, Theme.labelSize, true))))
                readonly property real cellWidth: (words.width - 8 * (columns - 1)) / columns
                width: words.width
                topPadding: 8
                columns: Math.max(1, Math.min(words.width < 640 ? 3 : 4, line.figures.length, Math.floor((words.width + 8) / (widest + 8))))
                spacing: 8
                Several {
                    count: line.figures.length
                    Column {
                        id: cell
                        property int index
                        Words {
                            width: grid.cellWidth
                            text: line.labelOf(cell.index)
                            size: Theme.labelSize
                            color: Theme.soft
                            visible: text !== ""
                        }
                        Words {
                            width: grid.cellWidth
                            text: line.figures[cell.index]?.value ?? ""
                            size: Theme.secondSize
                            bold: true
                            oneLine: true
                            color: Theme.toneColour(line.figures[cell.index]?.tone ?? 0, Theme.text)
                        }
                    }
                }
            }
        }
    }
    Optional {
        when: line.row.colour !== ""
        Rounded {
            anchors.left: parent.left
            anchors.verticalCenter: parent.verticalCenter
            width: 24
            height: 24
            radius: 6
            color: line.row.colour || "transparent"
        }
    }
    Picture {
        id: picture
        anchors.left: parent.left
        anchors.leftMargin: line.row.colour ? 40 : 0
        anchors.verticalCenter: parent.verticalCenter
        name: line.row.picture
        width: name === "" ? 0 : line.rows?.smallPictures ? 56 : 64
        height: flag ? 42 : width
        possible: line.possible
        Optional {
            when: line.row.pictureOpens
            Touch {
                anchors.fill: parent
                name: line.row.pictureSpoken
                onClicked: line.rows.pickPicture(line.number)
            }
        }
    }
    Optional {
        id: tile
        when: line.row.tile !== ""
        Picture {
            anchors.left: picture.right
            anchors.leftMargin: 16
            anchors.verticalCenter: parent.verticalCenter
            name: line.row.tile
            width: flag ? 56 : portrait ? picture.width : 58
            height: flag ? 42 : width
            Optional {
                when: line.row.tileOpens
                Touch {
                    anchors.fill: parent
                    name: line.row.tileSpoken
                    onClicked: line.rows.pickTile(line.number)
                }
            }
        }
    }
    Optional {
        when: line.row.icon !== ""
        Icon {
            anchors.left: parent.left
            anchors.leftMargin: line.afterTile + 12
            anchors.verticalCenter: parent.verticalCenter
            name: line.row.icon
            width: 26
            colour: Theme.soft
        }
    }
    Row {
        id: ends
        anchors.right: parent.right
        anchors.verticalCenter: parent.verticalCenter
        spacing: 16

        Several {
            count: line.columnWidths.length
            Words {
                id: column
                property int index
                readonly property var figure: line.figures[index] ?? {value: "", tone: 0, share: -1}
                anchors.verticalCenter: ends.verticalCenter
                width: line.columnWidths[index] ?? 0
                bottomPadding: figure.share >= 0 ? 12 : 0
                text: figure.value
                bold: true
                shrinks: true
                size: line.figureSize
                horizontalAlignment: figure.share >= 0 ? Text.AlignLeft : Theme.flushRight
                color: Theme.toneColour(figure.tone, Theme.text)
                Optional {
                    when: column.figure.share >= 0
                    Bar {
                        y: column.height - height
                        width: column.width
                        height: 6
                        share: column.figure.share
                        colour: share >= 1 ? Theme.good : Theme.soft
                    }
                }
            }
        }
        Optional {
            when: line.row.relation > 0 && line.width > 620
            RelationMeter {
                anchors.verticalCenter: parent.verticalCenter
                level: line.row.relation
            }
        }
        Optional {
            when: line.row.relationText !== ""
            Words {
                anchors.verticalCenter: parent.verticalCenter
                width: Math.min(220, line.width * 0.3)
                text: line.row.relationText
                shrinks: true
                color: line.pressed && line.row.opens ? Theme.text : Theme.relationColour(line.row.relation)
            }
        }
        Optional {
            when: line.row.light > 0
            Rounded {
                anchors.verticalCenter: parent.verticalCenter
                width: 32
                height: 32
                radius: 16
                color: Theme.lights[line.row.light]
                border.color: Theme.text
                border.width: Theme.inGrains(3)
            }
        }
        Optional {
            when: line.row.count > 0
            Count {
                anchors.verticalCenter: parent.verticalCenter
                value: line.row.count
            }
        }
        Item {
            anchors.verticalCenter: parent.verticalCenter
            width: Math.max(line.endWidth, (action.item ?? arrow.item)?.width ?? 0)
            height: action.item?.height ?? 28
            Optional {
                id: action
                when: line.row.action !== ""
                RowAction {
                    row: line.row
                    width: Math.max(line.actionWidth, line.endWidth > 0 ? 0 : Theme.actionWidth(row.action))
                    onClicked: line.rows.act(line.number)
                }
            }
            Optional {
                id: arrow
                when: line.row.opens && line.possible && line.row.action === ""
                Icon {
                    anchors.right: parent.right
                    name: "chevron-right"
                }
            }
        }
    }
    Line {
        visible: line.number < (line.rows?.count ?? 0) - 1
        x: Game.mirrored ? 0 : line.indent
        width: line.width - line.indent
    }
}
