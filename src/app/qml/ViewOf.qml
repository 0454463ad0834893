import QtQuick
import Corvanth

/// Shows a screen with the view of its kind. Views are made once and then only get another screen. One that
/// is not the current one is disabled, so that no key and no touch reaches it.
Item {
    id: holder
    property Item current: null
    property Item leaving: null  // still seen below the current one, while it fades
    property var views: ({})
    property var components: ({})
    property var ahead: []  // names of views to read in the background and make before their first screen comes
    property bool prepares: false  // it may go to work on them

    /// Most work is done before a waiting panel could be read. For so long the view before it stays, out of use.
    readonly property bool waits: awaited !== null
    property var awaited: null
    signal waitedLong()

    function show(screen, covered) {
        patience.stop()
        if (screen && screen.view === "WaitingPanel" && !covered && current && current.screen.view !== screen.view) {
            awaited = screen
            current.enabled = false
            current.leanBack?.()
            patience.start()
        } else {
            awaited = null
            present(screen)
        }
    }

    function present(screen) {
        const before = current
        if (before && before.screen === screen && before.enabled) return
        settle()
        const next = screen ? views[screen.view] ?? make(screen) : null
        current = next
        if (before && before !== next) letGo(before)
        if (!next) return
        if (next.screen !== screen) hand(screen, next)
        next.standUp?.()
        next.opacity = 1
        next.z = 1
        next.enabled = true
        next.visible = true
        if (next === before && next.asks) return  // the dark behind it must not flicker
        // From stage to stage the column stays, and a pop-up knows itself how it arrives.
        const byItself = next.away !== undefined && (next.asks || before?.away !== undefined)
        arrive.target = next
        arrive.property = byItself ? "away" : "opacity"
        arrive.from = byItself ? 1 : 0
        arrive.to = 1 - arrive.from
        arrive.duration = next.asks ? Theme.popUp : Theme.arrive
        arrive.start()
    }

    function hand(screen, view) {
        const hasLists = view.changing !== undefined
        if (hasLists) view.changing = true
        view.screen = screen
        view.enabled = true
        view.visible = true  // rows that are made unseen measure their words again when they come into sight
        if (hasLists) view.changing = false
    }

    function letGo(view) {
        view.enabled = false
        view.z = 0
        leaving = view
        if (!view.asks && !view.leans) return hideLeaving()
        fade.duration = view.asks ? Theme.popDown : Theme.lean
        fade.start()
    }

    function hideLeaving() {
        if (!leaving) return
        leaving.standUp?.()
        leaving.visible = false
        leaving = null
    }

    function settle() {
        arrive.complete()
        fade.complete()
        hideLeaving()
        if (!waits) return
        const screen = awaited
        patience.stop()
        awaited = null
        present(screen)
        settle()
    }

    function fileOf(name) { return "qrc:/Corvanth/qml/views/" + name + ".qml" }

    /// One at a time, so that a touch never waits for more than one. The component belongs to the holder, as one that
    /// outlived the engine would crash.
    function makeNextAhead() {
        const name = ahead[0]
        if (!components[name]) components[name] = Qt.createComponent(fileOf(name), Component.Asynchronous, holder)
        if (components[name].status === Component.Loading) return
        ahead = ahead.slice(1)
        const blank = views[name] ? null : Game.blankFor(name)
        if (blank) make(blank)
    }

    function make(screen) {
        const name = screen.view
        const ready = components[name] && components[name].status === Component.Ready
        const component = ready ? components[name] : Qt.createComponent(fileOf(name))
        if (component.status !== Component.Ready) throw new Error(component.errorString())
        return views[name] = component.createObject(holder, {screen: screen, visible: false, enabled: false})
    }

    Timer {
        interval: 40
        repeat: true
        running: holder.prepares && holder.ahead.length > 0 && !arrive.running
        onTriggered: holder.makeNextAhead()
    }
    Timer {
        id: patience
        interval: Theme.lean
        onTriggered: {
            holder.show(holder.awaited, true)
            holder.waitedLong()
        }
    }
    NumberAnimation {
        id: arrive
        easing.type: Easing.OutCubic
    }
    NumberAnimation {
        id: fade
        target: holder.leaving
        property: "opacity"
        to: 0
        easing.type: Easing.OutQuad
        onFinished: holder.hideLeaving()
    }
}
