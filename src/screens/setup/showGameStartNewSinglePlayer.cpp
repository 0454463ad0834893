#include "screens/ScreenKinds.h"
#include "screens/SoundManager.h"
#include "screens/setup/CountryPicker.h"
#include "screens/setup/SandboxValues.h"
#include "screens/setup/SetUpForm.h"
#include "screens/shell/popErrorShow.h"
#include "setup/BudgetShares.h"
#include "state/CV_Handler.h"
#include "state/Database.h"
#include "state/Functions.h"
#include "state/GameKinds.h"
#include "world/Map.h"

namespace {

using DifficultyLevel::kSandbox;

/// A new game for one person: country, difficulty, scenario, and in the sandbox its rules.
class showGameStartNewSinglePlayer : public FormScreen {
    static CV_Handler& state() { return *CV_Handler::Instance; }

    void opened() override
    {
        if (std::exchange(isNew_, false)) {
            state().gameScenario = state().selectedCountryDone = state().selectedDifficultyDone = 0;
        }
        // Games of several people leave a number here that is no country.
        if (state().selectedCountryDone < 0 || state().selectedCountryDone > kCountries)
            state().selectedCountryDone = 0;
        state().typeOfGamePlaying = GameType::kSinglePlayer;
        state().selectScreenForCountryID = static_cast<int>(PickCountryFor::OwnGame);
        if (state().db->checkForSandbox() == 0) state().addSandBoxInformation();
        state().getSandboxInformation();
        SoundManager::loop(Tune::NewGame);
    }

    void refresh() override
    {
        proposeBudgetShares(state());
        title.text = shown(Node::game_settings);
        subtitle.text = shown(Node::sandbox_2);
        outline = {.country = state().selectedCountryDone, .visible = state().selectedCountryDone > 0};
        cards.rows = {countryCard(), difficultyCard(), scenarioCard()};
        rows.rows.clear();
        if (state().selectedDifficultyDone == kSandbox) {
            for (const SandboxValue& value : sandboxValues()) rows.rows.push_back(value.formRow());
        }
        options.rows = worldStatisticsOption();
        main.visible = true;
        main.icon = "player-play";
        main.text = shown(Node::start_game);
        main.onClick = [] { startSinglePlayerGame(); };
    }

    static Row countryCard()
    {
        Row row{.text = shown(Node::MULTIPL47), .picture = "leader_unknown", .tone = Tone::Soft};
        if (const int country = state().selectedCountryDone) {
            row = {.text = shown(Map::CountryText(country)),
                   .picture = Map::CountryLeaderImageSprite(country),
                   .tile = Map::CountryImageSprite(country)};
        }
        row.onPick = [] { switchScreen(ScreenName::menuSelectCountry); };
        return row;
    }

    /// The first thing that is missing; nothing when the game can begin.
    static std::optional<Refusal> whatIsMissing()
    {
        if (state().selectedDifficultyDone == 0) return ErrorMessageCode::NoDifficultyChosen;
        if (state().selectedCountryDone == 0) return ErrorMessageCode::NoCountryChosen;
        if (state().selectedDifficultyDone != kSandbox) return {};
        if (state().custom[Sandbox::kAggressiveness] == 0) return ErrorMessageCode::NoDifficultyChosen;
        if (!budgetSharesAddUp(state())) return ErrorMessageCode::SharesDoNotAddUp;
        return {};
    }

    static void startSinglePlayerGame()
    {
        if (const auto refusal = whatIsMissing()) {
            showError(*refusal, ScreenName::showGameStartNewSinglePlayer);
            return;
        }
        if (refusedForTakenCountry(ScreenName::showGameStartNewSinglePlayer)) return;
        // Rules chosen for the sandbox hold in no other game.
        if (state().selectedDifficultyDone == kSandbox)
            state().updateSandBoxInformation();
        else
            Functions::resetCustomParameters();
        state().db->emptyPlayersData();
        switchScreen(ScreenName::showGameStartNewLoading);
    }

    void goBack() override { switchScreen(ScreenName::showGameStartSinglePlayerScreen); }
    void escapePressed() override { switchScreen(ScreenName::showGameStartScreen); }

    bool isNew_ = true;
};

const ScreenOf<showGameStartNewSinglePlayer> known{ScreenName::showGameStartNewSinglePlayer, [] {
                                                       switchScreen(ScreenName::showGameStartNewSinglePlayer);
                                                       CV_Handler& state = *CV_Handler::Instance;
                                                       state.selectedCountryDone = 23;
                                                       state.selectedDifficultyDone = kSandbox;
                                                       state.custom[Sandbox::kAggressiveness] = 4;
                                                   }};

}  // namespace
