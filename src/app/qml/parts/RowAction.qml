import QtQuick
import Corvanth

/// The button at the end of a row. One that buys is green or, where that is not possible, dark red.
Touch {
    id: action
    required property var row

    possible: row.actionPossible
    name: row.text
    // The dashes on one that cannot buy are for the eye.
    spoken: Theme.listed([row.buys && !possible ? "" : row.action, name, possible ? "" : Game.words.notPossible])
    implicitHeight: Math.max(60, label.height + 8)

    Surface {
        anchors.fill: parent
        raised: action.possible
        color: !action.row.buys ? action.possible && !action.pressed ? Theme.lift : Theme.well
             : !action.possible ? Theme.cannotBuy : action.pressed ? Theme.buyPressed : Theme.buy
    }
    Words {
        id: label
        anchors.centerIn: parent
        text: action.row.action
        width: parent.width - 24
        horizontalAlignment: Text.AlignHCenter
        bold: true
        oneLine: true
        color: action.possible ? Theme.text : action.row.buys ? Theme.cannotBuyText : Theme.faint
    }
}
