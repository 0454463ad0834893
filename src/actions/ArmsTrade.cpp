/*
 * Decides what a supplier offers a buyer and carries out the purchase. `offers` walks the table of
 * terms, keeps what the buyer can use and the supplier sells, and closes it all for a buyer who is
 * barred. `offerOf`, `whyNotBuy` and `buy` rest on it, so a refusal and a price come from the same
 * reckoning. An order has to pass `whyNotBuy` before `buy`. The buyer is worked on in the shared
 * slot X and the sellers of the market in Y, so a call replaces what these held.
 */
#include "actions/ArmsTrade.h"

#include "actions/SetRelation.h"
#include "rules/UnitedNations.h"
#include "state/CV_Handler.h"
#include "state/Database.h"
#include "state/GameKinds.h"
#include "state/RelationsValue.h"

#include <algorithm>
#include <cassert>
#include <limits>

using namespace RelationsValue;
using namespace Weapons;

namespace {

CV_Handler& game = *CV_Handler::Instance;

constexpr int kChina = 34, kIndia = 73, kMyanmar = 110, kRussia = 133, kUnitedStates = 172;

/// The countries of the weapons market, in its order.
constexpr std::array kExporters{172, 133, 58,  62,  34, 171, 151, 79,  113, 166, 149, 169, 156, 78,  129, 73,
                                74,  30,  44,  155, 64, 81,  22,  7,   8,   5,   104, 122, 75,  128, 130, 45,
                                120, 57,  132, 24,  41, 144, 145, 148, 98,  158, 49,  138, 110, 118, 177};

constexpr int kLeastRelation = kSlightlyHostile;  // at which a country sells anything
constexpr int kMostUnits = 10'000'000;
constexpr int kPriceOfBand = 10;
// Shuts one way to buy: as a relation it lies above `kAlliance`, so no country sells the type, as
// with aircraft carriers; as an industry level it is out of reach, so the own industry does not
// make it, as with ballistic missiles.
constexpr int kNever = std::numeric_limits<int>::max();

/// Who sells a type of weapon.
struct Terms {
    Type type;
    int militaryIndustry;  // the level from which the own industry does
    int relation;          // from which a country does that makes it
    int leastMoney = 0;    // that a buyer must have; 0 for the price of one
};

constexpr Terms kTerms[] = {
    {kAPCs, 2, kSlightlyHostile, 3},
    {kTanks, 5, kNeutral, 8},
    {kRobots, 0, kAlliance, 12},
    {kArtillery, 3, kNeutral, 5},
    {kAntiAir, 10, kVeryFriendly, 18},
    {kHelicopters, 15, kVeryFriendly, 35},
    {kUAVs, 8, kVeryFriendly, 20},
    {kJets, 15, kVeryFriendly, 135},
    {kShips, 20, kVeryFriendly, 1000},
    {kSubmarines, 25, kVeryFriendly, 2000},
    {kAircraftCarriers, 0, kNever},
    {kBallisticMissiles, kNever, kPeace},
    {kAntiBallisticMissiles, kNever, kPeace},
};

// One of the three is enough: 1,000 tanks and nothing else will do.
bool hasWeaponsToSpare(const CountryBlock& country)
{
    return country.APCs >= 3000 || country.Tanks >= 1000 || country.Artillery >= 2500;
}

bool makes(int country, Type type)
{
    const bool missilePower = country == kChina || country == kRussia || country == kUnitedStates;
    if (type == kAntiBallisticMissiles) return missilePower;
    if (type == kBallisticMissiles) return missilePower || country == kIndia;
    return countryProduceUnits(country, type);
}

// Level 1 of the unit is enough, except that robots also need their technology completed.
bool canUse(const CountryBlock& buyer, Type type)
{
    return Units::kAll[type].level(buyer) >= 1 &&
           (type != kRobots || Technology::kAll[Technology::kRobotics].isComplete(buyer));
}

// Each kind of supplier has its own test: the black market goes by its list, the own industry by
// the buyer's level, and a country by its relation and by what it makes. For tanks that is level 5
// at home, or at least `kNeutral` with a country that makes them.
bool sells(int supplier, const Terms& terms, const CountryBlock& buyer, int relation)
{
    if (supplier == kBlackMarket) return isOnBlackMarket(terms.type);
    if (supplier == kOwnIndustry) {
        // This one buyer gets ships from its own industry at any level.
        return buyer.TechMilitaryIndustry >= terms.militaryIndustry ||
               (terms.type == kShips && buyer.PlayerID == kMyanmar);
    }
    return relation >= terms.relation && relation <= kAlliance && makes(supplier, terms.type);
}

/// Reserves count for whether they come at all, but not for how many.
ArmsTrade::Offer mercenaries(const CountryBlock& buyer)
{
    using ArmsTrade::kMercenaryBand;
    const int limit = ArmsTrade::mercenaryLimit(buyer.Difficulty);
    // Only whole bands can be paid: money of 1,005 buys 100 bands, which are 10,000 mercenaries.
    const std::int64_t affordable = std::int64_t{buyer.Money} / kPriceOfBand * kMercenaryBand;
    // The room under the limit may be less than a band or even negative. With a limit of 200,000
    // and 199,950 troops 50 are left, which is offered as 0.
    const std::int64_t most = std::min(affordable, limit - buyer.Troops);
    return {.type = kSpecial,
            .price = kPriceOfBand,
            .most = most < kMercenaryBand ? 0 : static_cast<int>(most),
            .open = buyer.Money >= kPriceOfBand && buyer.soldiers() <= limit};
}

/// The black market talks to a buyer who cannot pay its prices as well.
ArmsTrade::Offer weapon(const Terms& terms, const Weapons::Offer& cost, const CountryBlock& buyer, int supplier)
{
    // Held at 0 for a stock above the limit, so that it cannot turn negative.
    const int room = std::max(kMostUnits - buyer.*Units::kAll[terms.type].stock, 0);
    const int most = room == 0 || cost.canBuy > kMostUnits ? room : cost.canBuy;
    // Where the terms name a least sum, that decides and not the price: tanks need 8, whatever one
    // costs. Aircraft carriers have none, so the buyer must have the price of one.
    const bool solvent = buyer.Money >= (terms.leastMoney > 0 ? terms.leastMoney : cost.price);
    return {terms.type, cost.price, most, solvent && (supplier == kBlackMarket ? room : most) > 0};
}

}  // namespace

bool ArmsTrade::isBlockaded(int country)
{
    game.getBlockadeData();
    return game.BlockadeData[country] != 0;
}

bool ArmsTrade::isUnderEmbargo(int country)
{
    return game.db->checkIfTargetHaveUNResolution(country, UnitedNations::kArmsEmbargo) > 0;
}

std::vector<ArmsTrade::Seller> ArmsTrade::weaponsMarket(int buyer)
{
    std::vector<Seller> sellers;
    for (const int country : kExporters) {
        const int relation = relationOf(buyer, country);
        if (country == buyer || relation > kAlliance) continue;
        game.getPlayingCountryDataY(country);
        if (game.Y.PlayerID == country && hasWeaponsToSpare(game.Y)) {
            // A country with too poor a relation is still listed, with `sells` false.
            sellers.push_back({country, relation, relation >= kLeastRelation});
        }
    }
    return sellers;
}

int ArmsTrade::mercenaryLimit(int difficulty)
{
    using namespace DifficultyLevel;
    switch (difficulty) {
    case kNormal: return 350'000;
    case kHard:
    case kEqualStart: return 200'000;
    case kVeryHard: return 100'000;
    case kImpossible: return 50'000;
    // Also takes every difficulty not named above.
    default: return 500'000;
    }
}

// Multiplies first, so part of a band costs its share, rounded down: 250 mercenaries at 10 cost 10
// * 250 / 100 = 25. Five would cost 0, which `whyNotBuy` refuses.
int ArmsTrade::Offer::priceOf(int quantity) const { return price * quantity / (type == kSpecial ? kMercenaryBand : 1); }

std::vector<ArmsTrade::Offer> ArmsTrade::offers(int buyer, int supplier)
{
    game.getPlayingCountryDataX(buyer);
    // A reference to slot X and no copy, so nothing called while the offers are made may load
    // another country there.
    const CountryBlock& country = game.X;
    const Weapons::Offers costs = GetSupplierCosts(supplier, country.TechIndustry, country.Money);

    std::vector<Offer> all;
    if (supplier == kBlackMarket) all.push_back(mercenaries(country));
    for (const Terms& terms : kTerms) {
        if (canUse(country, terms.type) && sells(supplier, terms, country, relationOf(buyer, supplier))) {
            all.push_back(weapon(terms, costs[terms.type], country, supplier));
        }
    }
    const bool barred = !isIndependent(buyer) || isBlockaded(buyer) || isUnderEmbargo(buyer);
    for (Offer& offer : all) {
        if (barred) offer.open = false;
        // With `most` at 0, `whyNotBuy` refuses any quantity of a closed offer without having to
        // look at `open`.
        if (!offer.open) offer.most = 0;
    }
    return all;
}

std::optional<ArmsTrade::Offer> ArmsTrade::offerOf(int buyer, int supplier, int type)
{
    const std::vector<Offer> all = offers(buyer, supplier);
    const auto found = std::ranges::find(all, type, &Offer::type);
    return found == all.end() ? std::nullopt : std::optional(*found);
}

std::optional<Refusal> ArmsTrade::whyNotBuy(const Order& order)
{
    if (!isIndependent(order.buyer)) return ErrorMessageCode::OwnCountryIsOut;
    // A type that is not on offer becomes an empty offer, whose `most` of 0 makes the test below
    // refuse it and name 0 as the most.
    const Offer offer = offerOf(order.buyer, order.supplier, order.type).value_or(Offer{});
    if (order.quantity < 1 || order.quantity > offer.most || offer.priceOf(order.quantity) < 1) {
        return Refusal{ErrorMessageCode::CanOnlyAfford, offer.most};
    }
    return std::nullopt;
}

int ArmsTrade::buy(const Order& order)
{
    // The caller must have asked already: with `NDEBUG` this line does nothing, and `value` below
    // throws when the type is not on offer.
    assert(!whyNotBuy(order));
    const Offer offer = offerOf(order.buyer, order.supplier, order.type).value();
    const int price = offer.priceOf(order.quantity);
    game.getPlayingCountryDataX(order.buyer);
    game.X.Money -= price;
    Units::kAll[offer.kind()].add(game.X, order.quantity);
    game.updatePlayerCountryDataX();
    return price;
}
