import QtQuick

/// A soft shadow below what floats: a picture, so that every renderer can draw it.
Image {
    required property Item of
    readonly property int reach: 32  // as the picture has it

    x: of.x - reach
    y: of.y - reach + 8
    width: of.width + 2 * reach
    height: of.height + 2 * reach
    source: "image://game/shadow/" + Math.max(0, Math.round(of.width)) + "x" + Math.max(0, Math.round(of.height))
}
