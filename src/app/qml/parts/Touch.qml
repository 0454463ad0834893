import QtQuick
import Corvanth

/// What all things one can touch share: press, Enter and Space, and a spoken name with its state.
Stop {
    property string name  // for the screen reader
    property bool possible: true
    property bool chosen: false
    property bool answers: true  // false: a row that only informs
    property int role: Accessible.Button
    readonly property bool pressed: containsPress && possible && answers
    signal clicked()

    function use() { if (possible && answers && visible && enabled && Game.takePress(name)) clicked() }

    spoken: possible && !chosen ? name : Theme.listed([name, chosen ? Game.words.chosen : "", possible ? "" : Game.words.notPossible])
    tells: !answers
    stop: true
    Accessible.role: answers ? role : Accessible.StaticText
    Accessible.focusable: true
    Accessible.selected: chosen
    Accessible.onPressAction: {
        Game.beginPresses()  // who listens has heard what it is
        use()
    }

    takesPresses: true
    onPressBegan: forceActiveFocus()
    onTapped: use()
    onKeyed: use()
}
