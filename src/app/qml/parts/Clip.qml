import QtQuick
import Corvanth

/// A short scene that goes round and round: ten pictures in one file.
Item {
    id: scene
    property string name
    property bool playing: true
    property int at: 5

    visible: name !== ""
    height: width

    Repeater {
        model: scene.name === "" ? 0 : 10
        Image {
            required property int index
            anchors.fill: parent
            visible: index === scene.at
            asynchronous: true
            mirror: Game.mirrored && scene.name.startsWith("nw")  // in a battle each side stands below its flag
            source: "image://game/frame" + index + "/" + scene.name + "?6.5"
            sourceSize.width: Theme.pixels(scene.width)
        }
    }
    Timer {
        interval: 150
        repeat: true
        running: scene.visible && scene.playing
        onTriggered: scene.at = (scene.at + 1) % 10
    }
}
