import QtQuick
import Corvanth

/// A stock or force: its figure over its name.
Stop {
    id: panel
    property var row
    property bool pictureAbove: false
    readonly property bool none: row ? row.text === "0" || row.text === "" : true
    readonly property bool crowded: picture.visible && Math.max(Game.widestWord(figure.text, Theme.labelSize, true),
                                                                Game.widestWord(label.text, Theme.labelSize, false)) > width - 90
    readonly property bool stacked: picture.visible && pictureAbove

    implicitHeight: Math.max(picture.visible ? 104 : 80, words.implicitHeight + (stacked ? 86 : 24))
    spoken: row ? row.spoken || Theme.labelled(row.detail, row.text) : ""

    Rounded {
        anchors.fill: parent
        color: Theme.well
    }
    Picture {
        id: picture
        anchors.left: parent.left
        anchors.leftMargin: 12
        y: panel.stacked ? 12 : (panel.height - height) / 2
        width: 58
        height: 58
        name: panel.row ? panel.row.picture : ""
        possible: !panel.none
    }
    Column {
        id: words
        anchors.left: parent.left
        anchors.leftMargin: picture.visible && !panel.stacked ? 82 : 14
        width: panel.width - anchors.leftMargin - 8
        y: panel.stacked ? 74 : (panel.height - height) / 2
        Words {
            id: figure
            width: parent.width
            text: panel.row ? panel.row.text : ""
            size: Theme.headingSize
            bold: true
            oneLine: true
            color: panel.none ? Theme.faint : Theme.toneColour(panel.row.tone, Theme.text)
        }
        Words {
            id: label
            width: parent.width
            text: panel.row ? panel.row.detail : ""
            size: Theme.labelSize
            color: Theme.soft
        }
    }
}
