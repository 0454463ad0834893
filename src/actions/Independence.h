#pragma once

#include "state/central/CountryBlocks.h"

/// How a country comes back into play.
namespace Independence {

enum class FreedBy {
    ComputerOwner,
    Owner,          ///< a person
    Founder,        ///< of a new state, where a country has left play
    UnitedNations,  ///< against the owner, who loses nothing but the people
};

/// Whether the patron has the money and the forces that it must give.
bool canEquip(const CountryBlock& patron, FreedBy how);

/// The country starts afresh with people of its patron, who is its owner or founder, with a small army and hardly any
/// technology. It is the patron's ally and neutral to all others, and the map is drawn anew. A person who led it
/// leads it again. No news is written.
void freeCountry(int patron, int country, FreedBy how);

}  // namespace Independence
