/*
 * Lists the scenarios that fit the present set-up and applies the one that is picked. A pick first
 * goes to the option information, which gets selectedScenario as the action for the row's number.
 * That function either starts a search or stores the scenario, clears countries the scenario gives
 * away, and moves on to the editor or the set-up form.
 */
#include "screens/ScreenKinds.h"
#include "screens/diplomacy/popOptionInformation.h"
#include "screens/multiplayer/online/showGameMultiplayerOnlineWorldsLobby.h"
#include "screens/setup/SetUpForm.h"
#include "setup/CustomScenario.h"
#include "state/CV_Handler.h"
#include "state/GameKinds.h"
#include "state/SaveManager.h"
#include "world/WorldData.h"

namespace {

using GameType::kHotSeat, GameType::kOnline;

CV_Handler& game = *CV_Handler::Instance;

// 0 means that no country is chosen. Outside hot seat there is one choice to clear; in hot seat
// each seat has its own.
void giveUpCountries(const Scenario& scenario)
{
    if (game.typeOfGamePlaying != kHotSeat) {
        if (scenario.givesAway(game.selectedCountryDone)) game.selectedCountryDone = 0;
        return;
    }
    for (Seat& seat : game.seat) {
        if (scenario.givesAway(seat.countrySelect)) seat.countrySelect = 0;
    }
}

/// The game begins with this scenario. Whose country it gives away has to choose another one.
void selectedScenario(int gameScenario)
{
    // A search must leave before anything is stored, since the lines below change the game being
    // set up.
    if (choosesForSearch()) return showFoundWorlds(SearchBy::Scenario, gameScenario);
    const bool custom = gameScenario == kCustomScenario && game.typeOfGamePlaying != kOnline;
    // This is also the way back into the editor, for a scenario that is chosen but not saved yet.
    if (custom && game.customScenarioSet == 0 && game.gameScenario != kCustomScenario) customScenarioReset(game);
    // The custom scenario becomes 0 online, while other numbers are stored unchanged. The reset
    // above has to come first, because it compares with the previous scenario.
    game.gameScenario = gameScenario == kCustomScenario && !custom ? 0 : gameScenario;
    if (const Scenario* scenario = worldData().scenario(game.gameScenario)) giveUpCountries(*scenario);
    switchScreen(custom ? ScreenName::showGameCustomScenarioMain : setUpForm());
}

/// What the world looks like when the game begins.
class menuSelectScenario : public ChoiceMenu {
    void refresh() override
    {
        title.text = shown(Node::SCENARIO);
        // 0 is passed as the own country in hot seat, where the seats hold the countries, and in a
        // search.
        const int ownCountry = game.typeOfGamePlaying == kHotSeat || choosesForSearch() ? 0 : game.selectedCountryDone;
        const int language = SaveManager::PlayerSettings().langID;
        choices.rows.clear();
        for (const Scenario& scenario : worldData().scenarios) {
            if (!scenario.offered(game.countryCode, language, ownCountry, game.typeOfGamePlaying == kOnline)) continue;
            choices.rows.push_back({.id = scenario.number,
                                    .text = shown(scenario.title),
                                    .picture = scenario.picture,
                                    .chosen = scenario.number == game.gameScenario && !choosesForSearch()});
        }
        choices.onPick = [](const Row& row) {
            openOptionInformation(ScreenName::menuSelectScenario, row.id, selectedScenario);
        };
    }

    void goBack() override { switchScreen(setUpForm()); }
};

const ScreenOf<menuSelectScenario> known{ScreenName::menuSelectScenario};

}  // namespace
