#pragma once

#include "state/central/CountryBlocks.h"

#include <array>
#include <string>

/// The arms market: who makes what, what it costs and what a computer player wants next.
namespace Weapons {

enum Type {
    kNothing,
    kSpecial,  // the black market's
    kAPCs,
    kTanks,
    kRobots,
    kArtillery,
    kAntiAir,
    kHelicopters,
    kUAVs,
    kJets,
    kShips,
    kSubmarines,
    kBallisticMissiles,
    kAntiBallisticMissiles,
    kAircraftCarriers,
    kTypes,
};

/// Suppliers that are no country.
inline constexpr int kOwnIndustry = 10000;
inline constexpr int kBlackMarket = 10001;

/// Where a country keeps the units of each type, and the level of their technology.
struct Stock {
    int CountryBlock::*units = nullptr;
    int CountryBlock::*technology = nullptr;
};
inline constexpr std::array<Stock, kTypes> kStocks{{
    {},
    {},
    {&CountryBlock::APCs, &CountryBlock::TechAPCs},
    {&CountryBlock::Tanks, &CountryBlock::TechTanks},
    {&CountryBlock::Robots, &CountryBlock::TechRobots},
    {&CountryBlock::Artillery, &CountryBlock::TechArtillery},
    {&CountryBlock::AntiAir, &CountryBlock::TechAntiAir},
    {&CountryBlock::Helicopters, &CountryBlock::TechHelicopters},
    {&CountryBlock::UAVs, &CountryBlock::TechUAVs},
    {&CountryBlock::Jets, &CountryBlock::TechJets},
    {&CountryBlock::Ships, &CountryBlock::TechShips},
    {&CountryBlock::Submarines, &CountryBlock::TechSubmarines},
    {&CountryBlock::BallisticMissiles, &CountryBlock::TechBallistic},
    {&CountryBlock::AntiBallisticMissiles, &CountryBlock::TechAntiBallistic},
    {&CountryBlock::AircraftCarriers, &CountryBlock::TechAircraftCarriers},
}};

struct Offer {
    int price = 0;   // of one unit, in millions
    int canBuy = 0;  // as many as the money buys; one special item at most
};

/// By type.
using Offers = std::array<Offer, kTypes>;

/// What a supplier asks of a buyer with so much industry, and how much the money buys.
Offers GetSupplierCosts(int SupplierID, int Industry, int Money);

/// The higher, the dearer.
int SupplierDiscount(int SupplierID);

/// Whether the weapons market offers a country's weapons of this type.
bool countryProduceUnits(int SuperPowerID, int WeaponType);

/// What a supplier says to a buyer that stands with it like this. Empty when it says nothing.
std::string SupplierText(int supplierRelations);

/// The model that a supplier sells. Empty for a type that it does not name.
std::string SuperPowersUnitsText(int SuperPowerID, int WeaponType);

/// The type that a computer player buys next, or `kNothing`.
int selectWeaponTypeToBuy(int CountriesAtWar, const CountryBlock& buyer, bool checkIfNoSeaAccess);

}  // namespace Weapons
