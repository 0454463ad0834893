/*
 * Puts spy and war news into the game record, opens the matching report and compares its headline,
 * story, sides and losses. A report shows the item whose number is in game.newID, which a test
 * sets itself or leaves to a pick in the list. War figures are packed by War::fullScaleNews or
 * War::operationNews, so these tests also cover packing and unpacking together. X stands for the
 * attacker's side and Y for the target's.
 */
#include "NewsTest.h"
#include "actions/WarNews.h"
#include "platform/Random.h"
#include "state/WarOperationCode.h"

using namespace WarOperationCode;

namespace {

constexpr int kCounterEspionage = 40;

class Reports : public NewsTest {
protected:
    // War news are numbered from 1 upwards, so the count after adding is the number of the newest
    // item. newID must be set before the screen opens.
    ReportScreen& openWar(int type, int won, const LongArray& figures)
    {
        game.addWarNews(kItaly, kGermany, type, won, 0, figures);
        game.newID = game.db->countWarNews();
        return open<ReportScreen>(ScreenName::showGameNewsWarResults);
    }
};

}  // namespace

TEST_F(Reports, SpiesCanBeInvestigatedOnce)
{
    // The player's record is loaded into X, changed and written back, so that the report finds
    // this level of counter-espionage.
    game.getPlayingCountryData();
    game.X.TechCounterEspionage = kCounterEspionage;
    game.updatePlayerCountryDataX();
    // Both rounds run in the same game. A size of 1 in the second round also proves that the item
    // from the first is gone.
    for (const bool found : {true, false}) {
        game.addSpyNews(kItaly, kFrance, 7, 13, "400");
        game.addSpyNews(kItaly, kGermany, 7, 13, "400");
        auto& list = open<ListScreen>(ScreenName::showGameNewsSpy);
        ASSERT_EQ(list.rows.rows.size(), 1) << "only what was done to the player";
        list.rows.pick(0);
        auto& report = dynamic_cast<ReportScreen&>(*screens.current());
        EXPECT_EQ(report.headline.text, "Foreign spies robbed your treasury.");
        EXPECT_EQ(report.story.text, "Money lost: $400 million");

        // The next random number is fixed at the limit: a roll of 40 against level 40 still finds
        // the culprit, 41 does not. The button disappears either way, which makes it one try per
        // item.
        Random::source().feed({found ? kCounterEspionage : kCounterEspionage + 1});
        report.main.click();
        EXPECT_EQ(report.story.text.find("Italy") != std::string::npos, found) << report.story.text;
        EXPECT_FALSE(report.main.visible);
        report.back.click();
        scene.frame(0.01);
        EXPECT_EQ(list.rows.rows.size(), 0);
    }
}

TEST_F(Reports, ACyberAttackDoesNotNameWhatTheNewsBeforeWasAbout)
{
    game.addSpyNews(kItaly, kFrance, 5, 9, "50,4,0,1,2,0,0");
    game.addSpyNews(kItaly, kFrance, 18, 36, "3");
    for (const char* story : {"Program set back, biological warhead: 4 levels", "Technology lost: 3 levels"}) {
        // Visits item 1 and then item 2: an even newID gives 0 + 1 = 1, and 1 % 2 + 1 = 2. The
        // second item keeps only one figure, so a name left over from the first would show up in
        // its story.
        game.newID = game.newID % 2 + 1;
        EXPECT_EQ(open<ReportScreen>(ScreenName::showGameNewsSpyResults).story.text, story);
    }
}

TEST_F(Reports, AWarIsToldFromWhatTheNewsKeep)
{
    War::Report battle;
    battle.TroopsLostX = 1500;
    // A negative loss is shown as 0.
    battle.TroopsLostY = -3;
    battle.AircraftCarriersLostY = 2;
    // Level 10 is what turns a victory into a conquest in the headline.
    battle.LevelWinning = 10;
    battle.BlockadeX = 1;
    auto& report = openWar(kLandWar, 1, War::fullScaleNews(battle));
    EXPECT_EQ(report.headline.text, "Italy conquered Germany");
    EXPECT_EQ(texts(report.sides), (std::vector<std::string>{"Italy", "Germany"}));
    // A full-scale war lists all its kinds of losses, even those at zero; the carriers come last.
    ASSERT_EQ(report.losses.rows.size(), 11);
    EXPECT_EQ(report.losses.rows[0].figures[0].value, "1,500");
    EXPECT_EQ(report.losses.rows[0].figures[1].value, "0");
    EXPECT_EQ(report.losses.rows[10].figures[1].value, "2");
}

TEST_F(Reports, TheWordsOfABattleFitItsLosses)
{
    // With grade 0 the wording follows from the losses. 2,398 against 90,000 is a rout, while
    // 9,000 against 8,000 is a narrow win although the winner lost more. A stored grade goes
    // first: 200 against 4,000 with grade 2 is just "beat".
    struct Case {
        int type, won, lostByItaly, lostByGermany;
        const char* headline;
        int grade = 0;
    };
    for (const Case& c : {Case{kLandWar, 1, 2398, 90'000, "Italy routed the army of Germany"},
                          Case{kLandWar, 1, 9000, 8000, "Italy narrowly beat Germany"},
                          Case{kLandWar, 1, 200, 4000, "Italy beat Germany", 2},
                          Case{kLandWar, 0, 25'000, 10'000, "Germany clearly beat Italy"},
                          Case{kSeaInvasion, 0, 5000, 40, "Germany crushed a sea invasion by Italy"}}) {
        LongArray figures(25);
        figures[0] = c.lostByItaly;
        figures[1] = c.lostByGermany;
        figures[18] = c.grade;
        EXPECT_EQ(openWar(c.type, c.won, figures).headline.text, c.headline);
    }
}

TEST_F(Reports, TheWordsOfAnOperationFitItsLosses)
{
    // Whether "The attack failed." is added depends on the target's losses as well as on won.
    // Failed artillery that still cost 56,888 troops goes without it, but 12 guards do not save a
    // commando raid. For bombers, 14 anti-air losses mean they were driven off, none that they hit
    // nothing.
    struct Case {
        const char* what;
        int type, won, troops, antiAir;  // what the target lost
        const char *headline, *story;
        int jets = 0;
    };
    for (const Case& c : {
             Case{"a costly failure", kArtilleryBarrage, 0, 56'888, 0, "Italy shelled the forces of Germany", ""},
             Case{"a failure", kArtilleryBarrage, 0, 0, 0, "Italy shelled the forces of Germany",
                  "The attack failed.\n"},
             Case{"fleets", kSeaPowerBattle, 1, 0, 0, "Italy: Sea battle with Germany", ""},
             Case{"commandos who killed only guards", kCommandoAttack, 0, 12, 0, "Commando raid on Germany",
                  "The attack failed.\n"},
             Case{"bombers that fought only their way", kBombCities, 0, 0, 14,
                  "Jets from Italy tried to bomb Berlin but were driven off.", ""},
             Case{"bombers that met nobody", kBombCities, 0, 0, 0,
                  "Jets from Italy tried to bomb Berlin but hit no target.", "The attack failed.\n"},
             Case{"a missile site without missiles", kAirSuperiority, 0, 0, 0, "Italy sent jets against Germany",
                  "The attack failed.\n", 1},
         }) {
        SCOPED_TRACE(c.what);
        // Fields not named keep their defaults. Designated initializers must follow the order in
        // which the struct declares its members.
        const War::Report battle{.TroopsLostY = c.troops, .AntiAirLostY = c.antiAir, .JetsLostY = c.jets};
        auto& report = openWar(c.type, c.won, War::operationNews(battle));
        EXPECT_EQ(report.headline.text, c.headline);
        EXPECT_EQ(report.story.text, std::string(c.story) + "There is no outcry abroad.");
    }
}

TEST_F(Reports, MissilesAreCountedWithThoseThatLasersShotDown)
{
    War::Report battle;
    // This count leaves out the missiles destroyed by lasers, so the report adds them: 40 + 10 =
    // 50 launched.
    battle.HowManyBallisticMissilesLaunched = 40;
    battle.InterceptedByLasers = 10;
    battle.HowManyAntiBallisticMissilesUsed = 50;
    battle.HowManyBallisticMissilesHit = 5;
    battle.BallisticWarHead = 2;
    battle.CiviliansLostY = 1234;
    auto& report = openWar(kChemicalMissiles, 1, War::operationNews(battle));
    EXPECT_EQ(report.story.text, "The attack succeeded.\nMissiles launched: 50\nPayload: chemical warhead\n"
                                 "Missiles that hit: 5\nDestroyed by lasers: 10\nAnti-ballistic missiles used: 50\n"
                                 "The world condemns the killing of civilians.");
    // Unlike a full-scale war, an operation lists only what was lost, here the civilians.
    ASSERT_EQ(report.losses.rows.size(), 1);
    EXPECT_EQ(report.losses.rows[0].figures[1].value, "1,234");
}

TEST_F(Reports, SomeAttackersStayUnknown)
{
    // A successful commando raid hides who sent it; a failed one gives the sender away. The list
    // must keep the same secret through its picture.
    EXPECT_EQ(openWar(kCommandoAttack, 1, LongArray(49)).sides.rows[0].text, "???");
    EXPECT_EQ(openWar(kCommandoAttack, 0, LongArray(49)).sides.rows[0].text, "Italy");

    auto& list = open<ListScreen>(ScreenName::showGameNewsWar);
    EXPECT_EQ(list.rows.rows[0].picture, "leader_unknown");
    EXPECT_EQ(list.rows.rows[1].picture, "leader_italy");
}

TEST_F(Reports, NewsThatKeepNoBattleLeadNowhere)
{
    // Two figures hold no battle, so the pick must leave the list open instead of leading to a
    // report.
    game.addWarNews(kItaly, kGermany, kAllBack, 1, 0, LongArray(2));
    auto& list = open<ListScreen>(ScreenName::showGameNewsWar);
    list.rows.pick(0);
    EXPECT_TRUE(list.active());
}

TEST_F(Reports, RebelsWhoLeaveAreWonBack)
{
    War::Report battle;
    battle.RebelsLeaving = 300;
    auto& report = openWar(kRebelsAttack, 1, War::operationNews(battle));
    EXPECT_EQ(texts(report.sides), (std::vector<std::string>{"Italy", "Rebels"}));
    const Row& people = report.losses.rows.back();
    EXPECT_EQ(people.text, "Rebels who went home");
    // One figure instead of a pair, and in the good tone, since people going home are no loss.
    EXPECT_EQ(people.figures, (std::vector<Figure>{{.value = "300", .tone = Tone::Good}}));
}
