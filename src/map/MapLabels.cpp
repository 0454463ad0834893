#include "map/MapLabels.h"

#include "map/ControlMap.h"

#include <algorithm>
#include <cmath>

namespace {

/// The zoom from which two names stand side by side or one above the other.
float apartFrom(const MapLabel& a, const MapLabel& b, float scale)
{
    const auto zoom = [scale](float room, float distance) {
        return room / std::max(std::abs(distance) * scale, 1e-3f);
    };
    // A label that hangs below its place counts as taller than it is.
    return std::min(zoom((a.width + b.width) / 2, a.middle.x - b.middle.x),
                    zoom((a.height + b.height) / 2 + a.lower + b.lower, a.middle.y - b.middle.y));
}

bool isOnLand(const MapLabel& label, const DistanceField& sea, float scale)
{
    constexpr int kSteps = 8;
    for (int across = -kSteps; across <= kSteps; ++across)
        for (const float down : {-0.35f, 0.0f, 0.35f}) {
            const float x = label.width * static_cast<float>(across) / (2 * kSteps),
                        y = label.height * down + label.lower;
            if (sea.at({label.middle.x + x / scale, label.middle.y + y / scale}) > 0) return false;
        }
    return true;
}

}  // namespace

void placeLabels(std::vector<MapLabel>& labels, const DistanceField& sea, float scale)
{
    for (MapLabel& label : labels) {
        label.shownFrom = ControlMap::kNamesZoom;
        for (const MapLabel& other : labels)
            if (other.weight > label.weight || (other.weight == label.weight && &other < &label))
                label.shownFrom = std::max(label.shownFrom, apartFrom(label, other, scale));
        label.shownFrom = std::min(label.shownFrom, ControlMap::MaxZoom - 0.05f);

        constexpr float kStep = 0.25f;
        label.onLandFrom = ControlMap::MaxZoom + 1;
        for (float zoom = ControlMap::MaxZoom; zoom >= ControlMap::kNamesZoom; zoom -= kStep) {
            if (!isOnLand(label, sea, scale * zoom)) break;
            label.onLandFrom = zoom;
        }
    }
}
