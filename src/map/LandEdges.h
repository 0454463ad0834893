#pragma once

#include "map/CountryShape.h"

#include <functional>
#include <map>

struct MapLine {
    std::vector<MapPoint> points;
    bool closed = false;
};

/// Where land ends: every edge of every country with what lies on its other side.
class LandEdges {
public:
    /// The countries in drawing order.
    explicit LandEdges(const std::vector<CountryShape>& countries);

    /// The lines that a country draws around its land. Of two neighbours the one drawn later draws their border.
    std::vector<MapLine> bordersOf(int countryID) const;

    /// The lines around all land that is `inside`, with none between two such countries.
    std::vector<MapLine> around(const std::function<bool(int countryID)>& inside) const;

private:
    struct Edge {
        MapPoint from;
        MapPoint to;
        int country;
        int beyond = 0;  // the country on the other side; 0: the sea
        bool drawn = true;
    };

    std::vector<Edge> all_;                                         // ring after ring, each in its order
    std::map<int, std::pair<std::size_t, std::size_t>> stretches_;  // where in `all_` a country begins and ends
};
