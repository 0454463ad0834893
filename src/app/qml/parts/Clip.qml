import QtQuick
import Corvanth

/// A short scene that goes round and round: ten pictures in one file.
Item {
    id: clip
    property string name
    property bool playing: true
    property int at: 5

    visible: name !== ""
    height: width

    Repeater {
        model: clip.name === "" ? 0 : 10
        Image {
            required property int index
            anchors.fill: parent
            visible: index === clip.at
            asynchronous: true
            source: "image://game/frame" + index + "/" + clip.name + "?6.5"
            sourceSize.width: Theme.pixels(clip.width)
        }
    }
    Timer {
        interval: 150
        repeat: true
        running: clip.visible && clip.playing
        onTriggered: clip.at = (clip.at + 1) % 10
    }
}
