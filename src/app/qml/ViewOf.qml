import QtQuick
import Corvanth

/// Shows a screen with the view of its kind. Views are made when first needed and then only get another screen.
FocusScope {
    id: holder
    property var screen: null
    property bool grows: false  // a pop-up grows in place, a stage slides in
    property Item current: null
    property var views: ({})
    property var components: ({})
    readonly property bool moving: arrive.running || arriveBesideColumn.running

    function show() {
        const next = screen ? views[screen.view] ?? make(screen.view) : null
        const fromMap = current !== null && current.mapLiesOpen === true
        const fromStage = current !== null && current.away !== undefined
        if (current && current !== next) current.visible = false
        current = next
        if (!next) return
        next.screen = screen
        next.visible = true
        if (screen.title) Game.say(screen.title.spoken)
        focus = true
        if (fromMap && next.leanMap) next.leanMap()
        else if (fromStage && next.away !== undefined) arriveBesideColumn.restart()
        else arrive.restart()
    }

    /// Reads a view in the background, so that its first screen need not wait for that.
    function prepare(name) {
        components[name] = Qt.createComponent("qrc:/Corvanth/qml/views/" + name + ".qml", Component.Asynchronous)
    }

    function make(name) {
        const ready = components[name] && components[name].status === Component.Ready
        const component = ready ? components[name] : Qt.createComponent("qrc:/Corvanth/qml/views/" + name + ".qml")
        if (component.status !== Component.Ready) throw new Error(component.errorString())
        return views[name] = component.createObject(holder, {screen: screen})
    }

    visible: screen !== null
    onScreenChanged: show()

    NumberAnimation {
        id: arriveBesideColumn
        target: holder.current
        property: "away"
        from: 1
        to: 0
        duration: Theme.arrive
        easing.type: Easing.OutCubic
    }
    ParallelAnimation {
        id: arrive
        NumberAnimation {
            target: holder
            property: "opacity"
            from: 0
            to: 1
            duration: holder.grows ? 140 : Theme.arrive
            easing.type: Easing.OutCubic
        }
        NumberAnimation {
            target: holder
            property: "scale"
            from: holder.grows ? 0.96 : 1
            to: 1
            duration: 140
            easing.type: Easing.OutCubic
        }
    }
}
