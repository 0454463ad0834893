import QtQuick
import Corvanth

/// The side column with the way back, the title and what one can do, and the stage beside it for the view's own content.
Item {
    id: stage
    property var screen
    property bool changing: false  // it is getting another screen: lists make their rows once all else is settled
    default property alias content: area.data
    property bool menuRows: false  // options as small rows with lines, in reading order below the title
    readonly property alias area: area

    property real away: 0  // from 1 to 0 while the content of a new screen arrives; the column stays

    /// What the main button does, for the Enter of a form.
    function confirm() { if (main.look === Theme.mainLook) main.use() }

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
                bold: true
                Accessible.role: Accessible.Heading
            }
            TextItem {
                width: parent.width
                widget: stage.screen.subtitle
                size: Theme.secondSize
                oneLine: true
                plain: Theme.soft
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
        readonly property real free: middle.y - head.height - 24
        visible: stage.screen.outline.visible && stage.screen.outline.country > 0 && free >= 120
        country: stage.screen.outline.country
        anchors.horizontalCenter: head.horizontalCenter
        width: head.width - 16
        height: Math.min(260, free)
        y: head.height + 16 + (free - height) / 2
    }

    // What is in between scrolls when it must; the buttons at the foot are always in sight.
    Page {
        id: middle
        readonly property real room: foot.y - head.height - 12
        anchors.left: parent.left
        width: Theme.columnWidth
        height: Math.min(contentHeight, room)
        y: foot.y - height - (foot.height > 0 ? 4 : -8)
        rows: stage.screen.options
        padding: 8
        spacing: 12

        Picture {
            readonly property real free: middle.room - 40 - (meter.visible ? 36 : 0) - (relation.visible ? relation.height : 0)
                                         - (options.visible ? options.height + 12 : 0)
            anchors.left: parent.left
            width: free >= 136 ? 136 : 88
            height: width
            name: stage.screen.leader.visible && free >= 88 ? stage.screen.leader.picture : ""
        }
        RelationMeter {
            id: meter
            large: true
            level: stage.screen.relation.visible ? stage.screen.relation.relation : 0
            anchors.left: parent.left
        }
        TextItem {
            id: relation
            width: parent.width
            widget: stage.screen.relation
            bold: true
            shrinks: true
            color: Theme.relationColour(widget.relation)
        }
        Column {
            id: options
            width: parent.width
            spacing: stage.menuRows ? 0 : 4
            visible: stage.screen.options.visible && stage.screen.options.count > 0
            Repeater {
                model: stage.screen.options
                delegate: stage.menuRows ? menuRow : columnOption
            }
        }
    }
    Component {
        id: menuRow
        MenuRow {
            required property var model
            required property int index
            width: options.width
            row: model.row[0]
            last: index === stage.screen.options.count - 1
            onClicked: stage.screen.options.pick(index)
        }
    }
    Component {
        id: columnOption
        ColumnOption {
            required property var model
            required property int index
            width: options.width
            row: model.row[0]
            onClicked: stage.screen.options.pick(index)
        }
    }

    Item {
        id: foot
        anchors.left: head.left
        width: head.width
        height: buttons.visibleChildren.length > 0 ? buttons.height : 0
        y: stage.height - Theme.margin - height

        Column {
            id: buttons
            width: parent.width
            spacing: 12
            Flow {
                width: parent.width
                spacing: 8
                visible: stage.screen.pageBack.visible || stage.screen.pageForward.visible || stage.screen.reloadList.visible
                IconButton { widget: stage.screen.pageBack }
                TextItem {
                    height: 56
                    verticalAlignment: Text.AlignVCenter
                    widget: stage.screen.page
                    size: Theme.secondSize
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
                id: main
                width: parent.width
                least: 80
                widget: stage.screen.main
            }
        }
    }
}
