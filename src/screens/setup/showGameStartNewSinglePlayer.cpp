/*
 * Gathers country, difficulty, scenario and sandbox rules for one player, all kept in CV_Handler
 * so that they outlast visits to the choice menus. refresh rebuilds the form from that state. The
 * start button runs whatIsMissing, then the check for a taken country, then settles the custom
 * rules, begins a draft in SaveManager and hands over to the loading screen.
 */
#include "screens/ScreenKinds.h"
#include "screens/SoundManager.h"
#include "screens/setup/SandboxValues.h"
#include "screens/setup/SetUpForm.h"
#include "screens/shell/popErrorShow.h"
#include "setup/BudgetShares.h"
#include "state/CV_Handler.h"
#include "state/Functions.h"
#include "state/GameKinds.h"
#include "state/SaveManager.h"
#include "world/Map.h"

namespace {

CV_Handler& game = *CV_Handler::Instance;

using DifficultyLevel::kSandbox;

/// A new game for one person: country, difficulty, scenario, and in the sandbox its rules.
class showGameStartNewSinglePlayer : public FormScreen {
    void opened() override
    {
        // Clears the choices on the first opening of this screen object only; coming back from a
        // menu must not undo what was picked there.
        if (std::exchange(isNew_, false)) {
            game.gameScenario = game.selectedCountryDone = game.selectedDifficultyDone = 0;
        }
        // Games of several people leave a number here that is no country.
        if (game.selectedCountryDone < 0 || game.selectedCountryDone > kCountries) game.selectedCountryDone = 0;
        game.typeOfGamePlaying = GameType::kSinglePlayer;
        game.selectScreenForCountryID = PickCountryFor::OwnGame;
        needSandboxValues();
        SoundManager::loop(Tune::NewGame);
    }

    void refresh() override
    {
        proposeBudgetShares(game);
        title.text = shown(Node::game_settings);
        subtitle.text = shown(Node::sandbox_2);
        outline = {.country = game.selectedCountryDone, .visible = game.selectedCountryDone > 0};
        cards.rows = {countryCard(), difficultyCard(), scenarioCard()};
        // Emptied each time, so the sandbox rows disappear once another difficulty is chosen.
        rows.rows.clear();
        if (game.selectedDifficultyDone == kSandbox) {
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
        if (const int country = game.selectedCountryDone) {
            // Replaces the whole row, so the unknown leader's picture and the soft tone go away
            // with the placeholder text.
            row = {.text = shown(Map::CountryText(country)),
                   .picture = Map::CountryLeaderImageSprite(country),
                   .tile = Map::CountryImageSprite(country)};
        }
        // Has to follow the assignment above, which would otherwise discard the handler.
        row.onPick = [] { switchScreen(ScreenName::menuSelectCountry); };
        return row;
    }

    /// The first thing that is missing; nothing when the game can begin.
    static std::optional<Refusal> whatIsMissing()
    {
        // The order decides which message appears: with neither difficulty nor country chosen, the
        // player first hears about the difficulty.
        if (game.selectedDifficultyDone == 0) return ErrorMessageCode::NoDifficultyChosen;
        if (game.selectedCountryDone == 0) return ErrorMessageCode::NoCountryChosen;
        // The checks below concern sandbox values only. In other games, budget shares that do not
        // add up are no obstacle.
        if (game.selectedDifficultyDone != kSandbox) return {};
        if (game.custom[Sandbox::kAggressiveness] == 0) return ErrorMessageCode::NoDifficultyChosen;
        if (!budgetSharesAddUp(game)) return ErrorMessageCode::SharesDoNotAddUp;
        return {};
    }

    static void startSinglePlayerGame()
    {
        if (const auto refusal = whatIsMissing()) {
            showError(*refusal, ScreenName::showGameStartNewSinglePlayer);
            return;
        }
        // A refusal here ends the start before any rules are reset or a draft is begun.
        if (refusedForTakenCountry(ScreenName::showGameStartNewSinglePlayer)) return;
        // Rules chosen for the sandbox hold in no other game.
        if (game.selectedDifficultyDone == kSandbox)
            game.updateSandBoxInformation();
        else
            Functions::resetCustomParameters();
        SaveManager::beginDraft();
        switchScreen(ScreenName::showGameStartNewLoading);
    }

    // Back goes one step up to the single player screen, while escape goes straight to the start
    // screen.
    void goBack() override { switchScreen(ScreenName::showGameStartSinglePlayerScreen); }
    void escapePressed() override { switchScreen(ScreenName::showGameStartScreen); }

    bool isNew_ = true;
};

const ScreenOf<showGameStartNewSinglePlayer> known{ScreenName::showGameStartNewSinglePlayer, [] {
                                                       // The switch comes before the choices, because the
                                                       // first run of opened sets country and difficulty to
                                                       // 0 and would wipe values set earlier. With the
                                                       // values below, whatIsMissing has only the budget
                                                       // shares left to check.
                                                       switchScreen(ScreenName::showGameStartNewSinglePlayer);
                                                       game.selectedCountryDone = 23;
                                                       game.selectedDifficultyDone = kSandbox;
                                                       game.custom[Sandbox::kAggressiveness] = 4;
                                                   }};

}  // namespace
