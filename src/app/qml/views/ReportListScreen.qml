import QtQuick
import Corvanth

/// A report with what it is about beside its clip, and below that a list or answers to choose from.
ReportScreen {
    id: view
    sided: true

    Page {
        id: above
        anchors.right: parent.right
        width: view.sideWidth + 2 * Theme.margin
        height: Math.min(contentHeight, view.screen.rows.count > 0 ? parent.height / 2 : parent.height)
        rows: view.screen.answers
        padding: 12
        spacing: Theme.gap
        Repeater {
            model: view.screen.subject
            ListRow {
                required property var model
                width: view.sideWidth
                row: model.row[0]
                rows: view.screen.subject
                stop: Game.speaking
            }
        }
        Repeater {
            model: view.screen.answers
            Choice {
                required property var model
                required property int index
                width: view.sideWidth
                row: model.row[0]
                opens: true
                onClicked: view.screen.answers.pick(index)
            }
        }
    }
    Rows {
        id: list
        anchors.left: above.left
        anchors.right: above.right
        anchors.top: above.bottom
        anchors.bottom: parent.bottom
        topMargin: 8  // for the ring of the keyboard
        bottomMargin: 8
        visible: view.screen.rows.count > 0
        clip: true
        model: view.changing ? null : view.screen.rows
        delegate: Item {
            id: place
            required property int index
            required property var row
            width: list.width
            height: line.implicitHeight
            ListRow {
                id: line
                x: Theme.margin
                width: view.sideWidth
                row: place.row[0]
                rows: list.model
                number: place.index
                columnWidths: figures.length > 0 ? [Math.min(168, width / 3)] : []
            }
        }
    }
    ScrollHandle {
        view: list
        nameAt: index => view.screen.rows.row(index)?.text ?? ""
    }
}
