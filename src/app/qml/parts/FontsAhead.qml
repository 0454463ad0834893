import QtQuick
import Corvanth

/// The first words in a font take milliseconds, in each size, weight and script anew. This writes them before a screen
/// does, one at a time, so that a touch never waits for more than one.
Timer {
    readonly property string family: Game.fontFamily
    readonly property var samples: {
        const sizes = [Theme.labelSize, Theme.secondSize, 21, Theme.bodySize, Theme.headingSize, Theme.headlineSize, Theme.titleSize]
        const all = []
        for (const size of sizes) {
            for (const bold of [false, true]) all.push({size: size, bold: bold, text: Game.words.notPossible + " Name: $1,234"})
        }
        // The list of languages has every script in its second lines.
        for (const letter of "عж简বΩა繁ไ한ह日ע") all.push({size: Theme.labelSize, bold: false, text: letter})
        return all
    }
    property int next: 0
    readonly property bool done: next >= samples.length

    interval: 40
    repeat: true
    onFamilyChanged: next = 0
    onTriggered: {
        const sample = samples[next++]
        Game.warmUp(sample.text, sample.size, sample.bold)
    }
}
