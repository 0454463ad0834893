import QtQuick
import Corvanth

/// A text in the look of the game. It begins at the reading edge, whatever language its words are in.
Text {
    color: Theme.text
    font.family: Game.fontFamily
    font.pixelSize: Theme.bodySize
    textFormat: Text.PlainText
    wrapMode: Text.Wrap
    horizontalAlignment: Text.AlignLeft
    elide: maximumLineCount < 100 ? Text.ElideRight : Text.ElideNone
}
