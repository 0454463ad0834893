import QtQuick
import QtQuick.Layouts
import Corvanth

/// A question, a notice or a short input over the screen that was there before.
Item {
    id: view
    property var screen

    /// With many words the picture makes room for them, beside the title.
    readonly property bool crowded: words.height + 400 > height - 2 * Theme.margin

    anchors.fill: parent

    Rectangle {
        anchors.fill: parent
        color: Theme.behindPopup
        MouseArea { anchors.fill: parent }  // what is behind does not answer
    }
    Shadow {
        anchors.fill: card
        radius: 24
    }
    Surface {
        id: card
        anchors.centerIn: parent
        width: Math.min(680, parent.width - 2 * Theme.margin)
        height: Math.min(parent.height - 2 * Theme.margin, content.implicitHeight + 72)
        radius: 24

        ColumnLayout {
            id: content
            anchors.fill: parent
            anchors.margins: 36
            spacing: 16

            Picture {
                name: view.screen.picture.visible && !view.crowded ? view.screen.picture.picture : ""
                Layout.preferredHeight: 120
                Layout.preferredWidth: flag ? 160 : 120
            }
            RowLayout {
                spacing: 16
                Layout.fillHeight: false
                Picture {
                    name: view.screen.picture.visible && view.crowded ? view.screen.picture.picture : ""
                    Layout.preferredHeight: 64
                    Layout.preferredWidth: flag ? 85 : 64
                }
                Icon {
                    name: view.screen.title.tone === 5 ? "alert-circle" : ""
                    Layout.preferredWidth: 40
                    Layout.preferredHeight: 40
                    width: 40
                    colour: Theme.caution
                }
                Words {
                    text: view.screen.title.text
                    font.pixelSize: Theme.headlineSize
                    font.bold: true
                    Layout.fillWidth: true
                    Accessible.role: Accessible.Heading
                    Accessible.name: text
                }
                IconButton {
                    widget: view.screen.back
                    surface: false
                    Layout.topMargin: -8
                    Layout.bottomMargin: -8
                    Layout.rightMargin: -12
                    Layout.alignment: Qt.AlignTop
                }
            }
            Item {
                Layout.fillWidth: true
                Layout.fillHeight: true
                Layout.preferredHeight: Math.ceil(words.height)
                Flickable {
                    id: page
                    anchors.fill: parent
                    contentHeight: words.height
                    interactive: contentHeight > height
                    clip: interactive
                    boundsBehavior: Flickable.StopAtBounds
                    Column {
                        id: words
                        width: parent.width
                        spacing: 16
                        TextItem {
                            width: parent.width
                            widget: view.screen.message
                            lineHeight: 1.1
                        }
                        Column {
                            width: parent.width
                            visible: view.screen.rows.count > 0
                            Repeater {
                                model: view.screen.rows
                                ListRow {
                                    required property var model
                                    required property int index
                                    width: parent.width
                                    row: model.row[0]
                                    last: index === view.screen.rows.count - 1
                                    onClicked: view.screen.rows.pick(index)
                                    onActed: view.screen.rows.act(index)
                                }
                            }
                        }
                        Repeater {
                            model: view.screen.fields
                            FieldItem {
                                required property var modelData
                                width: parent.width
                                widget: modelData
                            }
                        }
                    }
                    Connections {
                        target: view.screen.rows
                        function onToTopChanged() { page.contentY = 0 }
                    }
                }
                ScrollHandle {
                    view: page
                    anchors.right: parent.right
                    anchors.rightMargin: -42
                    nameAt: () => ""
                }
            }
            RowLayout {
                spacing: 16
                Layout.fillHeight: false
                Layout.topMargin: 4
                ButtonItem {
                    widget: view.screen.no
                    implicitHeight: 72
                    Layout.fillWidth: true
                    Layout.fillHeight: true
                    Layout.preferredWidth: 1
                }
                ButtonItem {
                    widget: view.screen.yes
                    implicitHeight: 72
                    Layout.fillWidth: true
                    Layout.fillHeight: true
                    Layout.preferredWidth: 1
                }
            }
        }
    }
}
