import QtQuick
import Corvanth

/// A list with a head that stays on top while the rows scroll, and perhaps some figures above it.
ListScreen {
    id: table
    readonly property var head: (screen.head.revision, screen.head.visible ? screen.head.row(0) : null)
    readonly property var labels: head ? head.figures.map(figure => figure.label) : []

    property real above: 0  // room for what a view puts over the table

    headHeight: above + summary.height + (bar.visible ? bar.height : 0)
    columnLabels: labels
    figureSize: {
        let size = Theme.bodySize
        while (size > 18 && sumOf(widthsAt(size, values)) > free) --size
        return size
    }
    columnWidths: {
        let widths = widthsAt(figureSize, values)
        if (sumOf(widths) > free) widths = widthsAt(figureSize, words)  // of several words each stands in a line
        const sum = sumOf(widths)
        return sum > free ? widths.map(width => width * free / sum)
                          : widths.map(width => width + Math.min(40, (free - sum) / (2 * widths.length)))
    }

    readonly property var values: (screen.rows.revision, screen.rows.longestFigures(false))
    readonly property var words: (screen.rows.revision, screen.rows.longestFigures(true))
    readonly property real free: Math.max(300, area.width - 270 - 16 * labels.length)  // the rest is for pictures and names

    function widthsAt(size, longest) {
        return labels.map((label, i) => {
            const heading = Math.max(...label.split(" ").map(word => labelSize.advanceWidth(word)))
            const value = valueSize.advanceWidth(longest[i] ?? "") * size / Theme.bodySize
            return Math.ceil(Math.max(56, heading, value)) + 4
        })
    }

    /// From the end of a column to that of the row.
    function widthAfter(column) {
        return (head && head.action !== "" ? 136 : 0) + sumOf(columnWidths.slice(column + 1).map(width => width + 16))
    }

    function sumOf(widths) { return widths.reduce((sum, width) => sum + width, 0) }

    FontMetrics {
        id: valueSize
        font.family: Game.fontFamily
        font.pixelSize: Theme.bodySize
        font.bold: true
    }
    FontMetrics {
        id: labelSize
        font.family: Game.fontFamily
        font.pixelSize: Theme.labelSize
    }
    Grid {
        id: summary
        y: table.above
        readonly property var panels: table.screen.summary
        readonly property real tallest: Math.max(0, ...Array.from(children, panel => panel.implicitHeight))
        anchors.left: parent.left
        anchors.leftMargin: Theme.margin
        width: parent.width - 2 * Theme.margin
        topPadding: panels.count > 0 ? 20 : 0
        bottomPadding: panels.count > 0 ? 12 : 0
        columns: Math.max(1, panels.count)
        spacing: Theme.gap
        Repeater {
            model: summary.panels
            FigurePanel {
                required property var model
                row: model.row[0]
                width: (summary.width - (summary.columns - 1) * summary.spacing) / summary.columns
                height: summary.tallest
            }
        }
    }
    Item {
        id: bar
        anchors.left: parent.left
        anchors.right: parent.right
        anchors.leftMargin: Theme.margin
        anchors.rightMargin: Theme.margin
        y: table.above + summary.height
        height: Math.max(48, ...Array.from(children, child => child.implicitHeight + 8))
        visible: table.head !== null && [table.head.text, ...table.labels].some(words => words !== "")

        Words {
            anchors.left: parent.left
            anchors.verticalCenter: parent.verticalCenter
            text: table.head ? table.head.text : ""
            font.pixelSize: Theme.labelSize
            color: Theme.soft
        }
        Repeater {
            model: table.labels.length
            Words {
                required property int index
                anchors.right: parent.right
                anchors.rightMargin: table.widthAfter(index)
                anchors.verticalCenter: parent.verticalCenter
                width: table.columnWidths[index]
                text: table.labels[index] ?? ""
                font.pixelSize: Theme.labelSize
                color: Theme.soft
                horizontalAlignment: table.head && table.head.figures[index]?.share >= 0 ? Text.AlignLeft : Text.AlignRight
                maximumLineCount: 2
            }
        }
        Rectangle {
            anchors.bottom: parent.bottom
            x: -Theme.margin
            width: parent.width + 2 * Theme.margin
            height: 1
            color: Theme.line
        }
    }
}
