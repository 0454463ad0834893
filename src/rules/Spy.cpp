/*
 * Plays out spy missions, satellite launches and drone flights between a country X that acts and a
 * country Y that is the target. `SpyOP` copies both countries into an `Outcome`, takes the price,
 * weighs the chance, draws, and lets `carryOut` change the copies; then it settles result code and
 * score. Satellites and drones take a shorter path through `flight`. The countries passed in stay
 * as they are, so the caller has to store the changed copies. Prices, chances, names and pictures
 * come from one table.
 */
#include "rules/Spy.h"

#include "localisation/Text.h"
#include "rules/Technology.h"
#include "state/Functions.h"
#include "state/RelationsValue.h"

#include <algorithm>
#include <array>
#include <cmath>
#include <cstdlib>

namespace {

using namespace Spy;

// The plain numbers of one mission; what it does to a country is in `carryOut`.
struct MissionFacts {
    int price;
    int success, failure;  // one of `ResultCode` each
    int chance;            // of equals, in percent
    int perLevel;          // for each level of the gap in technology
    int score;             // for getting through
    Node name;
    const char* picture;
};

// The mission number is the index, so rows must keep the order of the missions. Row 0 stands for
// no mission. A chance of 0 marks what `SpyOP` does not play out.
constexpr std::array<MissionFacts, kEndOfMissions> kMissions{{
    {0, 0, 0, 0, 0, 0, Node::choose_mission, "spyicon"},
    {25, kForcesKnown, kForcesUnknown, 40, 5, 4, Node::spy_mission1, "spy1"},
    {10, kEconomyKnown, kEconomyUnknown, 60, 5, 3, Node::spy_mission2, "spy2"},
    {35, kTechnologyKnown, kTechnologyUnknown, 35, 5, 5, Node::spy_mission3, "spy3"},
    {75, kJetsDestroyed, kNoJetsDestroyed, 15, 3, 10, Node::spy_mission4, "spy4"},
    {100, kWarheadsSabotaged, kNoWarheadsSabotaged, 10, 3, 20, Node::spy_mission5, "spy5"},
    {250, kTreasuryDestroyed, kTreasuryUnharmed, 17, 3, 25, Node::spy_mission6, "spy6"},
    {100, kMoneyStolen, kNoMoneyStolen, 13, 3, 15, Node::spy_mission7, "spy_steal_money"},
    {300, kDesertions, kNoDesertions, 8, 3, 75, Node::spy_mission8, "spy_cause_dissension"},
    {700, kFramed, kNobodyFramed, 5, 1, 200, Node::GAMEDETX528, "spy_frame_other_country"},
    {175, kMissilesDestroyed, kNoMissilesDestroyed, 7, 3, 35, Node::spy_mission10, "spy10"},
    {500, kLeaderKilled, kLeaderSurvived, 1, 1, 1000, Node::spy_mission11, "spy11"},
    {500, kRevolution, kNoRevolution, 4, 3, 175, Node::GAMEUPDATE1029, "icon_encourage_revolution"},
    {50, kUnrest, kNoUnrest, 18, 3, 75, Node::GAMEDETX194, "spy13"},
    {100, kSatelliteInOrbit, kSatelliteInOrbit, 0, 0, 5, Node::launch_satellite, "spy_satellite"},
    {1, kDroneBack, kDroneLost, 0, 0, 1, Node::GAMEDETX674, "spy_uav"},
    {950, kElectionsRigged, kElectionsNotRigged, 3, 1, 400, Node::GAMEDETX881, "spy_rig_elections"},
    {200, kRebelsDisarmed, kRebelsNotDisarmed, 10, 3, 100, Node::GAMEDETX889, "spy_infiltrate_rebels"},
    {50, kComputersHit, kComputersUnharmed, 5, 3, 15, Node::new_update11, "spy_cyber_attack"},
}};

// Any number outside the missions gets row 0, with price 0 and chance 0, so callers need no check
// of their own.
const MissionFacts& missionOf(int number) { return kMissions[number >= 1 && number < kEndOfMissions ? number : 0]; }

int draw(int least, int most) { return Functions::generateRandNum(least, most); }

/// 1 up to a count that is no smaller.
int drawUpTo(std::int64_t most) { return static_cast<int>(Functions::generateNumLong(most, 1)); }

// Takes at most what is there and returns what was really taken, so a count never drops below 0: 5
// from 3 takes 3. A negative amount or count takes nothing. All losses should go through here, so
// that the reported amount matches the change.
template <class Count>
Count take(Count& count, std::int64_t amount)
{
    const Count taken = static_cast<Count>(std::clamp<std::int64_t>(amount, 0, std::max<Count>(count, 0)));
    count -= taken;
    return taken;
}

void weighChance(int missionType, Outcome& outcome)
{
    const MissionFacts& mission = missionOf(missionType);
    const int gap = outcome.X.TechEspionage - outcome.Y.TechCounterEspionage;
    // For these two missions a lag in technology does not lower the chance; a lead still raises
    // it.
    const bool neverHarder = missionType == kEncourageRevolution || missionType == kInfiltrateRebels;
    // At least 1, also between equals, while the rate on the next line may be 0.
    outcome.CompareSpyTech = std::max(std::abs(gap), 1);
    outcome.TechEspionageXSuccessRate = std::abs(gap) * mission.perLevel;
    // Not held within 0 to 100. Against jets a lead of 4 gives 15 + 4 * 3 = 27, and a lag of 6
    // gives -3, which no draw from 1 up can meet.
    outcome.chance = mission.chance + (gap < 0 && neverHarder ? 0 : gap * mission.perLevel);
}

/// Civilians take up arms: as many as it says, if they outnumber the rebels; a weaker people all together.
std::int64_t revolt(CountryBlock& country)
{
    const int called = draw(1000, 500'000);
    const bool many = country.Civilians > country.Rebels;
    // The call is cut to the civilians there are: 400,000 called out of 300,000 brings 300,000.
    // Whoever leaves the civilians joins the rebels, so the sum of both stays the same.
    const std::int64_t joined = take(country.Civilians, many ? called : country.Civilians);
    country.Rebels += joined;
    return joined;
}

bool sabotageWarheads(Outcome& outcome)
{
    const std::array levels{&outcome.Y.TechNuclearWarHead, &outcome.Y.TechBiologicalWarHead,
                            &outcome.Y.TechChemicalWarHead};
    const auto built = [&](int place) { return *levels[place] > 0; };
    // Without any warheads there is nothing to hit, and the fallback below could count on none of
    // the three.
    if (!built(0) && !built(1) && !built(2)) return false;

    const int pick = draw(1, 10), dropped = draw(1, 5);
    // Of ten picks four go to nuclear, three to biological and three to chemical warheads. A kind
    // that Y has not built is replaced by the first one built, in that order.
    int hit = pick <= 4 ? 0 : pick <= 7 ? 1 : 2;
    if (!built(hit)) hit = built(0) ? 0 : built(1) ? 1 : 2;
    // Counts from 1, in the order of `levels`.
    outcome.spyHitTechType = hit + 1;
    outcome.amount = take(*levels[hit], dropped);
    return true;
}

bool stealMoney(Outcome& outcome)
{
    const int money = outcome.Y.Money;
    // Ten out of each full hundred: 250 gives 20. A treasury of 10 or less is emptied.
    const int taken = money >= 100 ? money / 100 * 10 : money >= 1 && money <= 10 ? money : 0;
    outcome.amount = take(outcome.Y.Money, taken);
    outcome.X.receiveMoney(taken);
    // Taking nothing counts as a failed mission.
    return taken > 0;
}

bool causeDissension(Outcome& outcome)
{
    const int percent = draw(1, 15);
    // Reserves are touched only when there are too few troops. The share is taken from full
    // hundreds: 1550 troops at 10 percent lose 150.
    if (outcome.Y.Troops > 1000) {
        outcome.amount = take(outcome.Y.Troops, outcome.Y.Troops / 100 * percent);
    } else if (outcome.Y.Reserves > 1000) {
        outcome.amount = take(outcome.Y.Reserves, outcome.Y.Reserves / 100 * percent);
    }
    return outcome.amount > 0;
}

void encourageRevolution(Outcome& outcome)
{
    CountryBlock& Y = outcome.Y;
    const bool fewRebels = Y.Rebels <= 100'000;
    // All three losses are drawn before `revolt`, which adds to the rebels and would raise the
    // limits. With 2,000,000 rebels Y loses up to 20,000 troops, 200 APCs and 200 tanks.
    const int troops = fewRebels ? draw(1, 5000) : drawUpTo(Y.Rebels / 100);
    const int APCs = fewRebels ? draw(1, 250) : drawUpTo(Y.Rebels / 10'000);
    const int tanks = fewRebels ? draw(1, 200) : drawUpTo(Y.Rebels / 10'000);
    outcome.RebelsJoin = revolt(Y);
    outcome.TroopsLostY = take(Y.Troops, troops);
    outcome.APCsLostY = take(Y.APCs, APCs);
    outcome.TanksLostY = take(Y.Tanks, tanks);
}

void infiltrateRebels(Outcome& outcome)
{
    // Works on the rebels of X itself, not on the target. Those won back become civilians again; a
    // group of 10,000 or less gives up completely.
    CountryBlock& X = outcome.X;
    const int percent = draw(5, 20);
    outcome.amount = take(X.Rebels, X.Rebels > 10'000 ? X.Rebels / 100 * percent : X.Rebels);
    X.Civilians += outcome.amount;
}

bool attackComputers(Outcome& outcome)
{
    CountryBlock& Y = outcome.Y;
    const std::array levels{&Y.TechEducation,        &Y.TechScience,   &Y.TechIndustry,
                            &Y.TechMilitaryIndustry, &Y.TechEspionage, &Y.TechCounterEspionage};
    const int hit = draw(1, 6), dropped = draw(1, 5);
    int& level = *levels[hit - 1];
    // Set before the check, so the report can name the field even when nothing was lost.
    outcome.spyHitTechType = hit;
    if (level < 2) return false;
    // Leaves at least level 1: a drop of 5 at level 3 takes 2.
    outcome.amount = take(level, std::min(dropped, level - 1));
    return true;
}

/// What a mission does that gets through. False when it found nothing to hit.
bool carryOut(int missionType, Outcome& outcome)
{
    CountryBlock& Y = outcome.Y;
    switch (missionType) {
    case kDestroyJets:
        if (Y.Jets < 1) return false;
        outcome.amount = take(Y.Jets, draw(1, 12));
        return true;
    case kSabotageWarheads: return sabotageWarheads(outcome);
    // An empty treasury counts as a success too, with amount 0.
    case kDestroyTreasury:
        outcome.amount = Y.Money;
        Y.Money = 0;
        return true;
    case kStealMoney: return stealMoney(outcome);
    case kCauseDissension: return causeDissension(outcome);
    case kFrameCountry: outcome.amount = draw(1, 3); return true;
    case kDestroyMissiles:
        // Also keeps the draw valid, as `drawUpTo` needs at least 1.
        if (Y.BallisticMissiles < 1) return false;
        outcome.amount = take(Y.BallisticMissiles, drawUpTo(Y.BallisticMissiles));
        return true;
    case kAssassinateLeader:
        // The value in `LostType` is the same that relations use for a country lost this way, so
        // the caller can pass it on.
        Y.Civilians = 0;
        outcome.LostType = RelationsValue::kLeaderAssassinated;
        return true;
    case kEncourageRevolution: encourageRevolution(outcome); return true;
    case kInciteUnrest: outcome.amount = revolt(Y); return true;
    case kInfiltrateRebels: infiltrateRebels(outcome); return true;
    case kCyberAttack: return attackComputers(outcome);
    // Missions without a case, such as those that only gather knowledge, change neither country
    // here; the result code tells how they ended.
    default: return true;
    }
}

Outcome paidFor(int missionType, int price, const CountryBlock& X, const CountryBlock& Y)
{
    Outcome outcome{{.attackerID = X.PlayerID, .defenderID = Y.PlayerID, .mission = missionType}, X, Y};
    // A negative price adds no money. Whether X can afford the price is not checked here.
    outcome.X.Money -= std::max(price, 0);
    return outcome;
}

/// A flight scores however it ends.
Outcome flight(int missionType, bool succeeds, const CountryBlock& X, const CountryBlock& Y)
{
    const MissionFacts& mission = missionOf(missionType);
    Outcome outcome = paidFor(missionType, mission.price, X, Y);
    outcome.X.Score += mission.score;
    outcome.SpyIndex = succeeds ? mission.success : mission.failure;
    return outcome;
}

/// In percent. Any gap between the technologies helps, a lead more than a lag.
int chanceOfDrone(const CountryBlock& X, const CountryBlock& Y)
{
    constexpr int kDroneGeneral = 21, kBetterDroneGeneral = 22;
    const int lead = X.TechUAVs - Y.TechAntiAir;
    // A lead of 3 gives 30 + 20 = 50 percent, a lag of 3 gives 30 - 20 = 10, and equals get 0.
    // Without anti-air the drone always comes back.
    const int chance = Y.AntiAir == 0 ? 100 : std::clamp(std::abs(lead) * 10 + (lead > 0 ? 20 : -20), 0, 100);
    // Added after the limit, so even a chance of 0 becomes 3 or 5 with one of these generals.
    return chance + (X.Generals == kBetterDroneGeneral ? 5 : X.Generals == kDroneGeneral ? 3 : 0);
}

}  // namespace

Spy::Outcome Spy::SpyOP(int missionType, int totalPrice, const CountryBlock& X, const CountryBlock& Y)
{
    Outcome outcome = paidFor(missionType, totalPrice, X, Y);
    // Must run before `carryOut`, since a cyber attack can lower the very counter-espionage that
    // the chance is weighed against.
    weighChance(missionType, outcome);
    const bool through = outcome.chance >= draw(1, 100);
    const MissionFacts& mission = missionOf(missionType);
    // Satellites, drones and unknown numbers end here: paid for, but without result code or score.
    if (mission.chance == 0) return outcome;

    int& score = outcome.X.Score;
    // A mission that does not get through must not touch the countries, so `carryOut` runs only
    // after a good draw.
    const bool done = through && carryOut(missionType, outcome);
    outcome.SpyIndex = done ? mission.success : mission.failure;
    // These two find out too late that there is nothing to hit.
    if (done || (through && (missionType == kCauseDissension || missionType == kCyberAttack))) score += mission.score;
    if (done) return outcome;

    if (missionType == kEncourageRevolution) {
        // A failed call to revolution weakens the rebels instead of costing score. The draw may
        // exceed their number; `take` limits it, and those who leave become civilians.
        outcome.RebelsLeaving = take(outcome.Y.Rebels, draw(1, 2'500'001));
        outcome.Y.Civilians += outcome.RebelsLeaving;
    } else {
        score = std::max(score - 5, 0);
    }
    return outcome;
}

Spy::Outcome Spy::launchSatellite(const CountryBlock& X, const CountryBlock& Y)
{
    return flight(kLaunchSatellite, true, X, Y);
}

Spy::Outcome Spy::flyDrone(const CountryBlock& X, const CountryBlock& Y)
{
    const bool back = chanceOfDrone(X, Y) >= draw(1, 100);
    Outcome outcome = flight(kFlyDrone, back, X, Y);
    // The drone is shot down only by a Y that has both anti-air and its technology. The count is
    // not checked, so X must own at least one, which `isAvailable` makes sure of.
    if (!back && Y.AntiAir > 0 && Y.TechAntiAir > 0) --outcome.X.UAVs;
    return outcome;
}

bool Spy::isAvailable(int missionType, const CountryBlock& country)
{
    const bool affordable = country.Money >= price(missionType);
    if (missionType == kLaunchSatellite) return affordable && Technology::kAll[Technology::kSpace].isComplete(country);
    // Only satellites and drones have conditions here. For other missions the answer is true
    // whatever the money, so a caller who cares compares it with `price`.
    return missionType != kFlyDrone || (affordable && country.UAVs > 0);
}

int Spy::price(int missionType) { return missionOf(missionType).price; }

std::string Spy::CheckSpyMissionText(int selectedMission) { return text(missionOf(selectedMission).name); }

std::string Spy::CheckSpyMissionImage(int selectedMission) { return missionOf(selectedMission).picture; }

std::string Spy::CheckSpyImage(int SpyImage)
{
    const auto endsWith = [SpyImage](const MissionFacts& mission) {
        return mission.success == SpyImage || mission.failure == SpyImage;
    };
    // Finds the mission from the result code that it ended with. Row 0 is skipped because both its
    // codes are 0, which would match a report without a result. An unknown code gives an empty
    // name.
    const auto mission = std::find_if(kMissions.begin() + 1, kMissions.end(), endsWith);
    return mission == kMissions.end() ? "" : mission->picture;
}
