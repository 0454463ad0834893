/*
 * Checks the colours, triangles, borders and names of the world map. MapRows says who holds what:
 * in relationsIDX, 100 marks the player's own country, 1000 + n land held by country n, and 10002
 * land out of play. Tests of GenerateUIMesh change these rows, pass them to updateCountryUI() and
 * read the result, which follows the latest call.
 */
#include "map/GameMapDraw.h"
#include "map/GenerateUIMesh.h"
#include "map/MapColours.h"
#include "map/MapLabels.h"
#include "map/Outlines.h"
#include "map/Triangles.h"
#include "world/Map.h"

#include <algorithm>
#include <cmath>
#include <gtest/gtest.h>

namespace {

constexpr int kAlbania = 2, kAustralia = 7, kBrazil = 22, kCanada = 30, kChina = 34, kCyprus = 43, kIndia = 73,
              kPakistan = 122, kRussia = 133, kSouthAfrica = 148, kTurkey = 166, kUkraine = 169, kUruguay = 173;

/// `player` is on good terms with everybody.
MapRows peace(int player)
{
    MapRows rows{newCountryRow(), newCountryRow()};
    // fill() covers every entry, so the player's own 100 has to be set after it.
    rows.relationsIDX.fill(7);
    rows.relationsIDX[player] = 100;
    return rows;
}

const CountryShape& find(const GenerateUIMesh& map, int country)
{
    // The result is used without a check, so `country` must be one that the map holds. The
    // reference leads into `map`.
    return *std::ranges::find(map.countries(), country, &CountryShape::countryID);
}

TEST(WorldMap, LandHasTheColourOfWhoeverHoldsIt)
{
    struct Case {
        const char* what;
        int country, entry, zombie;
        const char* palette;
        const char* onMap;
    };
    // Being overrun comes before ownership: entry 1034 names China as owner, yet with zombie set
    // the land does not get China's colour. 1181 would be country 181, one past the last, and
    // counts as out of play. The first colour is the one of the palette, the second the one that
    // the land gets on the map.
    for (const Case& c : {Case{"its own while it stands", kAustralia, 3, 0, "#ffd800", "#C4B579"},
                          Case{"the player's own", kBrazil, 100, 0, "#01efa7", "#82C2A3"},
                          Case{"its owner's", kUkraine, 1000 + kChina, 0, "#ef3301", "#9B5647"},
                          Case{"out of play", kAustralia, 10002, 0, "#54514C", "#63757B"},
                          Case{"no owner has this number", kAustralia, 1181, 0, "#54514C", "#63757B"},
                          Case{"zombies, whoever owned it", kAustralia, 1034, 1, "#01130a", "#14261D"}}) {
        SCOPED_TRACE(c.what);
        EXPECT_EQ(GameMapDraw::getCountryColor(c.country, c.entry, c.zombie), c.palette);
        EXPECT_EQ(hexOf(GameMapDraw::landColour(c.country, c.entry, c.zombie)), c.onMap);
    }
}

TEST(WorldMap, TrianglesCoverEachCountryOnce)
{
    for (const CountryShape& country : GameMapDraw::countries(0))
        for (const MapPolygon& polygon : country.polygons) {
            const auto corners = triangulate(polygon);
            float covered = 0;
            // `corners` holds indexes into the polygon, three for each triangle. Their areas are
            // added without sign, so an overlap makes the sum too large and a gap makes it too
            // small. The tolerance grows with the area because rounding does.
            for (std::size_t i = 0; i < corners.size(); i += 3)
                covered += std::abs(area({polygon[corners[i]], polygon[corners[i + 1]], polygon[corners[i + 2]]}));
            EXPECT_NEAR(covered, std::abs(area(polygon)), 0.1 + covered * 1e-4) << country.countryID;
        }
    EXPECT_TRUE(triangulate({{0, 0}, {1, 1}}).empty()) << "a line has no area";
    // Four corners make at most two triangles, hence six indexes.
    EXPECT_LE(triangulate({{0, 0}, {4, 4}, {4, 0}, {0, 4}}).size(), 6U) << "one that crosses itself ends as well";
}

TEST(WorldMap, ScenariosMoveTheBordersOfBothNeighbours)
{
    struct Case {
        int scenario, winner, loser;
        MapPoint place;
    };
    for (const Case& c : {Case{1, kIndia, kPakistan, {650, 191}}, Case{2, kRussia, kUkraine, {543, 155}},
                          Case{5, kCyprus, kTurkey, {541, 193.2f}}}) {
        SCOPED_TRACE(c.scenario);
        // Scenario 0 has the usual borders. The place must leave the loser and join the winner: if
        // just one outline moved, it would belong to both or to neither. Brazil takes no part and
        // has to stay identical.
        const auto usual = scenarioOutlines(0), moved = scenarioOutlines(c.scenario);
        EXPECT_TRUE(isInside(usual[c.loser], c.place));
        EXPECT_FALSE(isInside(usual[c.winner], c.place));
        EXPECT_TRUE(isInside(moved[c.winner], c.place));
        EXPECT_FALSE(isInside(moved[c.loser], c.place));
        EXPECT_EQ(usual[kBrazil], moved[kBrazil]);
    }
}

TEST(WorldMap, OwnLandIsOneShapeWithoutInnerBorders)
{
    GenerateUIMesh map;
    MapRows rows = peace(kBrazil);
    map.updateCountryUI(rows);
    const std::size_t shores = map.ownBorders().size();
    EXPECT_EQ(shores, usualOutlines()[kBrazil].size());
    rows.relationsIDX[kUruguay] = 1000 + kBrazil;
    map.updateCountryUI(rows);
    // The shared border disappears and the two mainlands become one shape, so there is one outline
    // fewer than both countries have separately.
    EXPECT_EQ(map.ownBorders().size(), shores + usualOutlines()[kUruguay].size() - 1);

    map.updateCountryUI(peace(kSouthAfrica));
    EXPECT_EQ(map.ownBorders().size(), usualOutlines()[kSouthAfrica].size() + 1)
        << "one line goes around Lesotho, which lies within and stays free";
}

TEST(WorldMap, AChangeOfOwnershipChangesColoursAndNamesOnly)
{
    GenerateUIMesh map;
    MapRows rows = peace(kBrazil);
    map.updateCountryUI(rows);
    // Kept to compare addresses: the same one after an update means that the land was not built
    // again.
    const LandMesh* const land = &map.land();
    EXPECT_EQ(find(map, kCanada).txtName, Map::CountryText(kCanada));

    // Two countries with the same new owner: Canada has a label, which changes to the owner's
    // name, and Albania has none.
    rows.relationsIDX[kCanada] = rows.relationsIDX[kAlbania] = 1000 + kChina;
    rows.relationsIDX[kUkraine] = 10002;
    map.updateCountryUI(rows);
    EXPECT_EQ(find(map, kCanada).txtName, Map::CountryText(kChina));
    EXPECT_EQ(find(map, kCanada).color, find(map, kChina).color);
    EXPECT_EQ(find(map, kUkraine).txtName, Map::OwnerCountryText(10002));
    EXPECT_EQ(find(map, kAlbania).txtName, "") << "it has no label and gains none";
    EXPECT_EQ(&map.land(), land) << "the land is not built again";

    rows.gameScenario = 2;
    map.updateCountryUI(rows);
    EXPECT_NE(&map.land(), land) << "this scenario has borders of its own";
}

TEST(WorldMap, NamesWaitUntilTheyHaveRoom)
{
    GenerateUIMesh map;
    map.updateCountryUI({});
    std::vector<MapLabel> labels(3);
    // The heavier label goes first and appears at 3. The middles of the first two are 10 apart,
    // and at scale 1.2 they are 90 apart, one label's width, when 10 * 1.2 * zoom = 90, which is
    // at 7.5. The third has the same weight as the second but no neighbour, so it need not wait.
    labels[0] = {.place = {100, 100}, .width = 90, .height = 20, .weight = 8};
    labels[1] = {.place = {110, 100}, .width = 90, .height = 20, .weight = 5};
    labels[2] = {.place = {300, 380}, .width = 60, .height = 20, .weight = 5};
    placeLabels(labels, map.sea(), 1.2f);
    EXPECT_EQ(labels[0].shownFrom, 3);
    EXPECT_FLOAT_EQ(labels[1].shownFrom, 7.5f) << "then their middles are as far apart as they are wide";
    EXPECT_EQ(labels[2].shownFrom, 3);
    EXPECT_EQ(labels[2].onLandFrom, 3) << "it stands in the middle of Brazil";
}

}  // namespace
