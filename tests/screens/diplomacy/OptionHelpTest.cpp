/*
 * Walks through the option help shown when help mode is on: picking an explained option opens a
 * popup, and the choice takes effect when "Choose" is pressed there. The fixture switches help on
 * and ends on the scenario menu, which two tests click at once; the others go to the popup or the
 * text lookup directly.
 */
#include "screens/diplomacy/OptionHelp.h"
#include "screens/TouchScreen.h"
#include "screens/diplomacy/popOptionInformation.h"
#include "state/Functions.h"

namespace {

constexpr int kSyria = 157, kIran = 75;

class HelpMode : public TouchScreen {
protected:
    HelpMode()
    {
        SaveManager::PlayerSettings().gameHelp = true;
        chooseGame();
        Functions::resetCustomParameters();
        open(ScreenName::showGameStartNewSinglePlayer);
        game.gameScenario = 0;
        open(ScreenName::menuSelectScenario);
    }
};

}  // namespace

TEST_F(HelpMode, ExplainsAScenarioBeforeItIsChosen)
{
    click("Iran to the Mediterranean");
    ASSERT_EQ(now(), ScreenName::popOptionInformation);
    EXPECT_NE(said().find("Iraq, Lebanon and Syria start as part of Iran."), std::string::npos) << said();
    EXPECT_EQ(game.gameScenario, 0) << "nothing is chosen yet";
    click("Close");
    ASSERT_EQ(now(), ScreenName::menuSelectScenario);

    // Set beforehand so that the 0 checked below proves that confirming clears a selection the
    // scenario swallows.
    game.selectedCountryDone = kSyria;
    click("Iran to the Mediterranean");
    click("Choose");
    EXPECT_EQ(now(), ScreenName::showGameStartNewSinglePlayer);
    EXPECT_EQ(game.gameScenario, 12);
    EXPECT_EQ(game.selectedCountryDone, 0) << "Syria is part of Iran now";

    open(ScreenName::menuSelectScenario);
    // The 12 chosen above is still stored, so the 0 shows that "None" writes its own value and
    // does not just skip the popup.
    click("None");
    EXPECT_EQ(now(), ScreenName::showGameStartNewSinglePlayer) << "there is nothing to explain";
    EXPECT_EQ(game.gameScenario, 0);
}

TEST_F(HelpMode, LetsTheCustomScenarioBeChosen)
{
    click("Custom scenario");
    ASSERT_EQ(now(), ScreenName::popOptionInformation);
    click("Choose");
    EXPECT_EQ(game.gameScenario, 100);
    EXPECT_NE(now(), ScreenName::popOptionInformation);
}

TEST_F(HelpMode, AnInformationButtonExplainsInAnyModeAndHasNothingToChoose)
{
    // Help mode is off here: the popup comes from the explicit request, so nothing waits to be
    // chosen.
    SaveManager::PlayerSettings().gameHelp = false;
    open(ScreenName::showGameSettings);
    openOptionInformation(ScreenName::showGameWorldMissions);
    ASSERT_EQ(now(), ScreenName::popOptionInformation);
    EXPECT_NE(said().find("World missions"), std::string::npos);
    EXPECT_FALSE(isThere("Choose"));
    click("Close");
    EXPECT_NE(now(), ScreenName::popOptionInformation);
}

TEST_F(HelpMode, JoinsTheTextsOfAnOption)
{
    // The title takes its country from DCountryID: 75 gives the ": Iran" after "Trade embargo".
    game.DCountryID = kIran;
    const auto embargo = optionHelp(ScreenName::menuSelectDiplomacyAction, 31);
    ASSERT_TRUE(embargo);
    EXPECT_EQ(embargo->title, "Trade embargo: Iran");
    EXPECT_EQ(embargo->message, "You break off trade with this country, and your allies follow.\n"
                                "• Your relation turns very hostile.\n"
                                "• Allies that have an alliance or peace with the target stay out of it.\n"
                                "• It costs nothing. Improving relations again does.");
    // The 41 characters compared are exactly the length of the expected heading, so the wording
    // after it may change freely.
    EXPECT_EQ(optionHelp(ScreenName::menuSelectWarAction, 5)->message.substr(0, 41),
              "Ballistic missiles - conventional warhead");
    EXPECT_FALSE(optionHelp(ScreenName::menuSelectWarAction, 8));
}
