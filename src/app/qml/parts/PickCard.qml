import QtQuick
import Corvanth

/// One of the two or three main choices of a form, with its picture beside or, where there are three, above.
Touch {
    id: card
    property var row
    property bool tall: false
    readonly property bool isChoice: row !== null && row.spoken !== "" && row.tone !== Theme.softTone

    possible: row ? row.possible : false
    name: row ? row.spoken || row.text : ""
    claim: possible && row?.tone === Theme.softTone ? 3 : 0  // not chosen yet
    ringRadius: 18
    implicitHeight: tall ? Math.max(172, words.implicitHeight + 140) : Math.max(112, words.implicitHeight + 40)

    Pressable {
        radius: 18
        pressed: card.pressed
    }
    Picture {
        id: picture
        name: card.row ? card.row.picture : ""
        width: card.tall ? 92 : flag ? 88 : 80
        height: flag ? width * 0.75 : width
        x: card.tall ? (card.width - width) / 2 : Game.mirrored ? card.width - width - 16 : 16
        y: card.tall ? 18 : (card.height - height) / 2
    }
    Picture {
        name: card.row ? card.row.tile : ""
        width: 48
        height: 36
        x: picture.x + picture.width - (Game.mirrored ? 126 : 34)
        y: picture.y + picture.height - 30
    }
    Words {
        id: words
        text: card.row ? card.row.text : ""
        size: Theme.headingSize
        shrinks: true
        bold: true
        color: card.row && card.row.tone === Theme.softTone ? Theme.soft : Theme.text
        horizontalAlignment: card.tall ? Text.AlignHCenter : Text.AlignLeft
        anchors.left: parent.left
        anchors.leftMargin: card.tall ? 12 : picture.visible ? picture.width + 32 : 20
        width: card.width - anchors.leftMargin - (card.tall ? 12 : 48)
        y: card.tall ? 124 : (card.height - height) / 2
    }
    Icon {
        anchors.right: parent.right
        anchors.rightMargin: 12
        anchors.verticalCenter: parent.verticalCenter
        width: 24
        name: card.tall || !card.possible ? "" : "chevron-right"
        colour: Theme.faint
    }
}
