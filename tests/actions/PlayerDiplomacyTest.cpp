/*
 * Lets France deal with Spain and checks the whole path of a diplomatic action. whyNot and
 * isOffered judge it without changing anything, carryOut takes the cost, books the score and
 * writes news, and the relation then changes at once or waits for an answer. A proposal to a
 * person at the same game stays in the news until reply settles it; otherwise the computer
 * decides, with dice the tests can feed through draw. The stored countries, the relations and the
 * news list are shared by these steps, so the order of calls within a test matters.
 */
#include "actions/PlayerDiplomacy.h"

#include "actions/Dealings.h"
#include "state/GameKinds.h"
#include "state/SaveManager.h"
#include "state/SaveText.h"
#include "turn/TurnTest.h"

#include <gmock/gmock.h>

namespace {

using namespace RelationsValue;
using namespace Diplomacy;
using testing::ElementsAre;
using enum ErrorMessageCode;

class PlayerDiplomacyTest : public TurnTest {
protected:
    // These stocks are the starting point of the sums below: 30'000 in money, 1000 of each weapon,
    // and turn 5, which is the date the news must carry.
    PlayerDiplomacyTest()
    {
        change(kFrance, [](CountryBlock& c) {
            c.Money = 30'000;
            c.TurnPass = 5;
            c.Troops = 50'000;
            c.APCs = c.Tanks = c.Artillery = c.Jets = c.Helicopters = 1000;
        });
    }

    // The expectation does not stop the test, so the action is carried out even if whyNot has
    // refused it; a failure here explains those that follow.
    Report act(Action action, int percent = 0)
    {
        EXPECT_EQ(whyNot(kFrance, kSpain, {action, percent}), std::nullopt);
        return carryOut(kFrance, kSpain, {action, percent});
    }

    // Actions are tried in rising order, so the expected lists must be sorted. The percentage
    // stays at its default.
    std::vector<int> offered()
    {
        std::vector<int> actions;
        for (int action = 1; action <= kMilitaryAssistance; ++action) {
            if (isOffered(kFrance, kSpain, {static_cast<Action>(action)})) actions.push_back(action);
        }
        return actions;
    }

    // The news goes from Spain to France, and proposalFor supplies the mark by which it counts as
    // a proposal. News ids start at 1, so the count after adding is the id of the new item.
    int propose(Action action)
    {
        tellNews(kSpain, kFrance, action, {.opCeaseFireData = proposalFor(action)});
        return game.db->countRelationsNews();
    }

    // Puts France and Spain on two seats of one game. The status decides whether a person answers
    // for Spain or the computer does.
    void seatSpain(int status)
    {
        game.typeOfGamePlaying = GameType::kHotSeat;
        game.seat[1].countrySelect = kFrance;
        game.seat[2].countrySelect = kSpain;
        game.seat[2].playerStatus = status;
    }
};

TEST_F(PlayerDiplomacyTest, OffersWhatFitsTheRelations)
{
    // From 1000 upwards the level names an owner: Spain as a territory of France can only be
    // released (17), as one of Chad it offers nothing. At 10002 only 18 is left.
    const struct {
        int level;
        std::vector<int> actions;
    } cases[] = {{1, {1, 32}},
                 {2, {2, 3, 4}},
                 {4, {2, 3, 4, 9}},
                 {6, {2, 4, 9, 31}},
                 {7, {4, 5, 9, 31}},
                 {8, {4, 8, 9, 31, 34}},
                 {9, {6, 9, 10, 14, 34}},
                 {10, {7, 10, 14, 34}},
                 {1000 + kFrance, {17}},
                 {1000 + kChad, {}},
                 {10002, {18}}};
    for (const auto& c : cases) {
        setBoth(kFrance, kSpain, c.level);
        EXPECT_EQ(offered(), c.actions) << "at " << c.level;
    }
    // Being out of money takes 10 off the list of an alliance but not 7, 14 or 34, and the wars of
    // both sides bring in 16 and 33.
    setBoth(kFrance, kSpain, kAlliance);
    setBoth(kFrance, kChad, kWar);
    setBoth(kSpain, kItaly, kWar);
    change(kFrance, [](CountryBlock& c) { c.Money = 0; });
    EXPECT_THAT(offered(), ElementsAre(7, 14, 16, 33, 34));
    // The zombie mark overrides the relation: even an ally offers nothing then.
    game.db->getZombiesData()->ZombiesCountryData[kSpain] = 1;
    EXPECT_THAT(offered(), ElementsAre());
}

TEST_F(PlayerDiplomacyTest, SaysWhyNotAndChangesNothing)
{
    // The spoiled values sit just below a limit. An alliance costs 7000, so 6999 is too little; a
    // new state takes 25'000 and a million people, so 24'999 and 999'999 are refused.
    const struct {
        int level;
        Action action;
        void (*spoil)(CountryBlock&);
        ErrorMessageCode why;
    } cases[] = {
        {9, kSignAlliance, [](CountryBlock& c) { c.Money = 6999; }, NoMoneyForDiplomacy},
        {8, kSignAlliance, [](CountryBlock&) {}, NoCountryFits},
        {9, kLendAid, [](CountryBlock& c) { c.Jets = 23; }, TooWeakToSendAid},
        {10003, kFoundState, [](CountryBlock& c) { c.Money = 24'999; }, NoMoneyForDiplomacy},
        {10003, kFoundState, [](CountryBlock& c) { c.Civilians = 999'999; }, TooWeakToGiveIndependence},
        {1000 + kFrance, kGiveIndependence, [](CountryBlock& c) { c.Troops = 19'999; }, TooWeakToGiveIndependence}};
    const CountryBlock whole = storedCountry(kFrance);
    for (const auto& c : cases) {
        setBoth(kFrance, kSpain, c.level);
        // The country is put back to its full state before it is spoiled, so a case fails for its
        // own reason and not for one left by the case before.
        change(kFrance, [&](CountryBlock& france) { c.spoil(france = whole); });
        const std::string before = writeGame(SaveManager::game());
        EXPECT_EQ(whyNot(kFrance, kSpain, {c.action}), Refusal(c.why)) << c.action;
        // The whole game is compared as text, so a change made anywhere by asking would show, not
        // just one in France or Spain.
        EXPECT_TRUE(writeGame(SaveManager::game()) == before);
    }
    // Zero, a negative number, the own country, a number past the last country and a territory
    // code are refused as targets before anything could be looked up under them.
    for (const int target : {0, -1, +kFrance, 181, 1005}) EXPECT_TRUE(whyNot(kFrance, target, {kFoundState}));
}

TEST_F(PlayerDiplomacyTest, AGiftIsWorthAMillionAtLeast)
{
    setBoth(kFrance, kSpain, kPeace);
    // A share is money / 100 * percent in whole numbers: 99 / 100 is 0, so 5 and 75 percent both
    // give nothing, while 100 gives 5 and 75. The full 100 percent hands over the exact sum and so
    // works from 1 upwards.
    const struct {
        int money;
        bool share, all;
    } cases[] = {{-500, false, false}, {0, false, false}, {1, false, true}, {99, false, true}, {100, true, true}};
    for (const auto& c : cases) {
        change(kFrance, [&](CountryBlock& france) { france.Money = c.money; });
        for (const int percent : {5, 75}) EXPECT_EQ(isOffered(kFrance, kSpain, {kSendMoney, percent}), c.share);
        EXPECT_EQ(isOffered(kFrance, kSpain, {kSendMoney, 100}), c.all);
    }
}

TEST_F(PlayerDiplomacyTest, PaysScoresAndDatesItsNews)
{
    act(kSignPeace);
    act(kSignAlliance);
    // Peace and alliance took 12'000, which leaves 18'000. With 99 more, 18'099 / 100 is 180, and
    // 180 * 35 is the 6300 expected; multiplying first would give 6334.
    change(kFrance, [](CountryBlock& c) { c.Money += 99; });
    EXPECT_EQ(act(kSendMoney, 35).outcome.sendingMoneyAmount, 6300);
    EXPECT_EQ(relation(kSpain, kFrance), kAlliance);
    EXPECT_EQ(storedCountry(kFrance).Money, 11'799);
    EXPECT_EQ(storedCountry(kFrance).Score, 325);
    // Sending everything includes the odd 99: 11'799 joins the 6300 sent before, which makes
    // 18'099 in Spain.
    act(kSendMoney, 100);
    EXPECT_EQ(storedCountry(kFrance).Money, 0);
    EXPECT_EQ(storedCountry(kSpain).Money, 18'099);
    // Peace, alliance and two gifts make four items, so 4 is the last gift.
    EXPECT_EQ(game.db->getRelationsNewsID(4)->RelationsTurnNumber, 5);
}

TEST_F(PlayerDiplomacyTest, AidAndHelpGoOnce)
{
    setBoth(kFrance, kSpain, kAlliance);
    act(kLendAid);
    EXPECT_EQ(storedCountry(kSpain).Tanks, 500);
    EXPECT_EQ(whyNot(kFrance, kSpain, {kLendAid}), Refusal(AidAlreadySent));

    // Spain gets two wars, and Chad is the enemy it has in common with France, which gives a
    // reason to ask for help.
    for (const int enemy : {kChad, kItaly}) setBoth(kSpain, enemy, kWar);
    setBoth(kFrance, kChad, kWar);
    change(kSpain, [](CountryBlock& c) { c.Troops = 900'000; });
    draw({1});
    // The request is turned down but still counts as made, so the next one is refused before any
    // dice are rolled.
    EXPECT_EQ(act(kAskForHelp).outcome, Outcome{}) << "it has two wars of its own";
    EXPECT_EQ(whyNot(kFrance, kSpain, {kAskForHelp}), Refusal(HelpAlreadyAsked));
}

TEST_F(PlayerDiplomacyTest, AlliesFollowIntoEmbargoAndWar)
{
    // The three allies differ in how they stand to Spain: Chad is already at 3, Italy is at peace
    // with it, and Germany keeps the relation it starts with.
    for (const int ally : {kChad, kGermany, kItaly}) setBoth(kFrance, ally, kAlliance);
    setBoth(kChad, kSpain, 3);
    setBoth(kItaly, kSpain, kPeace);
    const Report embargo = act(kTradeEmbargo);
    // Only Germany follows, going down to 4. Chad at 3 is already below that level and must not be
    // raised to it, and Italy keeps its peace.
    EXPECT_EQ(embargo.outcome.opThreatenData, 1);
    EXPECT_EQ(embargo.RPlayerIDX, kFrance) << "not the ally that followed";
    EXPECT_THAT((std::array{relation(kSpain, kFrance), relation(kSpain, kGermany), relation(kSpain, kChad)}),
                ElementsAre(4, 4, 3));
    act(kDeclareWar);
    // Now Chad and Germany go to 1 with Spain, while Italy, at peace with it, stays at 9.
    EXPECT_EQ(act(kCallAlliesToWar).outcome, (Outcome{0, 0, 2, 1})) << "two join, one stays out";
    EXPECT_THAT((std::array{relation(kChad, kSpain), relation(kSpain, kGermany), relation(kItaly, kSpain)}),
                ElementsAre(1, 1, 9));
    EXPECT_EQ(storedCountry(kFrance).Score, 150);
}

TEST_F(PlayerDiplomacyTest, BrokeringCostsAlsoWhenItFails)
{
    for (const int enemy : {kChad, kItaly}) setBoth(kSpain, enemy, kWar);
    // The two attempts meet the rolls 34 and 33: the first fails and the second succeeds.
    draw({34, 33});
    EXPECT_EQ(act(kBrokerCeaseFire).outcome, Outcome{});
    EXPECT_EQ(act(kBrokerCeaseFire).outcome, (Outcome{0, 1, 2, 0}));
    EXPECT_EQ(relation(kItaly, kSpain), kCeaseFire);
    // Both attempts cost 1000, so 30'000 falls to 28'000 although only one brought a cease-fire,
    // and both leave an item in the news.
    EXPECT_EQ(storedCountry(kFrance).Money, 28'000);
    EXPECT_EQ(storedCountry(kFrance).Score, 50);
    EXPECT_EQ(game.db->countRelationsNews(), 2);
}

TEST_F(PlayerDiplomacyTest, ATerritoryLeavesWithAShareOfASmallOwner)
{
    // A country's status is kept where its row and column meet, which is why the end of the test
    // reads relation(kSpain, kSpain).
    setStatus(kSpain, kOwned + kFrance);
    act(kGiveIndependence);
    const CountryBlock france = storedCountry(kFrance), spain = storedCountry(kSpain);
    // 750 passes from France to Spain, so 30'000 becomes 29'250 and Spain starts with exactly that
    // sum. A quarter of the 1000 APCs is gone as well.
    EXPECT_EQ(std::tie(france.Money, france.Score, france.APCs), std::tuple(29'250, 750, 750));
    EXPECT_EQ(std::tie(spain.Money, spain.Tanks, spain.Civilians), std::tuple(750, 0, 1'000'000));
    EXPECT_EQ(relation(kSpain, kSpain), kIndependent);
}

TEST_F(PlayerDiplomacyTest, ANewStateBringsItsPlayerBack)
{
    seatSpain(SeatStatus::kOut);
    setStatus(kSpain, kCollapsed);
    act(kFoundState);
    const CountryBlock france = storedCountry(kFrance), spain = storedCountry(kSpain);
    // Founding takes 25'000 of the 30'000, a quarter of the tanks and a million people. Spain gets
    // that million, but just 1000 of the money.
    EXPECT_EQ(std::tie(france.Money, france.Score, france.Tanks, france.Civilians),
              std::tuple(5000, 1000, 750, 9'000'000));
    EXPECT_EQ(std::tie(spain.Money, spain.APCs, spain.Troops, spain.Civilians),
              std::tuple(1000, 500, 20'000, 1'000'000));
    // The founder becomes an ally, while to others the new state is neutral.
    EXPECT_EQ(relation(kFrance, kSpain), kAlliance);
    EXPECT_EQ(relation(kChad, kSpain), kNeutral);
    // The person who was out gets the seat back together with the country.
    EXPECT_EQ(game.seat[2].playerStatus, SeatStatus::kPlaying);
}

TEST_F(PlayerDiplomacyTest, AnotherPersonAnswersInTheirOwnTurn)
{
    seatSpain(SeatStatus::kPlaying);
    act(kSignPeace);
    // Signing only files news item 1 here; the relation stays as it was until Spain itself
    // replies.
    EXPECT_EQ(relation(kFrance, kSpain), kNeutral);
    EXPECT_FALSE(reply(kFrance, 1, true)) << "not the proposer";
    EXPECT_TRUE(reply(kSpain, 1, true));
    EXPECT_EQ(relation(kFrance, kSpain), kPeace);
}

TEST_F(PlayerDiplomacyTest, NoDiceAnswerACeaseFireForAPerson)
{
    setBoth(kFrance, kSpain, kWar);
    seatSpain(SeatStatus::kPlaying);
    act(kProposeCeaseFire);
    // With a person playing Spain the proposal waits. Once the seat has timed out, the same
    // proposal is decided at once by the fed roll.
    EXPECT_TRUE(waitingProposal(kSpain, 1));
    seatSpain(SeatStatus::kTimedOut);
    draw({660});
    EXPECT_EQ(act(kProposeCeaseFire).outcome, Outcome{}) << "nobody is there to answer";
}

TEST_F(PlayerDiplomacyTest, AReplyCountsOnceAndOnlyWhileItFits)
{
    // A proposal that no longer fits changes no level, even when accepted: improving at 10 stays
    // at 10 and an alliance at 1 stays at 1. Where it fits, 8 becomes 9 and 9 becomes 10. The last
    // two columns are the action and the mark the news item shows afterwards.
    const struct {
        Action proposed;
        int level;
        bool accepted;
        int levelAfter, newsAction, newsAnswer;
    } cases[] = {{kProposeCeaseFire, 1, true, 2, 1, 1},   {kProposeCeaseFire, 1, false, 1, 1, 0},
                 {kProposeCeaseFire, 5, false, 5, 1, 1},  {kImproveRelations, 8, true, 9, 4, 0},
                 {kImproveRelations, 10, true, 10, 4, 1}, {kSignPeace, 7, false, 7, 5, 1},
                 {kSignAlliance, 9, true, 10, 6, 0},      {kSignAlliance, 1, true, 1, 6, 1}};
    for (const auto& c : cases) {
        SCOPED_TRACE(testing::Message() << c.proposed << " at " << c.level);
        setBoth(kFrance, kSpain, c.level);
        const int id = propose(c.proposed);
        reply(kFrance, id, c.accepted);
        // A second reply is turned away after an acceptance, a refusal and an outdated proposal
        // alike, so no item can be used twice.
        EXPECT_FALSE(reply(kFrance, id, true));
        EXPECT_EQ(relation(kFrance, kSpain), c.levelAfter);
        EXPECT_EQ(relation(kSpain, kFrance), c.levelAfter);
        EXPECT_EQ(game.db->getRelationsNewsID(id)->RelationsOP, c.newsAction);
        EXPECT_EQ(game.db->getRelationsNewsID(id)->RelationsData[1], c.newsAnswer);
    }
    // In a request for help this field holds a country number, so the action must be looked at too
    // before the field is read as the mark of a proposal.
    tellNews(kSpain, kFrance, kAskForHelp, {.opCeaseFireData = 2, .opThreatenData = 5});
    EXPECT_FALSE(waitingProposal(kFrance, game.db->countRelationsNews())) << "country 2 is no proposal";
}

TEST_F(PlayerDiplomacyTest, ARefusedCeaseFireChangesNothing)
{
    setBoth(kFrance, kSpain, kWar);
    // The array refers to the stored data, so it also shows what the later replies do to it.
    const IntArray blockades = game.db->getBlockadeData()->BlockadeData;
    blockades[kFrance] = 1;
    // The result of reply says that the answer was taken, not that it was a yes.
    EXPECT_TRUE(reply(kFrance, propose(kProposeCeaseFire), false));
    EXPECT_EQ(relation(kSpain, kFrance), kWar);
    EXPECT_EQ(blockades[kFrance], 1);
    // The first proposal is used up by the refusal, so a new one is needed. Only the cease-fire
    // itself lifts the blockade.
    EXPECT_TRUE(reply(kFrance, propose(kProposeCeaseFire), true));
    EXPECT_EQ(blockades[kFrance], 0);
}

}  // namespace
