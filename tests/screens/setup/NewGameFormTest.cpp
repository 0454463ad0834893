/*
 * Fills in the form for a new game through its menus and checks what it refuses, what a started
 * game stores and where the menus return to. The choices live in the shared game object, so some
 * tests set the country, scenario or seats directly. After a start, getPlayingCountryData or
 * getSandboxInformation has to run before X or custom is compared, because they fetch what was
 * stored.
 */
#include "screens/TouchScreen.h"
#include "state/Functions.h"

namespace {

constexpr int kFrance = 58, kSyria = 157, kKuwait = 86, kAlgeria = 3, kEstonia = 53;
constexpr auto kForm = ScreenName::showGameStartNewSinglePlayer;

class NewGameForm : public TouchScreen {
protected:
    NewGameForm()
    {
        chooseGame();
        Functions::resetCustomParameters();
        open(kForm);
    }

    // Entries are found by the text they show now. Once something is chosen the text changes: a
    // second choice of difficulty has to click "Sandbox", not "Choose difficulty".
    void choose(const std::string& menu, const std::string& choice)
    {
        click(menu);
        click(choice);
    }

    // Tries to start the game. If that is refused, the message is closed and the form is open
    // again for the next step. An empty result means that the start was accepted and the form is
    // left behind, so such a call comes last.
    std::string refusal()
    {
        click("Start game");
        if (now() != ScreenName::popErrorShow) return "";
        const std::string words = said();
        click("Close");
        EXPECT_EQ(now(), kForm);
        return words;
    }
};

}  // namespace

TEST_F(NewGameForm, BeginsOnceCountryAndDifficultyAreChosen)
{
    // With both missing, the difficulty is asked for first.
    EXPECT_NE(refusal().find("Choose a difficulty"), std::string::npos);
    choose("Choose difficulty", "Hard");
    EXPECT_NE(refusal().find("Choose a country first"), std::string::npos);
    choose("Choose country", "France");
    EXPECT_FALSE(isThere("Aggressiveness")) << "only the sandbox has rules to choose";
    EXPECT_EQ(refusal(), "");
    // The start is carried out over the following frames, not by the click itself.
    frames(5);
    EXPECT_EQ(now(), ScreenName::popEnterGameMessage);
    game.getPlayingCountryData();
    EXPECT_EQ(game.X.PlayerID, kFrance);
    EXPECT_EQ(game.X.Difficulty, 3);
}

TEST_F(NewGameForm, ProposesBudgetSharesThatMustAddUp)
{
    choose("Choose country", "France");
    choose("Choose difficulty", "Sandbox");
    EXPECT_NE(refusal().find("aggressive"), std::string::npos);
    choose("Aggressiveness", "Cautious");
    EXPECT_TRUE(isThere("23% diplomacy budget")) << said();

    // One share of one's own ends the proposal: all five have to be chosen.
    choose("23% diplomacy budget", "20% budget");
    EXPECT_NE(refusal().find("100%"), std::string::npos);
    for (const char* budget : {"Defense budget", "Economy budget", "Technology budget"}) choose(budget, "20% budget");
    // Four shares of 20 and one of 25 make 105, which is refused as well; the sum must be exactly
    // 100.
    choose("Spy budget", "25% budget");
    EXPECT_NE(refusal().find("100%"), std::string::npos);
    choose("25% spy budget", "20% budget");
    choose("Unlimited money - none", "All countries");
    choose("Weapons of mass destruction", "WMD - banned");
    choose("Allow United Nations", "United Nations - inactive");
    EXPECT_EQ(refusal(), "");
    game.getSandboxInformation();
    // Entries 1 to 9 are compared; entry 0 is left out, and the end of the range is exclusive.
    const std::vector<int> rules(std::begin(game.custom) + 1, std::begin(game.custom) + 10);
    EXPECT_EQ(rules, (std::vector<int>{2, 20, 20, 20, 20, 20, 1, 2, 2}));
}

TEST_F(NewGameForm, ForgetsTheRulesOfTheSandboxInOtherGames)
{
    choose("Choose country", "France");
    choose("Choose difficulty", "Sandbox");
    choose("Unlimited money - none", "All countries");
    // The rules picked under Sandbox must not reach a game of another difficulty.
    choose("Sandbox", "Hard");
    EXPECT_EQ(refusal(), "");
    game.getSandboxInformation();
    EXPECT_EQ(game.custom[Sandbox::kUnlimitedMoney], 0);
}

TEST_F(NewGameForm, AScenarioTakesTheCountriesThatItGivesAway)
{
    game.selectedCountryDone = kSyria;
    open(ScreenName::menuSelectScenario);
    EXPECT_FALSE(isThere("Ottoman Empire returns")) << "Syria would be Turkish";
    click("Iran to the Mediterranean");
    EXPECT_EQ(now(), kForm);
    // This scenario is offered although it takes Syria away. Choosing it sets the country back to
    // 0, and the country menu then leaves Syria out.
    EXPECT_EQ(game.gameScenario, 12);
    EXPECT_EQ(game.selectedCountryDone, 0);
    click("Choose country");
    EXPECT_FALSE(isThere("Syria"));

    game.typeOfGamePlaying = 2;
    // Seats count from 1, so the first entry only fills index 0. The Arab union takes Kuwait and
    // Algeria, which empties seats 1 and 4 and leaves the others alone.
    const int countries[] = {0, kKuwait, 1, 2, kAlgeria};
    for (int seat = 1; seat <= 4; ++seat) game.seat[seat].countrySelect = countries[seat];
    open(ScreenName::menuSelectScenario);
    click("Arab union");
    EXPECT_EQ(game.seat[1].countrySelect, 0);
    EXPECT_EQ(game.seat[2].countrySelect, 1);
    EXPECT_EQ(game.seat[4].countrySelect, 0);
}

TEST_F(NewGameForm, RefusesACountryThatTheCustomScenarioGivesAway)
{
    choose("Choose country", "Estonia");
    choose("Choose difficulty", "Hard");
    game.gameScenario = 100;
    game.relationsNumber = 1;
    // A relation of 1000 + 58 = 1058 puts Estonia under France. The scenario is set after the
    // country was chosen, so only the start can notice the conflict.
    game.relationGroups[1] = {1000 + kFrance, kFrance, "", {{kEstonia}}};
    const std::string words = refusal();
    EXPECT_NE(words.find("Estonia\nControlled by France."), std::string::npos) << words;
}

TEST_F(NewGameForm, MenusLeadBackToTheFormThatOpenedThem)
{
    struct Case {
        int type;
        ScreenName form;
    };
    // typeOfGamePlaying decides which form Escape leads to. For type 2 the difficulty menu has no
    // Sandbox.
    for (const Case& c : {Case{1, kForm}, Case{2, ScreenName::showGameStartNewMultiplayer},
                          Case{3, ScreenName::showGameMultiplayerOnlineCreateWorld}}) {
        for (const ScreenName menu : {ScreenName::menuSelectDifficulty, ScreenName::menuSelectScenario,
                                      ScreenName::menuSelectHumanSelection, ScreenName::menuSelectRemoveWMD}) {
            SCOPED_TRACE(toString(menu));
            game.typeOfGamePlaying = c.type;
            open(menu);
            EXPECT_EQ(isThere("Sandbox"), menu == ScreenName::menuSelectDifficulty && c.type != 2);
            press(Key::Escape);
            EXPECT_EQ(now(), c.form);
        }
    }
    game.typeOfGamePlaying = 2;
    open(ScreenName::menuSelectHumanSelection);
    click("4 human players");
    EXPECT_EQ(game.playersPlaying, 4);
    // The computer gets the remaining countries: 180 - 4 = 176.
    EXPECT_EQ(game.AIPlayersSelect, 176);
}
