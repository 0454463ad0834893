import QtQuick
import Corvanth

/// How a drone's flight ended, above the table of what it saw.
TableScreen {
    id: view

    above: flight.height + Theme.margin + 8

    Row {
        id: flight
        x: Theme.margin
        y: Theme.margin
        width: parent.width - 2 * Theme.margin
        spacing: Theme.margin

        Clip {
            id: clip
            width: view.screen.rows.visible ? 168 : Theme.windowWidth < 1200 ? 248 : 336
            name: view.screen.clip.picture
        }
        Column {
            width: flight.width - clip.width - flight.spacing
            spacing: 12
            Row {
                anchors.left: parent.left
                spacing: 14
                Picture {
                    width: 72
                    height: 54
                    name: view.screen.flag.picture
                }
                TextItem {
                    width: parent.parent.width - 86
                    anchors.verticalCenter: parent.verticalCenter
                    widget: view.screen.country
                    size: Theme.headingSize
                    bold: true
                    shrinks: true
                }
            }
            TextItem {
                width: parent.width
                widget: view.screen.headline
                size: Theme.headlineSize
                bold: true
                shrinks: true
            }
            TextItem {
                width: parent.width
                widget: view.screen.story
                plain: Theme.soft
            }
        }
    }
}
