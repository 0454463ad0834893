/*
 * Starts the set-up of a new game and supplies the cards and checks that its forms share. All of
 * it works on the one CV_Handler: the menus behind the cards are reached by switching screens, and
 * the cards read the values again whenever they are built. The kind of game decides which form
 * setUpForm() names, so it must be set before anyone asks.
 */
#include "screens/setup/SetUpForm.h"

#include "platform/Machine.h"
#include "screens/ScreenKinds.h"
#include "screens/shell/popErrorShow.h"
#include "setup/CustomScenario.h"
#include "setup/StartNewGame.h"
#include "state/CV_Handler.h"
#include "state/Functions.h"
#include "state/GameKinds.h"
#include "state/SaveManager.h"
#include "world/Map.h"
#include "world/OptionLabels.h"
#include "world/WorldData.h"

#include <array>

void setUpNewGame(int typeOfGame, bool sameScenario)
{
    CV_Handler& game = *CV_Handler::Instance;
    // Comes before the changes below, since the running game's values are about to be overwritten.
    SaveManager::beginDraft();
    game.typeOfGamePlaying = typeOfGame;
    Functions::resetMultiplayerData();
    Functions::resetCustomParameters();
    // A loaded game does not bring along the custom scenario that it began with.
    if (!sameScenario || (game.gameScenario == kCustomScenario && !takesEffect(game)))
        game.gameScenario = game.customScenarioChange = game.customScenarioSet = 0;
    // Relies on typeOfGamePlaying as set above. Before that, setUpForm() would name the form of
    // the previous kind of game.
    switchScreen(setUpForm());
}

ScreenName setUpForm()
{
    switch (CV_Handler::Instance->typeOfGamePlaying) {
    case GameType::kHotSeat: return ScreenName::showGameStartNewMultiplayer;
    case GameType::kOnline:
        return choosesForSearch() ? ScreenName::showGameMultiplayerOnlineWorldsLobby
                                  : ScreenName::showGameMultiplayerOnlineCreateWorld;
    default: return ScreenName::showGameStartNewSinglePlayer;
    }
}

// setUpForm() calls this to tell the list of worlds from the form for creating one. It compares
// the stored showScreenNumber, so the answer changes as soon as that number does.
bool choosesForSearch()
{
    const CV_Handler& game = *CV_Handler::Instance;
    return game.typeOfGamePlaying == GameType::kOnline &&
           game.showScreenNumber == screenNumber(ScreenName::showGameMultiplayerOnlineWorldsLobby);
}

std::string difficultyPicture(int difficulty)
{
    static constexpr std::array kPictures{
        "game_difficulty",          "u_troops",          "u_tanks",       "u_jets", "u_ballistic", "war9",
        "relations_show_alliances", "relations_rebuild", "leader_zombies"};
    // There are nine pictures, for 0 to 8. A difficulty outside that range, such as -1 or 9, gets
    // the picture for 0 instead of reading past the array.
    return kPictures[difficulty > 0 && difficulty < std::ssize(kPictures) ? difficulty : 0];
}

// With nobody chosen yet the card shows a plain label in a soft tone in place of a number.
Row peopleCard()
{
    const int people = CV_Handler::Instance->playersPlaying;
    return {.text = people > 0 ? shown(people, Node::human_players_after_number) : shown(Node::MULTIPL8),
            .picture = "multi_leader_1",
            .tone = people > 0 ? Tone::Plain : Tone::Soft,
            .onPick = [] { switchScreen(ScreenName::menuSelectHumanSelection); }};
}

Row difficultyCard()
{
    const int difficulty = CV_Handler::Instance->selectedDifficultyDone;
    return {.text = shown(Map::selectedDifficulty(difficulty)),
            .picture = difficultyPicture(difficulty),
            .tone = difficulty > 0 ? Tone::Plain : Tone::Soft,
            .onPick = [] { switchScreen(ScreenName::menuSelectDifficulty); }};
}

Row scenarioCard()
{
    const int number = CV_Handler::Instance->gameScenario;
    // Can be null for a number without a scenario, in which case the card has no picture.
    const Scenario* scenario = worldData().scenario(number);
    return {.text = number > 0 ? shown(Map::selectedGameScenario(number))
                               : shown(labelled(Node::SCENARIO, Map::selectedGameScenario(number))),
            .picture = scenario ? scenario->picture : "",
            .onPick = [] { switchScreen(ScreenName::menuSelectScenario); }};
}

Row computersPanel()
{
    return {.text = std::to_string(CV_Handler::Instance->AIPlayersSelect),
            .detail = shown(Node::MULTIPL9),
            .picture = "icon_world_map"};
}

bool numbersOfPlayersFit()
{
    const int people = CV_Handler::Instance->playersPlaying, computers = CV_Handler::Instance->AIPlayersSelect;
    // Both kinds of player must be present, and together they may not outnumber the countries:
    // with 3 people, at most kCountries - 3 computers fit.
    return people >= 1 && people <= kSeats && computers >= 1 && computers <= kCountries - people;
}

std::vector<Row> worldStatisticsOption()
{
    constexpr int kMemoryNeeded = 8000;  // megabytes
    // An empty list lets a form add the result to its options without a check of its own. A device
    // with 7999 megabytes gets none, one with 8000 does.
    if (machine().device->memoryMegabytes() < kMemoryNeeded) return {};
    return {wayTo(Node::worldmp, "chart-bar", ScreenName::showGameWorldStatistics)};
}

// A form should call this before it begins the game and stop on true, as the notice is then
// already on its way. Only the one country that takenCountry() reports is named, together with its
// owner.
bool refusedForTakenCountry(ScreenName form)
{
    const auto taken = StartNewGame::takenCountry();
    if (!taken) return false;
    showNotice(shown(Map::CountryText(taken->country)) + '\n' +
                   shown(Node::GAMEDETX286, Map::CountryText(taken->owner) + '.') + "\n\n" + shown(Node::CHOOSECOUNTY1),
               form);
    return true;
}
