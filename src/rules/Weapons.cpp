/*
 * Prices arms for a buyer, words what suppliers say and sell, and picks a computer player's next
 * purchase. For a price, the supplier's level less the buyer's industry is multiplied by a weight
 * for the type. For a purchase, `selectWeaponTypeToBuy` draws one roll and hands it to the peace
 * or the war routine, which walks a table of wants and takes the first that fits, then tries
 * fallbacks. The choice looks at stock and technology but not at money, so whether the buyer can
 * pay is for the caller to find out.
 */
#include "rules/Weapons.h"

#include "localisation/Text.h"
#include "rules/WholePart.h"
#include "state/Functions.h"
#include "state/RelationsValue.h"
#include "world/WorldData.h"

#include <algorithm>
#include <cmath>
#include <limits>

namespace {

// By type, starting with `kNothing`. A type added without a weight here would get 0 and thus the
// lowest price, 1.
constexpr std::array<float, Weapons::kTypes> kPriceWeights{0,    2.5F,  0.03F, 0.08F, 0.12F, 0.05F, 0.18F, 0.35F,
                                                           0.2F, 1.35F, 10,    20,    0.5F,  0.75F, 35};

/// A type is wanted when the roll falls to it or hardly any are there, unless there are plenty.
struct Want {
    Weapons::Type type;
    int firstRoll;
    int lastRoll;
    // Also overrules `few`: at this stock the type is refused whatever the roll.
    int plenty;  // as many are enough
    // Below this stock the roll no longer matters; 0 leaves the decision to the roll alone.
    int few = 0;
    int level = 1;  // of their technology
};

// Lets a want hold at practically any stock.
constexpr int kNoLimit = std::numeric_limits<int>::max();

// Order is priority, since the first fitting row wins. With 1,500 APCs and their technology, even
// a roll of 700 buys APCs, not jets. The rolls above 800 are left for missiles and aircraft
// carriers.
constexpr auto kWantsAtPeace = std::to_array<Want>({
    {Weapons::kAPCs, 1, 125, 30'000, 2000},
    {Weapons::kTanks, 126, 250, 25'000, 1000},
    {Weapons::kRobots, 251, 300, 10'000, 500},
    {Weapons::kArtillery, 301, 475, 35'000, 1500},
    {Weapons::kAntiAir, 476, 600, 15'000, 500},
    {Weapons::kHelicopters, 601, 650, 3500, 48},
    {Weapons::kJets, 651, 700, 2500, 24},
    {Weapons::kShips, 701, 750, 250, 3},
    {Weapons::kSubmarines, 751, 800, 150, 1},
});

// The first three rows prefer advanced arms while stocks are limited; the rest share out the rolls
// up to 900 again as a second chance. With a roll of 500 and 30,000 tanks, the tank row fails and
// artillery is chosen, if it is known.
constexpr auto kWantsAtWar = std::to_array<Want>({
    {Weapons::kRobots, 1, 400, 10'000},
    {Weapons::kTanks, 401, 850, 25'000, 0, 3},
    {Weapons::kJets, 851, 1000, 2500, 0, 3},
    {Weapons::kAPCs, 1, 175, kNoLimit},
    {Weapons::kTanks, 176, 350, kNoLimit},
    {Weapons::kArtillery, 351, 500, kNoLimit},
    {Weapons::kAntiAir, 501, 625, kNoLimit},
    {Weapons::kHelicopters, 626, 750, kNoLimit},
    {Weapons::kJets, 751, 900, kNoLimit},
});

bool knows(const CountryBlock& buyer, Weapons::Type type) { return Units::kAll[type].level(buyer) >= 1; }

bool wants(const CountryBlock& buyer, const Want& want, int roll)
{
    const Units::Unit& unit = Units::kAll[want.type];
    // Robots need robotics at its cap, on top of their own technology.
    if (want.type == Weapons::kRobots && !Technology::kAll[Technology::kRobotics].isComplete(buyer)) return false;
    return unit.level(buyer) >= want.level && unit.count(buyer) < want.plenty &&
           ((roll >= want.firstRoll && roll <= want.lastRoll) || unit.count(buyer) < want.few);
}

int selectAtPeace(const CountryBlock& buyer, int roll, bool atSea)
{
    for (const Want& want : kWantsAtPeace) {
        const bool vessel = want.type == Weapons::kShips || want.type == Weapons::kSubmarines;
        // Without this test a landlocked buyer that knows ships would want them on every roll,
        // because its stock stays below `few`.
        if ((atSea || !vessel) && wants(buyer, want, roll)) return want.type;
    }
    const bool missileRoll = roll >= 801 && roll <= 850;
    // Up to 100 missiles are bought on any roll, up to 500 only on the rolls set aside for them: a
    // buyer with 300 takes more at 820 but not at 600.
    if (buyer.BallisticMissiles < (missileRoll ? 500 : 100)) return Weapons::kBallisticMissiles;
    const int shield = buyer.AntiBallisticMissiles;
    if (shield < 200 || (shield < 1000 && roll >= 851 && roll <= 950)) return Weapons::kAntiBallisticMissiles;
    // Aircraft carriers come last and have no upper limit, so only the rare high roll holds them
    // back.
    if (roll > 950 && atSea && buyer.TechEnergy >= 1 && knows(buyer, Weapons::kAircraftCarriers)) {
        return Weapons::kAircraftCarriers;
    }
    return Weapons::kNothing;
}

int selectAtWar(const CountryBlock& buyer, int roll, bool atSea)
{
    for (const Want& want : kWantsAtWar) {
        if (wants(buyer, want, roll)) return want.type;
    }
    if (roll > 900 && knows(buyer, Weapons::kShips) && atSea) return Weapons::kShips;
    // Splits the roll into thirds for buyers that no row suited. A landlocked one with a roll of
    // 950 ends up here and gets artillery, if it knows it.
    const Weapons::Type last = roll > 666 ? Weapons::kArtillery : roll > 333 ? Weapons::kTanks : Weapons::kAPCs;
    if (knows(buyer, last)) return last;
    return Weapons::kNothing;
}

}  // namespace

int Weapons::SupplierDiscount(int SupplierID)
{
    // The cases are country numbers and the two suppliers that are no country. Any other number
    // gets the default.
    switch (SupplierID) {
    case 34:  // China
    case 73:  // India
        return 105;
    case 78:   // Israel
    case 113:  // Netherlands
        return 108;
    case 58:  // France
    case 62:  // Germany
        return 109;
    case 44:  // Czech Republic
    case 79:  // Italy
        return 110;
    case 133:  // Russia
        return 111;
    case 171:  // United Kingdom
    case 172:  // United States
        return 113;
    case kOwnIndustry: return 95;
    case kBlackMarket: return 250;
    default: return 107;
    }
}

Weapons::Offers Weapons::GetSupplierCosts(int SupplierID, int Industry, int Money)
{
    const auto level = static_cast<float>(SupplierDiscount(SupplierID) - Industry);
    Offers offers;
    // Starts behind `kNothing`, whose offer stays at zero.
    for (int type = kSpecial; type < kTypes; ++type) {
        Offer& offer = offers[type];
        // The floor of 1 also covers industry above the supplier's level and keeps the division
        // below from dividing by zero. Level 105 less industry 5 makes a tank 100 * 0.08 = 8, and
        // money of 50 buys 6.
        offer.price = std::max(wholePart<int>(std::nearbyint(static_cast<double>(level * kPriceWeights[type]))), 1);
        offer.canBuy = std::max(Money, 0) / offer.price;
    }
    offers[kSpecial].canBuy = std::min(offers[kSpecial].canBuy, 1);
    return offers;
}

bool Weapons::countryProduceUnits(int SuperPowerID, int WeaponType)
{
    // The order matters: both numbers are checked before they index the table, so the black market
    // and a country's own industry yield false.
    return isCountry(SuperPowerID) && isWeaponType(WeaponType) && worldData().weaponProducers[SuperPowerID][WeaponType];
}

std::string Weapons::SupplierText(int supplierRelations)
{
    using namespace RelationsValue;
    switch (supplierRelations) {
    case kWar: return words({Node::GAMEDETX89, Node::GAMEDETX105});
    case kCeaseFire: return words({Node::GAMEDETX90, Node::GAMEDETX105});
    case kMostHostile: return words({Node::GAMEDETX91, Node::GAMEDETX105});
    case kVeryHostile:
    case kHostile: return words({Node::GAMEDETX92, Node::GAMEDETX105});
    case kSlightlyHostile:
    case kNeutral:
    case kVeryFriendly:
    case kPeace:
    // The text number is computed from the relation, so renumbering these five relations would
    // pick other texts.
    case kAlliance: return text(Family::GAMEDETX, 88 + supplierRelations);
    case kIndependent: return text(Node::GAMEDETX671);
    default: return {};
    }
}

std::string Weapons::SuperPowersUnitsText(int SuperPowerID, int WeaponType)
{
    // Has to come before the next check, which turns the special item away as no weapon.
    if (SuperPowerID == kBlackMarket && WeaponType == kSpecial) return text(Node::GAMEDETX593);
    if (!isWeaponType(WeaponType)) return {};
    // Suppliers that are no country share row 0.
    const int supplier = isCountry(SuperPowerID) ? SuperPowerID : 0;
    const WeaponModel& model = worldData().weaponModels[supplier][WeaponType];
    return model.secondText == Node::noText ? text(model.text) : words({model.text, model.secondText});
}

int Weapons::selectWeaponTypeToBuy(int CountriesAtWar, const CountryBlock& buyer, bool checkIfNoSeaAccess)
{
    // One roll serves all rows and fallbacks, which is why their ranges fit together; a fresh draw
    // for each row would change the odds.
    const int roll = Functions::generateRandNum(1, 1000);
    return CountriesAtWar < 1 ? selectAtPeace(buyer, roll, !checkIfNoSeaAccess)
                              : selectAtWar(buyer, roll, !checkIfNoSeaAccess);
}
