/*
 * Plays one long game through the screens alone, from choosing a language to the high scores, with
 * a restart in the middle. The steps build on each other: each date expected later follows from
 * the turns, saves and loads before it, so a step cannot be moved or dropped by itself. The
 * helpers of Road check the screen they arrive at, which makes a failure show up near the step
 * that caused it.
 */
#include "screens/TouchScreen.h"

#include <gmock/gmock.h>

using testing::HasSubstr;

namespace {

class Road : public TouchScreen {
protected:
    /// All that is not in the save file is forgotten.
    void restart()
    {
        // The reset comes first, so that whatever is known afterwards was read from the file. The
        // language is applied last because it is part of what was loaded.
        game.reset();
        SaveManager::Load();
        Language::Instance().applySavedLanguage();
    }

    // Compares the names of the screens, so that a failure prints words instead of numbers.
    void arriveAt(ScreenName screen) { EXPECT_EQ(toString(now()), toString(screen)); }

    /// The leader's portrait opens the game menu, also from the map.
    void fromMenu(const std::string& entry)
    {
        open(ScreenName::showGameMainScreen);
        // The portrait is found by its widget name. std::get throws if that widget is not a
        // button.
        for (const NamedWidget& named : screens.current()->widgets())
            if (std::string(named.name) == "menu") std::get<Button*>(named.widget)->click();
        touch(entry);
    }

    void passTurn()
    {
        touch("Pass turn");
        frames(3);
        arriveAt(ScreenName::showGameNewsEconomy);
    }
};

}  // namespace

TEST_F(Road, LeadsFromTheFirstStartThroughTheMonthsToTheHighScores)
{
    SaveManager::SaveData() = {};
    frames(10);  // loading
    arriveAt(ScreenName::menuSelectLanguage);
    touch("English");

    touch("Single player");
    touch("Start game");
    touch("Choose country");
    touch("France");
    touch("Choose difficulty");
    touch("Sandbox");
    // A sandbox game is refused until its choices are made. The same button starts it after the
    // aggressiveness and the scenario are chosen.
    touch("Start game");
    arriveAt(ScreenName::popErrorShow);
    touch("Close");
    touch("Aggressiveness");
    touch("Peaceful");
    touch("Scenario: none");
    touch("World war");
    touch("Start game");
    frames(3);
    arriveAt(ScreenName::popEnterGameMessage);
    touch("Close");
    EXPECT_THAT(said(), HasSubstr("France\nDate: 1/2031"));

    passTurn();
    touch("Choose region");
    touch("Europe");
    arriveAt(ScreenName::showGameNewsEconomy);
    EXPECT_THAT(said(), HasSubstr("Europe"));
    touch("Search");
    type("germ");
    touch("Search");
    touch("Germany");
    arriveAt(ScreenName::showGameNewsEconomy);
    press(Key::Escape);
    arriveAt(ScreenName::menuSelectNews);
    touch("General news");
    arriveAt(ScreenName::showGameNewsGeneral);
    fromMenu("Economy");
    touch("Choose region");
    touch("Africa");
    EXPECT_THAT(said(), HasSubstr("Egypt"));
    fromMenu("World ranking");
    EXPECT_THAT(said(), HasSubstr("France"));

    // Saved in month 2, played on to month 3, loaded back to month 2 and played to month 3 again.
    fromMenu("Save game");
    touch("Yes");
    passTurn();
    fromMenu("Main screen");
    EXPECT_THAT(said(), HasSubstr("Date: 3/2031"));
    fromMenu("Load game");
    touch("Yes");
    EXPECT_THAT(said(), HasSubstr("Date: 2/2031"));
    passTurn();

    // Nothing was saved by hand since the last turn, so the date 3/2031 below comes from the save
    // that passing the turn makes.
    restart();
    arriveAt(ScreenName::showGameStartScreen);
    touch("Settings");
    touch("Repair game");
    arriveAt(ScreenName::showGameMainScreen);
    EXPECT_THAT(said(), HasSubstr("France\nDate: 3/2031"));
    press(Key::Escape);
    touch("Single player");
    touch("Continue");
    EXPECT_THAT(said(), HasSubstr("Where things stand"));
    touch("Close");

    // With no civilians left the next touch ends the game at once instead of playing a month.
    game.X.Civilians = 0;
    game.updatePlayerCountryDataX();
    touch("Pass turn");
    arriveAt(ScreenName::showGameEnd);
    EXPECT_THAT(said(), HasSubstr("You have lost."));
    touch("New game");
    touch("Single player");
    touch("Score");
    arriveAt(ScreenName::showGameHighScore);
    EXPECT_THAT(said(), HasSubstr("France"));
}
