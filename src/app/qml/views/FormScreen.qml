import QtQuick
import QtQuick.Layouts
import Corvanth

/// Large cards for the main choices, rows that open menus in two columns, fields, switches, and stocks below.
Stage {
    id: view

    Flickable {
        anchors.fill: parent
        contentHeight: content.height + 2 * Theme.margin
        boundsBehavior: Flickable.StopAtBounds

        Column {
            id: content
            x: Theme.margin
            y: Theme.margin
            width: parent.width - 2 * Theme.margin
            spacing: 16

            RowLayout {
                width: parent.width
                spacing: 16
                visible: view.screen.cards.count > 0
                Repeater {
                    model: view.screen.cards
                    PickCard {
                        required property var model
                        required property int index
                        row: model.row[0]
                        tall: view.screen.cards.count > 2
                        Layout.fillWidth: true
                        Layout.fillHeight: true
                        Layout.preferredWidth: 1
                        onClicked: view.screen.cards.pick(index)
                    }
                }
            }
            Column {
                width: Math.min(parent.width, 760)
                spacing: 16
                visible: view.screen.fields.length > 0
                Repeater {
                    model: view.screen.fields
                    FieldItem {
                        required property var modelData
                        width: parent.width
                        widget: modelData
                    }
                }
            }
            Surface {
                width: Math.min(parent.width, 760)
                height: switches.height
                visible: view.screen.switches.length > 0
                Column {
                    id: switches
                    x: 20
                    width: parent.width - 40
                    Repeater {
                        model: view.screen.switches
                        SwitchItem {
                            required property var modelData
                            width: parent.width
                            widget: modelData
                        }
                    }
                }
            }
            GridLayout {
                width: parent.width
                columns: 2
                columnSpacing: 16
                rowSpacing: Theme.gap
                visible: view.screen.rows.count > 0
                Repeater {
                    model: view.screen.rows
                    Choice {
                        required property var model
                        required property int index
                        row: model.row[0]
                        opens: true
                        Layout.fillWidth: true
                        Layout.fillHeight: true
                        Layout.preferredWidth: 1
                        onClicked: view.screen.rows.pick(index)
                    }
                }
            }
            TextItem {
                width: parent.width
                widget: view.screen.panelsTitle
                font.pixelSize: Theme.headingSize
                font.bold: true
            }
            Grid {
                id: panels
                width: parent.width
                columns: Theme.narrow ? 3 : Theme.wide ? 5 : 4
                spacing: Theme.gap
                visible: view.screen.panels.count > 0
                Repeater {
                    model: view.screen.panels
                    FigurePanel {
                        required property var model
                        row: model.row[0]
                        width: (panels.width - Theme.gap * (panels.columns - 1)) / panels.columns
                    }
                }
            }
        }
    }
}
