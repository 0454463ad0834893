/*
 * Plays the spy center and the United Nations through their screens, from touched words to the
 * text shown and the money left. The fixture plays France with 5,000 in money, which the sums
 * below start from. Country records are loaded into game.X or game.Y, changed there and written
 * back by the matching update call before a screen is opened; orders such as game.spyCenter are
 * set directly or built by touching.
 */
#include "actions/SetRelation.h"
#include "rules/Spy.h"
#include "rules/UnitedNations.h"
#include "screens/Money.h"
#include "screens/ScreenKinds.h"
#include "screens/TouchScreen.h"
#include "state/GameKinds.h"
#include "turn/Income.h"
#include "turn/PassTurnFunctions.h"

#include <gmock/gmock.h>

using testing::HasSubstr;

namespace {

constexpr int kFrance = 58, kItaly = 79;

class Intelligence : public TouchScreen {
protected:
    Intelligence()
    {
        newGame();
        game.X.Money = 5000;
        game.X.TechSpace = 14;
        game.X.TechEspionage = 200;  // what is tried works
        game.updatePlayerCountryDataX();
        setRelation(kFrance, kItaly, 4);
    }

    void touchAll(std::initializer_list<const char*> steps)
    {
        for (const char* words : steps) touch(words);
    }

    // Loads the player's record again first, because game.X may still hold another country or an
    // older state.
    int ownMoney()
    {
        game.getPlayingCountryData();
        return game.X.Money;
    }

    // Refers to a row of the screen on show, so it is fetched anew after a step; at() throws on an
    // empty list.
    const Row& firstResolution() { return screen<ListScreen>().rows.rows.at(0); }
};

TEST_F(Intelligence, SpiesReportOnATargetOnceATurn)
{
    game.getPlayingCountryDataY(kItaly);
    game.Y.Tanks = 1234;
    game.Y.TechChemicalWarHead = 25;
    game.Y.TechBiologicalWarHead = 34;
    game.updatePlayerCountryDataY();
    open(ScreenName::menuSelectMain);
    touchAll({"Spy center", "Choose mission", "Spy satellite (space 15)"});
    EXPECT_EQ(now(), ScreenName::menuSelectSpyMission);
    touchAll({"Military intelligence", "Choose target", "Italy", "Send orders"});
    EXPECT_THAT(said(), HasSubstr("Tanks   1,234"));
    EXPECT_THAT(said(), HasSubstr("Completed"));
    EXPECT_THAT(said(), HasSubstr("Level 34/35"));
    press(Key::Escape);
    touch("Send orders");
    EXPECT_EQ(now(), ScreenName::popErrorShow);
    // 5,000 less 25 for the one mission that went out: the second order, stopped by the popup,
    // cost nothing.
    EXPECT_EQ(ownMoney(), 4975);
}

TEST_F(Intelligence, EveryMissionTellsHowItEndedAlsoAmongZombies)
{
    // 200 is the value with which missions succeed; -200 pushes the other way, so both endings get
    // a report.
    for (const int espionage : {200, -200}) {
        for (int mission = Spy::kMilitaryIntelligence; mission < Spy::kEndOfMissions; ++mission) {
            SCOPED_TRACE(mission);
            // A new game for each pass keeps earlier damage and the limit of one report a turn
            // from reaching the next mission.
            newGame({.difficulty = DifficultyLevel::kZombies});
            game.X.TechEspionage = espionage;
            game.X.UAVs = 1;
            game.updatePlayerCountryDataX();
            game.spyCenter = {mission, kItaly};
            open(ScreenName::showGameSpyCenter);
            touch("Send orders");
            // Infiltrating rebels is aimed at the player's own country, so its report names France
            // although Italy is the stored target.
            EXPECT_THAT(said(), HasSubstr(mission == Spy::kInfiltrateRebels ? "France" : "Italy"));
            if (mission != Spy::kFlyDrone) {
                EXPECT_NE(screen<ReportScreen>().headline.text, "");
            }
            press(Key::Escape);
            EXPECT_EQ(now(), ScreenName::showGameSpyCenter);
        }
    }
}

TEST_F(Intelligence, ATargetWithoutItsLeaderIsNoLongerChosen)
{
    game.spyCenter = {Spy::kAssassinateLeader, kItaly};
    open(ScreenName::showGameSpyCenter);
    touchAll({"Send orders", "Spy center"});
    EXPECT_TRUE(isThere("Choose target"));
}

TEST_F(Intelligence, AgentsWhoFindNoRebelsSaySo)
{
    game.getPlayingCountryData();
    game.X.Rebels = 0;
    game.updatePlayerCountryDataX();
    game.spyCenter = {Spy::kInfiltrateRebels};
    open(ScreenName::showGameSpyCenter);
    touch("Send orders");
    EXPECT_THAT(said(), HasSubstr("There are no rebels"));
}

TEST_F(Intelligence, TheEconomyReportCountsEducationOnce)
{
    game.getPlayingCountryDataX(kItaly);
    game.X.TechEducation = 50;
    game.X.Reserves = 0;
    game.updatePlayerCountryDataX();
    game.getPlayerRelationDataX(kItaly);
    // The settings for the difficulty are defined before monthlyIncome is called. The report must
    // then show the same total as that calculation, which would differ if education were counted
    // twice.
    PassTurnFunctions::defineGameSettings(game.X.Difficulty);
    const Income income = monthlyIncome(game.X, game.relationsX.ID);
    game.spyCenter = {2, kItaly};
    open(ScreenName::showGameSpyCenter);
    touch("Send orders");
    EXPECT_THAT(said(), HasSubstr("Income next turn   " + shown(money(income.total))));
    EXPECT_THAT(said(), HasSubstr("Money: $4,990 million"));
}

TEST_F(Intelligence, AResolutionIsFiledVotedOnAndListed)
{
    SaveManager::PlayerSettings().gameHelp = true;
    open(ScreenName::showGameUnitedNations);
    touchAll({"Choose resolution", "Arms embargo"});
    EXPECT_EQ(now(), ScreenName::popOptionInformation);
    touchAll({"Choose", "Choose target", "Italy", "Arms embargo", "Trade ban", "Choose"});
    EXPECT_TRUE(isThere("Choose target")) << "each kind has its own countries to be about";
    touchAll({"Choose target", "Italy", "Choose bribe", "$5,000 million in bribes"});
    EXPECT_EQ(now(), ScreenName::popErrorShow) << "the fee comes on top";
    touch("Close");
    touch("$1,000 million in bribes");
    press(Key::Escape);
    touch("Submit resolution");
    // 5,000 less 1,000 in bribes less a fee of 100. With 5,000 in bribes the fee could not be
    // paid, hence the popup above.
    EXPECT_EQ(ownMoney(), 3900);
    ASSERT_TRUE(game.db->getUNResolutionData(1));
    EXPECT_EQ(game.db->getUNResolutionData(1)->resolutionSenderBribeCiv, 10) << "no votes for nothing";
    EXPECT_THAT(said(), HasSubstr("France proposes: Trade ban: Italy"));

    touch("Vote yes");
    EXPECT_THAT(said(), HasSubstr("in bribes from"));
    press(Key::Escape);
    EXPECT_TRUE(isThere("Choose bribe")) << "the next one starts afresh";
    touch("Resolutions");
    EXPECT_THAT(firstResolution().detail, HasSubstr("You voted yes ("));
    EXPECT_EQ(firstResolution().action, "View results");
}

TEST_F(Intelligence, ATargetMayBribeOnceButNeedNot)
{
    game.addUNResolutionData({.senderID = kItaly, .targetID = kFrance, .resolutionType = UnitedNations::kTradeBan});
    open(ScreenName::menuSelectMain);
    touch("United Nations");
    EXPECT_EQ(firstResolution().action, "Offer a bribe");
    // Going on without a bribe does not use up the offer: after Escape the same row leads to the
    // bribe menu again.
    touchAll({"Italy proposes:", "None"});
    EXPECT_EQ(now(), ScreenName::showGameUnitedNationsVotes);
    press(Key::Escape);
    touchAll({"Italy proposes:", "All your money", "$23 million"});
    EXPECT_EQ(now(), ScreenName::showGameUnitedNationsVotes);
    EXPECT_EQ(ownMoney(), 0);
    EXPECT_EQ(game.db->getUNResolutionData(1)->resolutionTargetBribe, 5000);
    press(Key::Escape);
    // The paid bribe turns the row's action from "Offer a bribe" to "Vote", so a second one is not
    // offered here.
    EXPECT_EQ(firstResolution().action, "Vote");
    press(Key::Escape);
    EXPECT_EQ(now(), ScreenName::menuSelectMain);
}

}  // namespace
