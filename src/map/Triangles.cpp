#include "map/Triangles.h"

#include <algorithm>
#include <limits>

namespace {

/// Twice the area of the triangle, above 0 when it runs clockwise on the screen.
float turn(const MapPoint& a, const MapPoint& b, const MapPoint& c)
{
    return (b.x - a.x) * (c.y - a.y) - (b.y - a.y) * (c.x - a.x);
}

/// A ring of the corners that are still to be filled. Corners are cut off one by one, each with the triangle that it
/// makes with its neighbours, as long as no other corner lies in that triangle.
class Ring {
public:
    explicit Ring(const MapPolygon& polygon) : polygon_(polygon), links_(polygon.size())
    {
        const auto count = static_cast<std::uint32_t>(polygon.size());
        const bool clockwise = area(polygon) > 0;
        for (std::uint32_t corner = 0; corner < count; ++corner) {
            const std::uint32_t next = (corner + 1) % count, previous = (corner + count - 1) % count;
            links_[corner] = clockwise ? Links{previous, next} : Links{next, previous};
        }
        for (std::uint32_t corner = 0; corner < count; ++corner)
            if (bend(corner) <= 0) hollows_.push_back(corner);
    }

    std::uint32_t next(std::uint32_t corner) const { return links_[corner].next; }
    std::uint32_t previous(std::uint32_t corner) const { return links_[corner].previous; }

    bool isFlat(std::uint32_t corner) const { return bend(corner) == 0; }

    bool isEar(std::uint32_t corner) const
    {
        if (bend(corner) <= 0) return false;
        const MapPoint &a = at(previous(corner)), &b = at(corner), &c = at(next(corner));
        const auto [left, right] = std::minmax({a.x, b.x, c.x});
        const auto [top, bottom] = std::minmax({a.y, b.y, c.y});
        return std::ranges::none_of(hollows_, [&](std::uint32_t hollow) {
            const MapPoint& p = at(hollow);
            return p.x >= left && p.x <= right && p.y >= top && p.y <= bottom && p != a && p != b && p != c &&
                   turn(a, b, p) >= 0 && turn(b, c, p) >= 0 && turn(c, a, p) >= 0;
        });
    }

    void cut(std::uint32_t corner)
    {
        const auto [before, after] = links_[corner];
        links_[before].next = after;
        links_[after].previous = before;
        // Only the cut corner and its neighbours can stop being hollow.
        std::erase_if(hollows_, [&](std::uint32_t hollow) {
            return hollow == corner || ((hollow == before || hollow == after) && bend(hollow) > 0);
        });
    }

private:
    struct Links {
        std::uint32_t previous;
        std::uint32_t next;
    };

    const MapPoint& at(std::uint32_t corner) const { return polygon_[corner]; }
    float bend(std::uint32_t corner) const { return turn(at(previous(corner)), at(corner), at(next(corner))); }

    const MapPolygon& polygon_;
    std::vector<Links> links_;
    std::vector<std::uint32_t> hollows_;
};

}  // namespace

float area(const MapPolygon& polygon)
{
    float twice = 0;
    for (std::size_t i = 0; i < polygon.size(); ++i) {
        const MapPoint &a = polygon[i], &b = polygon[(i + 1) % polygon.size()];
        twice += a.x * b.y - b.x * a.y;
    }
    return twice / 2;
}

bool isInside(const std::vector<MapPolygon>& polygons, const MapPoint& place)
{
    bool inside = false;
    for (const MapPolygon& polygon : polygons)
        for (std::size_t i = 0; i < polygon.size(); ++i) {
            const MapPoint &a = polygon[i], &b = polygon[(i + 1) % polygon.size()];
            if ((a.y > place.y) == (b.y > place.y)) continue;
            if (place.x < (b.x - a.x) * (place.y - a.y) / (b.y - a.y) + a.x) inside = !inside;
        }
    return inside;
}

std::vector<std::uint32_t> triangulate(const MapPolygon& polygon)
{
    std::vector<std::uint32_t> triangles;
    if (polygon.size() < 3) return triangles;
    Ring ring(polygon);
    std::size_t left = polygon.size(), tries = 0;
    for (std::uint32_t corner = 0; left >= 3 && tries < 2 * left; corner = ring.next(corner)) {
        const bool flat = ring.isFlat(corner);
        if (!flat && !ring.isEar(corner)) {
            ++tries;
            continue;
        }
        if (!flat) triangles.insert(triangles.end(), {ring.previous(corner), corner, ring.next(corner)});
        ring.cut(corner);
        --left;
        tries = 0;
    }
    return triangles;
}

MapPolygon withHole(const MapPolygon& polygon, const MapPolygon& hole)
{
    std::size_t from = 0, to = 0;
    float shortest = std::numeric_limits<float>::max();
    for (std::size_t i = 0; i < polygon.size(); ++i)
        for (std::size_t k = 0; k < hole.size(); ++k) {
            const float x = polygon[i].x - hole[k].x, y = polygon[i].y - hole[k].y;
            if (x * x + y * y < shortest) {
                shortest = x * x + y * y;
                from = i;
                to = k;
            }
        }
    MapPolygon joined(polygon.begin(), polygon.begin() + static_cast<std::ptrdiff_t>(from) + 1);
    const bool sameWay = area(polygon) * area(hole) > 0;
    for (std::size_t step = 0; step <= hole.size(); ++step)
        joined.push_back(hole[(sameWay ? to + hole.size() - step : to + step) % hole.size()]);
    joined.insert(joined.end(), polygon.begin() + static_cast<std::ptrdiff_t>(from), polygon.end());
    return joined;
}
