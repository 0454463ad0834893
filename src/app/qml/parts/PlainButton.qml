import QtQuick
import Corvanth

/// A button with an icon before its words.
Touch {
    id: button

    property string text
    property string icon
    property int look: 0
    property bool centred: true
    property real least: 64  // height
    readonly property color ink: !possible ? Theme.faint : look === Theme.mainLook ? Theme.accentText : Theme.text

    name: text
    claim: icon === "arrow-left" ? -1 : look === Theme.mainLook && possible ? 2 : 0
    implicitHeight: Math.max(least, words.implicitHeight + 16)

    Pressable {
        raised: button.possible
        pressed: button.pressed
        resting: button.possible ? [Theme.lift, Theme.accent, Theme.danger][button.look] : Theme.card
        underFinger: [Theme.track, Theme.accentPressed, Theme.dangerPressed][button.look]
    }
    Row {
        id: content
        x: button.centred ? (button.width - width) / 2 : Theme.fromStart(20, width, button.width)
        anchors.verticalCenter: parent.verticalCenter
        spacing: 14
        Icon {
            id: sign
            name: Theme.fits(button.text, button.width - 74, words.bold) ? button.icon : ""
            colour: button.ink
            anchors.verticalCenter: parent.verticalCenter
        }
        Words {
            id: words
            text: button.text
            color: button.ink
            bold: button.look > 0
            shrinks: true
            room: button.width - 32 - (sign.name === "" ? 0 : 42)
            anchors.verticalCenter: parent.verticalCenter
            width: Math.min(Game.widthOf(text, size, bold), room)
            horizontalAlignment: button.centred && sign.name === "" ? Text.AlignHCenter : Text.AlignLeft
        }
    }
}
