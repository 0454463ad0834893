import QtQuick
import Corvanth

/// Things below each other that scroll when they are too many, with a handle in the margin.
Item {
    id: page
    default property alias content: column.data
    property var rows  // it begins at the top when these do
    property bool keepsPlace: false  // until it gets other rows
    property alias spacing: column.spacing
    property real margin: Theme.margin  // at the sides
    property real padding: Theme.margin  // above and below
    property real widest: 10000
    readonly property real contentHeight: column.height + 2 * padding

    onRowsChanged: scroller.contentY = 0

    Flickable {
        id: scroller
        anchors.fill: parent
        contentHeight: page.contentHeight
        interactive: contentHeight > height + 1
        clip: interactive
        boundsBehavior: Flickable.StopAtBounds

        Column {
            id: column
            x: Theme.fromStart(page.margin, width, page.width)
            y: page.padding
            width: Math.min(page.widest, page.width - 2 * page.margin)
        }
    }
    ScrollHandle {
        view: scroller
        margin: page.margin
    }
    Connections {
        target: page.rows ?? null
        enabled: !page.keepsPlace
        function onToTopChanged() { scroller.contentY = 0 }
    }
}
