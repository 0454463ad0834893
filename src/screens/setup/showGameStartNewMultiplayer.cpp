/*
 * Collects the settings of a hot seat game in CV_Handler through cards that lead to choice menus.
 * Opening the screen marks the game as hot seat, and the start button checks the numbers and the
 * difficulty before it goes on to the seats. Countries are not asked for here, as they belong to
 * the seats.
 */
#include "screens/ScreenKinds.h"
#include "screens/SoundManager.h"
#include "screens/setup/SandboxValues.h"
#include "screens/setup/SetUpForm.h"
#include "screens/shell/popErrorShow.h"
#include "state/CV_Handler.h"
#include "state/GameKinds.h"

namespace {

CV_Handler& game = *CV_Handler::Instance;

/// A new game for several people who share this device: how many they are, difficulty and scenario.
class showGameStartNewMultiplayer : public FormScreen {
    void opened() override
    {
        // True only on the first opening of this screen object, so later openings keep the
        // scenario and difficulty picked in the menus.
        if (std::exchange(isNew_, false)) game.gameScenario = game.selectedDifficultyDone = 0;
        game.typeOfGamePlaying = GameType::kHotSeat;
        game.selectScreenForCountryID = PickCountryFor::Seat;
        needSandboxValues();
        SoundManager::loop(Tune::NewHotSeatGame);
    }

    void refresh() override
    {
        title.text = shown(Node::MULTIPL2);
        subtitle.text = shown(Node::sandbox_2);
        cards.rows = {peopleCard(), difficultyCard(), scenarioCard()};
        panels.rows = {computersPanel()};
        main.visible = true;
        main.icon = "player-play";
        main.text = shown(Node::start_game);
        main.onClick = [] { chooseCountries(); };
    }

    /// On to the seats, where each player picks a country.
    static void chooseCountries()
    {
        const bool rightNumbers = numbersOfPlayersFit();
        if (!rightNumbers || game.selectedDifficultyDone == 0) {
            // If both are wrong, the number of players is reported first.
            showError(rightNumbers ? ErrorMessageCode::NoDifficultyChosen : ErrorMessageCode::WrongNumberOfPlayers,
                      ScreenName::showGameStartNewMultiplayer);
            return;
        }
        // Seats are emptied only after the checks have passed, so a refused start leaves them
        // alone and an accepted one begins without earlier countries.
        for (Seat& seat : game.seat) seat = {};
        switchScreen(ScreenName::showGameMultiplayerCountriesSelect);
    }

    void goBack() override { switchScreen(ScreenName::showGameStartScreen); }

    bool isNew_ = true;
};

const ScreenOf<showGameStartNewMultiplayer> known{ScreenName::showGameStartNewMultiplayer, [] {
                                                      game.playersPlaying = 4;
                                                      game.AIPlayersSelect = kCountries - 4;
                                                  }};

}  // namespace
