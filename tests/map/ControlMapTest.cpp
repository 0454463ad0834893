/*
 * Checks zooming and dragging by feeding a ControlMap movements and frame times and reading back
 * zoom() and position(). A new map has zoom 1, where it fills its frame and cannot be dragged, so
 * most tests begin with zoomedTo().
 */
#include "map/ControlMap.h"

#include <gtest/gtest.h>

namespace {

constexpr float kFrame = 1 / 60.0f;

ControlMap zoomedTo(float zoom)
{
    // Each step asks for the time that the remaining distance takes, and the loop with its small
    // margin makes up for rounding. `zoom` must not exceed 10: the map stops there and the loop
    // would not end.
    ControlMap map;
    while (map.zoom() < zoom - 1e-4f) map.HandleZoom(1, (zoom - map.zoom()) / ControlMap::ZoomChangeAmount);
    return map;
}

TEST(ControlMap, KeysZoomSteadilyBetweenOneAndTen)
{
    ControlMap map;
    map.HandleZoom(1, kFrame);
    // A frame adds 0.0125, which is 0.75 a second. The 1000 frames below would add 12.5, more than
    // the 9 between both ends.
    EXPECT_FLOAT_EQ(map.zoom(), 1.0125f);
    for (int frame = 0; frame < 1000; ++frame) map.HandleZoom(1, kFrame);
    EXPECT_EQ(map.zoom(), 10);
    for (int frame = 0; frame < 1000; ++frame) map.HandleZoom(-1, kFrame);
    EXPECT_EQ(map.zoom(), 1);
}

TEST(ControlMap, AFastWheelStopsAtBothEnds)
{
    // Worth 9 steps of zoom at 0.75 a second: without limits, 9 would become 18 and 2 would become
    // -7.
    constexpr float kManyNotches = 12;  // in seconds of zooming
    ControlMap map = zoomedTo(9);
    map.HandleZoom(1, kManyNotches);
    EXPECT_EQ(map.zoom(), 10);

    map = zoomedTo(2);
    map.HandleZoom(-1, kManyNotches);
    EXPECT_EQ(map.zoom(), 1) << "not even for one frame is the map smaller than its frame, or upside down";
}

TEST(ControlMap, FollowsTheFingerUpToItsEdges)
{
    struct Case {
        const char* what;
        float zoom;
        MapPoint movement;
        MapPoint position;
    };
    // The map may move by half of what it exceeds its frame of 960 by 540: at zoom 3 that is (3 -
    // 1) * 480 = 960 sideways and 2 * 270 = 540 upwards, at zoom 10 it is 4320 and 2430.
    for (const Case& c :
         {Case{"at rest there is nowhere to go", 1, {50, 50}, {0, 0}}, Case{"right and down", 2, {10, 10}, {10, 10}},
          Case{"the western and upper edge", 3, {5000, 5000}, {960, 540}},
          Case{"the eastern and lower edge", 10, {-5000, -5000}, {-4320, -2430}}}) {
        SCOPED_TRACE(c.what);
        ControlMap map = zoomedTo(c.zoom);
        map.DragHandler(c.movement);
        EXPECT_NEAR(map.position().x, c.position.x, 0.1);
        EXPECT_NEAR(map.position().y, c.position.y, 0.1);
    }
}

TEST(ControlMap, FingersThatPartZoomInUpToTheEnd)
{
    // Each touch holds where the finger is and how far it moved: they are at 100 and 300 now and
    // were at 150 and 250.
    const ControlMap::Touch left{{100, 0}, {-50, 0}}, right{{300, 0}, {50, 0}};  // from 100 to 200 pixels apart
    for (const auto& [from, to] : {std::pair(2.0f, 2.15f), std::pair(9.9f, 10.0f), std::pair(10.0f, 10.0f)}) {
        ControlMap map = zoomedTo(from);
        map.HandleTouchZoom(left, right, kFrame);
        EXPECT_NEAR(map.zoom(), to, 1e-4);
    }
}

TEST(ControlMap, ZoomingKeepsThePlaceUnderThePointer)
{
    ControlMap map = zoomedTo(4);
    map.DragHandler({-300, 100});
    const MapPoint pointer{120, -80};
    const auto underPointer = [&] {
        return MapPoint{(pointer.x - map.position().x) / map.zoom(), (pointer.y - map.position().y) / map.zoom()};
    };
    const MapPoint before = underPointer();
    const float zoom = map.zoom();
    map.HandleZoom(1, 1);
    // Called after zooming, with the zoom from before, since the shift depends on both.
    map.keepInPlace(pointer, zoom);
    EXPECT_NEAR(underPointer().x, before.x, 0.01);
    EXPECT_NEAR(underPointer().y, before.y, 0.01);
}

}  // namespace
