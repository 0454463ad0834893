/*
 * Takes a resolution from its request to its effect. whyNotRequest and sendUNRequest check and pay
 * for it, computerBallot decides how a country without a person votes, and sendVote adds a
 * person's vote, lets the others follow and closes the count. A majority then has applyResolution
 * change relations, money or people. Bribes are paid out of the pools stored in the resolution, so
 * earlier ballots leave less for later ones.
 */
#include "actions/ApplyResolution.h"
#include "actions/FileResolution.h"
#include "actions/Vote.h"
#include "rules/WorldVote.h"
#include "state/ResolutionValues.h"
#include "turn/TurnTest.h"

using namespace UnitedNations;
using namespace VoteType;

namespace {

class UnitedNationsTest : public TurnTest {
protected:
    // Sets the money to this sum; it does not add to it.
    void give(int country, int millions)
    {
        change(country, [=](CountryBlock& block) { block.Money = millions; });
    }
};

TEST_F(UnitedNationsTest, APassedResolutionChangesRelationsWithTheTarget)
{
    struct Case {
        int type, before, after;
    };
    // The effects depend on where a relation stands. Type 4 lowers 5 to 3 and 3 to 1 but leaves 7
    // alone, type 7 brings 9 down to 4 but spares 10, and type 5 touches no relation.
    for (const Case& c : {Case{2, 3, 2}, Case{2, 9, 9}, Case{2, 1, 1}, Case{3, 1, 2}, Case{3, 7, 7}, Case{4, 5, 3},
                          Case{4, 3, 1}, Case{4, 7, 7}, Case{7, 9, 4}, Case{7, 10, 10}, Case{5, 5, 5}}) {
        SCOPED_TRACE(testing::Message() << "type " << c.type << " at " << c.before);
        // The first, second and last country stand for the whole range, and both directions must
        // move together.
        for (const int other : {1, 2, 180}) setBoth(50, other, c.before);
        applyResolution(c.type, 50, kFrance);
        for (const int other : {1, 2, 180}) {
            EXPECT_EQ(relation(50, other), c.after);
            EXPECT_EQ(relation(other, 50), c.after);
        }
    }
}

TEST_F(UnitedNationsTest, OwnedCountriesHaveNoSay)
{
    setStatus(2, 1009);
    // Type 4 would turn this 5 into 3 if country 2 counted as a voice of its own.
    relation(2, 50) = 5;
    applyResolution(4, 50, kFrance);
    EXPECT_EQ(relation(2, 50), 5);
    EXPECT_EQ(relation(50, 2), 1009);
}

TEST_F(UnitedNationsTest, VotersFollowTheirRelationsAndThenTheMoney)
{
    // The voter has 10 million people, so a rate of 20 costs 200 and one of 19 costs 190. A pool
    // of exactly 200 pays and ends at 0; with 199 the lower rate of the other side wins and 900
    // falls to 710. If neither pool covers its price, the voter abstains and both stay whole.
    const struct {
        const char* what;
        int type, relation;
        Bribe sender, target;
        std::vector<int> rolls;
        int vote, bribe, senderLeft, targetLeft;
    } cases[] = {
        {"an enemy of the target", kTradeBan, 3, {}, {}, {100}, kYes, 0, 0, 0},
        {"a friend helps", kMakePeace, 8, {}, {}, {85}, kYes, 0, 0, 0},
        {"an ally is hardly for sale", kTradeBan, 10, {500, 20}, {}, {1, 4}, kNo, 0, 500, 0},
        {"the target is out of play", kTradeBan, 10002, {500, 20}, {}, {1, 1}, kNo, 0, 500, 0},
        {"undecided, and nobody pays", kTradeBan, 7, {}, {}, {26, 75, 51}, kAbstain, 0, 0, 0},
        {"the better rate, to the last million", kTradeBan, 7, {200, 20}, {900, 19}, {26, 75}, kYes, 200, 0, 900},
        {"equal rates", kTradeBan, 5, {200, 20}, {900, 20}, {81, 45, 50}, kNo, 200, 200, 700},
        {"the better rate cannot pay", kTradeBan, 7, {199, 20}, {900, 19}, {26, 75}, kNo, 190, 199, 710},
        {"nobody can pay", kTradeBan, 7, {199, 20}, {100, 19}, {26, 75}, kAbstain, 0, 0, 100},
        {"freedom is not for sale", kFreedom, 7, {500, 20}, {}, {36, 75}, kAbstain, 0, 500, 0},
    };
    for (const auto& c : cases) {
        SCOPED_TRACE(c.what);
        Resolution resolution{.senderID = kItaly,
                              .targetID = kSpain,
                              .resolutionType = c.type,
                              .resolutionSenderBribe = c.sender.pool,
                              .resolutionSenderBribeCiv = c.sender.perMillionPeople,
                              .resolutionTargetBribe = c.target.pool,
                              .resolutionTargetBribeCiv = c.target.perMillionPeople};
        for (const int roll : c.rolls) draw({roll});
        // The ballot is paid straight out of the resolution passed in, which is why the pools are
        // checked on it afterwards.
        const Ballot ballot = computerBallot(resolution, {kChad, 10'000'000, c.relation});
        EXPECT_EQ(ballot.voteType, c.vote);
        EXPECT_EQ(ballot.bribe, c.bribe);
        EXPECT_EQ(resolution.resolutionSenderBribe, c.senderLeft);
        EXPECT_EQ(resolution.resolutionTargetBribe, c.targetLeft);
        // No fed roll may be left over, so the table also fixes how many dice a decision takes.
        EXPECT_EQ(Random::source().fedDrawsLeft(), 0U);
    }
}

TEST_F(UnitedNationsTest, ARequestMustFitItsTargetAndIsPaidByBothSides)
{
    using enum ErrorMessageCode;
    // Filing costs 100 on top of the pool: 5100 just covers a pool of 5000, and 5001 is refused.
    give(kFrance, 5100);
    give(kSpain, 10'000);
    setStatus(kChad, 1000 + kItaly);
    // Freedom wants its target as 1000 plus the country, and that country must have an owner. The
    // other types want the plain number of a country that has none, so Chad under Italy fits
    // neither a trade ban nor a freedom request by plain number.
    const struct {
        int type, target, pool;
        ErrorMessageCode code;
    } cases[] = {{0, kSpain, 0, NoResolutionChosen},           {kTradeBan, 0, 0, NoTargetChosen},
                 {kEconomicHelp, kFrance, 0, NoTargetChosen},  {kTradeBan, kChad, 0, NoTargetChosen},
                 {kTradeBan, 1000 + kChad, 0, NoTargetChosen}, {kFreedom, kChad, 0, NoTargetChosen},
                 {kFreedom, 1000 + kSpain, 0, NoTargetChosen}, {kTradeBan, kSpain, 5001, NotEnoughMoney}};
    for (const auto& c : cases) EXPECT_EQ(whyNotRequest({kFrance, c.type, c.target, {c.pool, 10}}), c.code) << c.target;

    const ResolutionRequest request{kFrance, kArmsEmbargo, kSpain, {5000, 20}};
    ASSERT_FALSE(whyNotRequest(request));
    // The rolls set what the target puts up in its defence: 50 percent of 10'000 is 5000, and 33
    // is its rate.
    draw({50, 33});
    // A copy, so it keeps the figures as filed while the vote changes the stored resolution.
    const Resolution filed = *game.db->getUNResolutionData(sendUNRequest(request));
    EXPECT_EQ(storedCountry(kFrance).Money, 0);
    EXPECT_EQ(storedCountry(kFrance).Score, 50);
    EXPECT_EQ(storedCountry(kSpain).Money, 5000);
    EXPECT_EQ(filed.resolutionTargetBribeCiv, 33);
    give(kFrance, 100);
    // France can pay the fee again, so the refusal is due to its open resolution and not to money.
    EXPECT_EQ(whyNotRequest({kFrance, kTradeBan, kItaly}), OwnResolutionPending);
    // The vote closes France's resolution and so lifts the first obstacle; Spain still cannot be
    // named again.
    sendVote(kFrance, filed.resolutionID, kYes);
    EXPECT_EQ(whyNotRequest({kFrance, kTradeBan, kSpain}), TargetFacesResolution);
}

TEST_F(UnitedNationsTest, EveryCountryInPlayVotesOnceAndTheAidArrives)
{
    // Friends of Spain vote for its aid, which makes the count predictable.
    for (int country = 1; country <= kCountries; ++country) {
        if (country != kSpain) setBoth(kSpain, country, RelationsValue::kAlliance);
    }
    setStatus(kChad, RelationsValue::kCollapsed);
    game.db->getZombiesData()->ZombiesCountryData[1] = 1;
    give(kFrance, 1000);
    give(kGermany, 1'000'000);
    give(kPortugal, 999);
    give(kChad, 5000);
    const int id = fileResolution({kItaly, kEconomicHelp, kSpain, {300, 50}}, 0);
    // 10 million people at a rate of 50 would make 500, but the offer is cut to what the pool
    // holds.
    EXPECT_EQ(bribeOnOffer(kFrance, id, kYes), 300) << "all that the pool has";
    EXPECT_EQ(bribeOnOffer(kFrance, id, kNo), 0);

    EXPECT_TRUE(sendVote(kFrance, id, kYes));
    const Resolution decided = *game.db->getUNResolutionData(id);
    // 180 countries less the collapsed Chad and the zombie country 1; Spain votes as well.
    EXPECT_EQ(decided.resolutionYes, 178);
    EXPECT_EQ(game.db->getUNVotingData(id).size(), 178U);
    // After the count this field holds what the resolution has achieved, here the aid in total.
    // Portugal gives 999 / 100 * 10 = 90, and the other 3500 come from Germany, far less than a
    // tenth of its million.
    EXPECT_EQ(decided.resolutionSenderBribeCiv, 3590);
    EXPECT_EQ(storedCountry(kSpain).Money, 3590);
    EXPECT_EQ(storedCountry(kPortugal).Money, 909);
    // 1000 and the bribe of 300: France, led by a person, is not made to pay towards the aid.
    EXPECT_EQ(storedCountry(kFrance).Money, 1300);
    EXPECT_EQ(storedCountry(kFrance).Score, 10);
    EXPECT_EQ(whyNotVote(kFrance, id), ErrorMessageCode::AlreadyVoted);
}

TEST_F(UnitedNationsTest, NobodyVotesForAnotherPersonWhoPlays)
{
    for (const int type : {GameType::kHotSeat, GameType::kOnline}) {
        game.typeOfGamePlaying = type;
        game.seat[1].countrySelect = kFrance;
        game.seat[2].countrySelect = kItaly;
        game.seat[3].countrySelect = kGermany;
        // Being out hands the country to the computer, while Italy on seat 2 is still played by a
        // person.
        game.seat[3].playerStatus = SeatStatus::kOut;
        const int id = fileResolution({kItaly, kTradeBan, kSpain}, 0);
        sendVote(kFrance, id, kYes);
        EXPECT_EQ(game.db->checkIfVotedToRequest(id, kItaly), 0);
        EXPECT_EQ(game.db->checkIfVotedToRequest(id, kGermany), 1) << "who has given up is led by the computer";
        // Italy has cast no vote, but the count is closed, and the refusal for that is the same.
        EXPECT_EQ(whyNotVote(kItaly, id), ErrorMessageCode::AlreadyVoted) << "the first vote decides";
    }
}

TEST_F(UnitedNationsTest, ATieFailsAndChangesNothing)
{
    for (int country = 1; country <= kCountries; ++country) {
        // Only sender and target stay in play, so the Yes of one meets the No of the other.
        if (country != kFrance && country != kSpain) setStatus(country, RelationsValue::kCollapsed);
    }
    const int id = fileResolution({kFrance, kLeaderInCourt, kSpain, {500, 20}}, 0);
    // One against one is no majority, so nothing of the resolution takes effect.
    EXPECT_FALSE(sendVote(kFrance, id, kYes));
    EXPECT_EQ(game.db->getUNResolutionData(id)->resolutionSenderBribeCiv, 0);
    EXPECT_EQ(storedCountry(kSpain).Rebels, 0);
    EXPECT_EQ(storedCountry(kFrance).Money, 0) << "no bribe from the own pool";

    // Applied directly this time, to show the effect the tie has prevented: 25 percent of 10
    // million people are 2.5 million.
    draw({25});
    EXPECT_EQ(applyResolution(kLeaderInCourt, kSpain, kFrance), 2'500'000);
    EXPECT_EQ(storedCountry(kSpain).Civilians, 7'500'000);
}

TEST_F(UnitedNationsTest, EnemiesOfTheOwnerFreeACountry)
{
    for (int country = 1; country <= kCountries; ++country) {
        if (country != kItaly) setBoth(kItaly, country, RelationsValue::kMostHostile);
    }
    // Spain has no owner when the votes are counted, so the resolution fails even though the world
    // is hostile to Italy. Filing it directly skips the check that would have refused it.
    const int tooLate = fileResolution({kFrance, kFreedom, 1000 + kSpain}, 0);
    EXPECT_FALSE(sendVote(kFrance, tooLate, kYes)) << "it is free already";

    setStatus(kChad, 1000 + kItaly);
    const int id = fileResolution({kFrance, kFreedom, 1000 + kChad}, 0);
    EXPECT_TRUE(sendVote(kFrance, id, kYes));
    // The single No does not outweigh the rest.
    EXPECT_EQ(game.db->getUNResolutionData(id)->resolutionNo, 1);
    EXPECT_EQ(relation(kChad, kChad), RelationsValue::kIndependent);
    // The former owner ends up allied with the country it has lost, however hostile it was to the
    // world.
    EXPECT_EQ(relation(kItaly, kChad), RelationsValue::kAlliance);
    EXPECT_EQ(relation(kFrance, kChad), RelationsValue::kNeutral);
    EXPECT_EQ(storedCountry(kChad).Money, 750);
    EXPECT_TRUE(game.updateMapUI);
}

}  // namespace
