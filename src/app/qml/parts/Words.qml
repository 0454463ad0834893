import QtQuick
import Corvanth

/// A text in the look of the game. It begins at the reading edge, whatever language its words are in.
Text {
    property int size: Theme.bodySize
    property bool bold: false
    property bool shrinks: false  // where its longest word needs it
    property bool oneLine: false  // it would rather shrink a little than wrap
    property real room: width     // to shrink into; give it where the width follows the text

    color: Theme.text
    font: Game.font(Game.fontFamily, shrinks || oneLine ? Game.fittingSize(text, room, size, bold, oneLine) : size, bold)
    textFormat: Text.PlainText
    wrapMode: Text.Wrap
    horizontalAlignment: Text.AlignLeft
}
