#pragma once

#include "state/central/CountryBlocks.h"

namespace Map {

/// Who sells weapons of a type to a computer player with these relations: itself when its own technology is up to it,
/// else a country that it stands well enough with, else the black market. 0 when nobody does.
int selectRandomWeaponSupplier(int weaponType, const CountryBlock& buyer, const IntArray& relations);

}  // namespace Map
