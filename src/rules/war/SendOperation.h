#pragma once

#include "state/CV_Handler.h"

/// How a war operation goes through the central state, whether a person sends it or a computer player.
namespace War {

/// Carries out `selectedMission` of the country in X against `targetCountry`, which is in Y; the relations of both are
/// loaded. The outcome goes to the fields of WarValues, and both countries and their relations are stored.
///
/// A fleet that leaves the target without one blockades it. Commandos who succeed make the target declare war on
/// another of its enemies, `targetCountryFrame`; without one to blame they have failed.
void sendOperation(int missiles);

/// Puts what both sides lost in a battle into its fields. Reserves count as troops.
void reportLosses(const CountryBlock& xBefore, const CountryBlock& xAfter, const CountryBlock& yBefore,
                  const CountryBlock& yAfter);

/// How many levels others think less of a country that killed so many civilians: 1 to 3.
int outrage(int civilians);

}  // namespace War
