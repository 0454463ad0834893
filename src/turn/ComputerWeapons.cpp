/*
 * Spends a computer player's shares for defence and relations on at most one order of weapons. The
 * two shares form a pot; a type, a supplier and an offer are chosen in that order, and a step that
 * finds nothing leaves the pot whole. What stays in the pot, together with the share for spies,
 * becomes the country's money.
 */
#include "actions/ArmsTrade.h"
#include "rules/Weapons.h"
#include "state/CV_Handler.h"
#include "turn/ComputerPlayer.h"
#include "turn/Roll.h"
#include "turn/SupplierChoice.h"
#include "world/CountryQueries.h"

#include <algorithm>

namespace {

CV_Handler& game = *CV_Handler::Instance;

/// At once, by type. Drones are left to people.
constexpr std::array<int, Weapons::kTypes> kMostUnits{0, 0,   15000, 7500, 2500, 20000, 1500, 350,
                                                      0, 250, 20,    15,   200,  250,   1};

bool mayBuy(int country, int wars)
{
    if (wars > 0 ? ArmsTrade::isBlockaded(country) : roll(100) <= 45) return false;
    return !ArmsTrade::isUnderEmbargo(country);
}

/// Takes the price from the pot.
void buy(CountryBlock& country, std::int64_t& pot)
{
    // The supplier is drawn by the relations in the X slot, so those of this country must be
    // loaded first.
    game.getPlayerRelationDataX(country.PlayerID);
    const int wars = Map::CountriesAtWarX();
    if (!mayBuy(country.PlayerID, wars)) return;
    const int type = Weapons::selectWeaponTypeToBuy(wars, country, Map::checkIfNoSeaX(country.PlayerID));
    if (type < 1) return;
    const int supplier = Map::selectRandomWeaponSupplier(type, country, game.relationsX.ID);
    if (supplier < 1) return;

    Weapons::Offer offer;
    if (type == Weapons::kAircraftCarriers) {
        offer.price = country.TechAircraftCarriers * 3500;
        // True counts as 1, so one carrier is bought or none.
        offer.canBuy = pot >= offer.price;
    } else {
        const int money = static_cast<int>(std::min<std::int64_t>(pot, CountryBlock::kMostMoney));
        offer = Weapons::GetSupplierCosts(supplier, country.TechIndustry, money)[type];
    }
    // Types with a 0 in the table end here; for type 3 an offer of 9000 units is cut to 7500.
    const int units = std::min(offer.canBuy, kMostUnits[type]);
    if (units < 1) return;
    const int price = offer.price * units;
    pot -= price;
    Units::kAll[type].add(country, units);
    game.addEconomyNews(country.PlayerID, Technology::InTheNews::kWeapons, type, price, units, supplier);
}

}  // namespace

void buyWeapons(CountryBlock& country, const ComputerBudget& budget)
{
    std::int64_t pot = budget.defence + budget.relations;
    if (pot > 50) buy(country, pot);
    const std::int64_t spies = std::int64_t{game.BudgetSpies} * budget.unit;
    // Replaces the old sum instead of adding to it.
    country.Money = static_cast<int>(std::min<std::int64_t>(pot + spies, CountryBlock::kMostMoney));
}
