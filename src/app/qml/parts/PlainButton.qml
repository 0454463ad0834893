import QtQuick
import Corvanth

/// A button with an icon before its words. Look 0 is plain, 1 the main action of a screen, 2 cannot be undone.
Touch {
    id: button

    property string text
    property string icon
    property int look: 0
    property bool centred: true
    property int textSize: Theme.bodySize
    readonly property color ink: !possible ? Theme.faint : look === 1 ? Theme.accentText : Theme.text

    spoken: text
    implicitHeight: Math.max(64, words.implicitHeight + 24)
    implicitWidth: content.width + 48

    Surface {
        anchors.fill: parent
        raised: button.possible
        color: !button.possible ? Theme.card
             : button.look === 1 ? (button.pressed ? Theme.accentPressed : Theme.accent)
             : button.look === 2 ? (button.pressed ? Theme.dangerPressed : Theme.danger)
             : button.pressed ? Theme.track : Theme.lift
        Behavior on color {
            enabled: !button.pressed
            ColorAnimation { duration: Theme.press }
        }
    }
    TextMetrics {
        id: whole
        font: words.font
        text: button.text
    }
    Row {
        id: content
        x: button.centred ? (button.width - width) / 2 : Game.mirrored ? button.width - width - 20 : 20
        anchors.verticalCenter: parent.verticalCenter
        spacing: 14
        Icon {
            name: button.icon
            colour: button.ink
            anchors.verticalCenter: parent.verticalCenter
        }
        Words {
            id: words
            text: button.text
            color: button.ink
            font.pixelSize: button.textSize
            font.bold: button.look > 0
            anchors.verticalCenter: parent.verticalCenter
            width: Math.min(Math.ceil(whole.advanceWidth) + 1, button.width - 40 - (button.icon === "" ? 0 : 42))
            horizontalAlignment: button.centred && button.icon === "" ? Text.AlignHCenter : Text.AlignLeft
        }
    }
}
