import QtQuick
import Corvanth

/// The handle of a long list in its margin. Dragging it jumps, and shows the name of the first row beside it.
Item {
    id: handle
    required property var view
    property var nameAt: null  // function: the name of the row at an index of the view
    property real margin: Theme.margin  // that it stands in
    readonly property real first: view.originY - view.topMargin
    readonly property real length: view.topMargin + view.contentHeight + view.bottomMargin
    readonly property real share: view.height / Math.max(1, length)
    readonly property real travel: height - bar.height

    anchors.top: view.top
    anchors.bottom: view.bottom
    anchors.right: view.right
    anchors.rightMargin: (margin - width) / 2
    anchors.topMargin: 12
    anchors.bottomMargin: 12
    width: 48
    visible: view.visible && length > view.height + 1

    Rounded {
        anchors.horizontalCenter: parent.horizontalCenter
        width: 8
        height: parent.height
        radius: 4
        color: Theme.column
    }
    Rounded {
        id: bar
        anchors.horizontalCenter: parent.horizontalCenter
        width: 8
        height: Math.max(48, handle.height * handle.share)
        radius: 4
        color: area.pressed ? Theme.text : Theme.faint
        y: handle.travel * Math.max(0, Math.min(1, (handle.view.contentY - handle.first) / Math.max(1, handle.length - handle.view.height)))
    }
    Surface {
        readonly property int at: area.pressed && handle.nameAt ? Math.max(0, handle.view.indexAt(10, handle.view.contentY + 40)) : 0
        visible: area.pressed && name.text !== ""
        color: Theme.lift
        width: name.width + 40
        height: 56
        x: Game.mirrored ? parent.width : -width
        y: bar.y + bar.height / 2 - height / 2
        Words {
            id: name
            anchors.centerIn: parent
            text: area.pressed && handle.nameAt ? handle.nameAt(parent.at) : ""
        }
    }
    MouseArea {
        id: area
        anchors.fill: parent
        anchors.leftMargin: (parent.width - handle.margin) / 2  // what the rows hold is not covered
        preventStealing: true
        function jump(y) {
            const along = Math.max(0, Math.min(1, (y - bar.height / 2) / handle.travel))
            handle.view.contentY = handle.first + along * (handle.length - handle.view.height)
        }
        onPressed: mouse => jump(mouse.y)
        onPositionChanged: mouse => jump(mouse.y)
    }
}
