/*
 * Tests how a turn becomes a month, first with a single process driven frame by frame, then with
 * several seats in hot seat and online games, and at last with whole simulated games. In the seat
 * tests a turn passes to the next living seat, and the month runs only after the last one or when
 * the server calls for it. The World tests play six games with fixed seeds for 24 months each and
 * compare a summary with a stored text, so a change in the rules or in the order of random draws
 * shows up there.
 */
#include "turn/PassTurnProcess.h"

#include "SimWorld.h"
#include "online/Base64.h"
#include "online/MCrypt.h"
#include "platform/Assets.h"
#include "platform/DataFolder.h"
#include "state/SaveManager.h"
#include "state/SaveText.h"
#include "turn/PassTurnFunctions.h"
#include "turn/TurnTest.h"
#include "turn/UpdatePower.h"

#include <gmock/gmock.h>

namespace {

using namespace GameType;
using testing::ElementsAre;
using testing::IsEmpty;

class PassTurnProcessTest : public TurnTest {
protected:
    // Seats are numbered from 1 in the order of the list, and a country's IsPlayer holds its seat
    // number. Play begins with the first seat in month 5.
    void seats(int type, std::initializer_list<int> countries)
    {
        game.typeOfGamePlaying = type;
        game.playersPlaying = static_cast<int>(countries.size());
        game.playerTurn = 1;
        game.gameTurnNumber = 5;
        int seat = 0;
        for (const int country : countries) {
            game.seat[++seat].countrySelect = country;
            game.db->getPlayerDataID(country)->IsPlayer = seat;
        }
        if (type == kHotSeat) {
            game.db->addHotSeatPlayersData({.hotSeatID = 1});
            game.updateHotSeatPlayersDataDone();
        }
    }

    /// The months that went by.
    int pass(int turns = 1)
    {
        // With several seats a turn need not end the month, so the result can be smaller than
        // turns, even 0.
        const int before = game.gameTurnNumber;
        while (turns-- > 0) EXPECT_EQ(sim::passTurn(), PassTurnProcess::kDone);
        return game.gameTurnNumber - before;
    }
};

TEST_F(PassTurnProcessTest, AMonthTakesTwoFramesAndEndsOnlyThen)
{
    game.db->getPlayerDataID(kFrance)->IsPlayer = 1;
    change(kFrance, [](CountryBlock& c) { c.TurnPass = 7; });
    // Looks the row up at each call instead of keeping a reference, so it still reads the stored
    // value after the month has run.
    const auto guards = [&]() -> int& { return game.db->getBorderDataByPlayerID(kFrance)->BorderData[6 * kSpain + 1]; };
    guards() = 500;
    Scene scene;
    PassTurnProcess turn;
    turn.setActive(true);
    EXPECT_EQ(turn.progress(), 0);
    scene.frame(0);
    EXPECT_EQ(turn.progress(), 100);
    scene.frame(0);
    EXPECT_EQ(turn.progress(), PassTurnProcess::kDone);
    EXPECT_EQ(game.actualTurnNumber, 7);
    EXPECT_EQ(storedCountry(kFrance).TurnPass, 8);
    EXPECT_EQ(game.db->getPowerList().size(), 180U);
    EXPECT_EQ(guards(), 0) << "there is no war";
    // A frame after the end must not start another month, so TurnPass stays at 8.
    scene.frame(0);
    EXPECT_EQ(storedCountry(kFrance).TurnPass, 8);
    turn.setActive(false);
}

TEST_F(PassTurnProcessTest, InHotSeatTheMonthFollowsTheLastSeat)
{
    seats(kHotSeat, {kFrance, kSpain, kItaly});
    // In a hot seat game this flag must not bring the month forward: the first pass still returns
    // 0.
    game.initiateTurn = 1;  // from an online world that was left
    for (const int month : {4, 5}) {
        game.actualTurnNumber = month;
        game.addGeneralNews(kFrance, 1, month);
    }
    EXPECT_EQ(pass(), 0);
    EXPECT_EQ(game.playerTurn, 2);
    EXPECT_EQ(PassTurnFunctions::getHumanPlayerNumber(), kSpain);
    EXPECT_EQ(pass(), 0);
    EXPECT_EQ(pass(), 1);
    EXPECT_EQ(game.playerTurn, 1);
    EXPECT_EQ(game.actualTurnNumber, 5);
    ASSERT_FALSE(game.db->getGeneralNewsID(kFrance).empty());
    EXPECT_EQ(game.db->getGeneralNewsID(kFrance)[0]->NewsData, 5) << "only the month before is forgotten";
    for (const int person : {kFrance, kSpain, kItaly})
        EXPECT_EQ(game.db->countEconomyNewsByCountryID(person), 0) << "nobody plays for people";

    // The second seat ends the third one: nobody is left to play after it.
    EXPECT_EQ(pass(), 0);
    change(kItaly, [](CountryBlock& c) { c.Civilians = 0; });
    EXPECT_EQ(pass(), 1);
    EXPECT_EQ(game.playerTurn, 1);
    EXPECT_EQ(game.db->getHotSeatPlayersData()->seat[3].playerStatus, 1);
    // With Italy out, two seats remain, so two turns make one month.
    EXPECT_EQ(pass(2), 1);
    EXPECT_EQ(game.db->getPowerList().size(), 180U);

    change(kSpain, [](CountryBlock& c) { c.Civilians = 0; });
    UpdatePower::run(kSpain);
    EXPECT_EQ(game.db->getHotSeatPlayersData()->seat[2].playerStatus, 1) << "it fell in the month itself";
}

TEST_F(PassTurnProcessTest, OnlineTheServerCanCallForTheMonthAndHearsWhoFell)
{
    seats(kOnline, {kFrance, kSpain});
    // The first of two seats is playing, so without this call its turn would not end the month.
    // The flag is cleared afterwards, or the next turn would end a month as well.
    game.initiateTurn = 1;
    EXPECT_EQ(pass(), 1);
    EXPECT_EQ(game.initiateTurn, 0);

    game.playerTurn = 2;
    change(kFrance, [](CountryBlock& c) { c.Rebels = 9'000'000; });
    Scene scene;
    PassTurnProcess turn;
    // The fall depends on chance, so months are repeated until it happens, with a limit of 100 to
    // keep the test from running forever. Each round makes the rebels as many as the people and
    // puts the last seat in play, so that the month runs. The process is driven by hand because
    // seatsLost is read from it.
    for (int month = 0; month < 100 && turn.seatsLost().empty(); ++month) {
        game.playerTurn = 2;
        change(kFrance, [](CountryBlock& c) { c.Rebels = c.Civilians; });
        turn.setActive(true);
        while (turn.progress() != PassTurnProcess::kDone) scene.frame(0);
        turn.setActive(false);
    }
    EXPECT_THAT(turn.seatsLost(), ElementsAre(1));
    EXPECT_EQ(game.seat[1].playerStatus, 1);
}

/// Ends the program and goes on with the saved game.
void restart()
{
    // A failed ASSERT only leaves this function and not the test that called it.
    ASSERT_TRUE(SaveManager::Save());
    CV_Handler::Instance->reset();
    SaveManager::Load();
    CV_Handler::Instance->typeOfGamePlaying = kSinglePlayer;
}

/// Two years of every kind of game, in which the rules of the world hold.
std::string twoYears(void (*twiceAYear)() = [] {})
{
    std::string summary;
    for (const sim::Game& kind : {sim::Game{1, 58, 1, 0}, sim::Game{2, 172, 3, 14}, sim::Game{3, 62, 5, 24},
                                  sim::Game{4, 26, 6, 20}, sim::Game{5, 133, 7, 0}, sim::Game{6, 34, 8, 0}}) {
        SCOPED_TRACE(testing::Message() << "difficulty " << kind.difficulty << ", scenario " << kind.scenario);
        sim::build(kind);
        for (int month = 1; month <= 24; ++month) {
            EXPECT_EQ(sim::passTurn(), PassTurnProcess::kDone);
            const std::vector<std::string> broken = sim::brokenRules();
            EXPECT_THAT(broken, IsEmpty()) << "month " << month;
            // Months 6, 12, 18 and 24 each add a line. The line is written before twiceAYear runs,
            // so the effect of a restart shows only in what follows.
            if (month % 6 != 0) continue;
            summary += sim::line(sim::lookAround(), broken) + '\n';
            twiceAYear();
        }
        // The hash covers the whole saved game and so reveals a difference that the lines miss,
        // while the lines help to find when it began.
        summary += "all of it: " + toBase64(MCrypt::sha256(writeGame(SaveManager::game()))) + '\n';
    }
    return summary;
}

const std::filesystem::path kTwoYears = assetsFolder() / "../tests/turn/TwoYears.txt";

/// A seed makes the world that it made before. Where another one is wanted, this writes the summary anew:
///
///     CORVANTH_RENEW=1 build/debug/tests/corvanth-tests --gtest_filter=World.*
TEST(World, StaysSoundAndFollowsItsSeed)
{
    const std::string summary = twoYears();
    // It is enough that the variable is set, whatever its value. The file is written before it is
    // read, so the comparison below then holds by itself and the new text has to be looked over by
    // hand.
    if (std::getenv("CORVANTH_RENEW")) writeWholeFile(kTwoYears, summary);
    EXPECT_EQ(summary, readWholeFile(kTwoYears));
}

// Saves and reloads four times in each game and must still arrive at the same text. State that a
// save leaves out but the rules depend on would make the two differ.
TEST(World, IsTheSameForWhoeverEndsTheGameInBetween) { EXPECT_EQ(twoYears(restart), readWholeFile(kTwoYears)); }

}  // namespace
