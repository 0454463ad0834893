import QtQuick
import Corvanth

/// Large choices on top, then a card for each alliance or group: what it is, its settings, and its flags in rows of ten.
Stage {
    id: view

    component Flags: Grid {
        id: grid
        property var rows
        signal lastGoes()
        width: parent.width
        columns: 10
        visible: rows?.count > 0
        Repeater {
            model: grid.rows
            Touch {
                id: member
                required property var model
                required property int index
                readonly property var row: model.row[0]
                width: Math.min(76, grid.width / grid.columns)
                height: 58
                answers: row ? row.opens : false
                stop: answers  // the card has said their names already
                name: row ? row.spoken : ""
                onClicked: {
                    if (index === grid.rows.count - 1) grid.lastGoes()
                    grid.rows.pick(index)
                }
                Picture {
                    anchors.centerIn: parent
                    width: 56
                    height: 42
                    name: member.row ? member.row.picture : ""
                    opacity: member.pressed ? 0.5 : 1
                }
            }
        }
    }

    Page {
        anchors.fill: parent
        rows: view.screen.choices
        keepsPlace: true  // back from the picker or a menu, the card that was worked on is still in view
        spacing: 16

        FormRows {
            width: parent.width
            rows: view.screen.choices
        }
        TextItem {
            width: parent.width
            widget: view.screen.heading
            size: Theme.headingSize
            bold: true
        }
        TextItem {
            width: parent.width
            widget: view.screen.explanation
            size: Theme.secondSize
            plain: Theme.soft
        }
        Repeater {
            model: view.screen.cards
            Surface {
                id: card
                required property var model
                required property int index
                readonly property var row: model.row[0] ?? {text: "", detail: "", action: "", actionPossible: false}
                width: view.area.width - 2 * Theme.margin
                height: inside.height + 32
                radius: 18
                raised: false
                color: Theme.well

                Column {
                    id: inside
                    x: 20
                    y: 16
                    width: parent.width - 40
                    spacing: Theme.gap

                    Reading {
                        width: parent.width
                        text: card.row.text
                        size: Theme.headingSize
                        bold: true
                        Accessible.role: Accessible.Heading
                    }
                    FormRows {
                        width: parent.width
                        rows: view.screen["settings" + card.index]
                    }
                    Row {
                        spacing: 16
                        Reading {
                            width: inside.width - (add.visible ? add.width + 16 : 0)
                            anchors.verticalCenter: parent.verticalCenter
                            text: card.row.detail
                            size: Theme.secondSize
                            color: Theme.soft
                        }
                        PlainButton {
                            id: add
                            width: 260
                            visible: text !== ""
                            text: card.row.action
                            name: Theme.listed([text, card.row.text])
                            icon: "plus"
                            possible: card.row.actionPossible
                            onClicked: view.screen.cards.act(card.index)
                        }
                    }
                    Flags {
                        rows: view.screen["flags" + card.index]
                        onLastGoes: add.forceActiveFocus()  // the keyboard stays in this card
                    }
                }
            }
        }
    }
}
