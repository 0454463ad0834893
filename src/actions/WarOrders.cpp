/*
 * Decides whether a country can give a war order, and returns the first reason against it. Two
 * tables of thresholds hold what operations need and what protects a target; one search serves
 * both. whyNotOrder loads the country as X, examines the target, the missiles, the equipment and
 * finally the target's coast and shields. The helpers work on the X data that is loaded at the
 * time, so the loading has to come before them.
 */
#include "actions/WarOrders.h"

#include "actions/Deployment.h"
#include "actions/SetRelation.h"
#include "rules/Technology.h"
#include "rules/war/Operations.h"
#include "state/CV_Handler.h"
#include "state/RelationsValue.h"
#include "state/WarOperationCode.h"
#include "world/BorderForces.h"
#include "world/CountryQueries.h"

#include <algorithm>
#include <span>
#include <variant>

using namespace RelationsValue;
using namespace WarOperationCode;
using enum ErrorMessageCode;

namespace {

CV_Handler& game = *CV_Handler::Instance;

using C = CountryBlock;

/// So much of something decides about an operation.
struct Threshold {
    int mission;
    // The fields of a country are of two integer types, so the pointer to the member can be
    // either.
    std::variant<int C::*, std::int64_t C::*> what;
    int least;
    ErrorMessageCode refusal;

    bool isMetBy(const CountryBlock& country) const
    {
        return std::visit([&](auto member) { return country.*member >= least; }, what);
    }
};

// The order of the rows decides which lack is reported first: a hurricane asks for energy
// technology before money. Rows that share a refusal must share their least amount, as the two for
// FleetTooSmall do with 5, because leastNeeded looks only at the first of them.
constexpr Threshold kNeeds[] = {
    {kSomeToBorder, &C::Troops, Borders::kSomeTroops, TooFewTroopsToMove},
    {kBombForces, &C::Jets, 75, TooFewJetsToBombForces},
    {kBombIndustry, &C::Jets, 50, TooFewJetsToBombIndustry},
    {kBombCities, &C::Jets, 25, TooFewJetsToBombCities},
    {kBombWeaponProgrammes, &C::Jets, 100, TooFewJetsToBombProgrammes},
    {kSwarmOfDrones, &C::UAVs, 12, TooFewDrones},
    {kArtilleryBarrage, &C::Artillery, 24, TooLittleArtillery},
    {kSeekAndDestroy, &C::Helicopters, 12, TooFewHelicopters},
    {kNavalAttack, &C::Ships, 1, NoShips},
    {kDeepSeaRaid, &C::Troops, 50, TooFewTroopsForRaid},
    {kAirSuperiority, &C::Jets, 50, TooFewJetsForAirSuperiority},
    {kRebelsAttack, &C::Troops, 20'000, TooFewTroopsAgainstRebels},
    {kRebelsAttack, &C::Rebels, 1, NoRebels},
    {kStealthAttack, &C::Submarines, 3, TooFewSubmarines},
    {kSeaPowerBattle, &C::Ships, 5, FleetTooSmall},
    {kSeaPowerBattle, &C::Submarines, 5, FleetTooSmall},
    {kCommandoAttack, &C::Troops, 50, TooFewTroopsForCommandos},
    {kChemicalMissiles, &C::TechChemicalWarHead, Technology::kAll[Technology::kChemicalWarHead].cap,
     NoChemicalWarheads},
    {kBiologicalMissiles, &C::TechBiologicalWarHead, Technology::kAll[Technology::kBiologicalWarHead].cap,
     NoBiologicalWarheads},
    {kNuclearMissiles, &C::TechNuclearWarHead, Technology::kAll[Technology::kNuclearWarHead].cap, NoNuclearWarheads},
    {kSeaInvasion, &C::TechSeaInvasionOption, 1, NoSeaInvasionTechnology},
    {kHurricane, &C::TechEnergy, 3, TooLittleEnergyTechnology},
    {kHurricane, &C::Money, War::kHurricaneCostMillions, NotEnoughMoney},
};

// Read the other way round from the needs: here a row that is met stops the operation.
constexpr Threshold kShields[] = {
    {kHurricane, &C::TechBlackout, 1, ProtectedByBlackout},
    {kChemicalMissiles, &C::TechGasMasks, 1, ProtectedByGasMasks},
    {kBiologicalMissiles, &C::TechGasMasks, 1, ProtectedByGasMasks},
    {kNuclearMissiles, &C::TechNuclearShelters, 1, ProtectedByShelters},
};

/// The refusal of the first threshold of the operation that the country meets, or misses.
std::optional<Refusal> firstOf(std::span<const Threshold> thresholds, int mission, const CountryBlock& country,
                               bool met)
{
    for (const Threshold& threshold : thresholds) {
        // With 25,000 troops and no rebels, kRebelsAttack meets its first row and misses its
        // second, so a search for unmet rows gives NoRebels. An operation without rows gives no
        // refusal.
        if (threshold.mission == mission && threshold.isMetBy(country) == met) return threshold.refusal;
    }
    return {};
}

bool isInvading(int country, int target) { return std::ranges::count(War::seaInvasionsOf(country), target) > 0; }

bool hasNothingToBringHome(int country, int mission, int target)
{
    if (mission == kEndSeaInvasion) return !isInvading(country, target);
    // Without a common border this is false, which leaves the refusal to the check of reach that
    // follows.
    return game.bordersX.BorderCountryID[target] == 1 && !hasForcesAt(game.bordersX, target);
}

/// Nobody is left to send, or a share of the few who are there is no one.
bool movesNobody(const War::Operation& operation, int target)
{
    // The end of a sea invasion is left out here; hasNothingToBringHome already answers for it.
    if (!operation.movesForces() || operation.mission == kEndSeaInvasion) return false;
    const IntArray& now = game.bordersX.BorderData;
    // Tries the move without storing it: if the borders come out unchanged, nobody would move. X
    // and its borders must be loaded.
    return std::ranges::equal(Borders::updateBordersForces(operation.mission, target, game.X, now).borders, now);
}

/// What stands between the country in X and this target, the most lasting reason first.
std::optional<Refusal> whyNotThisTarget(const War::Operation& operation, int target)
{
    const int country = game.X.PlayerID;
    game.getBordersData(country);
    const bool neighbour = game.bordersX.BorderCountryID[target] == 1;
    const int relation = relationOf(country, target);

    if (operation.kind == War::Kind::Home && hasNothingToBringHome(country, operation.mission, target))
        return NoForcesThere;
    if (!operation.reaches(game.X, neighbour))
        return operation.reach == War::Reach::ByAir ? NoBorderAndNoCarrier : NoCommonBorder;
    if (operation.kind == War::Kind::SeaInvasion) {
        if (isInvading(country, target)) return AlreadyInvaded;
        if (neighbour) return InvasionOfNeighbour;
    }
    // Relations count downwards to war, so a value above kMostHostile is too friendly for such an
    // operation.
    if (operation.against == War::Against::Hostile && relation > kMostHostile) return RelationsTooGood;
    // Operations of the Home kind are exempt, so forces can still be withdrawn from a country that
    // is out of play.
    if (operation.kind != War::Kind::Home && relation > kAlliance) return NoWarTargetChosen;  // it is out of play

    game.getWarOPData(country);
    // Comes after the lasting reasons, so a target that is out of reach is reported as such even
    // if it was hit.
    if (game.WarCIDX[target] > 0) return TargetAlreadyHit;
    if (movesNobody(operation, target)) return NothingToMove;
    return {};
}

std::optional<Refusal> whyNotLaunch(const CountryBlock& country, int missiles)
{
    if (country.TechBallistic == 0) return NoBallisticTechnology;
    // The whole stock may be launched: of 5 missiles, 5 are accepted, while 0 and 6 are refused.
    if (missiles < 1 || missiles > country.BallisticMissiles) return NotSoManyMissiles;
    return {};
}

}  // namespace

War::Order War::aimed(int country, Order order)
{
    if (order.mission == kRebelsAttack) order.target = country;
    if (order.mission == kEndSeaInvasion) {
        // With several invasions under way, or none, the target stays as the caller gave it.
        if (const std::vector<int> invaded = seaInvasionsOf(country); invaded.size() == 1)
            order.target = invaded.front();
    }
    return order;
}

std::optional<Refusal> War::whyNotOrder(int country, const Order& order)
{
    if (!isIndependent(country)) return OwnCountryIsOut;
    const Operation* const operation = operationOf(order.mission);
    if (!operation) return NoOperationChosen;
    game.getPlayingCountryDataX(country);
    if (!operation->needsTarget()) {
        game.getBordersData(country);
        // The country itself stands in for the target, and its borders are loaded just above
        // because whyNotThisTarget does not run on this path.
        if (movesNobody(*operation, country)) return NothingToMove;
        return whyNotEquipped(order.mission, game.X);
    }
    if (!isCountry(order.target)) return NoWarTargetChosen;

    // Nobody is sent to buy forces for a target that was hit this month anyway.
    const std::optional<Refusal> ofTarget = whyNotThisTarget(*operation, order.target);
    if (ofTarget == TargetAlreadyHit) return ofTarget;
    if (operation->kind == Kind::Missiles) {
        if (const auto refusal = whyNotLaunch(game.X, order.missiles)) return refusal;
    }
    if (const auto refusal = whyNotEquipped(order.mission, game.X)) return refusal;
    // The other objections to the target wait until here. A country with 10 jets that wants to
    // bomb the cities of a friend hears first that it has too few jets, as that takes 25.
    if (ofTarget) return ofTarget;

    game.getPlayerRelationDataX(country);
    if (operation->kind == Kind::SeaInvasion && Map::checkIfNoSeaX(order.target)) return TargetHasNoCoast;
    game.getPlayingCountryDataY(order.target);
    // Judged last, on the target's data, once nothing on the attacker's side is in the way.
    return whyShielded(order.mission, game.Y);
}

std::optional<Refusal> War::whyNotEquipped(int mission, const CountryBlock& country)
{
    return firstOf(kNeeds, mission, country, false);
}

int War::leastNeeded(ErrorMessageCode lack)
{
    // TooFewDrones gives 12, for example. Refusals that come from other checks are not in the
    // table and give 0.
    const auto need = std::ranges::find(kNeeds, lack, &Threshold::refusal);
    return need == std::end(kNeeds) ? 0 : need->least;
}

std::optional<Refusal> War::whyShielded(int mission, const CountryBlock& target)
{
    return firstOf(kShields, mission, target, true);
}

std::vector<int> War::seaInvasionsOf(int country)
{
    game.getSeaInvadeDataX(country);
    std::vector<int> invaded;
    for (int other = 1; other <= kCountries; ++other) {
        // The mark alone is not enough: an invasion whose war has ended is no longer listed. The
        // ids come out in ascending order.
        if (game.InvadeCountryIDX[other] > 0 && relationOf(country, other) == kWar) invaded.push_back(other);
    }
    return invaded;
}
