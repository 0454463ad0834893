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

    const std::vector<CountryShape>& countries() const { return countries_; }  // in drawing order
    const LandMesh& land() const { return *land_; }
    const LandEdges& edges() const { return *edges_; }
    /// How far places lie from the coast.
    const DistanceField& sea() const { return sea_.get(); }

    /// The player's country and all that it owns, as one shape. Empty when nobody plays.
    const MapMesh& ownLand() const { return ownLand_; }
    const std::vector<MapLine>& ownBorders() const { return ownBorders_; }
    const Colour& ownColour() const { return ownColour_; }
    const DistanceField& ownGlow() const { return ownGlow_; }
    /// Where the tilted map looks, from west to east, so that the player's country is in sight.
    float middle() const;

    bool isShowingCountryLabel() const { return control_.zoom() >= ControlMap::kNamesZoom; }

    const ControlMap& control() const { return control_; }
    /// Keys zoom the map only where it lies open before the player, not behind a menu.
    void setOpen(bool open) { open_ = open; }
    void drag(MapPoint movement);
    /// Zooms in or out by notches of the wheel at `place`, seen from the middle of the frame.
    void turnWheel(float notches, MapPoint place);
    /// `first` has moved, which zooms at `place`, between both fingers.
    void pinch(const ControlMap::Touch& first, const ControlMap::Touch& second, MapPoint place);

    /// Grows with each change of colours, names or borders, so that whoever draws the map knows when to read it again.
    int version() const { return version_; }

    /// Called after a frame in which the map has changed or moved.
    std::function<void()> onChange;

private:
    void whenShown() override;
    void everyFrame(double seconds) override;
    bool busy() const override;

    void followGame();
    void build(int scenario);

    std::vector<CountryShape> countries_;
    std::unique_ptr<LandEdges> edges_;
    std::unique_ptr<LandMesh> land_;
    std::shared_future<DistanceField> sea_;
    MapMesh ownLand_;
    std::vector<MapLine> ownBorders_;
    DistanceField ownGlow_;
    Colour ownColour_;
    int player_ = 0;     // the country; 0 when nobody plays
    int scenario_ = -1;  // whose borders are built: 0 for the usual ones, -1 before any are
    int version_ = 0;

    ControlMap control_;
    bool open_ = false;
    float wheelSeconds_ = 0;  // of zooming that the wheel has still to do; below 0 for zooming out
    MapPoint wheelPlace_;
};
