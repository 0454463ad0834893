#include "map/MapLabels.h"

#include "map/ControlMap.h"

#include <algorithm>
#include <cmath>

namespace {

bool touch(const MapLabel& a, const MapLabel& b, float scale)
{
    const float x = (a.place.x - b.place.x) * scale + a.aside.x - b.aside.x;
    const float y = (a.place.y - b.place.y) * scale + a.aside.y - b.aside.y;
    return std::abs(x) < (a.width + b.width) / 2 && std::abs(y) < (a.height + b.height) / 2;
}

bool isOnLand(const MapLabel& label, const DistanceField& sea, float scale)
{
    constexpr int kSteps = 8;
    for (int across = -kSteps; across <= kSteps; ++across)
        for (const float down : {-0.35f, 0.0f, 0.35f}) {
            const float x = label.aside.x + label.width * static_cast<float>(across) / (2 * kSteps);
            const float y = label.aside.y + label.height * down;
            if (sea.at({label.place.x + x / scale, label.place.y + y / scale}) > 0) return false;
        }
    return true;
}

/// The least zoom from which on something holds; beyond the last one if it never does.
template <class Holds>
float zoomFrom(Holds holds)
{
    constexpr float kStep = 0.25f;
    float from = ControlMap::MaxZoom + kStep;
    while (from > ControlMap::kNamesZoom && holds(from - kStep)) from -= kStep;
    return from;
}

}  // namespace

void placeLabels(std::vector<MapLabel>& labels, const DistanceField& sea, float scale)
{
    for (MapLabel& label : labels) {
        const auto hasRoom = [&](float zoom) {
            return std::ranges::none_of(labels, [&](const MapLabel& other) {
                const bool first = other.weight != label.weight ? other.weight > label.weight : &other < &label;
                return first && touch(label, other, scale * zoom);
            });
        };
        label.shownFrom = std::min(zoomFrom(hasRoom), ControlMap::MaxZoom - 0.05f);
        label.onLandFrom = zoomFrom([&](float zoom) { return isOnLand(label, sea, scale * zoom); });
    }
}
