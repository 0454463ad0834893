#include "map/MapView.h"

#include <algorithm>

MapPoint MapView::inWindow(MapPoint place) const
{
    const auto row = [&](int i) { return rows[i] * place.x + rows[i + 1] * place.y + rows[i + 2]; };
    return {row(0) / row(6), row(3) / row(6)};
}

MapPoint MapView::onMap(MapPoint inWindow) const { return inverse().inWindow(inWindow); }

MapView MapView::inverse() const
{
    const auto minor = [this](int a, int b, int c, int d) { return rows[a] * rows[d] - rows[b] * rows[c]; };
    return {{minor(4, 5, 7, 8), minor(2, 1, 8, 7), minor(1, 2, 4, 5),  //
             minor(5, 3, 8, 6), minor(0, 2, 6, 8), minor(2, 0, 5, 3),  //
             minor(3, 4, 6, 7), minor(1, 0, 7, 6), minor(0, 1, 3, 4)}};
}

float MapStage::scale() const { return std::min(width / kMapSize.x, (height - top) / kMapSize.y); }

MapPoint MapStage::middle() const { return {width / 2, top + (height - top) / 2}; }

MapView flatView(const MapStage& stage, const ControlMap& control)
{
    const float scale = stage.scale() * control.zoom();
    const MapPoint middle = stage.middle(), moved = control.position();
    return {{scale, 0, middle.x + moved.x * stage.scale() - scale * kMapSize.x / 2,  //
             0, scale, middle.y + moved.y * stage.scale() - scale * kMapSize.y / 2,  //
             0, 0, 1}};
}

MapView tiltedView(const MapStage& stage, float closer, float middle)
{
    constexpr float kHorizon = 65;   // units from the top of the window to the upper edge of the map
    constexpr float kWidth = 2.06f;  // of the lower edge, in windows of 16 to 9
    const float scale = std::max(stage.width, stage.height * 16 / 9) * kWidth * closer / kMapSize.x;
    // The depth grows from 1 at the lower edge to 2 at the upper one.
    const float deeper = -1 / kMapSize.y;
    const float lower = kHorizon + (stage.height * 1.03f - kHorizon) * closer;
    const float vanishing = 2 * kHorizon - lower;
    const float x = stage.width / 2;
    return {{scale, x * deeper, 2 * x - scale * middle,  //
             0, vanishing * deeper, lower + vanishing,   //
             0, deeper, 2}};
}

MapView between(const MapView& from, const MapView& to, float part)
{
    MapView view;
    for (std::size_t i = 0; i < view.rows.size(); ++i) view.rows[i] = from.rows[i] + (to.rows[i] - from.rows[i]) * part;
    return view;
}
