import QtQuick
import Corvanth

/// Large cards for the main choices, fields, switches, rows that open menus in two columns, and stocks below.
Stage {
    id: view
    readonly property Item stocks: below  // for the screen reader

    Page {
        anchors.fill: parent
        rows: view.screen.rows
        spacing: 16

        Columns {
            mirrored: Game.mirrored
            width: parent.width
            visible: view.screen.cards.visible && view.screen.cards.count > 0
            Repeater {
                model: view.screen.cards
                PickCard {
                    required property var model
                    required property int index
                    row: model.row[0]
                    tall: view.screen.cards.count > 2
                    onClicked: view.screen.cards.pick(index)
                }
            }
        }
        Fields {
            width: parent.width
            widgets: view.screen.fields
            onConfirmed: view.confirm()
        }
        Surface {
            width: parent.width
            height: switches.height
            visible: view.screen.switches.length > 0
            Column {
                id: switches
                width: parent.width
                Repeater {
                    model: view.screen.switches
                    SwitchItem {
                        required property var modelData
                        required property int index
                        width: switches.width
                        widget: modelData
                        last: index === view.screen.switches.length - 1
                    }
                }
            }
        }
        FormRows {
            width: parent.width
            rows: view.screen.rows
            columns: 2
        }
        Column {
            id: below
            width: parent.width
            spacing: 16
            TextItem {
                width: parent.width
                widget: view.screen.panelsTitle
                size: Theme.headingSize
                bold: true
            }
            FigurePanels {
                width: parent.width
                rows: view.screen.panels
                columns: Theme.narrow ? 3 : Theme.wide ? 5 : 4
            }
        }
    }
}
