/*
 * Checks both projections of the map, which measures 960 by 540, into windows of several sizes.
 * inWindow() leads from the map to the window and onMap() back.
 */
#include "map/MapView.h"

#include <gtest/gtest.h>

namespace {

constexpr MapStage kWindow{.width = 1280, .height = 720, .top = 84};

TEST(MapView, TheWholeWorldLiesBetweenHeaderAndLowerEdge)
{
    for (const MapStage& stage : {kWindow, MapStage{1600, 720, 84}, MapStage{1024, 768, 136}}) {
        const MapView view = flatView(stage, {});
        const MapPoint greenland = view.inWindow({480, 12}), capeHorn = view.inWindow({280, 534});
        EXPECT_GT(greenland.y, stage.top);
        EXPECT_LT(capeHorn.y, stage.height);
        EXPECT_GE(view.inWindow({0, 270}).x, 0);
        EXPECT_LE(view.inWindow({960, 270}).x, stage.width);
    }
}

TEST(MapView, TheTiltedMapIsHalfAsWideAtTheHorizon)
{
    const MapView view = tiltedView(kWindow, 1, 480);
    // Distance in the window between the left and right edge of the map, at height `y` of the map;
    // 0 is its far edge and 540 its near one.
    const auto width = [&](float y) { return view.inWindow({960, y}).x - view.inWindow({0, y}).x; };
    EXPECT_NEAR(width(0) / width(540), 0.5, 0.001);
    EXPECT_NEAR(view.inWindow({480, 0}).y, 65, 0.1);
    // Going to the window and back must end at the same place.
    const MapPoint place = view.onMap(view.inWindow({300, 200}));
    EXPECT_NEAR(place.x, 300, 0.01);
    EXPECT_NEAR(place.y, 200, 0.01);
}

}  // namespace
