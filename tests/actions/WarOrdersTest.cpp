/*
 * Checks orders of war and movements of forces given by France. An order first passes through
 * aimed, which settles its target, and then whyNotOrder, which returns the first reason against
 * it. sendOperation, invadeFromSea and moveForces carry orders out on the stored troops, borders,
 * landings, relations and news. They do not ask whyNotOrder here, so the tests put that question
 * separately.
 */
#include "actions/Deployment.h"
#include "actions/WarOperation.h"
#include "state/WarOperationCode.h"
#include "turn/TurnTest.h"

using namespace RelationsValue;
using namespace WarOperationCode;
using enum ErrorMessageCode;

namespace {

/// France borders Spain, and neither Portugal nor Chad, which has no coast. It is extremely hostile to all three.
class WarOrders : public TurnTest {
protected:
    // Italy gets a border too but keeps its friendly relation, so it can show refusals that come
    // from relations alone.
    WarOrders()
    {
        for (const int enemy : {kSpain, kPortugal, kChad}) setBoth(kFrance, enemy, kMostHostile);
        for (const int neighbour : {kSpain, kItaly}) border(neighbour)[0] = 1;
    }

    /// The mark, then troops, tanks, artillery, APCs and robots.
    int* border(int to) { return &game.db->getBorderDataByPlayerID(kFrance)->BorderData[to * TblBorders::kGroup]; }

    // A reference into France's stored row of landings; 0 means that none is under way.
    int& landing(int at) { return game.db->getInvadeData(kFrance)->InvadeData[at]; }

    // Aiming comes first because it can replace the target. No refusal is turned into None, so the
    // tables can compare plain codes.
    ErrorMessageCode whyNot(const War::Order& order)
    {
        return War::whyNotOrder(kFrance, War::aimed(kFrance, order)).value_or(None).code;
    }

    /// Just enough for everything that does not start from carriers.
    static void arm(CountryBlock& c)
    {
        // Many of these are exact limits, so a case needs to take away just one: 4 submarines are
        // no fleet, 34 is no biological warhead, 499 pays for no hurricane.
        c.Troops = 20'000, c.Rebels = 1, c.Jets = 100, c.UAVs = c.Helicopters = 12, c.Artillery = 24;
        c.Ships = c.Submarines = 5, c.BallisticMissiles = 10, c.Money = 500;
        c.TechBallistic = c.TechSeaInvasionOption = 1, c.TechEnergy = 3;
        c.TechChemicalWarHead = 25, c.TechBiologicalWarHead = 35, c.TechNuclearWarHead = 50;
        // Carriers are cleared explicitly, because the country is stored and would otherwise keep
        // those of an earlier case.
        c.AircraftCarriers = c.TechAircraftCarriers = 0;
    }
};

TEST_F(WarOrders, AreRefusedForTheFirstReasonThatCounts)
{
    struct Case {
        const char* what;
        War::Order order;
        ErrorMessageCode refusal;
        // Does nothing by default, so a case names a change only where it needs one.
        void (*differs)(CountryBlock& france) = [](CountryBlock&) {};
    };
    // These 1000 troops serve the last cases: a tenth of them counts as nothing to move, the whole
    // does not.
    border(kItaly)[1] = 1000;
    // The order of the checks shows where two reasons hold. Italy is a friend, yet 74 jets are
    // refused for their number; Germany has no border, and that is said before its relations;
    // without ballistic technology a number of 0 missiles is not even looked at. A carrier helps
    // only together with its technology.
    for (const Case& c : {
             Case{"nothing chosen", {0, kSpain}, NoOperationChosen},
             Case{"the number of a spy mission", {3, kSpain}, NoOperationChosen},
             Case{"a land war is no order", {kLandWar, kSpain}, NoOperationChosen},
             Case{"no target", {kCyberAttack, 0}, NoWarTargetChosen},
             Case{"the target of a resolution", {kCyberAttack, kOwned + kSpain}, NoWarTargetChosen},
             Case{"the own country", {kHurricane, kFrance}, NoWarTargetChosen},
             Case{"just enough jets", {kBombWeaponProgrammes, kSpain}, None},
             Case{"forces before relations",
                  {kBombForces, kItaly},
                  TooFewJetsToBombForces,
                  [](auto& x) { x.Jets = 74; }},
             Case{"a fleet takes both", {kSeaPowerBattle, kSpain}, FleetTooSmall, [](auto& x) { x.Submarines = 4; }},
             Case{"rebels need no target", {kRebelsAttack}, None},
             Case{"but there must be some", {kRebelsAttack}, NoRebels, [](auto& x) { x.Rebels = 0; }},
             Case{"a friend", {kArtilleryBarrage, kItaly}, RelationsTooGood},
             Case{"hackers know no friends", {kCyberAttack, kItaly}, None},
             Case{"the border before relations", {kArtilleryBarrage, kGermany}, NoCommonBorder},
             Case{"no carrier", {kBombCities, kPortugal}, NoBorderAndNoCarrier},
             Case{"a carrier without its technology",
                  {kBombCities, kPortugal},
                  NoBorderAndNoCarrier,
                  [](auto& x) { x.AircraftCarriers = 1; }},
             Case{"a carrier",
                  {kBombCities, kPortugal},
                  None,
                  [](auto& x) { x.AircraftCarriers = x.TechAircraftCarriers = 1; }},
             Case{"all missiles", {kNuclearMissiles, kChad, 10}, None},
             Case{"more than there are", {kMissiles, kChad, 11}, NotSoManyMissiles},
             Case{"none", {kMissiles, kChad, 0}, NotSoManyMissiles},
             Case{"the technology before the number",
                  {kMissiles, kChad, 0},
                  NoBallisticTechnology,
                  [](auto& x) { x.TechBallistic = 0; }},
             Case{"a warhead",
                  {kBiologicalMissiles, kChad, 1},
                  NoBiologicalWarheads,
                  [](auto& x) { x.TechBiologicalWarHead = 34; }},
             Case{"a hurricane costs 500", {kHurricane, kChad}, NotEnoughMoney, [](auto& x) { x.Money = 499; }},
             Case{"a landing", {kSeaInvasion, kPortugal}, None},
             Case{"on a neighbour", {kSeaInvasion, kSpain}, InvasionOfNeighbour},
             Case{"without a coast", {kSeaInvasion, kChad}, TargetHasNoCoast},
             Case{"no landing to end", {kEndSeaInvasion, kPortugal}, NoForcesThere},
             Case{"an empty border", {kHalfBack, kSpain}, NoForcesThere},
             Case{"nobody is left at home",
                  {kAllToBorder, kSpain},
                  NothingToMove,
                  [](auto& x) { x.Troops = x.Artillery = 0; }},
             Case{"a tenth of a few is no one", {kTenthBack, kItaly}, NothingToMove},
             Case{"all of them are somebody", {kAllBack, kItaly}, None},
         }) {
        SCOPED_TRACE(c.what);
        change(kFrance, arm);
        // Applied after arm, which would undo it.
        change(kFrance, c.differs);
        EXPECT_EQ(whyNot(c.order), c.refusal);
    }
}

TEST_F(WarOrders, ProtectionsStopWhatTheyAreFor)
{
    change(kFrance, arm);
    change(kSpain, [](CountryBlock& c) { c.TechGasMasks = c.TechBlackout = 1; });
    change(kChad, [](CountryBlock& c) { c.TechNuclearShelters = 1; });
    EXPECT_EQ(whyNot({kHurricane, kSpain}), ProtectedByBlackout);
    // A protection stops one kind of warhead: gas masks keep out chemical missiles but not nuclear
    // ones, for which shelters are needed.
    EXPECT_EQ(whyNot({kChemicalMissiles, kSpain, 1}), ProtectedByGasMasks);
    EXPECT_EQ(whyNot({kNuclearMissiles, kSpain, 1}), None);
    EXPECT_EQ(whyNot({kNuclearMissiles, kChad, 1}), ProtectedByShelters);
}

TEST_F(WarOrders, ACountryIsAttackedOnceAMonthButRebelsAgainAndAgain)
{
    change(kFrance, arm);
    // Enough rebels that the first attack does not use them up, and the turn that the news must
    // show.
    change(kFrance, [](CountryBlock& c) { c.Troops = 100'000, c.Rebels = 5'000'000, c.TurnPass = 7; });
    War::sendOperation(kFrance, {kCyberAttack, kSpain}, War::Leader::Person);
    // 0 missiles would be refused too, but the earlier hit is named first. Sending forces to that
    // border counts as acting against the same target.
    EXPECT_EQ(whyNot({kNuclearMissiles, kSpain, 0}), TargetAlreadyHit);
    EXPECT_EQ(whyNot({kAllToBorder, kSpain}), TargetAlreadyHit);
    // Calling everyone home is not barred by the hit; it only needs somebody to call, and one
    // soldier at another border is enough.
    EXPECT_EQ(whyNot({kAllBackFromEverywhere, kSpain}), NothingToMove);
    border(kItaly)[1] = 1;
    EXPECT_EQ(whyNot({kAllBackFromEverywhere, kSpain}), None);
    for (int attack = 0; attack < 2; ++attack) {
        EXPECT_EQ(whyNot({kRebelsAttack, kSpain}), None);
        War::sendOperation(kFrance, {kRebelsAttack, kFrance}, War::Leader::Person);
    }
    // One cyber attack and two risings.
    ASSERT_EQ(game.db->countWarNews(), 3);
    EXPECT_EQ(game.db->getWarNews().back()->turn(), 7);
}

TEST_F(WarOrders, TheWorldIsOutragedByTenThousandDead)
{
    struct Case {
        int dead, levels;
    };
    // The steps begin at 10'000, 50'000 and 250'000 dead; one fewer than the first costs nothing.
    for (const Case& c : {Case{9999, 0}, Case{10'000, 1}, Case{50'000, 2}, Case{250'000, 3}}) {
        SCOPED_TRACE(c.dead);
        change(kFrance, arm);
        // Set back each time, or the outrage of the cases would add up.
        setBoth(kFrance, kItaly, kNeutral);
        draw({c.dead, 1});
        const War::Report report = War::sendOperation(kFrance, {kNuclearMissiles, kChad, 1}, War::Leader::Person);
        EXPECT_EQ(report.CiviliansLostY, c.dead);
        EXPECT_EQ(storedCountry(kFrance).BallisticMissiles, 9);
        // The loss is seen from Italy, which took no part, while attacker and victim go to war in
        // both directions.
        EXPECT_EQ(relation(kItaly, kFrance), kNeutral - c.levels);
        EXPECT_EQ(relation(kFrance, kChad), kWar);
        EXPECT_EQ(relation(kChad, kFrance), kWar);
    }
}

TEST_F(WarOrders, ASeaInvasionMeansWarAndEndsWhereItIs)
{
    change(kFrance, arm);
    War::invadeFromSea(kFrance, kPortugal);
    EXPECT_EQ(relation(kPortugal, kFrance), kWar);
    // The landing is noted at once, though no news is written yet.
    EXPECT_EQ(whyNot({kSeaInvasion, kPortugal}), AlreadyInvaded);
    EXPECT_EQ(game.db->countWarNews(), 0);

    game.db->readyPassTurn();
    EXPECT_EQ(whyNot({kEndSeaInvasion, kPortugal}), None) << "also before anybody has sailed";
    border(kPortugal)[1] = 5000;
    // Chad is named, but there is just one landing, so the order is turned to Portugal.
    const War::Order end = War::aimed(kFrance, {kEndSeaInvasion, kChad});
    EXPECT_EQ(end.target, kPortugal);
    moveForces(kFrance, end.mission, end.target);
    EXPECT_EQ(landing(kPortugal), 0);
    // The 5000 from the beach join the 20'000 at home.
    EXPECT_EQ(storedCountry(kFrance).Troops, 25'000);

    for (const int enemy : {kPortugal, kGermany}) War::invadeFromSea(kFrance, enemy);
    // With two landings the target is no longer replaced, and in Chad there is nobody.
    EXPECT_EQ(whyNot({kEndSeaInvasion, kChad}), NoForcesThere) << "of several the player must name one";
}

TEST_F(WarOrders, ALandingThatACeaseFireOvertookDoesNotBarTheNext)
{
    change(kFrance, arm);
    War::invadeFromSea(kFrance, kPortugal);
    setBoth(kFrance, kPortugal, kCeaseFire);
    game.db->readyPassTurn();
    // The cease-fire leaves no landing to end, and what was noted of it must not count as an
    // invasion still under way.
    EXPECT_EQ(whyNot({kEndSeaInvasion, kPortugal}), NoForcesThere);
    EXPECT_FALSE(War::whyNotOrder(kFrance, {kSeaInvasion, kPortugal}));
}

TEST_F(WarOrders, APartOfTheForcesGoesToTheBorder)
{
    change(kFrance, arm);
    moveForces(kFrance, kQuarterToBorder, kSpain);
    // A quarter of 20'000 goes to the border, and the same 5000 are missing at home.
    EXPECT_EQ(border(kSpain)[1], 5000);
    EXPECT_EQ(storedCountry(kFrance).Troops, 15'000);
}

}  // namespace
