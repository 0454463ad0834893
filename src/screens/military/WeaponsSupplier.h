#pragma once

#include "actions/ArmsTrade.h"

#include <string>

/// Shows what a country, the own industry or the black market sells.
void selectWeaponSupplier(int supplierID);

/// The supplier that the player has chosen; the own industry while there is none.
int chosenSupplier();

/// What kind of thing is on offer: "tanks", "mercenaries".
std::string weaponName(const ArmsTrade::Offer& offer);

/// The model of it that this supplier sells to this buyer; empty where it has no name of its own.
std::string modelName(const ArmsTrade::Offer& offer, int buyer, int supplier);

const char* weaponPicture(const ArmsTrade::Offer& offer);
