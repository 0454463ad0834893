import QtQuick
import Corvanth

/// Draws a Switch: its words, and whether it is on at the end.
Touch {
    id: item
    property var widget
    property bool last: true
    readonly property bool isSwitch: true  // the screen reader tells when it is thrown, wherever the keyboard stands

    visible: widget && widget.visible
    name: widget ? widget.spoken : ""
    spoken: widget ? Theme.labelled(name, widget.on ? Game.words.on : Game.words.off) : ""
    role: Accessible.CheckBox
    Accessible.checkable: true
    Accessible.onToggleAction: Accessible.pressAction()
    Accessible.checked: widget && widget.on
    implicitHeight: Math.max(64, words.implicitHeight + 20)
    onClicked: widget.click()

    Words {
        id: words
        anchors.left: parent.left
        anchors.leftMargin: 20
        anchors.right: knob.left
        anchors.rightMargin: 12
        anchors.verticalCenter: parent.verticalCenter
        text: item.widget ? item.widget.text : ""
    }
    Line {
        x: 20
        width: parent.width - 40
        visible: !item.last
    }
    Rounded {
        id: knob
        anchors.right: parent.right
        anchors.rightMargin: 20
        anchors.verticalCenter: parent.verticalCenter
        width: 68
        height: 38
        radius: 19
        color: item.widget && item.widget.on ? Theme.accent : "transparent"
        border.width: item.widget && item.widget.on ? 0 : Theme.inGrains(2)
        border.color: Theme.faint
        Rounded {
            anchors.verticalCenter: parent.verticalCenter
            width: 28
            height: 28
            x: (item.widget && item.widget.on) !== Game.mirrored ? parent.width - width - 5 : 5
            color: item.widget && item.widget.on ? Theme.accentText : Theme.faint
        }
    }
}
