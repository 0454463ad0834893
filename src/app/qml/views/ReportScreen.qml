import QtQuick
import Corvanth

/// What came of something: a clip with its headline, and both sides with what they lost.
Stage {
    id: view
    readonly property real clipWidth: Theme.windowWidth < 1200 ? 248 : 336
    readonly property bool bars: Theme.windowWidth >= 1200
    readonly property var losses: screen.losses
    readonly property var sides: screen.sides
    readonly property real sideWidth: area.width - clipWidth - 2 * Theme.margin - 32
    property bool sided: losses.count > 0 || sides.count > 0
    readonly property real most: {
        losses.revision
        let most = 1
        for (let i = 0; i < losses.count; ++i) for (const figure of losses.row(i).figures) most = Math.max(most, figure.share)
        return most
    }

    Flickable {
        anchors.left: parent.left
        anchors.top: parent.top
        anchors.bottom: parent.bottom
        anchors.leftMargin: Theme.margin
        width: view.sided ? view.clipWidth : Math.min(760, parent.width - 2 * Theme.margin)
        contentHeight: story.height + 2 * Theme.margin
        boundsBehavior: Flickable.StopAtBounds

        Column {
            id: story
            y: Theme.margin
            width: parent.width
            spacing: 12
            Clip {
                anchors.left: parent.left
                width: view.clipWidth
                name: view.screen.clip.visible ? view.screen.clip.picture : ""
            }
            TextItem {
                width: parent.width
                topPadding: 8
                widget: view.screen.headline
                font.pixelSize: Theme.headlineSize
                font.bold: true
            }
            TextItem {
                width: parent.width
                widget: view.screen.story
                font.pixelSize: view.sided ? Theme.secondSize : Theme.bodySize
                color: widget && widget.tone > 0 ? Theme.toneColour(widget.tone, Theme.soft) : Theme.soft
            }
        }
    }
    Flickable {
        id: both
        visible: view.sided
        anchors.right: parent.right
        anchors.top: parent.top
        anchors.bottom: parent.bottom
        anchors.rightMargin: Theme.margin
        width: view.sideWidth
        contentHeight: table.height + 2 * Theme.margin
        boundsBehavior: Flickable.StopAtBounds

        Column {
            id: table
            y: Theme.margin
            width: parent.width

            Item {
                width: parent.width
                height: view.sides.count > 0 ? 28 + Math.max(...Array.from(children, side => side.height)) : 0
                Repeater {
                    model: view.sides
                    Item {
                        id: side
                        required property var row
                        required property int index
                        readonly property var entry: row[0]
                        readonly property bool second: index === 1
                        width: view.sides.count > 1 ? parent.width / 2 - 8 : parent.width
                        height: Math.max(56, names.implicitHeight)
                        anchors.left: second ? undefined : parent.left
                        anchors.right: second ? parent.right : undefined
                        Picture {
                            id: flag
                            width: 72
                            height: 54
                            name: side.entry ? side.entry.picture : ""
                            anchors.left: side.second ? undefined : parent.left
                            anchors.right: side.second ? parent.right : undefined
                        }
                        Column {
                            id: names
                            anchors.left: side.second ? parent.left : flag.right
                            anchors.right: side.second ? flag.left : parent.right
                            anchors.leftMargin: 14
                            anchors.rightMargin: 14
                            Words {
                                width: parent.width
                                text: side.entry ? side.entry.text : ""
                                font.bold: true
                                font.pixelSize: Theme.headingSize
                                horizontalAlignment: side.second ? Text.AlignRight : Text.AlignLeft
                            }
                            Words {
                                width: parent.width
                                text: side.entry ? side.entry.detail : ""
                                font.pixelSize: Theme.labelSize
                                color: Theme.soft
                                horizontalAlignment: side.second ? Text.AlignRight : Text.AlignLeft
                            }
                        }
                    }
                }
            }
            Repeater {
                model: view.losses
                Item {
                    id: loss
                    required property var row
                    required property int index
                    readonly property var entry: row[0]
                    readonly property bool single: entry ? entry.figures.length === 1 : false  // a fact, with its name before it
                    width: parent.width
                    height: Math.max(53, middle.implicitHeight + 16)
                    Accessible.role: Accessible.StaticText
                    Accessible.name: entry ? entry.spoken || [entry.figures[0]?.value, entry.text, entry.figures[1]?.value].join(" ") : ""
                    Words {
                        id: middle
                        anchors.verticalCenter: parent.verticalCenter
                        x: loss.single ? Game.mirrored ? parent.width - width : 0 : (parent.width - width) / 2
                        width: parent.width * (loss.single ? 0.55 : view.bars ? 0.36 : 0.46)
                        text: loss.entry ? loss.entry.text : ""
                        color: Theme.soft
                        font.pixelSize: Theme.secondSize
                        horizontalAlignment: loss.single ? Text.AlignLeft : Text.AlignHCenter
                    }
                    Repeater {
                        model: 2
                        Item {
                            id: part
                            required property int index
                            readonly property var figure: loss.entry ? loss.entry.figures[loss.single ? index - 1 : index] ?? null : null
                            readonly property bool none: !figure || figure.value === "0"
                            anchors.left: index === 0 ? parent.left : undefined
                            anchors.right: index === 1 ? parent.right : undefined
                            anchors.verticalCenter: parent.verticalCenter
                            width: parent.width * (loss.single ? 0.42 : view.bars ? 0.31 : 0.26)
                            height: 32
                            Words {
                                id: value
                                anchors.left: part.index === 0 ? parent.left : undefined
                                anchors.right: part.index === 1 ? parent.right : undefined
                                anchors.verticalCenter: parent.verticalCenter
                                text: part.figure ? part.figure.value : ""
                                font.bold: !part.none
                                color: part.none ? Theme.faint : Theme.toneColour(part.figure.tone, Theme.text)
                            }
                            Rectangle {
                                // Bars grow outwards, from the words in the middle.
                                visible: !part.none && part.figure.share > 0 && view.bars
                                anchors.right: part.index === 0 ? parent.right : undefined
                                anchors.left: part.index === 1 ? parent.left : undefined
                                anchors.verticalCenter: parent.verticalCenter
                                height: 8
                                radius: 4
                                width: visible ? Math.max(8, (part.width - value.width - 12) * part.figure.share / view.most) : 0
                                color: Theme.bad
                            }
                        }
                    }
                    Rectangle {
                        anchors.bottom: parent.bottom
                        width: parent.width
                        height: 1
                        color: Theme.line
                        visible: loss.index < view.losses.count - 1
                    }
                }
            }
        }
    }
}
