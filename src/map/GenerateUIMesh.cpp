/*
 * Holds what the map shows and keeps it in step with the game. Each frame applies zooming by keys
 * and wheel, then followGame looks at the game's updateMapUI flag and, when it is set, passes the
 * rows to updateCountryUI. That rebuilds land and edges only when the borders differ, then derives
 * colours, names and the player's joined land, raises the version and calls onChange.
 */
#include "map/GenerateUIMesh.h"

#include "map/GameMapDraw.h"
#include "map/MapColours.h"
#include "map/Outlines.h"
#include "state/CV_Handler.h"
#include "state/RelationsValue.h"
#include "world/Map.h"

#include <algorithm>
#include <cmath>
#include <utility>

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
    const ControlMap before = control_;
    const auto passed = static_cast<float>(seconds);
    const Keys& keys = Scene::running().keys;
    control_.HandleZoom(open_ ? keys.held(Key::Plus) - keys.held(Key::Minus) : 0, passed);
    // The empty place is the middle of the frame, around which keys zoom. The call also pulls the
    // map within the tighter limits after zooming out.
    control_.keepInPlace({}, before.zoom());

    if (wheelSeconds_ != 0) {
        // Most of what the wheel has asked for comes at once and the rest softly.
        const float zoom = control_.zoom();
        // At 60 frames a second about 28% of what is left is done each frame. A rest under 0.01
        // seconds is taken whole, so that it reaches exactly 0 and busy() can end.
        const float part = wheelSeconds_ * (std::abs(wheelSeconds_) < 0.01f ? 1 : 1 - std::exp(-passed / 0.05f));
        wheelSeconds_ -= part;
        control_.HandleZoom(part > 0 ? 1 : -1, std::abs(part));
        control_.keepInPlace(wheelPlace_, zoom);
    }
    const bool moved = before.zoom() != control_.zoom() || before.position() != control_.position();
    if (moved && onChange) onChange();
    followGame();
}

bool GenerateUIMesh::busy() const
{
    const Keys& keys = Scene::running().keys;
    return wheelSeconds_ != 0 || (open_ && (keys.held(Key::Plus) || keys.held(Key::Minus)));
}

void GenerateUIMesh::followGame()
{
    if (!std::exchange(CV_Handler::Instance->updateMapUI, false)) return;
    updateCountryUI(rowsOfGame());
}

void GenerateUIMesh::build(int scenario)
{
    countries_ = GameMapDraw::countries(scenario);
    edges_ = std::make_unique<LandEdges>(countries_);
    land_ = std::make_unique<LandMesh>(countries_, *edges_);
    if (!sea_.valid()) {  // scenarios move borders, not coasts
        // The lines are moved into the task, so it shares no data with this map while it runs;
        // sea() waits until it is done.
        auto coast = edges_->around([](int country) { return country != 0; });
        sea_ = std::async(std::launch::async, [lines = std::move(coast)] { return distanceField(lines); }).share();
    }
}

void GenerateUIMesh::updateCountryUI(const MapRows& rows)
{
    // Scenarios without borders of their own count as 0, so switching between them rebuilds
    // nothing. The first call does build, since scenario_ starts at -1.
    const int scenario = hasOwnBorders(rows.gameScenario) ? rows.gameScenario : 0;
    if (std::exchange(scenario_, scenario) != scenario) build(scenario);

    const int* own = std::find(rows.relationsIDX.begin(), rows.relationsIDX.end(), RelationsValue::kIndependent);
    player_ = own == rows.relationsIDX.end() ? 0 : static_cast<int>(own - rows.relationsIDX.begin());
    ownColour_ = brightColour(SetColorBasedOnHex(Map::CountryBaseColor(player_)));
    std::vector<bool> isOwn(kCountrySlots);
    for (CountryShape& country : countries_) {
        const int id = country.countryID;
        const int entry = rows.relationsIDX[id], zombie = rows.zombiesID[id];
        // With nobody playing, the owner 0 of land that nobody owns would match player_, hence the
        // first test. Owned land drops out while it has a zombie mark, the player's own country
        // does not.
        isOwn[id] = player_ != 0 && (id == player_ || (RelationsValue::ownerOf(entry) == player_ && zombie <= 0));
        country.color = isOwn[id] ? ownColour_ : GameMapDraw::landColour(id, entry, zombie);
        country.txtLight = isDark(country.color);
        if (country.labelled) country.txtName = GameMapDraw::labelText(id, entry);
    }
    land_->recolour(countries_);
    const auto inside = [&isOwn](int country) { return isOwn[country]; };
    ownLand_ = land_->joined(inside, ownColour_);
    ownBorders_ = edges_->around(inside);
    ownGlow_ = distanceField(ownBorders_);
    ++version_;
    if (onChange) onChange();
}

float GenerateUIMesh::middle() const
{
    constexpr float kUsual = 454, kInSight = 170;  // a country this far to either side is still seen
    const auto own = std::ranges::find(countries_, player_, &CountryShape::countryID);
    if (own == countries_.end()) return kUsual;
    // A label at x 700 allows 530 to 870, so the view moves to 530; one at 400 leaves it at 454.
    return std::clamp(kUsual, own->txtLocation.x - kInSight, own->txtLocation.x + kInSight);
}

void GenerateUIMesh::drag(MapPoint movement)
{
    control_.DragHandler(movement);
    if (onChange) onChange();
}

void GenerateUIMesh::turnWheel(float notches, MapPoint place)
{
    constexpr float kGrowth = 0.2f;  // for each notch
    // At zoom 3 one notch asks for 0.8 seconds, which at 0.75 a second leads to 3.6, a fifth more.
    wheelSeconds_ += notches * kGrowth * control_.zoom() / ControlMap::ZoomChangeAmount;
    wheelPlace_ = place;
}

void GenerateUIMesh::pinch(const ControlMap::Touch& first, const ControlMap::Touch& second, MapPoint place)
{
    constexpr float kFrame = 1 / 60.0f;  // so that a pinch zooms as far on a slow machine as on a quick one
    const float before = control_.zoom();
    control_.HandleTouchZoom(first, second, kFrame);
    control_.keepInPlace(place, before);
    if (onChange) onChange();
}
