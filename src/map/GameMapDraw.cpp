#include "map/GameMapDraw.h"

#include "localisation/Text.h"
#include "map/MapColours.h"
#include "map/Outlines.h"
#include "map/Triangles.h"
#include "state/RelationsValue.h"
#include "world/Csv.h"
#include "world/Map.h"

#include <algorithm>
#include <cmath>

namespace {

constexpr int kCanada = 30, kChina = 34, kCyprus = 43, kEswatini = 54, kIndia = 73, kLesotho = 91, kRussia = 133,
              kSouthAfrica = 148, kTurkey = 166, kUnitedStates = 172;

// As the palette has them, and as the map paints them.
constexpr std::string_view kZombieColour = "#01130a", kZombieLand = "#14261D";
constexpr std::string_view kLostColour = "#54514C", kLostLand = "#63757B";

/// Four countries have colours that are too strong for black letters. Their land, and all that they own, stays dark.
bool staysDark(int countryID, int ownerShip)
{
    const int owner = RelationsValue::ownerOf(ownerShip);
    const int holder = owner ? owner : countryID;
    return holder == kCanada || holder == kChina || holder == kTurkey || holder == kUnitedStates;
}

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
            Label& label = read[table.number(1, kCountries)];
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
    float twiceArea = 0;
    for (const MapPolygon& polygon : polygons)
        for (std::size_t i = 0; i < polygon.size(); ++i) {
            const MapPoint &from = polygon[i], &to = polygon[(i + 1) % polygon.size()];
            const float part = from.x * to.y - from.y * to.x;
            sum = {sum.x + (from.x + to.x) * part, sum.y + (from.y + to.y) * part};
            twiceArea += part;
        }
    return {sum.x / (3 * twiceArea), sum.y / (3 * twiceArea)};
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
    MapBox box;
    for (const MapPolygon& polygon : country.polygons)
        for (const MapPoint& point : polygon) box.add(point);
    if (box.right - box.left >= kLeastWidth) return;
    country.txtLocation = {(box.left + box.right) / 2, box.bottom};
    country.txtAside = {0, 1};
}

/// By id, but for countries that lie within others or that scenarios draw over their neighbours.
std::vector<int> drawingOrder()
{
    std::vector<int> order;
    for (int id = 1; id <= kCountries; ++id) {
        if (id == kLesotho || id == kEswatini || id == kIndia || id == kRussia || id == kCyprus) continue;
        order.push_back(id);
        if (id == kSouthAfrica) order.insert(order.end(), {kLesotho, kEswatini});
    }
    order.insert(order.end(), {kIndia, kRussia, kCyprus});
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

Colour landColour(int countryID, int ownerShip, int zombieCountry)
{
    const std::string colour = getCountryColor(countryID, ownerShip, zombieCountry);
    if (colour == kZombieColour) return SetColorBasedOnHex(kZombieLand);
    if (colour == kLostColour) return SetColorBasedOnHex(kLostLand);
    return calmColour(SetColorBasedOnHex(colour), staysDark(countryID, ownerShip));
}

std::string labelText(int countryID, int ownerShip)
{
    return shown(ownerShip > RelationsValue::kOwned ? Map::OwnerCountryText(ownerShip) : Map::CountryText(countryID));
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
