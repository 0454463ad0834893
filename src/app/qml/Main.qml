import QtQuick
import QtQuick.Window
import Corvanth

/// The window: the view of the screen that is up, a pop-up above it, and the keyboard with its ring.
Window {
    id: window

    readonly property Item front: popup.current ? popup.current : stage.waits ? null : stage.current
    readonly property bool preparing: stage.ahead.length + popup.ahead.length > 0 || !fonts.done
    property bool seen: false  // nothing is prepared before the first picture
    property bool filmed: false
    readonly property real unit: Math.min(width / 1024, height / 720)

    /// Ends every motion where it would come to rest.
    function settle() {
        stage.settle()
        popup.settle()
    }

    function showScreens() {
        stage.show(Game.stage, Game.popup !== null)
        popup.show(Game.popup, false)
        keyboard.arrive(front, front ? front.screen.screenName : "")
    }

    width: 1280
    height: 720
    minimumWidth: 640
    minimumHeight: 400
    title: "Corvanth"
    color: Theme.night

    Binding { target: Theme; property: "pixelsPerUnit"; value: window.unit * Screen.devicePixelRatio }
    Binding { target: Theme; property: "painted"; value: root.GraphicsInfo.api === GraphicsInfo.Software }
    Binding { target: Theme; property: "windowWidth"; value: root.width }

    Connections {
        target: Game
        function onScreensChanging() { keyboard.leave() }
        function onScreensChanged() { window.showScreens() }
        function onAnswered() { keyboard.follow() }
    }
    Connections {
        target: window.seen ? null : window
        function onFrameSwapped() { window.seen = true }
    }

    FontsAhead {
        id: fonts
        running: window.seen && !done
    }

    Item {
        id: root
        width: Math.max(1024, 720 * window.width / window.height)
        height: Math.max(720, 1024 * window.height / window.width)
        scale: window.unit
        transformOrigin: Item.TopLeft

        LayoutMirroring.enabled: Game.mirrored
        LayoutMirroring.childrenInherit: true

        ViewOf {
            id: stage
            anchors.fill: parent
            enabled: !popup.current
            onWaitedLong: keyboard.arrive(window.front, Game.stage.screenName)
            prepares: window.seen
            ahead: [...Game.viewsAhead(false), "WaitingPanel", "MainScreen", "GroupCards", "DroneView"]
        }
        ViewOf {
            id: popup
            anchors.fill: parent
            prepares: window.seen
            ahead: Game.viewsAhead(true)
        }
        WaitingNote {
            anchors.horizontalCenter: parent.horizontalCenter
            anchors.bottom: parent.bottom
            anchors.bottomMargin: Theme.margin
            widget: window.front ? window.front.screen.waiting : null
            onVisibleChanged: if (visible) keyboard.say(text)
            onTextChanged: if (text === "") Qt.callLater(keyboard.follow)  // the server has answered
        }
        Keyboard { id: keyboard }
        Rounded {
            objectName: "ring"
            parent: keyboard.ringed ? keyboard.ringed : root
            visible: keyboard.ringed !== null && keyboard.ringed.ringRadius >= 0
            x: -6
            y: -6
            z: 1
            width: parent ? parent.width + 12 : 0
            height: parent ? parent.height + 12 : 0
            radius: (keyboard.ringed?.ringRadius ?? 0) + 6
            color: "transparent"
            border.color: Theme.text
            border.width: Theme.inGrains(3)
        }
    }
    // Too thin to be seen, but when it comes or goes, all below it is painted anew.
    Rectangle {
        anchors.fill: parent
        visible: window.filmed
        color: "#01000000"
        opacity: 0.1
    }
}
