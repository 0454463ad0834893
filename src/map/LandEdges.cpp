/*
 * Splits the countries' outlines into single edges and finds which countries meet at them.
 * Neighbours run along a shared border in opposite directions, so an edge's partner is the one
 * with its ends swapped. bordersOf gives the lines to draw for one country, while around joins the
 * edges at the rim of any group of countries into lines.
 */
#include "map/LandEdges.h"

#include <algorithm>
#include <cmath>
#include <cstdint>
#include <span>
#include <unordered_map>

namespace {

/// Points are whole tenths of a map unit, so two of them fit into one number.
std::uint64_t keyOf(MapPoint from, MapPoint to)
{
    // Rounding gives 963 for 96.3 even if the product lands just below it. The map's width makes
    // 9600, which fits into 16 bits.
    const auto tenths = [](float place) { return static_cast<std::uint64_t>(std::lround(place * 10)) & 0xffff; };
    return tenths(from.x) << 48 | tenths(from.y) << 32 | tenths(to.x) << 16 | tenths(to.y);
}

std::uint64_t keyOf(MapPoint point) { return keyOf(point, {}); }

}  // namespace

LandEdges::LandEdges(const std::vector<CountryShape>& countries)
{
    std::unordered_map<std::uint64_t, std::size_t> places;
    for (const CountryShape& country : countries) {
        const std::size_t first = all_.size();
        for (const MapPolygon& polygon : country.polygons)
            for (std::size_t i = 0; i < polygon.size(); ++i) {
                const MapPoint from = polygon[i], to = polygon[(i + 1) % polygon.size()];
                places.emplace(keyOf(from, to), all_.size());
                all_.push_back({from, to, country.countryID});
                const auto other = places.find(keyOf(to, from));
                if (other == places.end()) continue;
                Edge &later = all_.back(), &earlier = all_[other->second];
                later.beyond = earlier.country;
                earlier.beyond = later.country;
                earlier.drawn = false;
                // A shared border goes to the country that comes later in the list; a cut where
                // one country's outline meets itself is drawn by neither side.
                later.drawn = later.country != earlier.country;
            }
        stretches_.emplace(country.countryID, std::pair(first, all_.size()));
    }
}

std::vector<MapLine> LandEdges::bordersOf(int countryID) const
{
    const auto stretch = stretches_.find(countryID);
    if (stretch == stretches_.end()) return {};
    std::vector<MapLine> lines;
    const Edge* before = nullptr;
    const auto [first, end] = stretch->second;
    for (const Edge& edge : std::span(all_).subspan(first, end - first)) {
        if (!edge.drawn) continue;
        // Edges that follow each other in all_ may belong to two polygons, so their points have to
        // meet as well.
        if (!before || before + 1 != &edge || before->to != edge.from) lines.push_back({{edge.from}, false});
        lines.back().points.push_back(edge.to);
        before = &edge;
    }
    for (MapLine& line : lines) {
        // A triangle has 4 points here, the first one repeated; 3 would be a line out and back.
        line.closed = line.points.size() > 3 && line.points.front() == line.points.back();
        if (line.closed) line.points.pop_back();
    }
    return lines;
}

std::vector<MapLine> LandEdges::around(const std::function<bool(int countryID)>& inside) const
{
    std::unordered_multimap<std::uint64_t, const Edge*> starts;
    std::vector<const Edge*> outer;
    for (const Edge& edge : all_)
        if (inside(edge.country) && !inside(edge.beyond)) {
            starts.emplace(keyOf(edge.from), &edge);
            outer.push_back(&edge);
        }

    std::vector<MapLine> lines;
    // Removes exactly this edge, as several may start at a point where pieces touch; false when an
    // earlier line has used it up.
    const auto take = [&starts](const Edge* edge) {
        const auto [first, last] = starts.equal_range(keyOf(edge->from));
        const auto place = std::find_if(first, last, [edge](const auto& start) { return start.second == edge; });
        if (place == last) return false;
        starts.erase(place);
        return true;
    };
    for (const Edge* edge : outer) {
        if (!take(edge)) continue;
        MapLine line{{edge->from}, true};
        // Each step takes an edge out of `starts`, so the walk must end; where none follows, the
        // line stays open.
        while (edge->to != line.points.front()) {
            line.points.push_back(edge->to);
            const auto next = starts.find(keyOf(edge->to));
            if (next == starts.end()) break;
            edge = next->second;
            starts.erase(next);
        }
        line.closed = edge->to == line.points.front();
        lines.push_back(std::move(line));
    }
    return lines;
}
