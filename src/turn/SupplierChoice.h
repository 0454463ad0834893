#pragma once

struct CountryBlock;

namespace Map {

/// Who sells weapons of a type to a computer player, by its relations at hand as X: itself when its own technology is
/// up to it, else a country that it stands well enough with, else the black market. 0 when nobody does.
int selectRandomWeaponSupplier(int weaponType, const CountryBlock& buyer);

}  // namespace Map
