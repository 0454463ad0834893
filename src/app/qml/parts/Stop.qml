import QtQuick
import Corvanth

/// A place where the keyboard can stand and that the screen reader names. The window's `Keyboard` finds such places by
/// these properties, which a text or field may also bring by itself.
PressArea {
    property string spoken
    property bool tells: true  // it is only there to be read: said when its screen comes, and a stop for who listens
    property bool stop: !tells || Game.speaking && spoken !== ""
    // The keyboard starts on the highest: 2 the main button, 3 the chosen item, 4 a field; -1 what is done at once or leads back.
    property int claim: 0
    property real ringRadius: 14  // negative: it shows by itself that the keyboard is on it

    Accessible.role: Accessible.StaticText
    Accessible.name: spoken
}
