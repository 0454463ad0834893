#pragma once

#include "map/CountryShape.h"

/// Zooms and moves the world map. The map lies in a frame of its own size, `kMapSize`; zoomed in, it may be moved until
/// its edges meet those of the frame. Movements are in map units at rest, downwards is positive.
class ControlMap {
public:
    static constexpr float MaxZoom = 10;
    static constexpr float ZoomChangeAmount = 0.75f;  // a second, for keys and wheel
    static constexpr float touchSensitivity = 0.09f;
    static constexpr float kNamesZoom = 3;  // names are shown from here on

    struct Touch {
        MapPoint position;
        MapPoint movement;  // since the previous frame
    };

    float zoom() const { return zoom_; }
    /// Where the middle of the map lies, seen from the middle of the frame.
    MapPoint position() const { return position_; }

    void DragHandler(MapPoint movement);
    /// Each frame: `direction` is above 0 while the player zooms in with the keypad or the wheel, below 0 for out.
    void HandleZoom(int direction, float seconds);
    /// Each movement of one of two fingers; positions are in pixels.
    void HandleTouchZoom(const Touch& first, const Touch& second, float seconds);

    /// Moves the map so that zooming leaves in its place what lies at `place`, seen from the middle of the frame.
    void keepInPlace(MapPoint place, float zoomBefore);

private:
    float zoom_ = 1;
    MapPoint position_;
};
