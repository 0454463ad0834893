/*
 * Finds a seller by trying ever weaker options and stopping at the first that works. The buyer's
 * own technology is tested first; then one supplier is drawn by a weighted roll, and if that one
 * refuses, the list is searched in order. A supplier's consent depends on what it offers and on a
 * level of relations that varies with the weapon and the buyer's technology.
 */
#include "turn/SupplierChoice.h"

#include "rules/Weapons.h"
#include "state/RelationsValue.h"
#include "turn/Roll.h"
#include "world/WorldData.h"

#include <algorithm>

namespace {

constexpr int kBahrain = 11;
constexpr int kCzechRepublic = 44;

// A type without a case here, such as either kind of missile, always has to be bought. Robots and
// aircraft carriers need a second technology besides their own.
bool makesItself(int type, const CountryBlock& buyer)
{
    switch (type) {
    case Weapons::kAPCs: return buyer.TechAPCs >= 4;
    case Weapons::kTanks: return buyer.TechTanks >= 4;
    case Weapons::kRobots: return buyer.TechRobots >= 1 && Technology::kAll[Technology::kRobotics].isComplete(buyer);
    case Weapons::kArtillery: return buyer.TechArtillery >= 4;
    case Weapons::kAntiAir: return buyer.TechAntiAir >= 4;
    case Weapons::kHelicopters: return buyer.TechHelicopters >= 3;
    case Weapons::kJets: return buyer.TechJets >= 3;
    case Weapons::kShips: return buyer.TechShips >= 2;
    case Weapons::kSubmarines: return buyer.TechSubmarines >= 2;
    case Weapons::kAircraftCarriers: return buyer.TechEnergy >= 1 && buyer.TechAircraftCarriers >= 1;
    default: return false;
    }
}

/// The least level of relations at which a country sells. To one without any technology of its own, all do.
int levelNeeded(int type, const CountryBlock& buyer)
{
    using namespace RelationsValue;
    // Technology raises the demands. A buyer with TechTanks at 0 can buy tanks even from a country
    // at kWar, with 1 to 3 it needs kVeryFriendly, and from 4 on makesItself() has already
    // answered.
    const auto from = [](int technology, int level) { return technology >= 1 ? level : kWar; };
    switch (type) {
    case Weapons::kAPCs: return from(buyer.TechAPCs, kNeutral);
    case Weapons::kTanks: return from(buyer.TechTanks, kVeryFriendly);
    case Weapons::kArtillery: return from(buyer.TechArtillery, kVeryFriendly);
    case Weapons::kAntiAir: return from(buyer.TechAntiAir, kPeace);
    case Weapons::kHelicopters: return from(buyer.TechHelicopters, kPeace);
    case Weapons::kJets: return from(buyer.TechJets, kPeace);
    case Weapons::kShips: return from(buyer.TechShips, kPeace);
    case Weapons::kSubmarines: return from(buyer.TechSubmarines, kPeace);
    case Weapons::kBallisticMissiles:
    case Weapons::kAntiBallisticMissiles: return kAlliance;
    default: return kWar;
    }
}

}  // namespace

int Map::selectRandomWeaponSupplier(int weaponType, const CountryBlock& buyer, const IntArray& relations)
{
    if (makesItself(weaponType, buyer)) return buyer.PlayerID;

    const int needed = levelNeeded(weaponType, buyer);
    const auto sells = [&](const WeaponSupplier& supplier) {
        const int level = relations[supplier.country];
        // An odd corner of the rule: the Czech Republic sells only while Bahrain is in play.
        const bool open = supplier.country != kCzechRepublic || relations[kBahrain] <= RelationsValue::kIndependent;
        // The range has an upper end too: a level above kIndependent rules a supplier out, however
        // high it is.
        return supplier.types[weaponType] && level >= needed && level <= RelationsValue::kIndependent && open;
    };
    const auto& suppliers = worldData().weaponSuppliers;
    const int chance = roll(1000);
    // Has to come before the first call of sells(), which uses the type as an index. The roll
    // above is made even for an invalid type.
    if (!Weapons::isWeaponType(weaponType)) return 0;

    // Relies on suppliers sorted by lastRoll. A roll above the last of them finds nobody, hence
    // the test for the end.
    const auto drawn = std::ranges::lower_bound(suppliers, chance, {}, &WeaponSupplier::lastRoll);
    if (drawn != suppliers.end() && sells(*drawn)) return drawn->country;
    // There is no second roll: the first willing supplier in the list steps in, so early entries
    // sell more often than their rolls alone suggest.
    const auto preferred = std::ranges::find_if(suppliers, sells);
    if (preferred != suppliers.end()) return preferred->country;
    return Weapons::isOnBlackMarket(weaponType) ? Weapons::kBlackMarket : 0;
}
