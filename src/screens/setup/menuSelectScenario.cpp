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

CV_Handler& state() { return *CV_Handler::Instance; }

void giveUpCountries(const Scenario& scenario)
{
    if (state().typeOfGamePlaying != kHotSeat) {
        if (scenario.givesAway(state().selectedCountryDone)) state().selectedCountryDone = 0;
        return;
    }
    for (Seat& seat : state().seat) {
        if (scenario.givesAway(seat.countrySelect)) seat.countrySelect = 0;
    }
}

/// The game begins with this scenario. Whose country it gives away has to choose another one.
void selectedScenario(int gameScenario)
{
    if (choosesForSearch()) return showFoundWorlds(SearchBy::Scenario, gameScenario);
    const bool custom = gameScenario == kCustomScenario && state().typeOfGamePlaying != kOnline;
    state().gameScenario = gameScenario == kCustomScenario && !custom ? 0 : gameScenario;
    if (custom && state().customScenarioSet == 0) customScenarioReset(state());
    if (const Scenario* scenario = worldData().scenario(state().gameScenario)) giveUpCountries(*scenario);
    SaveManager::Save();
    switchScreen(custom ? ScreenName::showGameCustomScenarioMain : setUpForm());
}

/// What the world looks like when the game begins.
class menuSelectScenario : public ChoiceMenu {
    void refresh() override
    {
        title.text = shown(Node::SCENARIO);
        const int ownCountry =
            state().typeOfGamePlaying == kHotSeat || choosesForSearch() ? 0 : state().selectedCountryDone;
        const int language = SaveManager::PlayerSettings().langID;
        choices.rows.clear();
        for (const Scenario& scenario : worldData().scenarios) {
            if (!scenario.offered(state().countryCode, language, ownCountry, state().typeOfGamePlaying == kOnline))
                continue;
            choices.rows.push_back({.id = scenario.number,
                                    .text = shown(scenario.title),
                                    .picture = scenario.picture,
                                    .chosen = scenario.number == state().gameScenario && !choosesForSearch()});
        }
        choices.onPick = [](const Row& row) {
            openOptionInformation(ScreenName::menuSelectScenario, row.id, selectedScenario);
        };
    }

    void goBack() override { switchScreen(setUpForm()); }
};

const ScreenOf<menuSelectScenario> known{ScreenName::menuSelectScenario};

}  // namespace
