import QtQuick
import Corvanth

/// The side column with the way back, the title and what one can do, and the stage beside it for the view's own content.
Item {
    id: stage
    property var screen
    default property alias content: area.data
    property bool menuRows: false  // options as small rows with lines, in reading order below the title
    readonly property alias area: area

    property real away: 0  // from 1 to 0 while the content of a new screen arrives; the column stays

    anchors.fill: parent

    Rectangle {
        width: Theme.columnWidth
        height: parent.height
        color: Theme.column
        anchors.left: parent.left
    }

    // Back, title, stage, foot: the order of speech and of the Tab key.
    Item {
        id: head
        anchors.left: parent.left
        anchors.leftMargin: Theme.margin
        width: Theme.columnWidth - 2 * Theme.margin
        height: titles.y + titles.height

        IconButton {
            y: 20
            anchors.left: parent.left
            widget: stage.screen.back
        }
        MenuPortrait {
            y: 20
            anchors.right: parent.right
            anchors.rightMargin: 4
            width: 56
            height: 56
            widget: stage.screen.menu
        }
        Column {
            id: titles
            y: 98
            width: parent.width
            spacing: 4
            TextItem {
                width: parent.width
                widget: stage.screen.title
                size: Theme.titleSize
                shrinks: true
                font.bold: true
                Accessible.role: Accessible.Heading
            }
            TextItem {
                width: parent.width
                widget: stage.screen.subtitle
                font.pixelSize: Theme.secondSize
                color: widget && widget.tone > 0 ? Theme.toneColour(widget.tone, Theme.soft) : Theme.soft
            }
        }
    }

    Item {
        id: area
        anchors.left: parent.left
        anchors.leftMargin: Theme.columnWidth + Math.max(0, (parent.width - Theme.columnWidth - Theme.stageLimit) / 2)
        anchors.top: parent.top
        anchors.bottom: parent.bottom
        width: Math.min(parent.width - Theme.columnWidth, Theme.stageLimit)
        opacity: 1 - stage.away
        transform: Translate { x: (Game.mirrored ? -16 : 16) * stage.away }
    }

    CountryOutline {
        readonly property real free: foot.y - head.height - 32
        visible: stage.screen.outline.visible && stage.screen.outline.country > 0 && free >= 120
        country: stage.screen.outline.country
        anchors.horizontalCenter: head.horizontalCenter
        width: head.width - 16
        height: Math.min(260, free)
        y: head.height + 16 + (free - height) / 2
    }

    Flickable {
        id: foot
        anchors.left: head.left
        width: head.width
        height: Math.min(contentHeight, stage.height - head.height - 2 * Theme.margin)
        y: stage.height - Theme.margin - height
        contentHeight: actions.height
        interactive: contentHeight > height
        clip: interactive

        Column {
            id: actions
            width: parent.width
            spacing: 12

            Picture {
                width: 136
                height: 136
                name: stage.screen.leader.visible ? stage.screen.leader.picture : ""
                anchors.left: parent.left
            }
            RelationMeter {
                large: true
                level: stage.screen.relation.visible ? stage.screen.relation.relation : 0
                anchors.left: parent.left
            }
            TextItem {
                width: parent.width
                widget: stage.screen.relation
                font.bold: true
                color: Theme.relationColour(widget.relation)
            }
            Column {
                width: parent.width
                spacing: stage.menuRows ? 0 : 4
                visible: stage.screen.options.visible && stage.screen.options.count > 0
                Repeater {
                    model: stage.screen.options
                    Loader {
                        id: option
                        required property var row
                        required property int index
                        width: parent.width
                        sourceComponent: stage.menuRows ? menuRow : columnOption
                        Component {
                            id: menuRow
                            MenuRow {
                                row: option.row[0]
                                last: option.index === stage.screen.options.count - 1
                                onClicked: stage.screen.options.pick(option.index)
                            }
                        }
                        Component {
                            id: columnOption
                            ColumnOption {
                                row: option.row[0]
                                onClicked: stage.screen.options.pick(option.index)
                            }
                        }
                    }
                }
            }
            Row {
                spacing: 12
                visible: stage.screen.pageBack.visible || stage.screen.pageForward.visible || stage.screen.reloadList.visible
                IconButton { widget: stage.screen.pageBack }
                TextItem {
                    widget: stage.screen.page
                    font.pixelSize: Theme.secondSize
                    anchors.verticalCenter: parent.verticalCenter
                }
                IconButton { widget: stage.screen.pageForward }
                IconButton { widget: stage.screen.reloadList }
            }
            ButtonItem {
                width: parent.width
                widget: stage.screen.second
                centred: false
            }
            ButtonItem {
                width: parent.width
                implicitHeight: 80
                widget: stage.screen.main
            }
        }
    }
}
