import QtQuick
import Corvanth

/// A list with a head that stays on top while the rows scroll, and perhaps some figures above it. Where the columns
/// have no room, the figures stand below the names as in any list.
ListScreen {
    id: table
    property real above: 0  // room for what a view puts over the table
    readonly property var head: (screen.head.revision, screen.head.visible ? screen.head.row(0) : null)
    readonly property real endWidth: actionWidth > 0 ? actionWidth + 16 : fullest.opens ? 44 : 0
    readonly property real picturesWidth: (fullest.colour ? 40 : 0) + (fullest.picture ? 84 : 0) + (fullest.tile ? 80 : 0)
                                          + (fullest.icon ? 46 : 0)
    readonly property bool explains: fullest.detail.length > 60  // whole sentences below the names
    readonly property real narrowestName: Math.max(explains ? 300 : 100, Game.widestWord(fullest.text, Theme.labelSize, true))

    /// The first that fits: whole figures beside whole names, with heads in one line or not, ever smaller, then figures of
    /// several words in two lines.
    readonly property var fit: {
        const room = rowWidth - picturesWidth - endWidth - 16 * columnLabels.length - narrowestName
        for (const [size, whole, forNames, wholeHeads] of [[22, true, 100, !explains], [22, true, 100], [20, true, 60], [18, true, 30],
                                                           [20, false, 40], [18, false, 0]]) {
            const widths = widthsAt(size, whole, wholeHeads)
            const spare = room - forNames - sumOf(widths)
            if (spare >= 0) return {size: size, widths: widths.map(width => width + Math.min(40, spare / (2 * widths.length)))}
        }
        return {size: Theme.bodySize, widths: []}
    }

    function widthsAt(size, whole, wholeHeads) {
        return columnLabels.map((label, i) => {
            const value = fullest.figures[i]?.value ?? ""
            const needed = whole ? Game.widthOf(value, size, true) : Game.widestWord(value, size, true)
            const unbroken = wholeHeads || /[\u3040-\u9FFF]/.test(label)  // Chinese and Japanese would break inside a word
            const head = unbroken ? Game.widthOf(label, Theme.labelSize, false) : Game.widestWord(label, Theme.labelSize, false)
            return Math.max(48, head, needed + 4)
        })
    }

    /// From the end of a column to that of the row.
    function widthAfter(column) { return endWidth + sumOf(columnWidths.slice(column + 1).map(width => width + 16)) }

    function sumOf(widths) { return widths.reduce((sum, width) => sum + width, 0) }

    headHeight: bar.y + (bar.visible ? bar.height : 0)
    columnLabels: head ? head.figures.map(figure => figure.label) : []
    columnWidths: fit.widths
    figureSize: fit.size

    FigurePanels {
        id: summary
        x: Theme.margin
        y: table.above + 20
        width: table.rowWidth
        rows: table.screen.summary
        columns: Math.max(1, Math.min(4, rows.count))
    }
    Item {
        id: bar
        x: Theme.margin
        y: summary.visible ? summary.y + summary.height + 12 : table.above
        width: table.rowWidth
        height: Math.max(48, Theme.most(children, child => child.implicitHeight + 8))
        visible: table.columnWidths.length > 0 && table.columnLabels.concat(table.head?.text ?? "").some(words => words !== "")

        Words {
            anchors.left: parent.left
            anchors.verticalCenter: parent.verticalCenter
            width: parent.width - table.widthAfter(-1)
            text: table.head ? table.head.text : ""
            size: Theme.labelSize
            color: Theme.soft
        }
        Repeater {
            model: table.columnWidths.length
            Words {
                required property int index
                anchors.right: bar.right
                anchors.rightMargin: table.widthAfter(index)
                anchors.verticalCenter: bar.verticalCenter
                width: table.columnWidths[index] ?? 0
                text: table.columnLabels[index] ?? ""
                size: Theme.labelSize
                color: Theme.soft
                horizontalAlignment: table.head && table.head.figures[index]?.share >= 0 ? Text.AlignLeft : Theme.flushRight
            }
        }
        Line {
            x: -Theme.margin
            width: parent.width + 2 * Theme.margin
        }
    }
}
