import QtQuick
import Corvanth

/// One text to read.
Stage {
    id: view

    Page {
        anchors.fill: parent
        rows: view.screen.paragraphs
        widest: 760
        spacing: 12
        Repeater {
            model: view.screen.paragraphs
            Reading {
                required property var row
                width: parent.width
                text: row[0] ? row[0].text : ""
                bold: row[0] ? row[0].strong : false
                size: bold ? Theme.headingSize : Theme.bodySize
                topPadding: bold ? 16 : 0
                lineHeight: 1.15
                Accessible.role: bold ? Accessible.Heading : Accessible.Paragraph
            }
        }
    }
}
