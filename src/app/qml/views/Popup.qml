import QtQuick
import Corvanth

/// A question, a notice or a short input over the screen that was there before.
Item {
    id: view
    property var screen
    readonly property bool asks: true
    property real away: 0  // from 1 to 0 while it arrives

    readonly property int padding: 36
    readonly property string picture: screen.picture.visible ? screen.picture.picture : ""
    /// With many words the picture makes room for them, beside the title.
    readonly property bool crowded: page.contentHeight + 390 > height - 2 * Theme.margin
    readonly property bool pictureAbove: picture !== "" && !crowded

    anchors.fill: parent

    Rectangle {
        anchors.fill: parent
        color: Theme.behindPopup
        opacity: 1 - view.away
    }
    Item {
        anchors.fill: parent
        opacity: 1 - view.away
        scale: 1 - 0.04 * view.away

        Shadow { of: card }
        Surface {
            id: card
            anchors.centerIn: parent
            width: Math.min(680, parent.width - 2 * Theme.margin)
            height: page.y + page.height + 12 + buttons.height + view.padding
            radius: 24

            IconButton {
                anchors.right: parent.right
                anchors.rightMargin: 24
                y: 28
                widget: view.screen.back
                surface: false
            }
            Picture {
                anchors.left: head.left
                y: view.padding
                name: view.pictureAbove ? view.picture : ""
                width: flag ? 160 : 120
                height: 120
            }
            Row {
                id: head
                x: view.padding
                y: view.padding + (view.pictureAbove ? 136 : 0)
                width: card.width - 2 * view.padding
                spacing: 16
                Picture {
                    id: small
                    name: view.crowded ? view.picture : ""
                    width: flag ? 85 : 64
                    height: 64
                }
                Icon {
                    id: sign
                    name: view.screen.title.tone === Theme.cautionTone ? "alert-circle" : ""
                    width: 40
                    colour: Theme.caution
                }
                Reading {
                    width: head.width - (view.pictureAbove ? 0 : 56) - (small.visible ? small.width + 16 : 0) - (sign.visible ? 56 : 0)
                    height: Math.max(implicitHeight, small.visible ? 64 : 40)
                    verticalAlignment: Text.AlignVCenter
                    text: view.screen.title.text
                    spoken: view.screen.title.spoken
                    size: Theme.headlineSize
                    bold: true
                    shrinks: true
                    Accessible.role: Accessible.Heading
                }
            }
            Page {
                id: page
                y: head.y + head.height + 8
                width: card.width
                height: Math.min(contentHeight, view.height - 2 * Theme.margin - y - 12 - buttons.height - view.padding)
                rows: view.screen.rows
                margin: view.padding
                padding: 8
                spacing: 16
                TextItem {
                    width: parent.width
                    widget: view.screen.message
                    lineHeight: 1.1
                }
                Column {
                    width: parent.width
                    visible: view.screen.rows.visible && view.screen.rows.count > 0
                    Repeater {
                        model: view.screen.rows
                        ListRow {
                            required property var model
                            required property int index
                            width: card.width - 2 * view.padding
                            row: model.row[0]
                            rows: view.screen.rows
                            number: index
                            stop: answers || Game.speaking
                        }
                    }
                }
                Fields {
                    width: parent.width
                    widgets: view.screen.fields
                    first: true
                    onConfirmed: yes.use()
                }
            }
            Columns {
                id: buttons
                mirrored: Game.mirrored
                x: view.padding
                y: page.y + page.height + 12
                width: head.width
                ButtonItem {
                    widget: view.screen.no
                    claim: 1  // Yes has more, unless it destroys something
                    least: 72
                }
                ButtonItem {
                    id: yes
                    widget: view.screen.yes
                    least: 72
                }
            }
        }
    }
}
