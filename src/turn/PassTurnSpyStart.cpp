/*
 * Spends part of a computer player's treasury on spying. Each attempt picks a target, rolls for a
 * mission and goes ahead only if the price fits what is left. The balance is kept in a local
 * variable across the attempts and written over the stored country's money at the end.
 */
#include "turn/PassTurnSpyStart.h"

#include "actions/SpyMission.h"
#include "rules/UnitedNations.h"
#include "state/CV_Handler.h"
#include "state/Database.h"
#include "state/GameKinds.h"
#include "state/RelationsValue.h"
#include "turn/PassTurnFunctions.h"
#include "turn/Roll.h"
#include "world/CountryQueries.h"
#include "world/TargetChoice.h"

#include <algorithm>
#include <iterator>

namespace {

CV_Handler& game = *CV_Handler::Instance;

// The higher sum is needed to begin, the lower one to go on: with 100, a mission for 40 leaves 60,
// enough for another attempt.
constexpr int kLeastMoney = 100, kLeastForMission = 50;

struct Choice {
    int highestRoll;  // that leads to it
    Spy::Mission mission;
};

// Has to stay sorted by roll and end at 1000, because spy() does a binary search and uses the
// result unchecked. A mission's share is the gap to the entry before it: kInciteUnrest has 181 to
// 350, or 17 in 100.
constexpr Choice kMissions[] = {
    {20, Spy::kMilitaryIntelligence}, {40, Spy::kEconomicIntelligence}, {60, Spy::kTechnologyIntelligence},
    {120, Spy::kEncourageRevolution}, {160, Spy::kCyberAttack},         {180, Spy::kRigElections},
    {350, Spy::kInciteUnrest},        {450, Spy::kStealMoney},          {520, Spy::kCauseDissension},
    {600, Spy::kFrameCountry},        {680, Spy::kDestroyJets},         {750, Spy::kSabotageWarheads},
    {880, Spy::kDestroyTreasury},     {980, Spy::kDestroyMissiles},     {1000, Spy::kAssassinateLeader},
};

/// Everybody spies on a country that the United Nations have given up for it; otherwise it is one on bad terms.
int chooseTarget(int country)
{
    using UnitedNations::kSpying;
    game.getPlayerRelationDataX(country);
    const int target =
        Map::selectRandomTargetCountry(game.relationsX.Data, country, 0, RelationsValue::kNeutral, country);
    return game.db->checkByUNResolutionType(kSpying) > 0 ? game.db->getRandomTargetCountryByUNResolutionType(kSpying)
                                                         : target;
}

/// What it cost.
int spy(int country, int money)
{
    const int target = chooseTarget(country);
    // Returning 0 means that no spies went out. It costs nothing but still uses up one of the
    // attempts in run().
    if (target < 1 || target == country || game.db->checkSpyNewsAction(country, target) > 0) return 0;
    // Finds the first entry whose highestRoll is not below the roll: 20 still gives
    // kMilitaryIntelligence, 21 gives kEconomicIntelligence.
    const int mission = std::ranges::lower_bound(kMissions, roll(1000), {}, &Choice::highestRoll)->mission;
    const int price = Spy::price(mission);
    if (price > money) return 0;
    const CountryBlock visited = storedCountry(target);
    if (whyGuarded(mission, visited) || visited.Civilians < 1) return 0;
    sendSpies({country, mission, target}, RelationsValue::kPeace);
    return price;
}

}  // namespace

void PassTurnSpyStart::run(int id)
{
    if (game.CheckActivePlayer[id] != 1 || PassTurnFunctions::verifyHumanPlayer(id)) return;
    CountryBlock country = storedCountry(id);
    if (country.Civilians < 1 || country.IsPlayer == kFirstZombie || country.Money < kLeastMoney) return;

    // Stolen money disappears on its way home.
    int money = country.Money;
    game.getPlayerRelationDataX(id);
    for (int attempts = std::min(Map::CountriesCanSpy(), 3); attempts > 0 && money >= kLeastForMission; --attempts) {
        // A price above the balance is refused in spy(), so the balance cannot drop below zero
        // here.
        money -= spy(id, money);
    }
    // Read afresh so that whatever else the missions changed in the stored country survives; only
    // the money comes from the local balance.
    country = storedCountry(id);
    country.Money = money;
    storeCountry(country);
}
