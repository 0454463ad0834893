/*
 * Builds the rows and figures that describe online worlds and the players seated in them.
 * `worldRow` and `worldInformation` both start from `rulesOf`, which appends the common rules to
 * the caller's own figures, and then add their heading and details. `worldRow` describes the world
 * it is given, whereas `worldInformation`, `gameFigures` and `seatedPlayer` read the shared
 * `CV_Handler` as it stands at the time of the call.
 */
#include "screens/multiplayer/online/WorldRows.h"

#include "localisation/Text.h"
#include "online/Labels.h"
#include "screens/multiplayer/online/popMultiplayerCheckPlayerInfo.h"
#include "state/CV_Handler.h"
#include "state/Functions.h"
#include "world/Map.h"
#include "world/OptionLabels.h"
#include "world/WorldData.h"

namespace {

CV_Handler& game = *CV_Handler::Instance;

// Any value below `Sandbox::kRemoved` counts as present, not just one; the same holds for the
// United Nations.
bool hasWarheads(const WorldOptions& world) { return world.worldRemoveWMD < Sandbox::kRemoved; }
bool hasUnitedNations(const WorldOptions& world) { return world.worldRemoveUnitedNations < Sandbox::kRemoved; }

std::string scenarioOf(const WorldOptions& world)
{
    return labelled(Node::GAMEUPDATE1314, Map::selectedGameScenario(world.worldScenario));
}

// The row comes back without text or detail, which the caller has to fill in. The win condition is
// passed as text because the two callers word it differently.
Row rulesOf(const WorldOptions& world, std::vector<Figure> figures, const std::string& winCondition)
{
    figures.push_back({shown(Map::selectedAIAggressiveness(world.worldAIAggressiveness)), shown(Node::sandbox_7)});
    figures.push_back({shown(Multiplayer::selectedTurnTime(world.worldTurnTime)), shown(Node::MULTIPL11)});
    figures.push_back({shown(winCondition), shown(Node::GAMEUPDATE1284)});
    return {.id = world.worldID, .figures = std::move(figures), .strong = true};
}

}  // namespace

Row worldRow(const WorldOptions& world, std::vector<Figure> own)
{
    Row row = rulesOf(world, std::move(own), Multiplayer::selectedWinConditionsMin(world.worldWinConditions));
    row.text = shown(labelled(Node::GAMEUPDATE1307, world.worldID));
    // Only what has been removed is named here; a world that has both gives empty strings beside
    // its scenario.
    row.detail =
        shown(listed({scenarioOf(world), hasWarheads(world) ? "" : labelled(Node::GAMEUPDATE1213, Node::GAMEUPDATE1215),
                      hasUnitedNations(world) ? "" : labelled(Node::united_nations_1, Node::GAMEUPDATE1218)}));
    // A scenario that is not found leaves the row without a picture of its own.
    if (const Scenario* scenario = worldData().scenario(world.worldScenario)) row.picture = scenario->picture;
    return row;
}

Row worldInformation(std::vector<Figure> own)
{
    const WorldOptions& world = game.world;
    Row row = rulesOf(world, std::move(own), Multiplayer::selectedWinConditions(world.worldWinConditions));
    // Replaces the world's id that `rulesOf` has put in.
    row.id = 0;
    row.text = shown(Node::world_information);
    row.detail =
        shown(listed({labelled(Node::MULTIPL157, world.worldID), world.worldScenario > 0 ? scenarioOf(world) : ""}));
    // Unlike `worldRow`, this states both cases, present and removed.
    row.figures.push_back(
        {shown(hasWarheads(world) ? Node::GAMEUPDATE1214 : Node::GAMEUPDATE1215), shown(Node::GAMEUPDATE1213)});
    row.figures.push_back(
        {shown(hasUnitedNations(world) ? Node::GAMEUPDATE1217 : Node::GAMEUPDATE1218), shown(Node::united_nations_1)});
    return row;
}

std::vector<Figure> gameFigures()
{
    return {{std::to_string(game.playersPlaying), shown(Node::MULTIPL214)},
            {std::to_string(kCountries - game.playersPlaying), shown(Node::MULTIPL9)},
            {Functions::getFormatedAmount(game.gameTurnNumber), shown(Node::MULTIPL137)}};
}

Row seatedPlayer(int seat, ScreenName returnTo)
{
    // `seat` is used as the index as it comes, so it has to be one that `game.seat` holds.
    const Seat& player = game.seat[seat];
    Row row{.id = seat, .text = shown(Node::MULTIPL193, seat), .picture = "leader_unknown", .possible = false};
    // An id below 1 marks a seat that nobody has taken: it keeps the unknown leader and cannot be
    // picked.
    if (player.playerID < 1) return row;

    const bool homeHasName = isCountry(player.playerFromCountry);
    const std::string home = Multiplayer::CountryTextOnline(player.playerFromCountry);
    row.text = homeHasName ? shown(typed(player.nickname), "(" + home + ")") : shown(typed(player.nickname));
    // This is the country chosen for the game, not the player's home; until one is chosen the
    // unknown leader stays.
    if (player.countrySelect > 0) row.picture = Map::CountryLeaderImageSprite(player.countrySelect);
    row.possible = true;
    // The player's own seat gets no action. The id is captured by value, so the action does not
    // depend on the seat's record staying the same.
    if (player.playerID != game.uID) row.onPick = [id = player.playerID, returnTo] { showPlayerInfo(id, returnTo); };
    return row;
}

Light lightOf(int status)
{
    if (status == SeatStatus::kOut || status == SeatStatus::kTimedOut) return Light::Red;
    return status == SeatStatus::kWinner ? Light::Green : Light::Orange;
}
