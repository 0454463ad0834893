#pragma once

#include "rules/Units.h"

#include <array>
#include <string>

/// The arms market: who makes what, what it costs and what a computer player wants next.
namespace Weapons {

/// A type of weapon is its kind of unit, or one of the two numbers below them.
using Type = Units::Kind;
using enum Units::Kind;
inline constexpr int kNothing = 0;
inline constexpr int kSpecial = 1;  // the black market's: mercenaries
inline constexpr int kTypes = Units::kAll.size();

constexpr bool isWeaponType(int type) { return type >= kAPCs && type < kTypes; }

/// Suppliers that are no country.
inline constexpr int kOwnIndustry = 10000;
inline constexpr int kBlackMarket = 10001;

constexpr bool isOnBlackMarket(int type)
{
    return type == kAPCs || type == kTanks || type == kArtillery || type == kAntiAir || type == kHelicopters ||
           type == kBallisticMissiles;
}

struct Offer {
    int price = 0;   // of one unit, in millions
    int canBuy = 0;  // as many as the money buys; one special item at most
};

/// By type.
using Offers = std::array<Offer, kTypes>;

/// What a supplier asks of a buyer with so much industry, and how much the money buys.
Offers GetSupplierCosts(int SupplierID, int Industry, int Money);

/// A supplier's level of prices, from which the buyer's industry is taken off: the higher, the dearer.
int SupplierDiscount(int SupplierID);

/// Whether the weapons market offers a country's weapons of this type.
bool countryProduceUnits(int SuperPowerID, int WeaponType);

/// What a supplier says to a buyer that stands with it like this. Empty when it says nothing.
std::string SupplierText(int supplierRelations);

/// The model that a supplier sells, else the name of the units as it follows a number. Empty for what is no weapon.
std::string SuperPowersUnitsText(int SuperPowerID, int WeaponType);

/// The type that a computer player buys next, or `kNothing`.
int selectWeaponTypeToBuy(int CountriesAtWar, const CountryBlock& buyer, bool checkIfNoSeaAccess);

}  // namespace Weapons
