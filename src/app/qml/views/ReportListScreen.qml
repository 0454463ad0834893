import QtQuick
import Corvanth

/// A report with what it is about beside its clip, and below that a list or answers to choose from.
ReportScreen {
    id: view
    sided: true

    Column {
        id: above
        anchors.right: parent.right
        anchors.rightMargin: Theme.margin
        y: 12
        width: view.sideWidth
        spacing: Theme.gap
        Repeater {
            model: view.screen.subject
            ListRow {
                required property var model
                width: above.width
                row: model.row[0]
            }
        }
        Repeater {
            model: view.screen.answers
            Choice {
                required property var model
                required property int index
                width: above.width
                row: model.row[0]
                opens: true
                onClicked: view.screen.answers.pick(index)
            }
        }
    }
    ListView {
        id: list
        anchors.left: above.left
        anchors.right: above.right
        anchors.top: above.bottom
        anchors.bottom: parent.bottom
        bottomMargin: 8
        clip: true
        model: view.screen.rows
        boundsBehavior: Flickable.StopAtBounds
        delegate: ListRow {
            required property int index
            required property var model
            width: ListView.view.width
            row: model.row[0]
            columnWidths: row && row.figures.length > 0 ? [168] : []
            last: index === ListView.view.count - 1
        }
        Connections {
            target: view.screen.rows
            function onToTopChanged() { list.contentY = list.originY }
        }
    }
    ScrollHandle {
        view: list
        anchors.right: parent.right
        anchors.rightMargin: -12
        nameAt: index => view.screen.rows.row(index)?.text ?? ""
    }
}
