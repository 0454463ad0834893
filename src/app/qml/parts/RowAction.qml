import QtQuick
import Corvanth

/// The button at the end of a row. One that buys is green or, where that is not possible, dark red.
Touch {
    id: action
    property var row
    readonly property bool buys: row ? row.buys : false

    possible: row ? row.actionPossible : false
    name: row ? Theme.listed([row.action, row.text]) : ""
    implicitWidth: Theme.actionWidth(label.text)
    implicitHeight: Math.max(60, label.implicitHeight + 8)

    Surface {
        anchors.fill: parent
        raised: action.possible
        color: !action.buys ? action.possible && !action.pressed ? Theme.lift : Theme.well
             : !action.possible ? Theme.cannotBuy : action.pressed ? Theme.buyPressed : Theme.buy
    }
    Words {
        id: label
        anchors.centerIn: parent
        text: action.row ? action.row.action : ""
        width: parent.width - 24
        horizontalAlignment: Text.AlignHCenter
        bold: true
        oneLine: true
        color: action.possible ? Theme.text : action.buys ? Theme.cannotBuyText : Theme.faint
    }
}
