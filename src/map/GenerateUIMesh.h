#pragma once

#include "map/ControlMap.h"
#include "map/DistanceField.h"
#include "map/MapMesh.h"
#include "platform/Scene.h"
#include "state/SharedArray.h"

#include <future>
#include <memory>

/// What the map shows of a game. Without a game both rows are empty, and every country is shown as its own.
struct MapRows {
    IntArray relationsIDX;  // by country: how the acting player stands with it, or who owns it
    IntArray zombiesID;
    int gameScenario = 0;
};

/// The world map of the running game. Its land is prepared once, when it is first shown; then only colours and names
/// follow the game. It lives while anything shows it.
class GenerateUIMesh : public Component {
public:
    /// The one map there is.
    static GenerateUIMesh& running();

    /// Colours and names for these rows; new borders when the scenario has its own.
    void updateCountryUI(const MapRows& rows);

    const std::vector<CountryShape>& countries() const { return map_countries; }  // in drawing order
    const LandMesh& land() const { return *map_land; }
    const LandEdges& edges() const { return *map_edges; }
    /// How far places lie from the coast.
    const DistanceField& sea() const { return map_sea.get(); }

    /// The player's country and all that it owns, as one shape. Empty when nobody plays.
    const MapMesh& ownLand() const { return map_ownLand; }
    const std::vector<MapLine>& ownBorders() const { return map_ownBorders; }
    const Colour& ownColour() const { return map_ownColour; }
    const DistanceField& ownGlow() const { return map_ownGlow; }
    /// Where the tilted map looks, from west to east, so that the player's country is in sight.
    float middle() const;

    bool isShowingCountryLabel() const { return map_control.zoom() >= ControlMap::kNamesZoom; }

    const ControlMap& control() const { return map_control; }
    /// Keys zoom the map only where it lies open before the player, not behind a menu.
    void setOpen(bool open) { map_open = open; }
    void drag(MapPoint movement);
    /// Zooms in or out by notches of the wheel at `place`, seen from the middle of the frame.
    void turnWheel(float notches, MapPoint place);
    /// `first` has moved, which zooms at `place`, between both fingers.
    void pinch(const ControlMap::Touch& first, const ControlMap::Touch& second, MapPoint place);

    /// Grows with each change of colours, names or borders, so that whoever draws the map knows when to read it again.
    int version() const { return map_version; }

    /// Called after a frame in which the map has changed or moved.
    std::function<void()> onChange;

private:
    void whenShown() override;
    void everyFrame(double seconds) override;

    void followGame();
    void build(int scenario);

    std::vector<CountryShape> map_countries;
    std::unique_ptr<LandEdges> map_edges;
    std::unique_ptr<LandMesh> map_land;
    std::shared_future<DistanceField> map_sea;
    MapMesh map_ownLand;
    std::vector<MapLine> map_ownBorders;
    DistanceField map_ownGlow;
    Colour map_ownColour;
    int map_player = 0;
    int map_scenario = -1;
    int map_version = 0;

    ControlMap map_control;
    bool map_open = false;
    float map_wheelSeconds = 0;  // of zooming that the wheel has still to do; below 0 for zooming out
    MapPoint map_wheelPlace;
};
