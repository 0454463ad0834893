/*
 * Lets a computer player try a number of war operations and then, perhaps, fire its missiles. The
 * count of wars and the country's strength are taken once in run() and hold for all the tries,
 * while each try that gets past its first roll reads the country afresh and so sees earlier
 * losses. A try picks the mission before the target and lapses as soon as a check fails. The
 * missile stage counts the wars again, as the operations may have changed them.
 */
#include "turn/PassTurnWarsStart.h"

#include "actions/WarOperation.h"
#include "rules/war/Operations.h"
#include "state/CV_Handler.h"
#include "state/Database.h"
#include "state/RelationsValue.h"
#include "state/WarOperationCode.h"
#include "turn/PassTurnFunctions.h"
#include "turn/Roll.h"
#include "world/CountryQueries.h"
#include "world/TargetChoice.h"

#include <algorithm>
#include <array>
#include <limits>
#include <span>

using namespace RelationsValue;
using namespace WarOperationCode;

namespace {

CV_Handler& game = *CV_Handler::Instance;

/// An operation for the rolls up to the last one of 1000, if the country fights few enough wars.
struct Choice {
    int highestRoll;
    int mostWars;
    int mission;
};

// The largest int, so that the comparison with the number of wars cannot fail.
constexpr int kAny = std::numeric_limits<int>::max();

// This table and the two below must be sorted by roll and end at 1000, since chooseMission() uses
// the search result unchecked. Here kNavalAttack has the rolls 201 to 250, or 5 in 100.
constexpr auto kFirstChoices = std::to_array<Choice>({
    {80, kAny, kCyberAttack},
    {140, kAny, kArtilleryBarrage},
    {200, 2, kSeekAndDestroy},
    {250, 2, kNavalAttack},
    {310, kAny, kSwarmOfDrones},
    {350, kAny, kDeepSeaRaid},
    {425, kAny, kAirSuperiority},
    {500, kAny, kStealthAttack},
    {575, 0, kSeaPowerBattle},
    {625, 0, kCommandoAttack},
    {750, 2, kBombForces},
    {875, 1, kBombIndustry},
    {950, 2, kBombWeaponProgrammes},
    {960, 0, kBombCities},
    {1000, kAny, kHurricane},
});

constexpr auto kSecondChoices = std::to_array<Choice>({
    {250, kAny, kCyberAttack},
    {450, kAny, kNavalAttack},
    {750, 2, kBombForces},
    {990, 0, kBombIndustry},
    {1000, 0, kBombCities},
});

constexpr auto kThirdChoices = std::to_array<Choice>({
    {500, 1, kSeekAndDestroy},
    {800, kAny, kArtilleryBarrage},
    {1000, 0, kBombWeaponProgrammes},
});

int chooseMission(const CountryBlock& country, int wars)
{
    // One roll serves all three tables; the next is consulted only when the choice before it is
    // ruled out by wars or equipment. With one war, a 600 meets kCommandoAttack, which allows
    // none, then kBombForces, which allows two, and if the country is not equipped for that,
    // kArtilleryBarrage.
    const int rolled = roll(1000);
    for (const std::span<const Choice> choices :
         {std::span<const Choice>(kFirstChoices), {kSecondChoices}, {kThirdChoices}}) {
        const auto choice = std::ranges::lower_bound(choices, rolled, {}, &Choice::highestRoll);
        if (wars <= choice->mostWars && !War::whyNotEquipped(choice->mission, country)) return choice->mission;
    }
    return 0;
}

bool isOneOf(int mission, std::initializer_list<int> missions) { return std::ranges::count(missions, mission) > 0; }

/// Nobody starts a fight with a country twice as strong as it was itself when the month began, other than in secret.
bool dares(int country, int mission, const CountryBlock& target, std::int64_t power)
{
    // Leaving at a power below 1 also protects the division that follows.
    if (isOneOf(mission, {kDeepSeaRaid, kCommandoAttack, kHurricane}) || power < 1) return true;
    // The division drops the remainder: 199 against 100 gives 1 and is dared, 200 gives 2 and is
    // not, unless the news already counts an attack between the two.
    return forcePower(target) / power < 2 || game.db->countAttackNews(country, target.PlayerID) > 0;
}

/// With all the missiles it has.
void attack(const CountryBlock& country, int mission, int target)
{
    War::sendOperation(country.PlayerID, {mission, target, country.BallisticMissiles}, War::Leader::Computer);
}

void tryOperation(int id, int wars, std::int64_t power)
{
    // Nine tries out of ten end here.
    if (roll(100) > 10) return;
    const CountryBlock country = storedCountry(id);
    const int mission = chooseMission(country, wars);
    if (mission == 0) return;

    game.getPlayerRelationDataX(id);
    const int targetID = Map::selectRandomTargetCountryX(id, 0, kMostHostile + 1, id);
    if (targetID < 1) return;

    // The reach of an operation can depend on a common border, so the borders must be those of
    // this country before they are looked up.
    game.getBordersData(id);
    const CountryBlock target = storedCountry(targetID);
    const bool reaches = War::operationOf(mission)->reaches(country, game.bordersX.BorderCountryID[targetID] != 0);
    if (reaches && !War::whyShielded(mission, target) && dares(id, mission, target, power)) {
        attack(country, mission, targetID);
    }
}

int bestWarhead(const CountryBlock& country)
{
    // The order is the preference: the first warhead that the country is equipped for wins, and
    // conventional missiles remain when there is none.
    for (const int warhead : {kNuclearMissiles, kBiologicalMissiles, kChemicalMissiles}) {
        if (!War::whyNotEquipped(warhead, country)) return warhead;
    }
    return kMissiles;
}

/// A country that can still defend itself spares the worst, unless missiles have hit it this month.
int chooseWarhead(const CountryBlock& country, int wars)
{
    const bool hasArmy = country.Reserves > 100'000 || country.Troops > 100'000;
    const bool hasFleet = country.Ships > 0 || country.Submarines > 0 || country.AircraftCarriers > 0;
    // Set by fireMissiles() for its target, so a country whose turn comes later can answer with
    // its best warhead.
    const bool wasHit = game.WarBallisticCID[country.PlayerID] >= 1;
    // All four conditions must hold for restraint. A third war, no army, no fleet or a hit is each
    // enough to bring out the best warhead.
    return wars <= 2 && hasArmy && hasFleet && !wasHit ? kMissiles : bestWarhead(country);
}

/// Whether the target, or the rules of the game, let a warhead do no more than a conventional one.
bool isUseless(int warhead, int target)
{
    return !game.hasWarheads() || War::whyShielded(warhead, storedCountry(target));
}

void fireMissiles(int id)
{
    const int wars = Map::CountriesAtWar(id);
    if (wars < 1) return;
    const CountryBlock country = storedCountry(id);
    // Only rolls of 1 to 7 go on, so a country at war with missiles fires in 7 months out of 100.
    if (country.BallisticMissiles < 1 || country.Civilians < 1 || roll(100) >= 8) return;

    const int warhead = chooseWarhead(country, wars);
    game.getPlayerRelationDataX(id);
    const int target = Map::selectRandomTargetCountryX(id, 0, kWar + 1, id);
    if (target < 1) return;
    game.WarBallisticCID[target] = country.BallisticMissiles;
    // A warhead that would be wasted is replaced by conventional missiles; the attack itself still
    // takes place.
    attack(country, isUseless(warhead, target) ? kMissiles : warhead, target);
}

}  // namespace

void PassTurnWarsStart::run(int id)
{
    if (game.CheckActivePlayer[id] != 1 || PassTurnFunctions::verifyHumanPlayer(id)) return;
    const CountryBlock country = storedCountry(id);
    if (country.Civilians < 1) return;

    game.getPlayerRelationDataX(id);
    const int wars = Map::CountriesAtWarX();
    const std::int64_t power = forcePower(country);
    // The number of tries is fixed before the first one, so changes in relations along the way
    // neither add nor remove any.
    for (int tries = Map::CountriesCanBombX(); tries > 0; --tries) tryOperation(id, wars, power);
    fireMissiles(id);
}
