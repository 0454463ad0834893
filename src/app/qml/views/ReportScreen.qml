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

    /// "Tanks, Algeria: 31, Morocco: 405"
    function spokenLoss(entry) {
        if (entry.figures.length === 1) return Theme.labelled(entry.text, entry.figures[0].value)
        return Theme.listed([entry.text].concat(entry.figures.map((figure, i) => Theme.labelled(sides.row(i)?.text ?? "", figure.value))))
    }

    Page {
        anchors.left: parent.left
        width: view.sided ? view.clipWidth + 2 * Theme.margin : parent.width
        height: parent.height
        rows: view.losses
        widest: 760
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
            size: Theme.headlineSize
            bold: true
            shrinks: true
        }
        TextItem {
            width: parent.width
            widget: view.screen.story
            size: view.sided ? Theme.secondSize : Theme.bodySize
            shrinks: true
            plain: Theme.soft
        }
    }
    Page {
        visible: view.losses.count > 0 || view.sides.count > 0
        anchors.right: parent.right
        width: view.sideWidth + 2 * Theme.margin
        height: parent.height
        rows: view.losses

        Row {
            id: both
            readonly property real widthOfOne: view.sides.count > 1 ? (view.sideWidth - spacing) / 2 : view.sideWidth
            // The flags go above the names where these need the room.
            readonly property bool stacked: (view.sides.revision, Game.widestWord(view.sides.fullest().text, Theme.bodySize, true)) > widthOfOne - 86
            spacing: 16
            bottomPadding: 20
            visible: view.sides.count > 0
            Repeater {
                model: view.sides
                Stop {
                    id: side
                    required property var row
                    required property int index
                    readonly property var entry: row[0]
                    readonly property bool second: index === 1
                    readonly property real indent: both.stacked || !flag.visible ? 0 : 86
                    width: both.widthOfOne
                    height: Math.max(56, names.y + names.height)
                    spoken: entry ? entry.spoken || Theme.listed([entry.text, entry.detail]) : ""
                    Picture {
                        id: flag
                        x: Theme.fromStart(side.second ? side.width - width : 0, width, side.width)
                        width: 72
                        height: 54
                        name: side.entry ? side.entry.picture : ""
                    }
                    Column {
                        id: names
                        x: Theme.fromStart(side.second ? 0 : side.indent, width, side.width)
                        y: both.stacked ? 60 : 0
                        width: side.width - side.indent
                        Words {
                            width: parent.width
                            text: side.entry ? side.entry.text : ""
                            bold: true
                            size: Theme.headingSize
                            shrinks: true
                            horizontalAlignment: side.second ? Text.AlignRight : Text.AlignLeft
                        }
                        Words {
                            width: parent.width
                            text: side.entry ? side.entry.detail : ""
                            size: Theme.labelSize
                            color: Theme.soft
                            horizontalAlignment: side.second ? Text.AlignRight : Text.AlignLeft
                        }
                    }
                }
            }
        }
        Repeater {
            model: view.losses
            Stop {
                id: loss
                required property var row
                required property int index
                readonly property var entry: row[0]
                readonly property bool single: entry ? entry.figures.length === 1 : false  // a fact, with its name before it
                width: view.sideWidth
                height: Math.max(53, middle.height + 16, first.height + 16, second.height + 16)
                spoken: entry ? entry.spoken || (view.sides.revision, view.spokenLoss(entry)) : ""

                Words {
                    id: middle
                    anchors.verticalCenter: parent.verticalCenter
                    x: loss.single ? Theme.fromStart(0, width, loss.width) : (loss.width - width) / 2
                    width: loss.width * (loss.single ? 0.5 : view.bars ? 0.38 : 0.44)
                    text: loss.entry ? loss.entry.text : ""
                    color: Theme.soft
                    size: Theme.secondSize
                    shrinks: true
                    horizontalAlignment: loss.single ? Text.AlignLeft : Text.AlignHCenter
                }
                LossFigure {
                    id: first
                    width: (loss.width - middle.width) / 2 - 4
                    figure: loss.single ? null : loss.entry?.figures[0]
                    most: view.bars ? view.most : 0
                }
                LossFigure {
                    id: second
                    width: loss.single ? loss.width - middle.width - 12 : first.width
                    figure: loss.entry?.figures[loss.single ? 0 : 1]
                    most: first.most
                    atEnd: true
                }
                Line { visible: loss.index < view.losses.count - 1 }
            }
        }
    }
}
