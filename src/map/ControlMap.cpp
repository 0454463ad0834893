/*
 * Keeps the zoom between 1 and MaxZoom and the map's position within limits that grow with it. The
 * zoom methods change the scale alone around the map's middle; callers then hand the earlier zoom
 * to keepInPlace, which shifts the map through DragHandler and so within those limits.
 */
#include "map/ControlMap.h"

#include <algorithm>
#include <cmath>

void ControlMap::DragHandler(MapPoint movement)
{
    const float x = std::max(0.0f, (zoom_ - 1) * kMapSize.x / 2);
    const float y = std::max(0.0f, (zoom_ - 1) * kMapSize.y / 2);
    position_.x = std::clamp(position_.x + movement.x, -x, x);
    position_.y = std::clamp(position_.y + movement.y, -y, y);
}

void ControlMap::HandleZoom(int direction, float seconds)
{
    if (direction > 0 && zoom_ < MaxZoom) zoom_ = std::min(zoom_ + ZoomChangeAmount * seconds, MaxZoom);
    if (zoom_ <= 1) {
        zoom_ = 1;
    } else if (direction < 0) {
        DragHandler({});
        zoom_ = std::max(zoom_ - ZoomChangeAmount * seconds, 1.0f);
    }
}

void ControlMap::HandleTouchZoom(const Touch& first, const Touch& second, float seconds)
{
    const auto distance = [](MapPoint a, MapPoint b) { return std::hypot(a.x - b.x, a.y - b.y); };
    const auto before = [](const Touch& touch) {
        return MapPoint{touch.position.x - touch.movement.x, touch.position.y - touch.movement.y};
    };
    const float closer = distance(before(first), before(second)) - distance(first.position, second.position);
    zoom_ = std::clamp(zoom_ - closer * seconds * touchSensitivity, 1.0f, MaxZoom);
}

void ControlMap::keepInPlace(MapPoint place, float zoomBefore)
{
    // Zoom 2 grown to 3 on a centred map would carry a place at 100 to 150; `grown` is 0.5, so the
    // map moves by -50.
    const float grown = zoom_ / zoomBefore - 1;
    DragHandler({(position_.x - place.x) * grown, (position_.y - place.y) * grown});
}
