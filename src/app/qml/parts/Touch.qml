import QtQuick
import Corvanth

/// What all things one can touch share: press, keys, the ring of the keyboard, and a name that is spoken.
Item {
    id: touch

    property string spoken
    property bool possible: true
    property real ringRadius: 14
    property int role: Accessible.Button
    readonly property bool pressed: area.pressed || keyDown
    property bool keyDown: false
    signal clicked()

    function bringIntoView() {
        for (let item = parent; item; item = item.parent) {
            if (item.contentY === undefined || item.contentHeight === undefined) continue
            const top = touch.mapToItem(item.contentItem, 0, 0).y
            if (top < item.contentY) item.contentY = top - 12
            else if (top + height > item.contentY + item.height) item.contentY = top + height + 12 - item.height
            return
        }
    }

    activeFocusOnTab: possible
    onActiveFocusChanged: {
        if (!activeFocus) return
        if (Theme.keyboardInUse) bringIntoView()
        Game.say(spoken)
    }
    Accessible.role: role
    Accessible.name: spoken
    Accessible.focusable: possible
    Accessible.onPressAction: if (possible) clicked()

    Keys.onPressed: event => {
        if (event.isAutoRepeat || ![Qt.Key_Return, Qt.Key_Enter, Qt.Key_Space].includes(event.key)) return
        keyDown = true
        event.accepted = true
    }
    Keys.onReleased: event => {
        if (!keyDown || event.isAutoRepeat) return
        keyDown = false
        event.accepted = true
        if (possible) clicked()
    }

    MouseArea {
        id: area
        anchors.fill: parent
        enabled: touch.possible
        onPressed: {
            Theme.keyboardInUse = false
            Game.say(touch.spoken)
        }
        onClicked: touch.clicked()
    }

    Rectangle {
        anchors.fill: parent
        anchors.margins: -6
        z: 1
        radius: touch.ringRadius + 6
        visible: touch.activeFocus && Theme.keyboardInUse
        color: "transparent"
        border.color: Theme.text
        border.width: 3
    }
}
