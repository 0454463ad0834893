import QtQuick
import Corvanth

/// What all things one can touch share: press, Enter and Space, and a spoken name with its state.
Stop {
    id: touch

    property string name  // for the screen reader
    property bool possible: true
    property bool chosen: false
    property bool answers: true  // false: a row that only informs
    property int role: Accessible.Button
    readonly property bool pressed: area.containsPress && possible && answers
    signal clicked()

    function use() { if (possible && answers && visible && enabled) clicked() }

    spoken: possible && !chosen ? name : Theme.listed([name, chosen ? Game.words.chosen : "", possible ? "" : Game.words.notPossible])
    tells: !answers
    stop: true
    Accessible.role: answers ? role : Accessible.StaticText
    Accessible.focusable: true
    Accessible.selected: chosen
    Accessible.onPressAction: use()

    Keys.onPressed: event => {
        event.accepted = [Qt.Key_Return, Qt.Key_Enter, Qt.Key_Space].includes(event.key)
        if (event.accepted) use()
    }

    MouseArea {
        id: area
        property int showing  // a view gets other screens, also under a finger that is down
        anchors.fill: parent
        onPressed: {
            showing = Game.showing
            touch.forceActiveFocus()
        }
        onClicked: if (showing === Game.showing) touch.use()
    }
}
