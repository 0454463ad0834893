import QtQuick
import Corvanth

/// Draws an InputField: a label, the field, and why its text is refused.
Column {
    id: item
    property var widget
    readonly property bool refused: widget && widget.refused !== ""
    property int claim: 0
    signal accepted()

    function take() { input.forceActiveFocus() }

    visible: widget && widget.visible
    spacing: 6

    Words {
        visible: text !== ""
        width: parent.width
        text: item.widget ? item.widget.label : ""
        size: Theme.labelSize
        color: Theme.soft
    }
    Rounded {
        width: parent.width
        height: 64
        color: Theme.field
        border.width: Theme.inGrains(input.activeFocus || item.refused ? 3 : 2)
        border.color: item.refused ? Theme.bad : input.activeFocus ? Theme.accent : Theme.lift

        TextInput {
            id: input
            anchors.fill: parent
            anchors.leftMargin: 20
            anchors.rightMargin: 20
            verticalAlignment: TextInput.AlignVCenter
            horizontalAlignment: TextInput.AlignLeft
            clip: true
            selectByMouse: true
            color: Theme.text
            selectionColor: Theme.lift
            font.family: Game.fontFamily
            font.pixelSize: Theme.bodySize
            maximumLength: item.widget ? item.widget.maximumLength : 100
            echoMode: item.widget && item.widget.kind === Theme.passwordKind ? TextInput.Password : TextInput.Normal
            inputMethodHints: !item.widget ? 0
                            : item.widget.kind === Theme.numberKind ? Qt.ImhDigitsOnly
                            : item.widget.kind === Theme.passwordKind ? Qt.ImhSensitiveData | Qt.ImhNoPredictiveText
                            : item.widget.kind === Theme.emailKind ? Qt.ImhEmailCharactersOnly : 0
            Accessible.role: Accessible.EditableText
            Accessible.name: item.widget ? item.widget.spoken : ""
            onTextEdited: {
                // The length may end in the middle of an emoji, which counts as two letters.
                const half = text.search(/[\uD800-\uDBFF](?![\uDC00-\uDFFF])/)
                if (half >= 0) remove(half, half + 1)
                item.widget.type(text)
            }
            onAccepted: item.accepted()

            // A stop of the keyboard that keeps the keys for writing to itself. A password is not said.
            readonly property bool stop: true
            readonly property bool types: true
            readonly property int claim: item.claim
            readonly property real ringRadius: -1
            readonly property string spoken: !item.widget ? ""
                : Theme.listed([Theme.labelled(item.widget.spoken, echoMode === TextInput.Normal ? text : ""), item.widget.refused])

            // The game may set the text too; typing must not be undone by an older value.
            readonly property string told: item.widget ? item.widget.text : ""
            onToldChanged: if (told !== text) text = told
            Component.onCompleted: text = told
        }
        Words {
            anchors.fill: input
            verticalAlignment: Text.AlignVCenter
            visible: input.text === "" && input.preeditText === ""
            text: item.widget ? item.widget.hint : ""
            color: Theme.faint
            oneLine: true
        }
    }
    Words {
        visible: item.refused
        width: parent.width
        text: item.widget ? item.widget.refused : ""
        size: Theme.labelSize
        color: Theme.bad
    }
}
