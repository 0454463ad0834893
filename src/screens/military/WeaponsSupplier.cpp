/*
 * Keeps the player's choice of supplier in the shared game.weapons and gives the weapon screens
 * their names and pictures for an offer.
 */
#include "screens/military/WeaponsSupplier.h"

#include "screens/Screen.h"
#include "state/CV_Handler.h"

using namespace Weapons;

void selectWeaponSupplier(int supplierID)
{
    // Replaces the whole choice, so a weapon type picked at the former supplier does not linger.
    CV_Handler::Instance->weapons = {.SupplierID = supplierID};
    switchScreen(ScreenName::showGameBuyWeaponsSupplier);
}

int chosenSupplier()
{
    const int supplier = CV_Handler::Instance->weapons.SupplierID;
    // Any ID that is neither a country nor the black market counts as the own industry.
    return isCountry(supplier) || supplier == kBlackMarket ? supplier : kOwnIndustry;
}

std::string weaponName(const ArmsTrade::Offer& offer)
{
    return text(offer.type == kSpecial ? Node::GAMEDETX593 : Units::kAll[offer.kind()].label);
}

std::string modelName(const ArmsTrade::Offer& offer, int buyer, int supplier)
{
    // What the own industry makes bears the buyer's model names, except robots, which are looked
    // up under the supplier.
    const int maker = supplier == kOwnIndustry && offer.type != kRobots ? buyer : supplier;
    const std::string model = SuperPowersUnitsText(maker, offer.type);
    // A name equal to the black market's tells nothing about this maker, so it counts as none.
    return model == SuperPowersUnitsText(kBlackMarket, offer.type) ? std::string() : model;
}

const char* weaponPicture(const ArmsTrade::Offer& offer)
{
    return offer.type == kSpecial ? "u_mercenaries" : Units::kAll[offer.kind()].picture;
}
