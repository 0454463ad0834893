pragma Singleton
import QtQuick
import Corvanth

/// The one place that knows colours and sizes. Sizes are units: the window scales all of them together.
QtObject {
    // Set by the window.
    property real pixelsPerUnit: 1
    property real windowWidth: 1280
    property bool painted: false  // without a graphics card

    readonly property color night: "#0D1D24"
    readonly property color column: "#142A33"
    readonly property color well: "#10252D"
    readonly property color card: "#19333E"
    readonly property color lift: "#27505E"
    readonly property color line: "#22404B"
    readonly property color track: "#2A4A55"
    readonly property color text: "#F3F6F4"
    readonly property color soft: "#B0C4CA"
    readonly property color faint: "#829DA6"
    readonly property color accent: "#FFC24A"
    readonly property color accentPressed: "#DBA238"
    readonly property color accentText: "#241700"
    readonly property color good: "#7FD694"
    readonly property color bad: "#FF8B78"
    readonly property color caution: "#FFA85C"
    readonly property color danger: "#C9402E"
    readonly property color dangerPressed: "#A93526"
    readonly property color buy: "#006835"
    readonly property color buyPressed: "#00532A"
    readonly property color cannotBuy: "#34121F"
    readonly property color cannotBuyText: "#A88892"
    readonly property color field: "#081418"
    readonly property color behindPopup: "#B8060F13"
    readonly property color edge: "#1AFFFFFF"

    readonly property var relations: ["#F4705C", "#EB8560", "#DE945F", "#CFA469", "#BDB48A", "#A3BB97", "#86C09A",
                                      "#66C299", "#45BF98", "#27B79A"]
    readonly property var lights: ["transparent", "#2EA44F", "#EF8E1B", "#D02F2F"]

    readonly property int nameSize: 84
    readonly property int titleSize: 30
    readonly property int headlineSize: 28
    readonly property int headingSize: 24
    readonly property int bodySize: 22
    readonly property int secondSize: 20
    readonly property int labelSize: 18

    readonly property int margin: 24
    readonly property int gap: 12
    readonly property real hairline: Math.max(1, Math.round(pixelsPerUnit)) / pixelsPerUnit

    /// What rounded surfaces are measured in: pixels where they are painted, else units.
    readonly property real grain: painted ? pixelsPerUnit : 1
    function inGrains(length) { return painted ? Math.round(length * grain) : length }

    readonly property bool narrow: windowWidth < 1100
    readonly property bool wide: windowWidth > 1500
    readonly property real columnWidth: narrow ? 272 : wide ? 344 : 312
    readonly property real stageLimit: windowWidth > 1700 ? 1360 : 10000

    readonly property int press: 120  // milliseconds
    readonly property int arrive: 160
    readonly property int popUp: 140
    readonly property int popDown: 100
    readonly property int lean: 400

    // As the screens number them.
    readonly property int softTone: 1
    readonly property int cautionTone: 5
    readonly property int mainLook: 1
    readonly property int numberKind: 1
    readonly property int passwordKind: 2
    readonly property int emailKind: 3

    /// Plain, soft, faint, good, bad, caution.
    function toneColour(tone, plain) { return [plain, soft, faint, good, bad, caution][tone] }

    function relationColour(level) { return level >= 1 && level <= 10 ? relations[level - 1] : faint }

    /// For the figures of a column, so that their digits stand in line in every language: mirroring turns it round.
    readonly property int flushRight: Game.mirrored ? Text.AlignLeft : Text.AlignRight

    /// The x of a thing that stands at a distance from the edge at which reading begins.
    function fromStart(distance, width, room) { return Game.mirrored ? room - width - distance : distance }

    /// Whether no word of a text has to break in a width. Where one would, the icon before it makes room.
    function fits(text, width, bold) { return text.length * labelSize < width || Game.widestWord(text, labelSize, bold) <= width }

    /// Of the button at the end of a row; long words stand in two lines.
    function actionWidth(words) {
        return 32 + Math.max(88, Math.min(150, Game.widthOf(words, bodySize, true)), Game.widestWord(words, labelSize, true))
    }

    /// The greatest measure of some things, at least 0. Not by a call with `...`: Qt 6.4 may crash in one when it
    /// collects garbage.
    function most(things, measure) { return Array.from(things, measure).reduce((most, one) => Math.max(most, one), 0) }

    // For the screen reader; what is empty falls away.
    function listed(parts) { return parts.filter(part => part).join(", ").replace(/([.:]), /g, "$1 ") }
    function labelled(label, value) { return [label.replace(/:$/, ""), value].filter(part => part).join(": ") }

    /// Pictures are made for the pixels they cover.
    function pixels(units) { return Math.ceil(units * Math.ceil(pixelsPerUnit * 4) / 4) }
}
