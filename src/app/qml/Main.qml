import QtQuick
import QtQuick.Window
import Corvanth

/// The window: one view for each kind of screen, made when first needed and kept, a pop-up above it, and the keys.
Window {
    id: window

    readonly property bool moving: stage.moving || popup.moving
    readonly property real unit: Math.min(width / 1024, height / 720)

    width: 1280
    height: 720
    minimumWidth: 640
    minimumHeight: 400
    title: "Corvanth"
    color: Theme.night

    Binding { target: Theme; property: "pixelsPerUnit"; value: window.unit * Screen.devicePixelRatio }
    Binding { target: Theme; property: "windowWidth"; value: window.width / window.unit }
    Binding { target: Theme; property: "windowHeight"; value: window.height / window.unit }

    FocusScope {
        id: root
        width: window.width / window.unit
        height: window.height / window.unit
        scale: window.unit
        transformOrigin: Item.TopLeft
        focus: true

        LayoutMirroring.enabled: Game.mirrored
        LayoutMirroring.childrenInherit: true

        Keys.onPressed: event => {
            if (!event.isAutoRepeat) event.accepted = Game.press(event.key)
        }
        Keys.onReleased: event => Game.release(event.key)
        Keys.onShortcutOverride: event => {
            if (event.key === Qt.Key_Tab || event.key === Qt.Key_Backtab) Theme.keyboardInUse = true
        }

        ViewOf {
            id: stage
            anchors.fill: parent
            screen: Game.stage
            enabled: !Game.popup
            Component.onCompleted: ["HubScreen", "ChoiceMenu", "CountryGrid", "FormScreen", "TileMenu", "ListScreen",
                                    "TableScreen", "ReportScreen", "TextPage"].forEach(prepare)
        }
        ViewOf {
            id: popup
            anchors.fill: parent
            screen: Game.popup
            grows: true
            Component.onCompleted: prepare("Popup")
        }
    }
}
