#include "map/GenerateUIMesh.h"

#include "map/GameMapDraw.h"
#include "map/MapColours.h"
#include "map/Outlines.h"
#include "state/CV_Handler.h"
#include "state/RelationsValue.h"
#include "world/Map.h"

#include <algorithm>
#include <cmath>

namespace {

MapRows rowsOfGame()
{
    const CV_Handler& game = *CV_Handler::Instance;
    return {game.relationsX.ID, game.zombiesID, game.gameScenario};
}

}  // namespace

GenerateUIMesh& GenerateUIMesh::running()
{
    static GenerateUIMesh map;
    return map;
}

void GenerateUIMesh::whenShown()
{
    CV_Handler::Instance->updateMapUI = true;
    followGame();  // at once, so that nobody sees the colours of an earlier game
}

void GenerateUIMesh::everyFrame(double seconds)
{
    const ControlMap before = map_control;
    const auto passed = static_cast<float>(seconds);
    const Keys& keys = Scene::running().keys;
    map_control.HandleZoom(map_open ? keys.held(Key::Plus) - keys.held(Key::Minus) : 0, passed);
    map_control.keepInPlace({}, before.zoom());

    if (map_wheelSeconds != 0) {
        // Most of what the wheel has asked for comes at once and the rest softly.
        const float zoom = map_control.zoom();
        const float part = map_wheelSeconds * (std::abs(map_wheelSeconds) < 0.01f ? 1 : 1 - std::exp(-passed / 0.05f));
        map_wheelSeconds -= part;
        map_control.HandleZoom(part > 0 ? 1 : -1, std::abs(part));
        map_control.keepInPlace(map_wheelPlace, zoom);
    }
    const bool moved = before.zoom() != map_control.zoom() || before.position() != map_control.position();
    if (moved && onChange) onChange();
    followGame();
}

void GenerateUIMesh::followGame()
{
    if (!std::exchange(CV_Handler::Instance->updateMapUI, false)) return;
    updateCountryUI(rowsOfGame());
}

void GenerateUIMesh::build(int scenario)
{
    map_countries = GameMapDraw::countries(scenario);
    map_edges = std::make_unique<LandEdges>(map_countries);
    map_land = std::make_unique<LandMesh>(map_countries, *map_edges);
    if (!map_sea.valid()) {  // scenarios move borders, not coasts
        auto coast = map_edges->around([](int country) { return country != 0; });
        map_sea = std::async(std::launch::async, [lines = std::move(coast)] { return distanceField(lines); }).share();
    }
}

void GenerateUIMesh::updateCountryUI(const MapRows& rows)
{
    const int scenario = hasOwnBorders(rows.gameScenario) ? rows.gameScenario : 0;
    if (std::exchange(map_scenario, scenario) != scenario) build(scenario);

    const int* own = std::find(rows.relationsIDX.begin(), rows.relationsIDX.end(), RelationsValue::kIndependent);
    map_player = own == rows.relationsIDX.end() ? 0 : static_cast<int>(own - rows.relationsIDX.begin());
    map_ownColour = brightColour(SetColorBasedOnHex(Map::CountryBaseColor(map_player)));
    std::vector<bool> isOwn(kCountrySlots);
    for (CountryShape& country : map_countries) {
        const int id = country.countryID;
        const int entry = rows.relationsIDX[id], zombie = rows.zombiesID[id];
        isOwn[id] =
            map_player != 0 && (id == map_player || (RelationsValue::ownerOf(entry) == map_player && zombie <= 0));
        country.color = isOwn[id] ? map_ownColour : GameMapDraw::landColour(id, entry, zombie);
        country.txtLight = isDark(country.color);
        if (country.labelled) country.txtName = GameMapDraw::labelText(id, entry);
    }
    map_land->recolour(map_countries);
    const auto inside = [&isOwn](int country) { return isOwn[country]; };
    map_ownLand = map_land->joined(inside, map_ownColour);
    map_ownBorders = map_edges->around(inside);
    map_ownGlow = distanceField(map_ownBorders);
    ++map_version;
    if (onChange) onChange();
}

float GenerateUIMesh::middle() const
{
    constexpr float kUsual = 454, kInSight = 170;  // a country this far to either side is still seen
    const auto own = std::ranges::find(map_countries, map_player, &CountryShape::countryID);
    if (own == map_countries.end()) return kUsual;
    return std::clamp(kUsual, own->txtLocation.x - kInSight, own->txtLocation.x + kInSight);
}

void GenerateUIMesh::drag(MapPoint movement)
{
    map_control.DragHandler(movement);
    if (onChange) onChange();
}

void GenerateUIMesh::turnWheel(float notches, MapPoint place)
{
    constexpr float kGrowth = 0.2f;  // for each notch
    map_wheelSeconds += notches * kGrowth * map_control.zoom() / ControlMap::ZoomChangeAmount;
    map_wheelPlace = place;
}

void GenerateUIMesh::pinch(const ControlMap::Touch& first, const ControlMap::Touch& second, MapPoint place)
{
    constexpr float kFrame = 1 / 60.0f;  // so that a pinch zooms as far on a slow machine as on a quick one
    const float before = map_control.zoom();
    map_control.HandleTouchZoom(first, second, kFrame);
    map_control.keepInPlace(place, before);
    if (onChange) onChange();
}
