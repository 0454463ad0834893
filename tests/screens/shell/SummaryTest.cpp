/*
 * Reads the text of the summary shown on entering a game, for a new game, a later month, a zombie
 * game and a fallen country. Each test changes the stored game and opens popEnterGameMessage
 * again, as the text depends on the state at that time. Where X is changed it is written back with
 * updatePlayerCountryDataX(), and news or votes are added through game before the popup is opened.
 */
#include "actions/Losing.h"
#include "screens/TouchScreen.h"
#include "state/GameKinds.h"
#include "state/RelationsValue.h"
#include "world/Map.h"

#include <gmock/gmock.h>

using testing::HasSubstr;
using testing::Not;

using Summary = TouchScreen;

TEST_F(Summary, WelcomesOnceAndThenTellsHowThingsStand)
{
    newGame();
    open(ScreenName::popEnterGameMessage);
    EXPECT_THAT(said(), HasSubstr("You now lead a country."));
    EXPECT_THAT(said(), Not(HasSubstr("At war")));
    EXPECT_THAT(said(), Not(HasSubstr("warheads")));
    game.gameScenario = kNuclearScenario;
    open(ScreenName::popEnterGameMessage);
    EXPECT_THAT(said(), HasSubstr("none may have nuclear warheads")) << "the other way to win";

    // X is read afresh before it is changed and written back, so that the update does not store
    // old values. From month 2 on the counts take the place of the welcome.
    game.getPlayingCountryData();
    game.X.TurnPass = 2;
    game.updatePlayerCountryDataX();
    // The elements can be written although the array is const, and the changes reach the table:
    // relations refers to the numbers of the row itself.
    const IntArray relations = game.db->getRelationsDataID(58)->RelationsCountryData;
    // Countries 1 to 3 get 10, an alliance, and 4 to 7 get 1, a war. That makes the 3 and 4 of the
    // expected text; the 7 of the rest counts as neither.
    for (int country = 1; country <= kCountries; ++country) {
        if (country != 58) relations[country] = country <= 3 ? 10 : country <= 7 ? 1 : 7;
    }
    game.addGeneralNews(58, 1, 1);
    open(ScreenName::popEnterGameMessage);
    EXPECT_THAT(said(), HasSubstr("Alliances 3 At war 4 Relations news 0 General news 1 Spy news 0 War news 0"));
    EXPECT_THAT(said(), Not(HasSubstr("vote")));

    game.addUNResolutionData({.senderID = 58, .targetID = 79});
    open(ScreenName::popEnterGameMessage);
    EXPECT_THAT(said(), HasSubstr("A United Nations vote is waiting for you."));
    // The vote is still stored. It goes unmentioned because the new sandbox row switches the
    // United Nations off.
    game.db->deleteSandbox();
    game.custom[Sandbox::kUnitedNations] = 2;
    game.addSandBoxInformation();
    open(ScreenName::popEnterGameMessage);
    EXPECT_THAT(said(), Not(HasSubstr("vote"))) << "there are no United Nations in this game";
}

TEST_F(Summary, CountsTheMonthsUntilTheZombiesAreBeaten)
{
    newGame({.difficulty = 8});
    open(ScreenName::popEnterGameMessage);
    // The position in zombiesID is the number of the country.
    const int zombies = static_cast<int>(std::ranges::find(game.zombiesID, 1) - game.zombiesID.begin());
    // The limit is turn 84, and 84 - 1 = 83. In month 2 it is 82.
    EXPECT_THAT(said(), HasSubstr("Hold out for another 83 turns and you win."));
    EXPECT_THAT(said(), HasSubstr("The zombies hold " + Map::CountryText(zombies) + ". The rest"));

    game.X.TurnPass = 2;
    game.updatePlayerCountryDataX();
    // The list is loaded before it is emptied and written back, so the stored one has no zombie
    // country left.
    game.getZombiesData();
    game.zombiesID.fill(0);
    game.updateZombiesData();
    open(ScreenName::popEnterGameMessage);
    EXPECT_THAT(said(), HasSubstr("No country is in zombie hands right now."));
    EXPECT_THAT(said(), HasSubstr("Hold out for another 82 turns and you win."));
}

TEST_F(Summary, TellsAFallenCountryOnlyThatItIsOut)
{
    constexpr int kFrance = 58, kRussia = 133;
    newGame({.difficulty = 8});
    game.getPlayingCountryData();
    game.X.TurnPass = 10;
    game.updatePlayerCountryDataX();
    game.addUNResolutionData({.senderID = kRussia, .targetID = 79});
    // The value is the owner's number added to kOwned, from which the text takes "Russia". The
    // zombie difficulty and the pending vote would each add a line for a country still in the
    // game.
    Losing::updateLosing(kFrance, RelationsValue::kOwned + kRussia);
    open(ScreenName::popEnterGameMessage);
    EXPECT_THAT(said(), HasSubstr("Your country is out of the game.\nConquered by Russia"));
    for (const char* untrue : {"Hold out", "vote", "Alliances"}) EXPECT_THAT(said(), Not(HasSubstr(untrue)));
}

TEST_F(Summary, FillsThePurseOfWhoHasUnlimitedMoney)
{
    newGame();
    game.custom[Sandbox::kUnlimitedMoney] = 1;
    game.addSandBoxInformation();
    open(ScreenName::popEnterGameMessage);
    touch("Close");
    EXPECT_THAT(said(), HasSubstr("$999,999,999 million"));
}
