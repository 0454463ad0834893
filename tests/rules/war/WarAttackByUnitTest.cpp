/*
 * Plays attacks by air, sea, land, missile and computer on two hand-made countries with fixed
 * draws, and checks what is left on both sides. Most cases are rows for check: two zeroed
 * countries are set up, the battle runs on them, and the same two are then edited into the
 * expected result. Comparing the values of both catches an unexpected loss as well as a missing
 * one. The last tests run a whole war, ten exchanges and then a land battle, so their draws follow
 * the order of the phases.
 */
#include "rules/war/WarAttackByUnit.h"

#include "rules/war/WarTesting.h"

using namespace WarAttackByUnit;

namespace {

/// What a battle does to two countries: `before` sets them up, `after` makes the changes expected.
struct Case {
    const char* what;
    // A bare function pointer: lambdas fit only without captures, and numbers such as a mission
    // have to come in as template arguments.
    Battle (*fight)(const CountryBlock& x, const CountryBlock& y);
    Sides before;
    // Handed out from the front as the battle asks for them. Some battles ask for success first
    // and others last, so the same numbers in another order give other losses or do not fit the
    // range.
    std::initializer_list<std::int64_t> draws;
    bool won;
    Sides after;
};

void check(std::initializer_list<Case> cases)
{
    for (const Case& c : cases) {
        SCOPED_TRACE(c.what);
        // Zeroed, so whatever a row leaves out is absent: no anti-air, no training, no generals.
        CountryBlock x{}, y{};
        c.before(x, y);
        const Draws draws(c.draws);
        const Battle battle = c.fight(x, y);
        // Must come after the fight: up to here the two are its input, from here on the
        // expectation.
        c.after(x, y);
        EXPECT_EQ(battle.won, c.won);
        EXPECT_EQ(valuesOf(battle.attacker), valuesOf(x));
        EXPECT_EQ(valuesOf(battle.defender), valuesOf(y));
    }
}

// Puts the mission into the function itself, so that the result fits the pointer in Case. A size
// of 50,000 leaves the anti-air at full strength.
template <int mission>
Battle bomb(const CountryBlock& x, const CountryBlock& y)
{
    return BombingRaid(mission, 50'000, x, y);
}

// The missiles launched need not be in stock: one row sends 100 with 90 there, others send some
// with none.
template <int mission, int missiles>
Battle launch(const CountryBlock& x, const CountryBlock& y)
{
    return BallisticMissilesLaunch(mission, missiles, x, y);
}

void nothing(CountryBlock&, CountryBlock&) {}

}  // namespace

TEST(WarAttackByUnit, Bombing)
{
    // Success is drawn first, even without jets. Strength is jets times level: 10 at level 3 make
    // 30, so up to 8 * 30 + 1 = 241 troops and 2 * 10 + 1 = 21 APCs are hit. For 100 jets at level
    // 10 the generals raise 8000 to 8800, and again 1 is added. Against industry the second draw
    // picks the target. A bank ends it there; otherwise a third draw gives the levels, and 6 taken
    // from 5 leave 0.
    check({
        {"no jets destroy nothing",
         bomb<103>,
         [](auto& x, auto& y) { x.TechJets = 5, y.AntiAir = 10, y.TechAntiAir = 2, y.Troops = 100; },
         {1},
         false,
         nothing},
        {"without anti-air no jet is lost, and one raid in 101 fails",
         bomb<103>,
         [](auto& x, auto& y) { x.Jets = 10, x.TechJets = 3, y.Troops = 1000; },
         {101},
         false,
         nothing},
        {"forces: 8 troops for each strength, two APCs for a jet, and a last tank is safe",
         bomb<103>,
         [](auto& x, auto& y) { x.Jets = 10, x.TechJets = 3, y.Troops = 1000, y.APCs = 50, y.Tanks = 1; },
         {100, 241, 21},
         true,
         [](auto&, auto& y) { y.Troops -= 241, y.APCs -= 21; }},
        {"a general adds a tenth to what can be hit",
         bomb<103>,
         [](auto& x, auto& y) { x.Jets = 100, x.TechJets = 10, x.Generals = 3, y.Troops = 10'000; },
         {100, 8801},
         true,
         [](auto&, auto& y) { y.Troops -= 8801; }},
        {"industry: banks drawn but not there, and a level never falls below 0",
         bomb<104>,
         [](auto& x, auto& y) { x.Jets = 10, x.TechJets = 3, y.TechIndustry = 5; },
         {100, 90, 6},
         true,
         [](auto&, auto& y) { y.TechIndustry = 0; }},
        {"industry: a bank is lost as a whole",
         bomb<104>,
         [](auto& x, auto& y) { x.Jets = 10, x.TechJets = 3, y.TechIndustry = 5, y.TechBanks = 1; },
         {100, 61},
         true,
         [](auto&, auto& y) { y.TechBanks = 0; }},
        {"cities, twice as strong: jets and anti-air are lost as well",
         bomb<105>,
         [](auto& x, auto& y) {
             // A strength of 1000 against 100 * 4 = 400. After success come the civilians, ten for
             // each strength plus 1, which makes 10,001, then 9 jets and 92 anti-air. In the next
             // row the 9 civilians get no draw, so its list is one shorter and the losses in the
             // air are all that happens.
             x.Jets = 100, x.TechJets = 10, y.AntiAir = 100, y.TechAntiAir = 4, y.Civilians = 1'000'000;
         },
         {75, 10'001, 9, 92},
         true,
         [](auto& x, auto& y) { x.Jets = 91, y.AntiAir = 8, y.Civilians = 989'999; }},
        {"cities: anti-air alone makes no success",
         bomb<105>,
         [](auto& x, auto& y) { x.Jets = 100, x.TechJets = 10, y.AntiAir = 100, y.TechAntiAir = 4, y.Civilians = 9; },
         {76, 1, 1},
         false,
         [](auto& x, auto& y) { x.Jets = 99, y.AntiAir = 99; }},
        {"programmes: only the first that there is",
         bomb<106>,
         [](auto& x, auto& y) { x.Jets = 1, x.TechJets = 1, y.TechBiologicalWarHead = 35, y.TechChemicalWarHead = 25; },
         {50},
         true,
         [](auto&, auto& y) { y.TechBiologicalWarHead = 0; }},
        {"programmes: none", bomb<106>, [](auto& x, auto&) { x.Jets = 1, x.TechJets = 1; }, {50}, false, nothing},
    });
}

// The larger the country, the thinner its anti-air. For 10,000,000 the measure is 10,000,000 /
// 1000 = 10,000, whose fourth root divides the 100 * 10 = 1000 of defence down to 100. At 100,999
// the defence is still whole. No draws are fed, since the defence does not depend on them.
TEST(WarAttackByUnit, LargeCountriesAreHardToCoverFromTheAir)
{
    CountryBlock x{}, y{};
    x.Jets = x.UAVs = x.Helicopters = 10;
    x.TechJets = x.TechUAVs = x.TechHelicopters = 1;
    y.AntiAir = 100;
    y.TechAntiAir = 10;
    EXPECT_EQ(BombingRaid(103, 100'999, x, y).defence, 1000);
    EXPECT_EQ(BombingRaid(103, 10'000'000, x, y).defence, 100) << "the fourth root of 10,000 is 10";
    EXPECT_EQ(SeekAndDestroy(10'000'000, x, y).defence, 100);
    EXPECT_EQ(SwarmOfAttackDrones(10'000'000, x, y).defence, 1000) << "drones find cover in all but the largest";
}

TEST(WarAttackByUnit, DronesHelicoptersAndJets)
{
    const auto drones = [](const CountryBlock& x, const CountryBlock& y) { return SwarmOfAttackDrones(0, x, y); };
    const auto helicopters = [](const CountryBlock& x, const CountryBlock& y) { return SeekAndDestroy(0, x, y); };
    // Helicopters with a strength of 40 meet 200 twice, once as 50 * 4 and once as 10 * 20. The
    // draw goes one above what is at risk: 41 takes all 40, while against 10 anti-air it is 11 and
    // leaves 29. Blackjack asks for the losses of the dogfight first, its own before the enemy's,
    // and for success last, so 5 and 4 stand before the 30.
    check({
        {"drones do not go for a last soldier and a last APC",
         drones,
         [](auto& x, auto& y) { x.UAVs = 20, x.TechUAVs = 1, y.Troops = 1, y.APCs = 1; },
         {1},
         false,
         nothing},
        {"drones against weaker anti-air",
         drones,
         [](auto& x, auto& y) {
             // A strength of 60 against 50. The draws are success, troops with 2 * 60 + 1 = 121,
             // APCs, and last the drones lost. Of the 21 APCs drawn there are 5, so none is left.
             x.UAVs = 20, x.TechUAVs = 3, y.AntiAir = 10, y.TechAntiAir = 5, y.Troops = 500, y.APCs = 5;
         },
         {50, 121, 21, 5},
         true,
         [](auto& x, auto& y) { x.UAVs = 15, y.Troops = 379, y.APCs = 0; }},
        {"helicopters: four times outgunned, all are at risk",
         helicopters,
         [](auto& x, auto& y) { x.Helicopters = 40, x.TechHelicopters = 1, y.AntiAir = 50, y.TechAntiAir = 4; },
         {1, 41},
         false,
         [](auto& x, auto&) { x.Helicopters = 0; }},
        {"helicopters: but no more than there is anti-air",
         helicopters,
         [](auto& x, auto& y) { x.Helicopters = 40, x.TechHelicopters = 1, y.AntiAir = 10, y.TechAntiAir = 20; },
         {1, 11},
         false,
         [](auto& x, auto&) { x.Helicopters = 29; }},
        {"helicopters: those that are left hunt",
         helicopters,
         [](auto& x, auto& y) {
             // The 3 losses are settled before the hunt, which leaves 23 helicopters at level 2: 2
             // * 23 + 1 = 47 APCs and 23 + 1 = 24 artillery. The last four draws follow the order
             // of APCs, tanks, artillery and robots.
             x.Helicopters = 26, x.TechHelicopters = 2, y.AntiAir = 26, y.TechAntiAir = 1;
             y.APCs = y.Tanks = y.Artillery = y.Robots = 100;
         },
         {75, 3, 47, 1, 24, 2},
         true,
         [](auto& x, auto& y) { x.Helicopters = 23, y.APCs = 53, y.Tanks = 99, y.Artillery = 76, y.Robots = 98; }},
        {"jets: half of many missiles",
         Blackjack,
         [](auto& x, auto& y) { x.Jets = 50, x.TechJets = 10, y.BallisticMissiles = 150; },
         {100},
         true,
         [](auto&, auto& y) { y.BallisticMissiles = 100; }},
        {"jets: ten of some",
         Blackjack,
         [](auto& x, auto& y) { x.Jets = 50, x.TechJets = 10, y.BallisticMissiles = 60; },
         {100},
         true,
         [](auto&, auto& y) { y.BallisticMissiles = 50; }},
        {"jets: all of few, after a dogfight with an equal",
         Blackjack,
         [](auto& x, auto& y) { x.Jets = y.Jets = 24, x.TechJets = y.TechJets = 1, y.BallisticMissiles = 7; },
         {5, 4, 30},
         true,
         [](auto& x, auto& y) { x.Jets = 19, y.Jets = 20, y.BallisticMissiles = 0; }},
        {"jets: three times outgunned, a small enemy loses none",
         Blackjack,
         [](auto& x, auto& y) { x.Jets = 7, y.Jets = 21, x.TechJets = y.TechJets = 1, y.BallisticMissiles = 7; },
         {2, 1},
         false,
         [](auto& x, auto&) { x.Jets = 5; }},
    });
}

TEST(WarAttackByUnit, MissilesAndComputers)
{
    // A launch that is stopped whole takes no draw. Hackers draw success, a technology and its
    // loss of levels. Between equals 5 succeeds; with education 7 against 10 a 2 does, but a 3
    // does not. When the technology drawn is at level 1, or the draw is 14 and names none, there
    // is no third draw and the attack fails.
    check({
        {"anti-ballistic missiles stop them all",
         launch<5, 30>,
         [](auto& x, auto& y) { x.BallisticMissiles = 50, y.AntiBallisticMissiles = 40, y.Civilians = 1000; },
         {},
         false,
         [](auto& x, auto& y) { x.BallisticMissiles = 20, y.AntiBallisticMissiles = 10; }},
        {"lasers take a tenth, anti-ballistic missiles the next",
         launch<6, 100>,
         [](auto& x, auto& y) {
             // The first draw is the lasers' percentage: 10 percent of 100 missiles, then 40
             // stopped, so 50 * 1000 = 50,000 die. The stock of 90 ends at 0, not at -10. In the
             // next row 25 percent of 3 is less than one missile, and 3 * 50,000 = 150,000 die.
             // After that 5000 * 900,000 would be 4.5 billion and is cut to two.
             x.BallisticMissiles = 90, y.TechEnergy = 2, y.AntiBallisticMissiles = 40, y.Civilians = 100'000;
         },
         {10, 1000},
         true,
         [](auto& x, auto& y) { x.BallisticMissiles = 0, y.AntiBallisticMissiles = 0, y.Civilians = 50'000; }},
        {"lasers miss a few missiles",
         launch<7, 3>,
         [](auto&, auto& y) { y.TechEnergy = 3, y.Civilians = 200'000; },
         {25, 50'000},
         true,
         [](auto&, auto& y) { y.Civilians = 50'000; }},
        {"the worst strike kills two billion",
         launch<9, 5000>,
         [](auto&, auto& y) { y.Civilians = 2'500'000'000; },
         {900'000},
         true,
         [](auto&, auto& y) { y.Civilians = 500'000'000; }},
        {"no troops to hit", launch<10, 5>, [](auto&, auto& y) { y.Civilians = 1000; }, {200}, false, nothing},
        {"hackers with less education have little chance",
         CyberAttackTechnologies,
         [](auto& x, auto& y) { x.TechEducation = 7, y.TechEducation = 10, y.TechTanks = 9; },
         {3},
         false,
         nothing},
        {"a low level may fall to 0",
         CyberAttackTechnologies,
         [](auto& x, auto& y) { x.TechEducation = 7, y.TechEducation = 10, y.TechTanks = 4; },
         {2, 3, 4},
         true,
         [](auto&, auto& y) { y.TechTanks = 0; }},
        {"a high level falls by 6 at most",
         CyberAttackTechnologies,
         [](auto&, auto& y) { y.TechAntiBallistic = 20; },
         {5, 13, 6},
         true,
         [](auto&, auto& y) { y.TechAntiBallistic = 14; }},
        {"level 1 stays", CyberAttackTechnologies, [](auto&, auto& y) { y.TechTroops = 1; }, {5, 1}, false, nothing},
        {"hackers may find nothing",
         CyberAttackTechnologies,
         [](auto&, auto& y) { y.TechTroops = 9; },
         {5, 14},
         false,
         nothing},
    });
}

TEST(WarAttackByUnit, Sea)
{
    // NavalAttack draws troops, enemy ships, own ships and then success, whereas SeaPowerBattle
    // takes its own ships first. With 40 against 20 a 76 is a failure, yet the 200 troops and the
    // ships drawn before it stay lost. Where a single ship is at risk no draw is taken, so 5 ships
    // against 9 need just the one for success.
    check({
        {"ships do not shell a last soldier",
         NavalAttack,
         [](auto& x, auto& y) { x.Ships = 20, x.TechShips = 1, y.Troops = 1; },
         {1},
         false,
         nothing},
        {"fifty troops for each strength",
         NavalAttack,
         [](auto& x, auto& y) { x.Ships = 3, x.TechShips = 1, y.Troops = 4000; },
         {150, 100},
         true,
         [](auto&, auto& y) { y.Troops = 3850; }},
        {"the dead stay dead when the attack fails",
         NavalAttack,
         [](auto& x, auto& y) { x.Ships = 20, y.Ships = 10, x.TechShips = y.TechShips = 2, y.Troops = 1000; },
         {200, 3, 1, 76},
         false,
         [](auto& x, auto& y) { x.Ships = 19, y.Ships = 7, y.Troops = 800; }},
        {"of one ship at risk one is lost, without a draw",
         NavalAttack,
         [](auto& x, auto& y) { x.Ships = 5, y.Ships = 9, x.TechShips = y.TechShips = 1; },
         {55},
         false,
         [](auto& x, auto& y) { x.Ships = 4, y.Ships = 8; }},
        {"fleets: four times as strong counts as even",
         SeaPowerBattle,
         [](auto& x, auto& y) { x.Ships = 40, y.Ships = 10, x.TechShips = y.TechShips = 1; },
         {11, 1, 35},
         true,
         [](auto& x, auto& y) { x.Ships = 29, y.Ships = 9; }},
        {"submarines: those that are left fire at the anti-ballistic missiles",
         StealthAttack,
         [](auto& x, auto& y) { x.Submarines = 3, x.TechSubmarines = 1, y.AntiBallisticMissiles = 12; },
         {100, 30},
         true,
         [](auto&, auto& y) { y.AntiBallisticMissiles = 0; }},
        {"submarines: none is left to fire",
         StealthAttack,
         [](auto& x, auto& y) {
             // Three are drawn from two submarines, so none is left, and the enemy's one goes
             // without a draw. The 75 comes last and cannot help, as nobody is there to fire.
             x.Submarines = 2, y.Submarines = 1, x.TechSubmarines = y.TechSubmarines = 1, y.AntiBallisticMissiles = 9;
         },
         {3, 75},
         false,
         [](auto& x, auto& y) { x.Submarines = 0, y.Submarines = 0; }},
        {"carriers: a 0 sinks all",
         SubmarinesAttack,
         [](auto& x, auto& y) { x.Submarines = 1, x.TechSubmarines = 1, y.AircraftCarriers = 5; },
         {100, 0},
         true,
         [](auto&, auto& y) { y.AircraftCarriers = 0; }},
        {"carriers: a 1 sinks one",
         SubmarinesAttack,
         [](auto& x, auto& y) { x.Submarines = 1, x.TechSubmarines = 1, y.AircraftCarriers = 2; },
         {100, 1},
         true,
         [](auto&, auto& y) { y.AircraftCarriers = 1; }},
    });
}

TEST(WarAttackByUnit, AFleetThatSinksTheOtherBlockadesIt)
{
    CountryBlock x{}, y{};
    x.Ships = 100;
    x.TechShips = 10;
    y.Ships = 1;
    y.TechShips = 1;
    {
        // The own loss, then success; the enemy's single ship needs no draw. The block ends this
        // list before the next one is made.
        const Draws draws{1, 100};
        EXPECT_TRUE(SeaPowerBattle(x, y).blockade);
    }
    y.Submarines = 2;  // untrained, and only partly lost
    {
        // The added draw is for the enemy's submarines. One of the two survives, which is enough
        // to prevent the blockade although the battle is won.
        const Draws draws{1, 1, 100};
        const Battle battle = SeaPowerBattle(x, y);
        EXPECT_TRUE(battle.won);
        EXPECT_FALSE(battle.blockade);
    }
}

TEST(WarAttackByUnit, Land)
{
    // Shells kill four for each strength plus 1, here 41. They fall on 400 reserves beside 100
    // troops, but on the troops when there are 134, whose threefold is 402. Artillery, commandos
    // and armies draw losses first and success last. Divers draw success first, and without ships
    // to sink even 100 counts as a failure. Against 30 soldiers the commandos meet no resistance,
    // so success is their one draw.
    check({
        {"shells fall on many reserves",
         ArtilleryBarrage,
         [](auto& x, auto& y) { x.Artillery = 10, x.TechArtillery = 1, y.Troops = 100, y.Reserves = 400; },
         {41, 100},
         true,
         [](auto&, auto& y) { y.Reserves = 359; }},
        {"and else on the troops",
         ArtilleryBarrage,
         [](auto& x, auto& y) { x.Artillery = 10, x.TechArtillery = 1, y.Troops = 134, y.Reserves = 400; },
         {41, 100},
         true,
         [](auto&, auto& y) { y.Troops = 93; }},
        {"three times outgunned, shells kill none of a few",
         ArtilleryBarrage,
         [](auto& x, auto& y) {
             // The 3 is the own artillery lost and the 1 is success. Neither the enemy's artillery
             // nor the reserves get a draw here.
             x.Artillery = 10, y.Artillery = 30, x.TechArtillery = y.TechArtillery = 1, y.Reserves = 250;
         },
         {3, 1},
         false,
         [](auto& x, auto&) { x.Artillery = 7; }},
        {"fifty troops send no commandos",
         CommandoAttack,
         [](auto& x, auto& y) { x.Troops = 50, x.TechTroops = 9, y.Troops = 100, y.TechTroops = 1; },
         {1},
         false,
         nothing},
        {"commandos trained twice as well",
         CommandoAttack,
         [](auto& x, auto& y) { x.Troops = 90'000, x.TechTroops = 10, y.Troops = 30, y.TechTroops = 5; },
         {100},
         true,
         nothing},
        {"commandos meet their like",
         CommandoAttack,
         [](auto& x, auto& y) { x.Troops = 90'000, x.TechTroops = 10, y.Troops = 500, y.TechTroops = 5; },
         {21, 41, 75},
         true,
         [](auto& x, auto& y) { x.Troops = 89'979, y.Troops = 459; }},
        {"divers need ships to sink",
         DeepSea,
         [](auto& x, auto&) { x.Troops = 50, x.TechTroops = 9; },
         {100, 4},
         false,
         nothing},
        {"divers sink up to four",
         DeepSea,
         [](auto& x, auto& y) { x.Troops = 50, x.TechTroops = 9, y.Ships = 3; },
         {100, 4},
         true,
         [](auto&, auto& y) { y.Ships = 0; }},
        {"an army twelve times as strong hardly loses anything",
         LandPowerBattle,
         [](auto& x, auto& y) {
             // Troops alone count 5000 * 10 = 50,000 against 4000. The 4001 dead are cut to 4000
             // and the 1000 tanks to 999. The APCs and the robot have no draw and must come out
             // unchanged.
             x.Troops = 5000, x.TechTroops = 10, x.APCs = 1500, x.Tanks = 999;
             y.Troops = 4000, y.TechTroops = 1, y.Robots = 1;
         },
         {6, 4001, 1000, 100},
         true,
         [](auto& x, auto& y) { x.Troops = 4994, y.Troops = 0, x.Tanks = 0; }},
        {"nobody on either side", LandPowerBattle, nothing, {1}, false, nothing},
        {"the largest army stays the stronger",
         LandPowerBattle,
         [](auto& x, auto& y) {
             // 2,000,000,000 at level 100 is a strength far beyond 32 bits; if it wrapped, this
             // army could come out as the weaker.
             x.Troops = 2'000'000'000, x.TechTroops = 100, x.Generals = 7, y.Troops = 200'000'000, y.TechTroops = 1;
         },
         {1, 1, 100},
         true,
         [](auto& x, auto& y) { --x.Troops, --y.Troops; }},
    });
}

TEST(WarAttackByUnit, Rebels)
{
    // An uprising has one country, but check compares two, so the defender is cleared to match the
    // untouched y.
    const auto uprising = [](const CountryBlock& x, const CountryBlock&) {
        Battle battle = RebelsAttack(x);
        battle.defender = {};
        return battle;
    };
    // The first draw is how many levels the rebels are behind: 15 - 16 is raised to 1, and 17 - 1
    // gives 16. Losses come in steps of 200, troops first, so 3 and 51 mean 600 and 10,200. After
    // success follow those who change sides: 30,000 - 10,200 - 5000 = 14,800. In the defeat 26
    // steps leave 14,800 rebels, and of 100,001 people drawn the 500 there are join them, which
    // makes 15,300.
    check({
        {"up to level 15 rebels fight with level 1; the loyal win them back",
         uprising,
         [](auto& x, auto&) { x.Troops = 50'000, x.TechTroops = 15, x.Rebels = 30'000, x.Civilians = 100; },
         {16, 3, 51, 100, 5000},
         true,
         [](auto& x, auto&) { x.Troops = 49'400, x.Rebels = 14'800, x.Civilians = 5100; }},
        {"at level 17 they are 1 to 16 behind; a defeat drives people to them",
         uprising,
         [](auto& x, auto&) { x.Troops = 20'000, x.TechTroops = 17, x.Rebels = 20'000, x.Civilians = 500; },
         {1, 31, 26, 56, 100'001},
         false,
         [](auto& x, auto&) { x.Troops = 13'800, x.Rebels = 15'300, x.Civilians = 0; }},
    });
}

namespace {

/// A war of troops alone: each of the ten exchanges before the land battle takes one idle success draw.
FullScaleWar marchIn(const CountryBlock& x, const CountryBlock& y, std::int64_t lostX, std::int64_t lostY, int success,
                     bool seaInvasion = false)
{
    // With nothing but troops the ten exchanges have nothing to lose, so three more draws settle
    // the land battle: losses of x, losses of y, success.
    const Draws draws{1, 1, 1, 1, 1, 1, 1, 1, 1, 1, lostX, lostY, success};
    return FullScaleAttack(0, 0, x, y, seaInvasion);
}

}  // namespace

TEST(FullScaleAttack, GradeTellsWhetherAnArmyIsBroken)
{
    struct Case {
        const char* what;
        std::int64_t troopsX, troopsY;
        int techX, techY, reserves;
        std::int64_t lostX, lostY;
        int success;
        bool seaInvasion;
        int grade;
    };
    // Grade 10 means a broken army: 9000 - 1000 = 8000 troops are too few with 90,000 reserves,
    // but not with 150,000. Further down the difference in losses decides: 13,000 - 1000 = 12,000
    // in the winner's favour gives 4, and one loss more than the enemy gives 1. At 100,000 against
    // 40,000 a success draw of 60 still wins and 61 loses.
    for (const Case& c : {
             Case{"8,000 left and many reserves", 900'000, 9000, 1, 1, 150'000, 1, 1000, 100, false, 0},
             Case{"8,000 left and few reserves", 900'000, 9000, 1, 1, 90'000, 1, 1000, 100, false, 10},
             Case{"won with 12,000 fewer losses", 100'000, 40'000, 1, 1, 0, 1000, 13'000, 60, false, 4},
             Case{"won with more losses", 100'000, 40'000, 1, 1, 0, 1001, 1000, 60, false, 1},
             Case{"lost with 5,001 more losses", 100'000, 40'000, 1, 1, 0, 5002, 1, 61, false, 3},
             Case{"lost with 5,000 left, on land", 6000, 90'000, 1, 1, 50'000, 1000, 1, 1, false, 10},
             Case{"lost with 5,000 left, from the sea", 6000, 90'000, 1, 1, 50'000, 1000, 1, 1, true, 0},
         }) {
        SCOPED_TRACE(c.what);
        CountryBlock x{}, y{};
        // Both sides get the row's reserves, because in some rows it is the defender who may be
        // broken and in others the attacker.
        x.Troops = c.troopsX, x.TechTroops = c.techX, x.Reserves = c.reserves;
        y.Troops = c.troopsY, y.TechTroops = c.techY, y.Reserves = c.reserves;
        const FullScaleWar war = marchIn(x, y, c.lostX, c.lostY, c.success, c.seaInvasion);
        EXPECT_EQ(war.grade, c.grade);
        EXPECT_EQ(war.attacker.Troops, c.troopsX - c.lostX);
        EXPECT_EQ(war.defender.Troops, c.troopsY - c.lostY);
        EXPECT_FALSE(war.attackerBlockaded || war.defenderBlockaded);
    }
}

TEST(FullScaleAttack, TanksWithoutTroopsConquerNobody)
{
    CountryBlock x{}, y{};
    // The tanks carry this battle; two soldiers add next to nothing and are both gone after it.
    x.Troops = 2, x.TechTroops = 1, x.Tanks = 3000, x.TechTanks = 1;
    y.Troops = 20'000, y.TechTroops = 1;
    // Ten idle exchanges, then both soldiers fall, and one of the enemy's and a tank. The battle itself is a success.
    const Draws draws{1, 1, 1, 1, 1, 1, 1, 1, 1, 1, 2, 1, 1, 40};
    const FullScaleWar war = FullScaleAttack(0, 0, x, y, false);
    // Success in the last battle is not enough when no soldier is left to take the country.
    EXPECT_FALSE(war.won);
    EXPECT_EQ(war.grade, 0) << "both countries go on";
}

TEST(FullScaleAttack, AnInvasionFromTheSeaFliesFromCarriersOnly)
{
    CountryBlock x{}, y{};
    x.Jets = 100, x.TechJets = 1;
    x.AntiAir = 50, x.TechAntiAir = 1;
    x.Helicopters = 30, x.TechHelicopters = 1;
    x.Troops = 1000;
    y.Jets = 10, y.TechJets = 1;
    y.AntiAir = 10, y.TechAntiAir = 1;
    {
        // The defender's bombers meet no anti-air; after them come eight idle phases, and untrained troops do not
        // fight.
        const Draws draws{1, 100, 81, 1, 1, 1, 1, 1, 1, 1, 1, 1, 1};
        const auto war = FullScaleAttack(0, 0, x, y, true);
        // Without carriers the jets do not fly, and anti-air and helicopters stay out too, so none
        // of them can be lost.
        EXPECT_EQ(war.attacker.Jets, 100);
        EXPECT_EQ(war.attacker.AntiAir, 50);
        EXPECT_EQ(war.attacker.Helicopters, 30);
        // The bombs kill 8 * 10 + 1 = 81, and the land battle one more: 1000 - 81 - 1 = 918.
        EXPECT_EQ(war.attacker.Troops, 918);
        EXPECT_EQ(war.defender.Jets, 10);
    }
    // Ten jets for each carrier and level: 10 * 2 * 2 = 40 of the 100. The countries are otherwise
    // as before, since the first war returned its losses in its own copies.
    x.AircraftCarriers = 2, x.TechAircraftCarriers = 2;
    x.Ships = 1;
    {
        // 40 jets fly, four times as strong as the anti-air.
        const Draws draws{90, 2, 11, 100, 81, 1, 1, 1, 1, 1, 1, 1, 1, 1, 1};
        const auto war = FullScaleAttack(0, 0, x, y, true);
        // The raid draws 90 for success, then 2 jets and 11 anti-air, of which there are 10. From
        // the 100 on the draws repeat those of the first war.
        EXPECT_EQ(war.attacker.Jets, 98);
        EXPECT_EQ(war.defender.AntiAir, 0);
        // The one ship finds no fleet against it, which is enough to close the sea.
        EXPECT_TRUE(war.defenderBlockaded);
        EXPECT_FALSE(war.attackerBlockaded);
    }
}
