import QtQuick
import Corvanth

/// Rows over the full height.
Stage {
    id: view
    property var columnWidths: []
    property var columnLabels: []
    property int figureSize: Theme.bodySize
    property real headHeight: 0

    ListView {
        id: list
        anchors.fill: parent
        anchors.leftMargin: Theme.margin
        anchors.rightMargin: Theme.margin
        anchors.topMargin: view.headHeight
        topMargin: 4
        bottomMargin: 8
        clip: view.headHeight > 0
        model: view.screen.rows
        cacheBuffer: 400
        boundsBehavior: Flickable.StopAtBounds
        delegate: ListRow {
            required property int index
            required property var model
            width: ListView.view.width
            row: model.row[0]
            columnWidths: view.columnWidths
            columnLabels: view.columnLabels
            figureSize: view.figureSize
            last: index === ListView.view.count - 1
            onClicked: view.screen.rows.pick(index)
            onActed: view.screen.rows.act(index)
            onPicturePicked: view.screen.rows.pickPicture(index)
            onTilePicked: view.screen.rows.pickTile(index)
        }
        Connections {
            target: view.screen.rows
            function onToTopChanged() { list.contentY = list.originY - list.topMargin }
            function onToRowChanged() { if (view.screen.rows.toRow >= 0) list.positionViewAtIndex(view.screen.rows.toRow, ListView.Contain) }
        }
    }
    ScrollHandle {
        view: list
        anchors.right: parent.right
        anchors.rightMargin: -12
        nameAt: index => view.screen.rows.row(index)?.text ?? ""
    }
    Column {
        anchors.centerIn: parent
        width: Math.min(560, parent.width - 2 * Theme.margin)
        spacing: 20
        visible: view.screen.rows.count === 0
        Clip {
            anchors.horizontalCenter: parent.horizontalCenter
            width: 256
            name: view.screen.emptyClip.visible ? view.screen.emptyClip.picture : ""
        }
        TextItem {
            width: parent.width
            widget: view.screen.empty
            horizontalAlignment: Text.AlignHCenter
            font.pixelSize: Theme.headingSize
            font.bold: true
        }
    }
}
