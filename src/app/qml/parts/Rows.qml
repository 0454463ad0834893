import QtQuick
import Corvanth

/// A list that makes items only for the rows in sight, and scrolls where its screen says. It fills the width, so that
/// the ring of the keyboard has room; its rows keep the margin.
ListView {
    id: list
    property bool startsAnew: false  // it went back to the top under the keyboard, which is to follow

    function showChosen() {
        const row = model.firstChosen()
        if (row >= 0) positionViewAtIndex(row / model.columns, ListView.Center)
    }

    cacheBuffer: 0  // rows made in the background would be for a screen that may be gone
    displayMarginBeginning: 24  // the keyboard finds the next one
    displayMarginEnd: 24
    currentIndex: -1
    keyNavigationEnabled: false
    boundsBehavior: Flickable.StopAtBounds
    onActiveFocusChanged: startsAnew = false
    onModelChanged: contentY = originY - topMargin

    Connections {
        target: list.model ?? null
        function onToTopChanged() {
            list.startsAnew = list.activeFocus
            list.positionViewAtBeginning()
            list.contentY = list.originY - list.topMargin
        }
        function onToEndChanged() {
            list.positionViewAtEnd()
            list.contentY = list.originY + list.contentHeight + list.bottomMargin - list.height
        }
    }
}
