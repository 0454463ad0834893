import QtQuick
import Corvanth

/// Rows over the full height.
Stage {
    id: view
    property var columnWidths: []
    property var columnLabels: []
    property int figureSize: Theme.bodySize
    property real headHeight: 0

    readonly property real rowWidth: area.width - 2 * Theme.margin
    readonly property var fullest: (screen.rows.revision, screen.rows.fullest())
    readonly property real actionWidth: fullest.action === "" ? 0 : Theme.actionWidth(fullest.action)

    Rows {
        id: list
        anchors.fill: parent
        anchors.topMargin: view.headHeight
        topMargin: 8
        bottomMargin: 8
        clip: view.headHeight > 0
        model: view.changing ? null : view.screen.rows
        delegate: Item {
            id: place
            required property int index
            required property var row
            width: list.width
            height: line.implicitHeight
            z: line.activeFocus ? 1 : 0  // the ring lies over the chosen row below
            ListRow {
                id: line
                x: Theme.margin
                width: view.rowWidth
                row: place.row[0]
                rows: list.model
                number: place.index
                columnWidths: view.columnWidths
                columnLabels: view.columnLabels
                figureSize: view.figureSize
                actionWidth: view.actionWidth
                endWidth: table || row?.light || row?.relationText ? view.actionWidth || (view.fullest.opens ? 28 : 0) : 0
            }
        }
    }
    ScrollHandle {
        view: list
        nameAt: index => view.screen.rows.row(index)?.text ?? ""
    }
    Column {
        anchors.centerIn: parent
        anchors.verticalCenterOffset: view.headHeight / 2
        width: Math.min(560, view.rowWidth)
        spacing: 20
        visible: view.screen.rows.count === 0
        Clip {
            anchors.horizontalCenter: parent.horizontalCenter
            width: 256
            name: view.screen.emptyClip.visible && parent.visible ? view.screen.emptyClip.picture : ""
        }
        TextItem {
            width: parent.width
            widget: view.screen.empty
            horizontalAlignment: Text.AlignHCenter
            size: Theme.headingSize
            bold: true
        }
    }
}
