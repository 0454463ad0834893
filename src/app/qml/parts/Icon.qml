import QtQuick
import Corvanth

/// A line icon, as large as it is wide. The font of icons writes each by its name.
Text {
    property string name
    property color colour: Theme.text
    readonly property bool flipped: Game.mirrored && /^(arrow-|chevron|player-|send|login|logout|list)/.test(name)

    width: 28
    height: width
    visible: name !== ""
    text: name
    color: colour
    font: Game.font("Icons", Math.max(1, Math.round(width)), false)
    textFormat: Text.PlainText
    horizontalAlignment: Text.AlignLeft  // the letters of the name count for its width
    verticalAlignment: Text.AlignVCenter
    Accessible.ignored: true
    transform: Scale {  // what points along the line turns with the reading direction
        origin.x: width / 2
        xScale: flipped ? -1 : 1
    }
}
