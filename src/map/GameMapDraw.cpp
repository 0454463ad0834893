#include "map/GameMapDraw.h"

#include "localisation/Language.h"
#include "map/MapColours.h"
#include "map/Outlines.h"
#include "map/Triangles.h"
#include "state/RelationsValue.h"
#include "world/Csv.h"
#include "world/Map.h"

#include <algorithm>
#include <cmath>

namespace {

constexpr std::string_view kZombieColour = "#01130a";
constexpr std::string_view kLostColour = "#54514C";

/// Canada, China, Türkiye, United States: their colours are too strong for black letters.
bool takesLightText(int country) { return country == 30 || country == 34 || country == 166 || country == 172; }

struct Label {
    bool shown = false;
    int size = 0;
    MapPoint middle;  // (0, 0): in the middle of the land
};

const ByCountry<Label>& labels()
{
    static const auto all = [] {
        ByCountry<Label> read;
        Csv table("map_labels.csv", "id,name,labelled,size,x,y");
        while (table.next()) {
            Label& label = read[table.number(1, 180)];
            table.text();
            label.shown = table.flag();
            label.size = static_cast<int>(table.number(1, 99));
            label.middle.x = static_cast<float>(table.number(0, 960));
            label.middle.y = static_cast<float>(table.number(0, 540));
        }
        return read;
    }();
    return all;
}

/// The centre of the whole area. Small islands hardly count, or they would pull names out to sea.
MapPoint middleOf(const std::vector<MapPolygon>& polygons)
{
    MapPoint sum;
    float area = 0;
    for (const MapPolygon& polygon : polygons)
        for (std::size_t i = 0; i < polygon.size(); ++i) {
            const MapPoint &from = polygon[i], &to = polygon[(i + 1) % polygon.size()];
            const float part = from.x * to.y - from.y * to.x;
            sum = {sum.x + (from.x + to.x) * part, sum.y + (from.y + to.y) * part};
            area += part;
        }
    return {sum.x / (3 * area), sum.y / (3 * area)};
}

/// A name that stands at sea keeps beside its coast, however far the map is zoomed in.
void placeAside(CountryShape& country, const MapPoint& place)
{
    const auto distance = [&place](const MapPoint& point) { return std::hypot(point.x - place.x, point.y - place.y); };
    country.txtLocation = country.polygons.front().front();
    for (const MapPolygon& polygon : country.polygons)
        for (const MapPoint& point : polygon)
            if (distance(point) < distance(country.txtLocation)) country.txtLocation = point;
    const float x = place.x - country.txtLocation.x, y = place.y - country.txtLocation.y;
    const float longer = std::max(std::abs(x), std::abs(y));
    country.txtAside = {x / longer, y / longer};
}

/// In the middle of the land, or below it where a name would cover a whole island country.
void placeInMiddle(CountryShape& country)
{
    constexpr float kLeastWidth = 10;
    country.txtLocation = middleOf(country.polygons);
    if (!worldData().countries[country.countryID].island) return;
    MapPoint least = kMapSize, most;
    for (const MapPolygon& polygon : country.polygons)
        for (const MapPoint& point : polygon) {
            least = {std::min(least.x, point.x), std::min(least.y, point.y)};
            most = {std::max(most.x, point.x), std::max(most.y, point.y)};
        }
    if (most.x - least.x >= kLeastWidth) return;
    country.txtLocation = {(least.x + most.x) / 2, most.y};
    country.txtAside = {0, 1};
}

constexpr int kSouthAfrica = 148, kLesotho = 91;  // one lies within the other

/// By id, but for countries that lie within others or that scenarios draw over their neighbours: Lesotho and Eswatini
/// follow South Africa; India, Russia and Cyprus come last.
std::vector<int> drawingOrder()
{
    std::vector<int> order;
    for (int id = 1; id <= 180; ++id) {
        if (id == 91 || id == 54 || id == 73 || id == 133 || id == 43) continue;
        order.push_back(id);
        if (id == kSouthAfrica) order.insert(order.end(), {91, 54});
    }
    order.insert(order.end(), {73, 133, 43});
    return order;
}

}  // namespace

namespace GameMapDraw {

std::string getCountryColor(int countryID, int ownerShip, int zombieCountry)
{
    if (zombieCountry > 0) return std::string(kZombieColour);
    if (ownerShip <= RelationsValue::kIndependent) return Map::CountryBaseColor(countryID);
    if (const int owner = RelationsValue::ownerOf(ownerShip)) return Map::CountryBaseColor(owner);
    return std::string(kLostColour);
}

bool isTextLight(int CountryID, int CountryOwn)
{
    const int owner = RelationsValue::ownerOf(CountryOwn);
    return takesLightText(owner ? owner : CountryID);
}

Colour landColour(int countryID, int ownerShip, int zombieCountry)
{
    const std::string colour = getCountryColor(countryID, ownerShip, zombieCountry);
    if (colour == kZombieColour) return SetColorBasedOnHex("#14261D");
    if (colour == kLostColour) return SetColorBasedOnHex("#63757B");
    return calmColour(SetColorBasedOnHex(colour), isTextLight(countryID, ownerShip));
}

std::string labelText(int CountryID, int CountryOwn)
{
    return Language::checkLanguageDirection(CountryOwn > RelationsValue::kOwned ? Map::OwnerCountryText(CountryOwn)
                                                                                : Map::CountryText(CountryID));
}

std::vector<CountryShape> countries(int gameScenario)
{
    auto outlines = scenarioOutlines(gameScenario);
    MapPolygon& southAfrica = outlines[kSouthAfrica].front();
    southAfrica = withHole(southAfrica, outlines[kLesotho].front());
    std::vector<CountryShape> shapes;
    for (const int id : drawingOrder()) {
        const Label& label = labels()[id];
        CountryShape shape;
        shape.countryID = id;
        shape.polygons = std::move(outlines[id]);
        shape.labelled = label.shown;
        shape.txtSize = label.size;
        shape.txtLocation = label.middle;
        if (label.middle == MapPoint{})
            placeInMiddle(shape);
        else if (!isInside(shape.polygons, label.middle))
            placeAside(shape, label.middle);
        shapes.push_back(std::move(shape));
    }
    return shapes;
}

}  // namespace GameMapDraw
