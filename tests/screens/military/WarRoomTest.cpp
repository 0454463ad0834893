/*
 * Drives the war room as a player would: choose an operation, a target and where needed a
 * quantity, send, then read the report. The fixture starts as France at war with Spain on the war
 * room form; choose() fills a card, send() presses the main button and offered() lists what can be
 * chosen. Country data, relations and conquests are changed directly between the steps, so that
 * the screens have to notice a state that moved under them.
 */
#include "ChangeCountry.h"
#include "actions/ArmsTrade.h"
#include "actions/Deployment.h"
#include "actions/FileResolution.h"
#include "actions/Generals.h"
#include "actions/Independence.h"
#include "actions/Losing.h"
#include "actions/Research.h"
#include "actions/SetRelation.h"
#include "actions/SpyMission.h"
#include "actions/StartWorldMission.h"
#include "screens/ScreenKinds.h"
#include "screens/TouchScreen.h"
#include "screens/military/showGameWarRoomBordersUAV.h"
#include "state/GameKinds.h"
#include "state/RelationsValue.h"
#include "state/WarOperationCode.h"
#include "world/Borders.h"
#include "world/CountryQueries.h"

#include <gmock/gmock.h>

using testing::ElementsAre;
using testing::HasSubstr;
using testing::Not;

namespace {

constexpr int kFrance = 58, kIran = 75, kSpain = 151;

/// France, at war with Spain.
class WarRoomTest : public TouchScreen {
protected:
    WarRoomTest()
    {
        newGame();
        setRelation(kFrance, kSpain, RelationsValue::kWar);
        open(ScreenName::menuSelectMain);
        touch("War room");
    }

    // Card 0 is the operation, card 1 the target and, for missiles, card 2 the quantity. Picking a
    // card opens its menu, in which the words are touched.
    void choose(int card, const std::string& words)
    {
        screen<FormScreen>().cards.pick(card);
        touch(words);
    }

    void send() { screen<FormScreen>().main.click(); }

    // Reads the ids from the open operation menu, then closes it with Escape; the form has to be
    // on show again for the next choose() or send().
    std::vector<int> offered()
    {
        screen<FormScreen>().cards.pick(0);
        std::vector<int> ids;
        for (const Row& row : screen<ChoiceMenu>().choices.rows) ids.push_back(row.id);
        press(Key::Escape);
        return ids;
    }
};

TEST_F(WarRoomTest, OffersWhatTheTechnologyAllows)
{
    change(kFrance, [](CountryBlock& c) { c.TechEnergy = 2, c.TechSeaInvasionOption = 0, c.TechNuclearWarHead = 49; });
    EXPECT_EQ(offered().size(), 15);
    // Energy 3 and the sea invasion option bring 129 and 130 into the list. Money 0 shows that a
    // country which cannot pay still sees them.
    change(kFrance, [](CountryBlock& c) { c.TechEnergy = 3, c.TechSeaInvasionOption = 1, c.Money = 0; });
    EXPECT_THAT(offered(), testing::IsSupersetOf({129, 130}));

    setRelation(kFrance, kIran, RelationsValue::kMostHostile);
    choose(0, "Sea invasion");
    choose(1, "Iran");
    send();
    EXPECT_THAT(said(), HasSubstr("You are now at war with this country. Forces set sail at the end of the month"));
    touch("Close");
    EXPECT_TRUE(isThere("Choose operation")) << "one at a time";
    EXPECT_THAT(offered(), testing::AllOf(testing::Contains(131), Not(testing::Contains(129))));

    touch("Troop movement");
    EXPECT_EQ(offered().size(), 13);
    // Chemical warheads are at their finished level of 25 and biological ones at 0. ElementsAre
    // also fixes the order, so 5, 10, 6 is how the menu lists them; removing warheads from the
    // sandbox takes away 6.
    change(kFrance, [](CountryBlock& c) { c.TechChemicalWarHead = 25, c.TechBiologicalWarHead = 0; });
    touch("Missile strike");
    EXPECT_THAT(offered(), ElementsAre(5, 10, 6));
    game.custom[Sandbox::kWarheads] = Sandbox::kRemoved;
    game.addSandBoxInformation();
    EXPECT_THAT(offered(), ElementsAre(5, 10));
}

TEST_F(WarRoomTest, MissilesAreChosenCountedAndReported)
{
    change(kFrance, [](CountryBlock& c) { c.BallisticMissiles = 7, c.TechBallistic = 1; });
    touch("Missile strike");
    choose(0, "Conventional warhead");
    choose(1, "Spain");
    send();
    EXPECT_THAT(said(), HasSubstr("Choose how many missiles"));
    touch("Close");
    touch("Choose quantity");
    // Of 7 missiles the menu offers two quantities, one of them 5. Launching 5 leaves the 2
    // checked below.
    EXPECT_EQ(screen<ChoiceMenu>().choices.rows.size(), 2);
    touch("Launch 5 missiles");
    send();
    EXPECT_THAT(said(), testing::AllOf(HasSubstr("Missile strike on Spain"), HasSubstr("Missiles launched: 5")));
    EXPECT_EQ(game.X.BallisticMissiles, 2);

    press(Key::Escape);
    send();
    EXPECT_THAT(said(), HasSubstr("Choose an operation first")) << "the attack window launches no missiles";
}

TEST_F(WarRoomTest, NoWarGoesOnWithACountryThatAStrikeHasWipedOut)
{
    change(kSpain, [](CountryBlock& c) { c.Civilians = 1, c.AntiBallisticMissiles = 0, c.TechEnergy = 0; });
    change(kFrance, [](CountryBlock& c) { c.BallisticMissiles = 7, c.TechBallistic = 1; });
    touch("Missile strike");
    choose(0, "Conventional warhead");
    choose(1, "Spain");
    choose(2, "Launch 5 missiles");
    send();
    EXPECT_THAT(said(), HasSubstr("The country is out of the game.\nMissiles launched: 5"));
    EXPECT_THAT(said(), Not(HasSubstr("are at war")));
}

TEST_F(WarRoomTest, ACountryWithoutPeopleIsOutAndNoTargetAnyMore)
{
    change(kSpain, [](CountryBlock& c) { c.Civilians = 1; });
    change(kFrance, [](CountryBlock& c) { c.TechEnergy = 3; });
    choose(0, "Hurricane");
    choose(1, "Spain");
    send();
    EXPECT_THAT(said(), HasSubstr("out of the game"));
    // Iran took no part, yet its relation with Spain is marked too: a fall is recorded for third
    // countries as well.
    EXPECT_EQ(relationOf(kIran, kSpain), RelationsValue::kFallenInWar);
    touch("War room");
    EXPECT_TRUE(isThere("Choose country"));
}

TEST_F(WarRoomTest, AConqueredCountryGivesNoMoreOrders)
{
    // A conquered country's relation holds kOwned plus the id of its owner, here kOwned + 151 for
    // Spain.
    constexpr int kOfSpain = RelationsValue::kOwned + kSpain;
    choose(0, "Sea battle");  // always means war
    choose(1, "Spain");
    // France falls after the order is filled in and before it is sent, so the check has to happen
    // on sending.
    Losing::updateLosing(kFrance, kOfSpain);
    send();
    EXPECT_THAT(said(), HasSubstr("Your country is out of the game"));
    // A sea battle would have set war here; the unchanged value shows that the order did not touch
    // the relation.
    EXPECT_EQ(relationOf(kSpain, kFrance), kOfSpain);

    // The action functions refuse by themselves, so the rule does not depend on the screens.
    // France stands first in each request as the one who acts.
    const Refusal out = ErrorMessageCode::OwnCountryIsOut;
    EXPECT_EQ(whyNotSendSpyMission({kFrance, Spy::kAssassinateLeader, kSpain}), out);
    EXPECT_EQ(whyNotRequest({kFrance, UnitedNations::kFreedom, RelationsValue::kOwned + kFrance}), out);
    EXPECT_EQ(Research::whyNotBuyTechnology(kFrance, Technology::kEducation, 1), out);
    EXPECT_EQ(ArmsTrade::whyNotBuy({kFrance, Weapons::kOwnIndustry, Weapons::kAPCs, 1}), out);
    EXPECT_EQ(whyNotStartWorldMission(kFrance, 1), out);
    EXPECT_FALSE(Generals::mayAppoint(kFrance));

    open(ScreenName::menuSelectDiplomacyMain);
    touch("Declare war on everyone");
    EXPECT_THAT(said(), HasSubstr("Your country is out of the game"));
    EXPECT_NE(relationOf(kFrance, kIran), RelationsValue::kWar);
}

TEST_F(WarRoomTest, AConqueredCountryHasNoVoteAndNeedNotWaitForIt)
{
    const int resolution = fileResolution({kSpain, UnitedNations::kTradeBan, kIran}, 0);
    Losing::updateLosing(kFrance, RelationsValue::kOwned + kSpain);
    open(ScreenName::showGameUnitedNations);
    touch("Vote");
    EXPECT_THAT(said(), HasSubstr("Your country is out of the game"));
    touch("Close");
    EXPECT_EQ(now(), ScreenName::showGameUnitedNationsList);
    // The refused vote leaves no entry in the voting data, and the turn can still be passed: it
    // leads to the end screen instead of asking for a vote.
    EXPECT_TRUE(game.db->getUNVotingData(resolution).empty());
    screens.current()->back.click();
    press(Key::Escape);
    touch("Pass turn");
    EXPECT_EQ(now(), ScreenName::showGameEnd);
}

TEST_F(WarRoomTest, ForcesMoveToABorderAndAreListedThere)
{
    touch("Troop movement");
    choose(0, "Send troops to the border");
    choose(1, "Spain");
    send();
    EXPECT_THAT(said(), testing::AllOf(HasSubstr("to the border with Spain"), Not(HasSubstr("Please check"))));
    touch("Close");
    ASSERT_EQ(now(), ScreenName::showGameWarRoomBorders);
    EXPECT_THAT(said(), HasSubstr("Spain   20,000"));

    screens.current()->back.click();
    // The first order brings the 20,000 home and the second, sent again from the same form, finds
    // the border empty.
    choose(0, "Bring all back");
    send();
    touch("Close");
    send();
    EXPECT_THAT(said(), HasSubstr("no forces on that border"));
}

TEST_F(WarRoomTest, ForcesAreListedWhereverTheyStand)
{
    constexpr int kPortugal = 130;
    moveForces(kFrance, WarOperationCode::kSomeToBorder, kSpain);
    Losing::updateLosing(kSpain, RelationsValue::kOwned + kPortugal);
    touch("Borders");
    EXPECT_THAT(said(), HasSubstr("Spain   20,000")) << "the enemy has fallen to another country";

    newGame();
    setRelation(kFrance, kPortugal, RelationsValue::kWar);
    Losing::updateLosing(kSpain, RelationsValue::kOwned + kFrance);
    // The order matters: Spain must be France's and the borders rebuilt before forces go on to
    // Portugal. Freeing Spain afterwards cuts the link while the forces are there.
    Borders::fixAllBorders();
    moveForces(kFrance, WarOperationCode::kSomeToBorder, kPortugal);
    Independence::freeCountry(kFrance, kSpain, Independence::FreedBy::Owner);
    open(ScreenName::showGameWarRoomBorders);
    EXPECT_THAT(said(), HasSubstr("Portugal   20,000")) << "the way there is no longer the own land";
}

TEST_F(WarRoomTest, RebelsAreAttackedAgainFromTheReport)
{
    // Three million rebels outnumber the 500,000 troops, so some are left for the second attack,
    // started from the report. Each attack adds one entry to the war news, hence 2.
    change(kFrance, [](CountryBlock& c) { c.Troops = 500'000, c.Rebels = 3'000'000; });
    choose(0, "Attack on rebels");
    send();
    touch("Attack on rebels");
    EXPECT_EQ(now(), ScreenName::showGameWarRoomResults);
    EXPECT_EQ(screen<ReportScreen>().sides.rows[1].text, "Rebels");
    EXPECT_EQ(game.db->countWarNews(), 2);

    change(kFrance, [](CountryBlock& c) { c.Rebels = 0; });
    touch("Attack on rebels");
    touch("Close");
    EXPECT_EQ(now(), ScreenName::showGameWarRoom);
}

TEST_F(WarRoomTest, InHelpModeAnOperationIsExplainedFirst)
{
    SaveManager::PlayerSettings().gameHelp = true;
    choose(0, "Military cyber attack");
    EXPECT_THAT(said(), HasSubstr("Hackers attack"));
    EXPECT_EQ(game.warRoom.selectedMission, 0);
    touch("Choose");
    choose(1, "Spain");
    send();
    EXPECT_THAT(said(), HasSubstr("They do not know it was you."));
    EXPECT_EQ(screen<ReportScreen>().sides.rows[0].text, "France") << "who sent it knows who did";
}

TEST_F(WarRoomTest, ZombiesAreNoCountry)
{
    newGame({.difficulty = DifficultyLevel::kZombies});
    game.getZombiesData();
    // Searches upwards from 1 for a country run by zombies. The zombie data has to be loaded
    // first, and the loop relies on at least one existing.
    int zombie = 1;
    while (!Map::checkZombie(zombie)) ++zombie;
    change(kFrance, [](CountryBlock& c) { c.BallisticMissiles = c.TechBallistic = 1; });
    game.warRoom = {WarRoomChoice::kMissileWindow, 5, zombie, 1};
    open(ScreenName::showGameWarRoom);
    send();
    EXPECT_EQ(screen<ReportScreen>().sides.rows[1].picture, "leader_zombies");
    EXPECT_EQ(screen<ReportScreen>().losses.rows[0].text, "Zombies");
}

TEST_F(WarRoomTest, AGeneralStaysForSixMonths)
{
    touch("Generals");
    const RowList& generals = screen<ListScreen>().rows;
    ASSERT_EQ(generals.rows.size(), 24);
    EXPECT_EQ(generals.rows[0].detail, "Bonus: +10% helicopter strike, +5% ships, +3% helicopters");
    generals.act(6);
    // Row 6 was appointed just before, so this second choice is refused and row 6 stays active
    // with its full time left.
    generals.act(2);
    EXPECT_EQ(generals.rows[6].action, "Active");
    EXPECT_THAT(said(), HasSubstr("(6 left)"));

    change(kFrance, [](CountryBlock& c) { c.GeneralsSelectTime = 0; });
    open(ScreenName::showGameWarRoomGenerals);
    generals.act(2);
    // The stored number counts from one: row 2 is general 3.
    EXPECT_EQ(game.X.Generals, 3);
}

TEST_F(WarRoomTest, ADroneShowsTheBordersOnlyWhenItComesBack)
{
    // Spain's border data holds one group of numbers per country, so France's group begins at 58
    // times kGroup.
    int* const border = &game.db->getBorderDataByPlayerID(kSpain)->BorderData[kFrance * TblBorders::kGroup];
    // After the first number come troops, tanks, artillery, APCs and robots. The spoken text
    // orders them differently: 4 APCs before 2 tanks.
    std::ranges::copy(std::array{1, 12'345, 2, 3, 4, 5}, border);
    showDroneView(kSpain, true);
    EXPECT_THAT(said(), HasSubstr("France   12,345"));
    EXPECT_EQ(screen<TableScreen>().rows.rows[0].spoken,
              "Country: France, troops: 12,345, APCs: 4, tanks: 2, artillery: 3, robots: 5");
    open(ScreenName::showGameWarRoom);
    showDroneView(kSpain, false);
    EXPECT_THAT(said(), testing::AllOf(HasSubstr("did not get across"), Not(HasSubstr("12,345"))));
}

}  // namespace
