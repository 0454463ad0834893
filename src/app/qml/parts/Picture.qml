import QtQuick
import Corvanth

/// A portrait, flag or tile. Their corners differ, so the name decides.
Image {
    property string name
    property bool possible: true
    readonly property bool flag: name.indexOf("flag_") >= 0
    readonly property bool portrait: name.indexOf("leader_") >= 0 || name.indexOf("general_") >= 0
    property real corner: flag ? 13 : portrait ? 22 : 0  // percent of the shorter side; tiles bring their own

    visible: name !== ""
    source: name === "" ? "" : "image://game/" + (possible ? "picture/" : "grey/") + name + "?" + corner
    sourceSize.width: Theme.pixels(width)
    fillMode: Image.PreserveAspectFit
    mirror: name === "icon_pass_turn" && Game.mirrored  // its arrows point onwards
    asynchronous: true
    opacity: possible ? 1 : 0.5
}
