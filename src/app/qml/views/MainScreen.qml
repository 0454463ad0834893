import QtQuick
import Corvanth

/// The world map with the player's figures above it. Nothing else covers the map but the leader and the pass-turn button.
Item {
    id: view
    property var screen

    readonly property var entries: (screen.figures.revision, Array.from({length: screen.figures.count}, (_, i) => screen.figures.row(i)))
    readonly property bool inOneLine: entries.length > 0 && entries[0].detail === ""  // each figure with its label
    readonly property real start: Theme.margin + leader.width + 22
    readonly property real room: width - start - 32
    readonly property real nameWidth: Math.max(Game.widthOf(country.text, Theme.labelSize, true),
                                               Game.widthOf(date.text, Theme.secondSize, false))
    readonly property bool twoLines: Theme.windowWidth < 1200 || nameWidth + figuresWidth + 32 * figures.columns > room
    readonly property real figuresWidth: {
        const columns = []
        entries.forEach((entry, i) => {
            const width = inOneLine ? Game.widthOf(entry.text, Theme.secondSize, true)
                                    : Math.max(Game.widthOf(entry.text, Theme.labelSize, false), Game.widthOf(entry.detail, Theme.headingSize, true))
            columns[i % figures.columns] = Math.max(columns[i % figures.columns] ?? 0, width)
        })
        return columns.reduce((sum, width) => sum + width, 0)
    }

    /// While the month passes the map leans back, and goes on so below what comes next.
    property bool leans: false
    function leanBack() {
        leans = true
        leaning.start()
    }
    function standUp() {
        leaning.stop()
        leans = false
        world.tilt = 0
    }

    anchors.fill: parent

    NumberAnimation {
        id: leaning
        target: world
        property: "tilt"
        from: 0.001
        to: 1
        duration: Theme.lean
        easing.type: Easing.InOutCubic
    }
    WorldMap {
        id: world
        anchors.fill: parent
        header: bar.height
        pixelsPerUnit: Theme.pixelsPerUnit
        fontFamily: Game.fontFamily
    }

    Item {
        anchors.fill: parent
        opacity: view.leans ? 0 : 1
        Behavior on opacity {
            enabled: view.visible && view.opacity === 1 && !view.enabled
            NumberAnimation { duration: Theme.popDown }
        }

        Rectangle {
            id: bar
            width: parent.width
            height: view.twoLines ? 136 : 84
            color: Theme.column
            Line {}
        }
        Shadow { of: leader }
        MenuPortrait {
            id: leader
            x: Theme.fromStart(Theme.margin, width, view.width)
            y: 12
            width: 118
            height: 118
            frame: 3
            widget: view.screen.menu
        }
        TextItem {
            id: country
            x: Theme.fromStart(view.start, width, view.width)
            y: 8
            width: view.room - Theme.margin - (view.twoLines ? date.width : figures.width)
            height: 42
            widget: view.screen.country
            size: Theme.headlineSize
            bold: true
            wrapMode: Text.NoWrap
            fontSizeMode: Text.HorizontalFit
            minimumPixelSize: Theme.labelSize
            verticalAlignment: Text.AlignVCenter
            Accessible.role: Accessible.Heading
        }
        TextItem {
            id: date
            x: Theme.fromStart(view.start + (view.twoLines ? view.room - width : 0), width, view.width)
            y: (view.twoLines ? 30 : 63) - height / 2
            widget: view.screen.date
            size: Theme.secondSize
            plain: Theme.soft
        }
        Grid {
            id: figures
            x: Theme.fromStart(view.start + (view.twoLines ? 0 : view.room - width), width, view.width)
            y: (view.twoLines ? 92 : 41) - height / 2
            columns: view.inOneLine ? 2 : 4
            columnSpacing: Math.max(16, Math.min(44, (view.room - view.figuresWidth - (view.twoLines ? 0 : view.nameWidth + 60)) / columns))
            Repeater {
                model: view.screen.figures
                Stop {
                    id: figure
                    required property var row
                    readonly property var entry: row[0]
                    readonly property color colour: Theme.toneColour(entry ? entry.tone : 0, Theme.text)
                    width: lines.width
                    height: lines.height
                    spoken: entry ? Theme.labelled(entry.text, entry.detail) : ""
                    ringRadius: 4
                    Column {
                        id: lines
                        Words {
                            text: figure.entry ? figure.entry.text : ""
                            size: view.inOneLine ? Theme.secondSize : Theme.labelSize
                            bold: view.inOneLine
                            color: view.inOneLine ? figure.colour : Theme.soft
                        }
                        Words {
                            visible: text !== ""
                            text: figure.entry ? figure.entry.detail : ""
                            size: view.twoLines ? Theme.bodySize : Theme.headingSize
                            bold: true
                            color: figure.colour
                        }
                    }
                }
            }
        }

        // The ocean is empty there, whatever the reading direction.
        Shadow { of: pass }
        ButtonItem {
            id: pass
            x: 28
            y: parent.height - height - 28
            width: 240
            least: 80
            widget: view.screen.pass
        }
    }
}
