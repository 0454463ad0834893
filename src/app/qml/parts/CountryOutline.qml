import QtQuick

/// Keeps the place of the country's outline, until the map brings the item of this name.
Item {
    property int country: 0
}
