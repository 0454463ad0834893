#include "map/ControlMap.h"

#include <algorithm>
#include <cmath>

void ControlMap::DragHandler(MapPoint movement)
{
    const float x = std::max(0.0f, (control_zoom - 1) * kMapSize.x / 2);
    const float y = std::max(0.0f, (control_zoom - 1) * kMapSize.y / 2);
    control_position.x = std::clamp(control_position.x + movement.x, -x, x);
    control_position.y = std::clamp(control_position.y + movement.y, -y, y);
}

void ControlMap::HandleZoom(int direction, float seconds)
{
    if (direction > 0 && control_zoom < MaxZoom) control_zoom += ZoomChangeAmount * seconds;
    if (control_zoom <= 1) {
        control_zoom = 1;
    } else if (direction < 0) {
        DragHandler({});
        control_zoom -= ZoomChangeAmount * seconds;
    }
}

void ControlMap::HandleTouchZoom(const Touch& first, const Touch& second, float seconds)
{
    const auto distance = [](MapPoint a, MapPoint b) { return std::hypot(a.x - b.x, a.y - b.y); };
    const auto before = [](const Touch& touch) {
        return MapPoint{touch.position.x - touch.movement.x, touch.position.y - touch.movement.y};
    };
    const float closer = distance(before(first), before(second)) - distance(first.position, second.position);
    if (control_zoom < 1) {
        control_zoom = 1;
    } else if (control_zoom > MaxZoom) {
        control_zoom = MaxZoom - 0.01f;
    } else {
        if (control_zoom > 1) DragHandler({});
        control_zoom -= closer * seconds * touchSensitivity;
    }
}

void ControlMap::keepInPlace(MapPoint place, float zoomBefore)
{
    const float grown = control_zoom / zoomBefore - 1;
    DragHandler({(control_position.x - place.x) * grown, (control_position.y - place.y) * grown});
}
