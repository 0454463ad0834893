#pragma once

/// How the whole world and one country think of each other. Both change the stored rows: copies that the caller has at
/// hand are out of date afterwards.
namespace Diplomacy {

/// The whole world thinks worse of an attacker, and the attacker of the world.
void lowerRelations(int attackingID, int decreaseBy);

/// The whole world thinks better of a country. Ten levels make allies of all but its enemies in war.
void quickImproveRelations(int targetID, int improveBy);

}  // namespace Diplomacy
