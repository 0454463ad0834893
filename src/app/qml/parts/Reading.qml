import QtQuick
import Corvanth

/// Words that stand for themselves, which makes them a `Stop` for who listens.
Words {
    property string spoken: text
    readonly property bool tells: true
    readonly property bool stop: Game.speaking && spoken !== ""
    readonly property real ringRadius: 4

    Accessible.role: Accessible.StaticText
    Accessible.name: spoken
}
