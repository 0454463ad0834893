import QtQuick
import QtQuick.Layouts
import Corvanth

/// Choices in columns. Those beside each other are as high as the highest.
Item {
    id: grid
    property var rows
    property int columns: 2
    property real widthOfOne: 0
    property bool opens: false

    /// The rows with their columns set, before the first item is made.
    function inColumns(rows, columns) {
        if (rows) rows.columns = columns
        return rows
    }

    ListView {
        id: list
        anchors.left: parent.left
        anchors.leftMargin: Theme.margin
        anchors.top: parent.top
        anchors.bottom: parent.bottom
        width: grid.widthOfOne > 0 ? Math.min(grid.widthOfOne, grid.width - 2 * Theme.margin)
                                   : grid.width - 2 * Theme.margin - (handle.visible ? 8 : 0)
        topMargin: Theme.margin
        bottomMargin: Theme.margin
        spacing: Theme.gap
        model: grid.inColumns(grid.rows, grid.columns)
        cacheBuffer: 400
        boundsBehavior: Flickable.StopAtBounds

        delegate: RowLayout {
            id: line
            required property var row
            required property int index
            width: ListView.view.width
            spacing: grid.columns === 2 ? 16 : Theme.gap
            Repeater {
                model: grid.columns
                Choice {
                    required property int index
                    row: line.row[index]
                    visible: true
                    opacity: row ? 1 : 0
                    opens: grid.opens
                    Layout.fillWidth: true
                    Layout.fillHeight: true
                    Layout.preferredWidth: 1
                    onClicked: grid.rows.pick(line.index * grid.columns + index)
                }
            }
        }
        Connections {
            target: grid.rows
            function onToTopChanged() { list.contentY = list.originY - list.topMargin }
            function onToRowChanged() { if (grid.rows.toRow >= 0) list.positionViewAtIndex(grid.rows.toRow / grid.columns, ListView.Contain) }
        }
    }
    ScrollHandle {
        id: handle
        view: list
        anchors.right: parent.right
        anchors.rightMargin: -12
        nameAt: index => grid.rows.row(index * grid.columns)?.text ?? ""
    }
}
