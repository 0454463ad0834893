import QtQuick
import Corvanth

/// A text in the look of the game. It begins at the reading edge, whatever language its words are in.
Text {
    property int size: Theme.bodySize
    property bool shrinks: false  // where its longest word needs it; it must have a width of its own

    color: Theme.text
    font.family: Game.fontFamily
    font.pixelSize: shrinks ? Game.fittingSize(text, width, size) : size
    textFormat: Text.PlainText
    wrapMode: Text.Wrap
    horizontalAlignment: Text.AlignLeft
    elide: maximumLineCount < 100 ? Text.ElideRight : Text.ElideNone
}
