#pragma once

#include "actions/Refusal.h"
#include "rules/Weapons.h"

#include <optional>
#include <vector>

/// A person buys weapons: from a country, from the own industry or on the black market.
namespace ArmsTrade {

// Either keeps a country from buying, also from its own industry.
bool isBlockaded(int country);
bool isUnderEmbargo(int country);

struct Seller {
    int country;
    int relation;  ///< to the buyer
    bool sells;    ///< that is good enough for anything at all
};

/// The free countries with weapons to spare, the great exporters first.
std::vector<Seller> weaponsMarket(int buyer);

inline constexpr int kMercenaryBand = 100;  // so many share a price, and no fewer can be hired

/// No mercenaries join an army of more troops than this.
int mercenaryLimit(int difficulty);

struct Offer {
    int type = Weapons::kNothing;  ///< `Weapons::kSpecial` for mercenaries
    int price = 0;                 ///< of one unit or one band of mercenaries, in millions
    int most = 0;                  ///< that money and room allow
    bool open = false;             ///< the supplier talks about it with this buyer now

    int priceOf(int quantity) const;

    /// What the purchase adds to.
    Units::Kind kind() const { return type == Weapons::kSpecial ? Units::kTroops : static_cast<Units::Kind>(type); }
};

/// What a supplier has for a buyer with its technology and relations, in the order in which units are listed.
std::vector<Offer> offers(int buyer, int supplier);
std::optional<Offer> offerOf(int buyer, int supplier, int type);

struct Order {
    int buyer;
    int supplier;
    int type;
    int quantity;
};

std::optional<Refusal> whyNotBuy(const Order& order);

/// Pays, adds the units and stores the buyer; the world is not told. Returns the price.
int buy(const Order& order);

}  // namespace ArmsTrade
